from make.kit import *

t = Title("jq", "ice")
COUNTS = {"wild": 0.5, "7green": 2, "7red": 5, "7yellow": 6, "pic1": 7, "pic2": 9}
t.symbols({key: row for name, count in COUNTS.items() for key, row in ((name, count), (f"{name}feat", (halo(CYAN, 1.6, power=0.9) + t.look(name), 0)))})
t.machine({"wild": 400, "7green": 150, "7red": 25, "7yellow": 15, "pic1": 9, "pic2": 5}, back=0.665, wilds="WILD", equal=True)
t.keys(MirroredReelsWeights="95,3.5,1.5")
t.borders("featreel{l,t,b}", "neon")
t.celebration(sound="total_bonus_win")
t.pictures({"a_featreel_{01..15}": energy(106, 215).coloured(CYAN), "otitlefeature": tip_title("MIRROR REELS")})
t.sounds({"feature": "feature"})
t.texts(HOTTIP_JQ_FEATURE=say.twin_reels.lines(2))
