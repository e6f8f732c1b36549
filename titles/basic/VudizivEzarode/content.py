from make.kit import *

t = Title("cf", "magic")
t.symbols({"pic1": 2, "pic2": 3, "pic3": 4, "pic4": 5, "pic5": 6,
           "W1=x1": (0, 1, 0), "W2=x2": (0, 1, 0), "W3=x3": (0, 0.5, 0), "W4=x4": (0, 0.5, 0),
           "W5=x5": (0, 0.25, 0), "W10=x10": (0, 0.25, 0), "W25=x25": (0, 0.25, 0)})
t.machine({"pic1": 50, "pic2": 20, "pic3": 10, "pic4": 5, "pic5": 3}, lines=5, times="W*")
t.celebration(sound="total_bonus_win")
t.pictures({"otitlefeature": tip_title("MAGIC REEL")})
t.texts(HOTTIP_CF_FEATURE=say.wilds_up_to(25))
