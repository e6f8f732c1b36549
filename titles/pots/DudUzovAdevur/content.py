from make.kit import *
from make.pots import three_pots

t = Title("sx", "orient", cast="koi tiger dragon lantern fan lotus")
t.symbols({"pic3": 1.5, "pic1": 2.5, "pic2": 4, "pic4": 5, "pic5": 7, "pic6": 10})
t.machine({"JACKPOT J1": line("pic3", 750, fixed=True), "JACKPOT J2": line("pic1", 150, fixed=True), "JACKPOT J3": line("pic2", 50, fixed=True),
           "pic4": 30, "pic5": 14, "pic3 pic1 pic2": 8, "pic6": 4}, back=0.865)
t.keys(PotContributions="0.012,0.016,0.024")
three_pots(t, plate="f%sbase", title="f%sword", font="fjackpotfont")
t.celebration(sound="jackpot")
t.pictures({"otitlefeature{grand,major,mini}": words("{} JACKPOT", 360, 52)})
t.texts(HOTTIP_SX_FEATURE=say.on_a_line("3 |"))
