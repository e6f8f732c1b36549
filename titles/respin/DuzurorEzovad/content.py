from make.kit import *

def arc(frame):
    """Lightning that lies across the reel, in a square."""
    return bolt(CYAN, frame.step).at(0.43, 0, 0.14, 1, turn=90)


t = Title("wi", "magic", cast="wizard")
t.symbols({"W2=wild": ("wild_base", 0.1), "W3=wild": (0, 0.1, 0), "W4=wild": (0.1, 0, 0), "W5=wild": (0, 0, 0.1),
           "7Green": 5, "7Red": 14, "bar2": 18, "bar1": 22})
t.machine({"W*": 250, "7Green": 160, "7Red": 20, "bar2": 8, "bar1": 4}, back=0.78, times="W*")
t.celebration(sound="total_bonus_win")
t.pictures({"ofeature": tip_title("LOCKING WILDS"), "multipx{2..10}": BADGE, "a_fngrleft_{01..18}": lightning(45, 235).sized(45, 235, (22, 100)),
            "a_fnrgtop_{01..14}": Kind(135, 20, lambda f: arc(f).at(0, 0.5 - 135 / 40, 1), (60, 10)),
            "a_fnrggoingup_{01..14}": Kind(131, 235, lambda f: arc(f).at(0, 0.62 - 0.8 * f.time(), 1), (58, 100))})
t.sounds({"electricity": "zap"})
t.texts(HOTTIP_WI_FEATURE=say.locks.lines(2), PAYTABLE_WI_FEATURE=say.locks / say.wilds_up_to(5))
