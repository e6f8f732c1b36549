from make.kit import *

def pointing(colour, turn):
    return emblem(s.ARROW, colour, turn=turn, inset=0.0) + lettering("WILD", darker(colour, 0.4), 0.36)


t = Title("nw", "neon")
t.symbols({"wildup": (pointing(GREEN, -90), 0.2), "wilddown": (pointing(RED, 90), 0.2), "7magenta": 2, "7violet": 3, "7yellow": 3, "bar3": 4, "bar2": 5, "bar1": 6})
t.machine({"W*": 500, "7magenta": 115, "7violet": 40, "7yellow": 30, "7*": 5, "bar3": 12, "bar2": 8, "bar1": 5}, back=0.9, apart={"W*": 4})
t.pictures({"otitle": tip_title("NUDGE WILDS"), "reelborderglowl": border("neon").sized(20, 468, (9, 196)),
            "reelborderglow{t,b}": border("neon", upright=False).sized(8, 20, (4, 9))})
t.sounds("nudge")
t.texts(HOTTIP_NW_LINE1=say.nudges_up, HOTTIP_NW_LINE2=say.nudges_down, PAYTABLE_VIDEROVIDUVI_UP=say.both(say.wild, say.nudges_up),
        PAYTABLE_VIDEROVIDUVI_DOWN=say.both(say.wild, say.nudges_down))
