from make.kit import *
from make.pots import three_pots
from make.strips import strip

PICTURES = {"pic1": 2, "pic2": 4, "pic3": 5, "pic4": 6, "pic5": 7, "pic6": 8}
COLOURS = {"mini": GREEN, "minor": ROYAL, "major": VIOLET, "grand": RED}


def machine(t, hidden, back, lines):
    """`hidden`: a letter for each lap of the middle reel. Its stack of wilds holds the symbol of pot 1, 2 or 3, or none."""
    t.symbols({"WI=wild": (1, runs(1), 1), **PICTURES, "J1=wild": 0, "J2=wild": 0, "J3=wild": 0})
    lap = " ".join(strip({"WI": runs(1), **PICTURES}))
    middle = " ".join(lap.replace("WI WI WI", f"WI J{pot} WI") if pot != "-" else lap for pot in hidden)
    t.machine({"pic1": 350, "pic2": 70, "pic3": 35, "pic4": 20, "pic5": 12, "pic6": 7,
               **{f"POT {pot}": bonus(f"J{pot}", {1: 1}, index=pot, at=CENTRE) for pot in (1, 2, 3)}},
              back=back, lines=lines, wilds="WI J*", strips={1: middle}).add(bonus={})
    t.pictures({"otitlejackpots": tip_title("3 JACKPOTS").sized(360, 68).changed(lambda title: title.at(0, 0.26, 1, 0.74))})


FULL_REEL = say.wild_reel_may_start(say.the_picker)
RULE = FULL_REEL.lines(2) / say.match_three(say.a_jackpot)

t = Title("otl", "olympus")
machine(t, "1-1-2-1--1-3-1-2-1--", back=0.595, lines=9)
t.keys(PotContributions="0.012,0.012,0.012", PotBases="8,25,100")
for pot in ("mini", "minor", "grand"):
    width = 250 if pot == "grand" else 224
    t.pictures({f"potbase{pot}": POT_PLATE.sized(width, 44, (width * 0.44, 20)), f"potbase{pot}glow": glow_frame(width / 2, 24),
                f"pottitle{pot}": pot_name(120, 50, foot=0.52)._replace(phone=0.47),
                f"pickmesymbase{pot}": plate(124, 85).coloured(COLOURS[pot]).sized(124, 85, ON_REELS),
                f"pickmesym{pot}": words(pot.upper()).sized(150, 46, 0.52), f"ptitle{pot}": words(pot.upper()).sized(130, 40, 0.43)})
t.pictures({"potbasegrandcoins{l,r} potbase{minor,mini}coins": coins(64, 40), "pickmebtn": ITEM_BASE.coloured(ORANGE).sized(207, 142, ON_REELS),
            "pickmetxt": words("PICK ME", 160, 50), "pickmereelcover": COVER, "pickmereelcovershadow": COLUMN_SHADOW,
            "pyouvewonthejackpot": words("YOU'VE WON THE").changed(lambda drawn: drawn.at(0.1, 0, 0.8, 0.42)).sized(400, 100, 0.43)
            + words("JACKPOT").changed(lambda drawn: drawn.at(0.52, 0.45, 0.44, 0.4))})
t.fonts({"potfont": 38})
t.celebration(sound="jackpot", raised=45)
t.sounds({"wild_particles": "sparkle", "bonus_transition": "transition", "picker_music": "music", "anyoption_picked": "tap",
          "winnngcomnination_picked": "jackpot"})
t.texts(HOTTIP_OTL_FEATURE=FULL_REEL.lines(2), PAYTABLE_OTL_BONUS=RULE)

t = Title("pyb", "farm")
machine(t, "1--1-2--1---1-3--1--2-1--", back=0.575, lines=5)
t.keys(PotContributions="0.01,0.01,0.02", PotBases="10,30,150")
three_pots(t, plate="jackpotbase%s", title="jackpottitle%s", font="jackpotfont", pots="minor major grand", largest=None)
for pot in ("minor", "major", "grand"):
    t.pictures({f"jackpotbase{pot}glow": glow_frame(224, 46), f"bjackpotoptionbase{pot}": ITEM_BASE.coloured(COLOURS[pot]).sized(204, 132, ON_REELS),
                f"bjackpotoptiontxt{pot}": words(pot.upper()).sized(150, 46, 0.52), f"pjackpot{pot}": words(f"{pot.upper()} JACKPOT").sized(380, 48, 0.43)})
t.pictures({"jackpotgrandcoins{l,r} jackpotcoins{l,r}": coins(64, 40), "bjackpotoptionbase": ITEM_BASE.sized(204, 132, ON_REELS),
            "bjackpotoptionbaseglow": glow_frame(213, 144).sized(213, 144, ON_REELS), "bjackpottxtpickme": words("PICK ME", 160, 50),
            "bjackpotreelcover": COVER, "bjackpotreelshadow": COLUMN_SHADOW})
t.borders("reelborder{l,t,b}main")
t.bonus_look()
t.celebration(sound="awesome_sign", raised=25)
t.sounds({"wild_particles": "sparkle", "feature_trasition": "transition", "bonus_music": "music", "feature_option_picked": "tap", "feature_3matched": "jackpot"})
t.texts(HOTTIP_PYB_FEATURE=FULL_REEL.lines(2), PAYTABLE_PYB_BONUS=RULE)
