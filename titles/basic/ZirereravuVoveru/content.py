from make.kit import *

t = Title("tu", "egypt", cast="pharaoh scarab eye")
t.symbols({"wildx3": (0, 0.4, 0), "wildx2": (0.2, 0.2, 0.4), "wild": 0.8, "pic1": 2, "pic2": 3, "pic3": 3, "bar3": 4, "bar2": 5, "bar": 7}, size=(200, 172))
t.machine({"W*": 200, "pic1": 100, "pic2": 50, "pic3": 35, "bar3": 20, "bar2": 10, "bar": 5}, times="W*")
t.celebration(sound="total_bonus_win")
t.pictures({"ofeature": tip_title("ROYAL WILDS")})
t.texts(HOTTIP_TU_LINE1=say.wilds_up_to(3))
