from make.kit import *

t = Title("dud", "circus", colour="#7a2ac0")
t.symbols({"wild": 1, "pic1": 2, "pic2": 4, "pic3": 9, "pic4": 10,
           **{f"wof_{pointers}": (wheel_sign(pointers), (0, share, 0)) for pointers, share in ((1, 0.3), (2, 0.2), (3, 0.1))}})
t.machine({"wild": 400, "pic1": 100, "pic2": 30, "pic3": 8, "pic1 pic2": 6, "pic4": 4,
           **{f"BONUS#{n}": bonus(f"wof_{n}", {1: n}, index=n, at=CENTRE) for n in (1, 2, 3)}},
          back=0.58, lines=3, wilds="WILD", apart={"WOF*": 3})
t.keys(bonus1={"WoFPrizes": "12,35,10,25,15,s,20,100,5,30,8,18"},
       bonus2={"WoFPrizes": "100,12,20,10,35,15,s,18,30,5,25,8"},
       bonus3={"WoFPrizes": "100,5,25,12,35,10,s,15,30,8,20,18"})
t.celebration(sound="awesome_sign")
t.pictures({"otitlewof": words("PRIZE WHEEL", 280, 38), "wof": image(*map(wheel_sign, (1, 2, 3)), size=100),
            "wofbase": wheel_rim(filled=True), "wofshadowr": WHEEL_SHADOW,
            "wofslice{yellow,green,red,cyan}": wheel_slice(12),
            "wofsliceselector": beyond_hub(slice_light(12), 114 / 216).sized(175, 216, (72, 83)),
            "wofarrow": (64, 46, needle(WHITE), 0.425), "woftxtspin": words("SPIN\nAGAIN", 112, 72),
            "b_wofspin_%s": wheel_hub("SPIN", 230)})
t.fonts({"woffont": 54})
t.sounds({"feature_music": "music", "wheel_symbol": "feature", "wheel_transition": "transition"})
t.texts(HOTTIP_DUD_WOF=say.in_centre(say.starts(say.the_wheel)), PAYTABLE_DUD_FEATURE=say.in_centre(say.starts(say.pointers(say.span(1, 3)))))
