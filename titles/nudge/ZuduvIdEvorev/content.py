from make.kit import *

t = Title("wow", "ocean", cast="pearl turtle octopus")
t.symbols({"pic1": runs(1), "pic2": runs(1.5), "pic3": runs(2), "bar3": runs(2), "bar2": runs(2), "bar1": runs(2.5), "XX=": 0})
t.machine({"pic1": 50, "pic2": 25, "pic3": 16, "bar3": 12, "bar2": 10, "bar1": 6, "bar*": 1}, back=0.75, lines=WAYS, blanks="XX")
t.keys(NudgeSymbol="PIC1,PIC2,PIC3")
t.celebration(sound="awesome_sign", cheer="AWESOME!", raised=18)
t.pictures({"otitlefeatnudge": tip_title("NUDGE"), "otitlefeatstacked": tip_title("STACKS")})
t.sounds({"reel_nudge": "nudge", "nudge_symbols": "sparkle"})
t.texts(HOTTIP_WOW_NUDGE=say.on_every_reel(say.blanks_leave).lines(2), HOTTIP_WOW_STACKED=say.stacked.lines(2),
        PAYTABLE_WOW_NUDGE=say.on_every_reel(say.blanks_leave))
