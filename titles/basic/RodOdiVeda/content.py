from make.kit import *

t = Title("sm", "space", colour="#282878", scenery="clouds", light=GOLD, mascot="")
t.symbols({"sun": ("orange 7sun", 1.5), "7moon": ("blue 7moon", 2), "amuletday": 3, "amuletmoon": 3, "barday": 5, "barmoon": ("blue barmoon", 6),
           "wildsun": ("orange wild sun", 1), "wildmoon": (plaque("WILD", ROYAL, motif("moon")), 1.5)})
t.machine({"sun": 250, "7moon": 150, "amuletday": 35, "amuletmoon": 25, "barday": 12, "barmoon": 8, "sun amuletday": 6, "7moon amuletmoon": 5},
          fits={"wildsun": "sun *day", "wildmoon": "*moon"})
t.texts(PAYTABLE_RODODIVEDA_WILDSUN=say.wild_for(say.sun_symbols), PAYTABLE_RODODIVEDA_WILDMOON=say.wild_for(say.moon_symbols))
