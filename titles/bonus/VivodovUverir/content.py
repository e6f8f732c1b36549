from make.bonus import bonus_pot, cell_bonus, cell_keys
from make.kit import *

t = Title("rcr", "mine")
t.symbols({"wild": (0, 2, 1), "pic1": runs(1, 2), "pic2": runs(2, 2), "pic3": runs(2), "pic4": runs(2, 4), "pic5": runs(3, 4), "scatter": 3})
t.machine({"pic1": 100, "pic2": 40, "pic3": 20, "pic4": 10, "pic5": 5, "BONUS": bonus("scatter", {3: 1})},
          back=0.595, lines=WAYS, bet=25, apart={"scatter": 4})
t.keys(PotContribution=0.02, PotBases="200", bonus=cell_keys("0:840,1:45,2:30,3:15,5:8,10:4,25:1.5", spins=2, height=4))
cell_bonus(t, blank="orpcwatermark", cover="orpcreelcover", counter="orpcsrbase", lit="orpcsrnumber%don", unlit="orpcsrnumber%doff", font=None,
           spins=2, rows=4, shadows="borpcreelsshadows_{l,c}", small=0.7)
bonus_pot(t, plate="gjackpotbase", title="gjackpottitle", font="gjackpotfont")
t.fonts({"orpcicfont": 104}, colour=YELLOW)
t.celebration(sound="awesome_sign", raised=10)
t.pictures({"ofeattitle": tip_title("GOLD RUSH")})
t.sounds({"bonus_music": "music", "orpc_transition": "transition", "scatter_symbol": "feature", "zd_orpc_reelstop.m4a": "stop",
          "zd_orpc_credits_symbol.m4a": "coins"})
t.texts(HOTTIP_RCR_FEATURE=say.start("3 |", say.the_bonus), PAYTABLE_RCR_BONUS=say.start(say.scatters(3), say.the_bonus),
        PAYTABLE_RCR_JACKPOT=say.lock_and_spin / say.fill_all(say.the_jackpot))
