from make.kit import *
from make.look import look
from make.looks import heap
from make.pots import coin_meter, whole_turn

IRON = ((0, "#1c8a3c"), (0.4, "#0e5c28"), (1, "#062c14"))


@look
def belly(c):
    c.body(s.oval(c.w / 2, c.h * 0.95, c.w * 0.49, c.h * 1.0), IRON, c.h * 0.08, 0.2, outline=c.w * 0.006)


@look
def front(c):
    """The rim and what lies below it: the coins come from behind."""
    belly()(c.part(-c.w * 0.1015, c.h * 0.105, c.w * 1.203, c.h * 0.895))
    c.body(s.box(c.w * 0.01, c.h * 0.02, c.w * 0.98, c.h * 0.24, c.h * 0.12), IRON, c.h * 0.06, 0.3, outline=c.w * 0.007)


t = Title("lh", "irish", sheet="zd_t_vizevizavivorovc")
t.symbols({"wild": 1, "clover": 3, "horseshow": ("horseshoe", 4), "bar2": 4, "bar1": 5, "COIN=lh_a_coin_01.png": (whole_turn(), 3)})
t.machine({"wild": 300, "clover": 84, "horseshow": 25, "bar2": 9, "bar1": 8, "BAR*": 3}, back=0.81, lines=3)
t.keys(MinimumBet=30, PotContribution=0.135, CoinsToAccumulate=40, ExtraCoins=5, SymbolToAccumulate="COIN")
coin_meter(t, "green pot", bounce="1/lh_a_marmite1_", idle="2/lh_a_marmite2_", size=(250, 160))
t.pictures({"a_coin_{02..09}": whole_turn(), "potogold": tip_title("POT OF GOLD"),
            "lh_b_biggerj_u.png": banner("BIGGER POT"), "lh_b_smallerj_{u,d}.png": banner("SMALLER POT").coloured(ROYAL),
            "lp_s_f1pot.png": (545, 276, heap(0.4, seed=7).at(0.1, 0, 0.8, 0.3) + belly().at(0, 0.3, 1, 0.7), (249, 107.5)),
            "lp_s_f1pottop.png": (453, 216, front() + t.look("gold clover").at(0.36, 0.36, 0.28, 0.58), (206.5, 80), True)})
t.digits("lp_s_f1numbers.png", 96, 136)
t.texts(PAYTABLE_LEPRECHAUN_FEATURE=say.in_centre(say.fills_the_meter) / say.fill_meter(say.the_jackpot).lines(2))


SACK = "red M30 34 C0 60 4 98 50 98 C96 98 100 60 70 34 Z;white b 24 24 52 15 7;gold s 5 .45 15 50 68"
VELVET = ((0, "#e8323c"), (0.5, "#b4141e"), (1, "#640810"))


@look
def sack_front(c):
    c.body(s.oval(c.w / 2, c.h * 0.9, c.w * 0.49, c.h * 0.82), VELVET, c.h * 0.08, 0.15, outline=c.w * 0.006)
    c.body(s.box(c.w * 0.05, c.h * 0.02, c.w * 0.9, c.h * 0.27, c.h * 0.135), WHITE, c.h * 0.06, 0, outline=c.w * 0.006)


def opening_present(f):
    """The lid hops off and lets sparks out. On a tablet the frame has room for that above the symbol."""
    lift = 0.3 * min(1, 2 * f.time())
    box = sketch("red b 14 44 72 51 3;gold b 42 44 16 51 1")
    lid = sketch("gold* M50 30 C30 -4 6 22 50 30 Z;red b 8 29 84 19 3;gold b 42 29 16 19 1")
    return box + sparks(YELLOW, f.time()) + lid.at(0, -lift * 0.3, 1, 1, -50 * lift)


t = Title("rr", "winter", cast="santa snowman")
t.symbols({"wild": 1, "pic1": 3, "pic2": 4, "bar2": 4, "bar1": 6, "present": (motif("present"), 3)})
t.machine({"wild": 211, "pic1": 60, "pic2": 13, "bar2": 6, "bar1": 4, "BAR*": 2}, back=0.81, lines=3)
t.keys(MinimumBet=30, PotContribution=0.135, CoinsToAccumulate=50, ExtraCoins=7, SymbolToAccumulate="PRESENT")
coin_meter(t, motif("present").at(0.2, 0, 0.35, 0.4, -15) + motif("candy").at(0.45, 0, 0.35, 0.4) + sketch(SACK),
           bounce="1/rr_a_bag1_", idle="2/rr_a_bag2_", size=(190, 130), tube_width=77)
t.pictures({"a_present_{01..19}": Kind(197, 206, lambda f: by_device(opening_present(f).at(0, 51 / 206, 190 / 197, 155 / 206),
                                                                     opening_present(f).at(0, 0.123, 1, 0.754)), (80, 86)),
            "merrychristmas": words("MERRY CHRISTMAS", 330, 48),
            "rr_b_biggerj_{u,d}.png": banner("BIGGER SACK").coloured(RED), "rr_b_smallerj_{u,d}.png": banner("SMALLER SACK").coloured(ROYAL),
            "bagback": (471, 276, panel(darker(RED, 0.6), "silver", 6, 40, inner=False).at(0.09, 0.04, 0.82, 0.3), (219, 107.5)),
            "coins/rr_a_potcoins_{01..15}.png": twinkling(Kind(338, 130, lambda f: heap(0.42, seed=9), (169, 54))),
            "bagtop": (453, 236, sack_front() + motif("snowflake").at(0.36, 0.38, 0.28, 0.55), (212.5, 90)),
            "pompomshadow": (90, 130, halo(INK, 0.4), 0.42),
            "pompom": (140, 150, sketch("gold=6 M92 10 Q40 10 34 60;white o 34 74 22"), 0.42)})
t.digits("rr_s_f1numbers.png", 128, 136)
t.texts(PAYTABLE_ZERERED_FEATURE=say.in_centre(say.fills_the_meter) / say.fill_meter(say.the_jackpot).lines(2))
