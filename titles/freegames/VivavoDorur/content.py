from make.kit import *

t = Title("mr", "love", cast="queen rose ring")
t.symbols({"wild": 0.5, "pic1": 2, "pic2": 6, "pic3": 9, "MIRROR=mirrorreels": ("free orb", 0.4), "XX=": 0})
t.machine({"wild MIRROR": 100, "pic1": {2: 2, 3: 62}, "pic2": {2: 1, 3: 8}, "pic3": 4, "GAMES": free_spins("MIRROR", {1: 5}, at=CENTRE)}, back=0.375,
          wilds="WILD MIRROR", blanks="XX", equal=True, apart={"WILD MIRROR": 3})
t.sounds("respin")
t.texts(PAYTABLE_MIRROR_REELS=say.in_centre(say.with_(say.free_games("%d"), say.mirrored_reels)))
