from make.kit import *

t = Title("ep", "ice", mascot="penguin")
t.symbols({"wild": (0.5, 1, 0.5), "7blue": 3, "7green": 4, "7red": 5, "bar2": 7, "bar1": 8})
t.machine({"7blue": 70, "7green": 30, "7red": 15, "bar2": 6, "bar1": 3}, lines=5, times={"wild": 3})
t.celebration(sound="total_bonus_win")
t.pictures({"otitlefeature": tip_title("TRIPLE WILD")})
t.texts(HOTTIP_EP_AWARDS="|" + say.wild_times(3).lines(2))
