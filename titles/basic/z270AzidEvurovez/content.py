from make.kit import *

t = Title("xg", "mine", colour="#a06810", scenery="rays", mascot="ingot")
t.symbols({"wild": 0.6, "bar3": 3, "bar2": 4, "bar": 5, "wild2": ("wildx2", 0.6), "wild3": ("wildx3", 0.4), "XX=": 7})
# Three of the last wild are three triple bars times 27: the 270 bets of the tip.
t.machine({"BAR3": line("bar3", 10, fixed=True), "bar2": 7, "bar": 2, "bar*": 1}, lines=1, times={"wild2": 2, "wild3": 3})
t.pictures({"otitle": tip_title("GOLD RUSH")})
t.texts(HOTTIP_XG_LINE1=say.on_a_line("1 2 3"), HOTTIP_XG_LINE2=say.pays_times_the_bet(270))
