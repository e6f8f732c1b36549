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
t.machine({"wild": 300, "clover": 50, "horseshow": 25, "bar2": 12, "bar1": 8, "BAR*": 3}, back=0.72, lines=3)
t.keys(MinimumBet=15, PotContribution=0.2, CoinsToAccumulate=40, ExtraCoins=5, SymbolToAccumulate="COIN")
coin_meter(t, "green pot", bounce="1/lh_a_marmite1_", idle="2/lh_a_marmite2_", size=(250, 160))
t.pictures({"a_coin_{02..09}": whole_turn(), "potogold": tip_title("POT OF GOLD"),
            "lh_b_biggerj_u.png": banner("BIGGER POT"), "lh_b_smallerj_{u,d}.png": banner("SMALLER POT").coloured(ROYAL),
            "lp_s_f1pot.png": (545, 276, heap(0.4, seed=7).at(0.1, 0, 0.8, 0.3) + belly().at(0, 0.3, 1, 0.7), (249, 107.5)),
            "lp_s_f1pottop.png": (453, 216, front() + t.look("gold clover").at(0.36, 0.36, 0.28, 0.58), (206.5, 80))})
t.digits("lp_s_f1numbers.png", 96, 136)
t.texts(PAYTABLE_LEPRECHAUN_FEATURE=say.in_centre(say.fills_the_meter) / say.fill_meter(say.the_jackpot).lines(2))
