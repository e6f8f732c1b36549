"""Typefaces for plain texts, digital displays, and the letters of titles and prizes."""

from make.design import font, typeface
from make.palette import *  # noqa: F403

typeface("Roboto-Regular.ttf", "Roboto:regular")
typeface("Roboto-Medium.ttf", "Roboto:medium")
typeface("Roboto-Bold.ttf", "Roboto:bold")
typeface("Roboto-BoldItalic.ttf", "Roboto:bold:italic")
typeface("RobotoCondensed-Bold.ttf", "Roboto Condensed:bold")
typeface("Fallback.ttf", "Droid Sans Fallback")  # Chinese, Japanese, Korean

for points in (50, 60, 70, 80, 90, 100):
    font(f"zd_f_digital{points}.fnt", digital=True, size=points)

LATIN = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789 .,:;!?'\"-+%&/()"
AMOUNT = "0123456789,.$+-x%KMB "

font("dialogtitles.fnt", size=104, chars=LATIN, outline=0.05)
font("congratulations.fnt", size=210, chars=AMOUNT, face="Roboto Black", outline=0.05)
