"""Typefaces for plain texts, digital displays, and the letters of titles and prizes."""

from make.design import font, typeface
from make.palette import *  # noqa: F403
from make.texts import letters
from tables.texts.dialogs import GOLDEN, TITLES
from tables.texts.lobby import DAILY_SPIN

typeface("Roboto-Regular.ttf", "Roboto:regular")
typeface("Roboto-Medium.ttf", "Roboto:medium")
typeface("Roboto-Bold.ttf", "Roboto:bold")
typeface("Roboto-BoldItalic.ttf", "Roboto:bold:italic")
typeface("RobotoCondensed-Bold.ttf", "Roboto Condensed:bold")
typeface("Fallback.ttf", "WenQuanYi Micro Hei")  # Chinese, Japanese, Korean
typeface("ipaexg.ttf", "IPAexGothic")  # Japanese, for players in Japanese; its licence keeps the name

for points in (50, 60, 70, 80, 90, 100):
    font(f"zd_f_digital{points}.fnt", digital=True, size=points)

LATIN = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789 .,:;!?'\"-+%&/()"
AMOUNT = "0123456789,.$+-x%kKMB "
RED_GOLD = ((0, "#fffbe0"), (0.45, "#ffd24a"), (0.55, "#ff9a1c"), (1, "#ffdf80"))

font("dialogtitles.fnt", size=104, chars=LATIN + letters(TITLES), outline=0.05)
font("zd_f_whyfont.fnt", size=128, chars=LATIN + letters(GOLDEN), look=RED_GOLD, outline=0.05)
font("congratulations.fnt", size=210, chars=AMOUNT, face="Roboto Black", outline=0.05)
font("diapnumbers.fnt", size=64, chars=AMOUNT + "#k", look=((0, WHITE), (0.5, "#fff0b8"), (1, GOLD)), outline=0.05)

# The daily spin and the wheels.
font("dstitles.fnt", size=56, chars=LATIN + letters(DAILY_SPIN), look=((0, WHITE), (1, "#bcd4ff")), outline=0.05)
font("dsnumbers.fnt", size=92, chars=AMOUNT, face="Roboto Black", outline=0.05)
font("dswheelnumbers.fnt", size=64, chars=AMOUNT, face="Roboto Black", look=((0, WHITE), (1, "#ffe9a0")), outline=0.06)
font("zd_f_jwheelnumbersa.fnt", size=76, chars=AMOUNT, face="Roboto Black", look=((0, WHITE), (1, "#ffe9a0")), outline=0.06)
font("zd_f_jwheelnumbersb.fnt", size=84, chars="MEGAJORIN ", face="Roboto Black", look=RED_GOLD, outline=0.06)
font("zd_f_wof_numbersblack.fnt", size=76, chars=AMOUNT + "JACPOT", face="Roboto Black", look=INK, rim=WHITE, rim_width=0.04, depth=0, gloss=0, shadow=0, outline=0)
font("zd_f_wof_numbersred.fnt", size=76, chars=AMOUNT + "JACPOT", face="Roboto Black", look=RED, outline=0.04)
font("zd_f_wof_numberswhite.fnt", size=92, chars=AMOUNT, face="Roboto Black", look=((0, WHITE), (1, "#dfe7f7")), outline=0.05)
font("zd_f_wof_multiplier.fnt", size=110, chars=AMOUNT, face="Roboto Black", outline=0.05)
font("zd_f_wof_multiplier2.fnt", size=96, chars=AMOUNT, face="Roboto Black", look=RED_GOLD, outline=0.05)
