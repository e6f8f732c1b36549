from make.kit import *

from titles.basic.multiplied import in_forms

t = Title("sqs", "woods", cast="fox owl mushroom")
t.symbols({"wild": 0.4} | in_forms({"pic1": (2, 3, 4), "pic2": (4, 9, 4), "pic3": (11, 5, 9)}, "{}_x{}"))
t.machine({"wild": 500, "pic1*": 16, "pic2*": 5, "pic3*": 2}, lines=3, times="*x?")
t.celebration(sound="awesome_sign")
t.pictures({"otitlefeat": tip_title("FOREST LUCK")})
t.texts(HOTTIP_SQS_FEATURE=say.symbols_up_to(5), PAYTABLE_SQS_MULTIPLY_BY=say.multiplies("%d").lines(2))

t = Title("spm", "candy", cast="cupcake donut lollipop")
t.symbols({"wild": 0.6} | in_forms({"pic1": (4, 2, 3), "pic2": (4, 5, 9), "pic3": (9, 10, 5)}, "{}x{}"))
t.machine({"wild": 400, "pic1*": 14, "pic2*": 4, "pic3*": 2}, lines=3, times="*x?")
t.celebration(sound="awesome_sign")
t.pictures({"otitlefeat": tip_title("SUGAR\nTOPPING")})
t.texts(HOTTIP_SPM_FEATURE=say.symbols_up_to(5))
