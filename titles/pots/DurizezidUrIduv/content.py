from make.kit import *
from make.pots import one_pot

t = Title("gl", "arabia", cast="lamp chest ruby", mascot="genie")
t.symbols({"wild": ("wild genie", 3), "pic1": 1, "pic2": 3, "pic3": 4, "bar3": 6, "bar2": 7, "bar1": 7})
# The jackpot is the only feature, won by a line of wilds: seldom, but for 70 bets.
t.machine({"WILD": line("wild", 250, fixed=True), "pic1": line("pic1", 110, fixed=True), "pic2": 24, "pic3": 14, "bar3": 9, "bar2": 6, "bar1": 4}, back=0.83)
t.keys(PotContributions=0.1)
one_pot(t, plate="flabel", title="flabeltitle", font="fjackpotfont")
t.celebration("fp", title="fptitle", cheer="JACKPOT!")
t.pictures({"otitle": tip_title("JACKPOT"), "a_fsymbol_{01..17}": sparkle(110, 100), "a_flabel_{00001..00023}": energy(180, 44)})
t.sounds({"jackpot_symbol": "sparkle", "jackpotwin": "jackpot"})
t.texts(HOTTIP_GL_JACKPOT_LINE=say.on_a_line("1 2 3"), PAYTABLE_GL_IS_WILD=say.wild,
        PAYTABLE_GL_FEATURE=say.awards(say.the_jackpot) / say.wins_feed)
