from make.kit import *

t = Title("bu", "woods", cast="wolf bear owl")
t.symbols({"wildx10": (0, 0.2, 0), "wildx3": (0, 0, 0.4), "wildx2": (0.4, 0.2, 0), "wild": 0.4, "pic1": 6, "pic2": 10, "pic3": 14})
t.machine({"W*": 200, "pic1": 40, "pic2": 12, "pic3": 4}, lines=3, bet=2, times="W*")
t.celebration(sound="awesome_sign", font="bpfont", raised=34)
t.pictures({"otitlebonus": tip_title("CALL OF THE WILD")})
t.sounds("wild_symbol")
t.texts(HOTTIP_BU_AWARDS=("|" + say.wild) / say.wilds_up_to(10))
