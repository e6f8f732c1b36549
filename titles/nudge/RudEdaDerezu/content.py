from make.kit import *

t = Title("dr", "knights", cast="dragon")
t.symbols({"wild": ("wild_base", 0.1), "pic1": 2, "7blue": 2, "7yellow": 2, "7red": 3, "bar3": 3, "bar2": 5, "bar1": 7})
t.machine({"wild": 200, "pic1": 110, "7blue": 50, "7yellow": 40, "7red": 20, "bar3": 15, "bar2": 8, "bar1": 5}, back=0.55, apart={"wild": 6})
t.fonts({"wildfont": 64})
t.sounds("respin")
t.texts(PAYTABLE_RUDEDADEREZU_FEATURE=say.to_middle_row / say.in_centre(say.rising_respins).lines(2))
