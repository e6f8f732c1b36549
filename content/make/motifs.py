"""Things that stand on reels, by name. Most are sketches: layers from the back to the front, in a box of 100 by 100.

A layer is a colour and a shape. The colour is one of the palette, a metal, "#rrggbb", or "$" for the thing's own colour;
behind it may stand "~" (flat, without outline), "=6" (a thick line with a body), "-2" (a thin flat line), and last "*"
(mirrored too). Shapes: "o x y rx [ry [turn]]" oval, "r x y outer inner" ring, "b x y w h [round]" box, "p x y x y ..."
polygon, "s points inner radius x y" star, "t text size x y" letters, "HEART scale x y [turn]" one of `shapes`, or a path
with M, L, C, Q and Z.
"""

import difflib
import re

from make import looks, palette
from make import shapes as s
from make.look import look
from make.looks import face, square
from make.palette import *  # noqa: F403

SKIN = "#f6c79a"
EYES = "white o 39 {0} 5.5 6.5;white o 61 {0} 5.5 6.5;ink~* o 40 {0} 3.2 4.2;white~ o 39 {1} 1.2;white~ o 59 {1} 1.2"
HEAD = f"{SKIN}* o 24 60 6 8;{SKIN} o 50 60 26 29;{EYES.format(56, 54)};#e89a78~ o 50 66 4 3;#a8303c-2.6 M40 74 Q50 83 60 74"
BEARD = "M24 60 Q30 72 50 69 Q70 72 76 60 Q80 88 50 99 Q20 88 24 60 Z;#a8303c~ o 50 77 6 3"

# The thing's own colour, and its layers.
SKETCHES = {
    "anchor": ("silver", "$=7 M50 22 L50 88;$=7 M30 36 L70 36;$=8 M14 62 Q20 90 50 91 Q80 90 86 62;$* p 4 68 12 48 27 64;$ r 50 14 12 5.5"),
    "ankh": ("gold", "$=10 M50 48 C24 30 34 8 50 8 C66 8 76 30 50 48;$ p 44 50 56 50 61 97 39 97;$ p 14 44 50 49 86 44 86 63 50 58 14 63;cyan o 50 54 6"),
    "balloon": (RED, "cream-2* M34 66 L43 84;$ M50 3 C92 3 96 46 62 72 L38 72 C4 46 8 3 50 3 Z;yellow M50 3 C68 12 68 48 55 72 L45 72 C32 48 32 12 50 3 Z;brown b 39 82 22 15 3"),
    "bat": (VIOLET, "$* M44 40 Q26 18 2 26 Q10 40 5 58 Q16 50 22 64 Q32 54 44 70 Z;$* p 37 40 36 18 49 30;$ o 50 52 16 23;yellow* o 43 44 4.5;ink~* o 44 44 1.8;white~* p 44 55 48 55 46 62"),
    "bee": (YELLOW, "#d8f4ff o 36 24 13 20 -20;#d8f4ff o 60 22 12 19 22;ink p 84 56 99 62 84 68;$ o 52 62 36 26;ink~ b 44 37 9 50 4;ink~ b 64 40 9 44 4;$ o 22 58 19;white o 17 53 6 7;ink~ o 16 54 3.4;ink-2 M12 67 Q19 72 26 66"),
    "bills": (GREEN, "$ p 4 40 78 14 94 52 20 80;$ b 4 42 92 46 4;cream-2 M11 49 L89 49 L89 81 L11 81 Z;cream o 50 65 15 17;$~ t $ 34 50 65"),
    "boot": (BROWN, "$ M26 6 Q44 16 62 6 L60 54 Q70 68 92 74 Q98 86 88 88 L50 88 L42 82 L40 92 L22 92 Q18 70 26 54 Z;gold s 5 .45 12 44 34;gold=4 M24 64 Q42 74 62 60;silver s 8 .5 10 13 68"),
    "butterfly": (AZURE, "pink* M48 52 C20 46 6 70 18 86 C32 96 46 76 48 52 Z;$* M48 50 C40 10 4 2 4 26 C4 48 26 56 48 50 Z;yellow* o 22 29 8;white~* o 28 73 5;ink-2* M49 30 Q46 16 38 11;#4a2a6c o 50 54 5 26"),
    "cactus": (GREEN, "$=15 M20 34 L20 50 Q20 62 44 62;$=15 M80 24 L80 42 Q80 54 56 54;$ b 37 8 26 84 13;lime-2 M50 18 L50 84;pink s 6 .5 10 50 10;#e0b060 o 50 92 32 6"),
    "candy": (RED, "$* p 32 50 3 28 9 50 3 72;white o 50 50 28;$-6 M50 50 C58 44 64 56 54 62 C40 68 32 50 42 38 C52 28 70 34 73 50"),
    "cards": (RED, "white p 4 28 46 10 72 74 30 92;ink~ SPADE .24 26 40 -22;white p 46 12 94 22 80 92 32 82;$ HEART .36 62 56 12;$~ t A 17 53 25"),
    "castle": (SILVER, "$ b 24 52 52 42;$* b 6 40 22 54;$ b 37 30 26 30;red* p 2 42 17 14 32 42;red p 33 32 50 2 67 32;brown b 39 66 22 28 10;yellow* b 13 52 8 13 4;yellow b 46 38 8 13 4"),
    "chilli": (RED, "$ M58 24 C74 14 94 28 84 52 C72 82 36 98 5 88 C36 78 48 52 58 24 Z;green=6 M76 22 Q78 8 90 6;green M54 28 Q70 8 90 32 Q80 28 76 34 Q68 26 54 28 Z"),
    "chip": (RED, "$ o 50 50 46;white~* p 5 43 18 44 18 56 5 57;white~ p 43 5 57 5 56 18 44 18;white~ p 43 95 57 95 56 82 44 82;white~* p 14 23 23 14 32 24 24 32;white~* p 14 77 23 86 32 76 24 68;cream o 50 50 27;$ t $ 48 50 50"),
    "cocktail": (PINK, "silver=5 M50 54 L50 90;silver o 50 92 22 4.5;lime o 80 20 15;cream~ o 80 20 10;red=3 M50 40 L32 4;#d8f4ff p 8 20 92 20 50 62;$~ p 20 28 80 28 50 57;red o 44 36 7"),
    "compass": ("gold", "$ r 50 9 8 4;$ o 50 55 42;cream o 50 55 33;steel s 4 .25 30 50 55;red p 68 34 55 60 45 50;white p 32 76 45 50 55 60;gold o 50 55 4"),
    "crab": (RED, "$=4* M28 66 L8 74 M32 74 L16 90;$=6* M30 56 L16 40;$* M16 44 C-4 36 4 12 14 8 L18 24 L28 12 C38 26 32 42 16 44 Z;$ o 50 64 29 20;white* o 41 42 7;ink~* o 42 42 3.4;ink-2 M40 66 Q50 75 60 66"),
    "crocodile": (GREEN, "$ M6 60 L94 66 Q92 84 60 84 L20 88 Q4 82 6 60 Z;#7a1020~ p 24 58 92 50 90 68 24 70;white p 44 54 50 68 56 54 62 67 68 52 75 65 81 50 87 61 91 48;$ M4 66 Q2 30 30 28 Q46 36 84 32 Q98 34 96 50 L34 58 Q24 70 4 66 Z;$ o 30 28 13;yellow o 31 27 8;ink~ o 32 27 2.5 6;ink~ o 86 39 2.5"),
    "crown": ("gold", "red M18 60 Q20 26 50 30 Q80 26 82 60 Z;$ CROWN .92 50 50;$ b 12 74 76 15 5;red o 50 60 7 9;azure* o 27 64 5;white* o 7 30 6;white o 50 11 7"),
    "cup": ("gold", "$=6* M26 16 C0 12 2 46 32 48;$ CUP .94 50 48;#4a2a1c b 24 86 52 11 2;white~ s 5 .45 13 50 30"),
    "cupcake": (PINK, "#e0a050 p 18 56 82 56 72 95 28 95;brown-2 M36 62 L40 92 M50 62 L50 92 M64 62 L60 92;$ b 10 42 80 22 11;cream b 20 28 60 20 10;$ b 32 18 36 15 8;red o 50 12 9"),
    "dice": (RED, "white b 44 8 50 50 10;ink~ o 58 21 4.5;ink~ o 81 21 4.5;ink~ o 81 45 4.5;$ b 6 34 60 60 12;white~ o 21 49 5.5;white~ o 51 49 5.5;white~ o 36 64 5.5;white~ o 21 79 5.5;white~ o 51 79 5.5"),
    "dolphin": (AZURE, "$ p 46 22 68 6 66 30;$ p 82 70 99 84 84 84 70 96;$ M2 50 L14 42 C24 8 86 12 86 78 C76 54 56 46 36 54 Q18 58 2 50 Z;#d8f4ff~ M12 51 C40 38 68 40 83 70 C70 52 54 47 36 53 Z;$ p 38 48 54 46 50 68;ink~ o 25 38 3"),
    "donut": (PINK, "#e0a050 r 50 52 45 13;$ r 50 48 39 16;yellow-3 M28 32 L34 27 M68 66 L74 60;white-3 M58 20 L66 24 M24 58 L28 66;cyan-3 M76 38 L79 45 M44 76 L52 77"),
    "drum": (RED, "cream=4* M16 6 L44 34;$ M10 42 L90 42 L90 80 C80 98 20 98 10 80 Z;gold-3 M12 52 L26 86 L40 58 L52 90 L64 58 L76 86 L88 52;cream o 50 42 41 14"),
    "dynamite": (RED, "cream=3 M50 28 Q50 10 70 12;$* b 18 32 21 62 6;$ b 39 26 22 70 6;ink b 16 52 68 22 2;yellow~ t TNT 22 50 63;yellow s 8 .45 14 78 14"),
    "egg": (PINK, "$ M50 3 C72 3 88 40 88 62 C88 86 70 97 50 97 C30 97 12 86 12 62 C12 40 28 3 50 3 Z;yellow=5 M16 56 L27 46 L38 58 L50 46 L62 58 L73 46 L84 56;white* o 33 76 5;white o 50 80 5;cyan o 50 26 7"),
    "eye": ("gold", "azure=6 M6 28 Q46 6 94 28;$=6 M44 62 L40 92;$=6 M54 62 Q72 96 88 80 Q92 68 80 70;$ M2 50 Q46 14 98 50 Q46 84 2 50 Z;white M16 50 Q46 28 80 50 Q46 72 16 50 Z;azure o 47 50 12;ink~ o 47 50 6"),
    "fan": (RED, "$ M50 88 L2 42 Q50 -12 98 42 Z;gold-2* M50 88 L18 28 M50 88 L38 17;gold=4* M50 88 L3 42;cream M50 88 L30 68 Q50 50 70 68 Z;white s 5 .6 10 50 36;gold o 50 87 6"),
    "ghost": (WHITE, "$ M14 92 L14 44 C14 -8 86 -8 86 44 L86 92 L74 82 L62 95 L50 83 L38 95 L26 82 Z;ink~* o 37 40 6 9;ink~ o 50 62 7 9"),
    "guitar": (RED, "brown=8 M46 54 L84 16;cream b 78 4 17 17 4;$ M50 34 C62 40 68 52 60 62 C54 66 58 76 52 86 C34 108 -6 72 12 50 C22 40 32 46 36 38 Q42 30 50 34 Z;ink~ o 42 57 8;cream-2 M26 73 L86 13;gold=4 M20 68 L31 79"),
    "hat": (GREEN, "$ o 50 80 47 13;$ M22 14 Q50 2 78 14 L72 76 Q50 86 28 76 Z;ink M26 56 Q50 64 74 56 L72 74 Q50 84 28 74 Z;gold=4 M41 59 L59 59 L59 79 L41 79 Z"),
    "helm": (BROWN, "$=7 M50 5 L50 95 M5 50 L95 50 M18 18 L82 82 M82 18 L18 82;$ r 50 50 35 24;gold o 50 50 11"),
    "key": ("gold", "$=9 M40 40 L88 88;$=8 M70 72 L58 84 M82 84 L71 94;$ r 29 29 25 11;red o 46 46 5.5"),
    "lamp": ("gold", "cyan DROP .24 10 18;$=5 M74 46 C102 30 102 72 72 68;$ p 46 72 60 72 72 90 34 90;$ M3 34 Q18 50 34 46 L78 46 C82 84 26 92 3 34 Z;$ M38 46 Q55 20 72 46 Z;red o 55 28 5;red o 54 60 6"),
    "lantern": (RED, "gold=3 M50 3 L50 16;gold p 46 80 54 80 58 98 42 98;$ o 50 47 42 32;gold-2* M42 17 C14 30 14 64 42 77;gold-2 M50 17 L50 77;gold b 33 11 34 9 3;gold b 33 74 34 9 3"),
    "lollipop": (MAGENTA, "cream=6 M50 60 L50 96;$ o 50 38 35;white-6 M50 38 C58 32 64 46 52 51 C36 56 28 36 40 24 C54 12 78 22 78 42;cyan* p 50 78 30 70 30 88"),
    "lotus": (PINK, "green o 50 82 44 10;$* M50 80 Q12 84 2 50 Q34 48 50 80 Z;$* M50 80 Q16 64 20 24 Q50 38 50 80 Z;#ffd0e8 M50 80 C24 60 34 26 50 10 C66 26 76 60 50 80 Z"),
    "maracas": (RED, "#e0a050=7* M36 46 L64 93;$ o 27 30 21 26 -28;green o 73 30 21 26 28;yellow-5* M10 38 Q30 36 42 18;white~* o 30 44 3"),
    "mask": (VIOLET, "pink M60 44 Q54 10 78 2 Q84 28 60 44 Z;cyan M62 46 Q74 18 98 20 Q90 44 62 46 Z;$ M50 48 Q24 34 2 42 C4 84 36 88 50 70 C64 88 96 84 98 42 Q76 34 50 48 Z;gold* o 28 59 14 9 14;ink~* o 28 59 10 5.5 14;gold DIAMOND .2 50 50"),
    "mushroom": (RED, "cream M38 50 L62 50 L68 90 Q50 99 32 90 Z;$ M4 54 C4 -8 96 -8 96 54 Q50 68 4 54 Z;white~ o 50 24 10 8;white~* o 23 42 8;white~ o 52 48 6 5"),
    "octopus": (MAGENTA, "$=10* M36 56 Q22 78 8 64;$=10* M44 60 Q42 94 24 88;$ o 50 36 30 31;" + EYES.format(42, 40) + ";ink-2 M43 55 Q50 60 57 55"),
    "palm": (GREEN, "#e0b060 o 50 91 36 7;brown=10 M46 88 Q58 60 50 32;$* M50 32 Q18 26 8 62 Q28 42 50 32 Z;$* M50 32 Q26 2 2 28 Q28 22 50 32 Z;lime M50 32 Q42 4 66 2 Q58 16 50 32 Z;brown* o 44 38 6"),
    "parrot": (RED, "azure p 50 66 74 98 54 92 42 98;$ M30 20 C40 -4 76 4 72 36 C84 70 60 86 46 80 C26 72 28 48 30 20 Z;yellow o 60 56 13 21 -12;azure o 64 66 10 17 -14;white o 44 23 10;ink~ o 43 23 4;gold M34 16 C12 14 10 36 18 46 Q24 36 36 36 Z"),
    "pearl": (PINK, "$ M50 70 L6 44 C4 -6 96 -6 94 44 Z;white-1.5* M50 68 L22 18 M50 68 L41 8;$ M4 64 Q50 52 96 64 C86 102 14 102 4 64 Z;white o 50 56 18"),
    "penguin": ("#2c3868", "orange* o 36 92 13 5;$* o 18 60 8 22 22;$ o 50 50 32 44;white M50 30 C30 10 22 40 30 52 C20 100 80 100 70 52 C78 40 70 10 50 30 Z;ink~* o 40 35 3.6;orange p 41 43 59 43 50 55"),
    "pickaxe": ("silver", "brown=9 M12 92 L68 28;$ M22 12 C56 0 96 34 96 74 C80 44 56 22 22 12 Z;gold p 58 84 66 72 82 74 88 88 76 96 62 94"),
    "pinata": (MAGENTA, "cream=2 M54 2 L54 40;yellow p 86 44 99 36 97 64;$ b 22 62 13 34 3;$ b 68 62 13 34 3;$ b 18 42 71 30 8;$ p 18 60 18 28 42 28 44 50;$ b 2 20 40 23 7;$ p 25 23 27 2 36 22;cyan~ b 18 51 71 6;yellow~ b 18 60 71 6;lime~ b 22 78 13 6;orange~ b 68 78 13 6;orange~ b 22 87 13 5;lime~ b 68 87 13 5;yellow~ b 9 20 6 23;white o 27 30 4.4;ink~ o 26 30 2.2"),
    "pineapple": (GOLD, "green p 50 44 22 18 38 22 36 4 46 14 50 1 55 14 65 4 62 22 78 18;$ o 50 66 27 32;brown-1.6* M28 52 L66 90 M38 40 L75 76 M25 70 L48 96"),
    "planet": (ORANGE, "cream=5 M24 44 C-14 74 10 84 56 62 C100 40 108 14 70 28;$ o 50 50 31;red-4 M24 44 Q46 42 68 27 M34 72 Q60 68 79 50;cream=5 M5 70 C10 80 34 72 56 62 C76 52 94 38 95 28"),
    "pot": ("#2c3858", "gold* o 32 30 12;gold o 50 22 13;gold* o 41 34 11;$* b 24 84 10 13 4;$ o 50 64 41 29;$ b 12 36 76 12 6;green CLOVER .32 50 68"),
    "potion": (LIME, "brown b 41 2 18 14 3;#d8f4ff M39 14 L61 14 L60 36 C102 54 86 97 50 97 C14 97 -2 54 40 36 Z;$ M20 60 Q36 52 50 60 Q66 66 80 60 C84 102 16 102 20 60 Z;white~ o 42 74 4;white~ o 58 80 3;white~ o 54 48 3"),
    "present": (RED, "gold* M50 30 C30 -4 6 22 50 30 Z;$ b 14 44 72 51 3;$ b 8 29 84 19 3;gold b 42 29 16 66 1"),
    "pumpkin": (ORANGE, "green=8 M50 26 Q48 12 58 8;$* o 28 58 25 33;$ o 50 58 24 35;yellow* p 24 54 42 54 33 38;yellow p 24 66 38 71 44 66 50 72 56 66 62 71 76 66 64 83 36 83"),
    "pyramid": (GOLD, "orange o 76 24 17;$ p 48 10 66 90 2 82;#b87818 p 48 10 98 76 66 90;brown-1.4 M34 32 L53 34 M22 50 L57 54 M12 66 L61 72"),
    "rainbow": (RED, "$=9 M9 72 C9 4 91 4 91 72;yellow=9 M19 72 C19 18 81 18 81 72;green=8 M28 72 C28 31 72 31 72 72;azure=7 M36 72 C36 43 64 43 64 72;white* o 21 76 19 11"),
    "ring": (CYAN, "gold r 50 66 31 21;$ p 34 5 66 5 78 19 50 44 22 19;white-1.4 M23 19 L77 19 M42 6 L38 19 L50 42 L62 19 L58 6"),
    "rocket": (RED, "orange p 40 74 60 74 50 99;$* p 36 48 16 72 18 88 40 72;white M50 2 C72 22 70 54 62 76 L38 76 C30 54 28 22 50 2 Z;$ M50 2 Q60 12 64 24 L36 24 Q40 12 50 2 Z;azure o 50 42 9"),
    "rose": (RED, "green=5 M50 56 L50 96;green* M50 84 Q22 86 14 64 Q40 62 50 84 Z;$ o 50 24 24 20;#a01028 o 50 20 12 9;$ M18 20 Q46 24 62 62 C30 72 16 50 18 20 Z;$ M82 20 Q54 26 40 62 C70 72 84 50 82 20 Z"),
    "scarab": (TEAL, "gold* M40 44 Q20 20 2 26 Q2 62 38 70 Z;azure-3* M8 34 Q20 40 32 50 M12 48 L32 60;red o 50 15 12;$ o 50 36 13 10;$ o 50 66 21 27;gold-2 M50 52 L50 92 M31 54 L69 54"),
    "ship": (BROWN, "$=4 M50 4 L50 70;red p 51 3 70 8 51 14;cream M24 18 L76 18 Q86 40 76 60 L24 60 Q34 40 24 18 Z;red~ s 4 .4 13 54 39;$ M2 60 L24 68 L76 68 L98 58 Q90 92 70 92 L30 92 Q10 90 2 60 Z;gold* o 34 79 3.5;gold o 50 80 3.5"),
    "skull": (CREAM, "$=8* M12 60 L88 92;$ b 33 56 34 24 7;$ o 50 36 32 31;ink~* o 37 40 9 10;ink~ p 50 50 56 61 44 61;ink-1.6 M43 69 L43 79 M50 69 L50 79 M57 69 L57 79"),
    "snowflake": ("#9fe4ff", "$=6 M50 5 L50 95 M11 27 L89 73 M89 27 L11 73;$=4 M38 10 L50 22 L62 10 M38 90 L50 78 L62 90;$=4* M10 41 L26 36 L21 19 M10 59 L26 64 L21 81;white s 6 .6 15 50 50"),
    "snowman": (RED, "white o 50 74 28 24;white o 50 39 20 18;$ b 30 51 40 9 4;$ b 57 54 9 22 3;ink b 36 3 28 20 2;ink b 27 21 46 6 3;ink~* o 43 35 2.6;orange p 49 39 68 44 49 46;ink~ o 48 72 3;ink~ o 48 84 3"),
    "sombrero": (GOLD, "$ M2 54 Q50 74 98 54 C96 94 4 94 2 54 Z;$ M30 64 C34 -4 66 -4 70 64 Q50 72 30 64 Z;red=6 M33 54 Q50 61 67 54;green-3 M12 68 L22 78 L31 73 L41 82 L50 76 L59 82 L69 73 L78 78 L88 68"),
    "starfish": (ORANGE, "$ s 5 .42 52 50 54;cream~ o 50 54 4;cream~ o 50 28 3;cream~* o 27 46 3;cream~* o 36 74 3"),
    "sun": (GOLD, "orange s 12 .66 50 50 50;$ o 50 50 29;ink~* o 40 45 3 4.4;brown-2.6 M38 58 Q50 70 62 58"),
    "sword": ("silver", "$ p 96 4 90 24 40 70 30 60 76 10;white-1.4 M90 10 L38 62;brown=8 M32 68 L14 86;gold=8 M18 52 L48 82;red o 11 89 7"),
    "ticket": (RED, "$ M3 24 L97 24 L97 42 Q86 50 97 58 L97 76 L3 76 L3 58 Q14 50 3 42 Z;gold-2 M17 31 L83 31 L83 69 L17 69 Z;gold t WIN 32 50 50"),
    "tiki": (BROWN, "green p 26 26 14 4 38 14 50 1 62 14 86 4 74 26;$ b 20 20 60 77 14;cream* o 36 44 11 9;ink~* o 37 44 4;red=4 M24 31 L50 36 L76 31;orange p 50 46 59 62 41 62;white b 28 68 44 19 8;ink-1.6 M29 77 L71 77 M40 69 L40 86 M50 69 L50 86 M60 69 L60 86"),
    "tree": (GREEN, "brown b 43 82 14 15;$ p 50 40 92 86 8 86;$ p 50 24 80 62 20 62;$ p 50 10 70 40 30 40;gold s 5 .45 12 50 12;red o 38 54 4.5;azure o 62 74 5;yellow o 32 77 4.5"),
    "trumpet": ("gold", "$=5 M30 52 C14 52 14 74 30 74 L56 74 C70 74 70 54 56 54;$=4 M34 34 L34 70 M44 34 L44 70 M54 34 L54 70;$ M6 45 L60 45 Q82 42 94 22 L94 76 Q82 56 60 53 L6 53 Z;$ o 93 49 5 28;silver b 2 41 7 16 3"),
    "turtle": (GREEN, "lime* o 26 74 9 12;lime o 86 52 13 12;ink~ o 89 49 2.6;$ M6 68 C6 8 80 8 80 68 Z;yellow-2 M32 38 L54 38 L60 54 L43 64 L26 54 Z M32 38 L27 31 M54 38 L60 31 M60 54 L76 54 M26 54 L10 54;gold b 3 64 80 9 4"),
    "ufo": (LIME, "yellow~ p 40 62 60 62 76 96 24 96;cyan o 50 36 22 21;$ o 50 36 10 11;ink~* o 46 35 2.4 3.4;silver o 50 55 47 14;red* o 24 55 4;yellow o 50 60 4"),
    "volcano": (BROWN, "orange p 50 40 22 10 42 20 50 1 58 20 78 10;$ p 36 34 64 34 97 93 3 93;red p 36 33 64 33 72 50 62 46 58 70 50 50 42 60 38 46 29 50"),
    "wheel": (RED, "gold o 50 52 45;$~ o 50 52 38;yellow~ p 50 52 40 16 60 16;azure~ p 50 52 40 88 60 88;green~* p 50 52 14 42 14 62;white~* p 50 52 18 33 31 20;violet~* p 50 52 18 71 31 84;gold o 50 52 10;white p 41 2 59 2 50 21"),
    # People
    "clown": (RED, f"orange* o 20 44 16;{HEAD};$ o 50 66 7;azure p 34 36 50 4 66 36;yellow o 50 6 5;green* p 50 92 32 84 32 99"),
    "cowboy": (BROWN, f"red p 28 80 72 80 50 99;{HEAD};#5a3018* M50 69 Q38 64 30 76 Q42 76 50 69 Z;$ M28 38 Q28 2 50 12 Q72 2 72 38 Z;$ M2 28 Q50 48 98 28 Q90 50 50 47 Q10 50 2 28 Z;gold s 5 .45 7 50 27"),
    "genie": (AZURE, f"{HEAD.replace(SKIN, '#6cc0ff')};ink p 44 86 56 86 52 99;gold* r 22 72 6 3;white M20 48 C4 2 96 2 80 48 Q50 34 20 48 Z;pink M50 30 Q40 8 56 1 Q60 16 50 30 Z;red o 50 32 7"),
    "king": (RED, f"{HEAD};white {BEARD};gold CROWN .6 50 24;$ o 50 33 5"),
    "leprechaun": (GREEN, f"{HEAD};orange {BEARD};$ p 28 4 72 4 68 38 32 38;ink~ b 31 25 38 10;$ b 14 35 72 9 4;gold-3 M44 24 L56 24 L56 35 L44 35 Z"),
    "pharaoh": (ROYAL, f"gold M50 6 C80 6 86 30 97 74 L72 94 L28 94 L3 74 C14 30 20 6 50 6 Z;$-5* M17 36 L30 42 M12 52 L26 56 M8 68 L28 72 M28 19 L38 32;{HEAD};$ b 26 32 48 10 3;$ b 45 86 10 13 3;red o 50 28 5 9"),
    "pirate": (RED, f"{HEAD};ink~ o 61 56 8;ink-2 M28 44 L76 64;gold r 22 72 6 3;#2c2c48 M3 44 Q20 34 26 16 Q50 0 74 16 Q80 34 97 44 Q50 34 3 44 Z;white~ o 50 22 7;white-2.4* M40 28 L60 35"),
    "prince": (ROYAL, f"$ p 14 99 30 82 70 82 86 99;#5a3018 o 50 52 32 30;{HEAD};#5a3018 M22 54 Q24 26 56 30 Q46 46 22 54 Z;white M52 24 Q70 -4 96 8 Q80 14 66 30 Z;$ o 50 28 34 13 -8;gold o 64 26 5"),
    "queen": (GOLD, f"$ M50 22 C92 22 80 66 92 92 L8 92 C20 66 8 22 50 22 Z;{HEAD};$* M52 30 Q24 26 22 58 Q42 48 52 30 Z;red~ o 50 77 7 3.5;silver CROWN .42 50 18;pink o 50 24 4"),
    "santa": (RED, f"{HEAD};white {BEARD};$ M24 40 C28 0 74 -4 90 34 L74 28 L76 40 Z;white b 19 34 62 13 6;white o 89 38 8"),
    "viking": ("silver", f"cream* M28 38 Q0 36 8 3 Q14 24 34 24 Z;{HEAD};orange {BEARD};$ M23 46 C22 4 78 4 77 46 Z;gold b 21 39 58 9 3"),
    "wizard": (VIOLET, f"{HEAD};white {BEARD};$ p 26 42 56 1 74 42;$ o 50 43 42 7;yellow~ s 5 .45 8 53 25"),
    # Animals that are more than a `face`
    "dragon": (GREEN, "orange p 62 24 90 18 80 36 99 44 86 56 98 72 84 76 92 94 60 90;gold M52 28 Q60 8 84 2 Q68 16 66 32 Z;$ M40 28 C76 14 90 56 82 96 L46 96 Q56 78 46 68 Z;$ M60 58 L54 74 L20 82 Q12 76 18 70 Z;red~ p 14 58 54 54 50 66 19 71;white p 14 56 19 67 24 56 30 65 35 56;$ M4 50 Q2 36 16 38 L30 36 Q44 18 64 30 L66 56 L10 59 Z;yellow o 44 38 8 6 -15;ink~ o 43 38 2 5;ink~ o 13 45 2.6;gold-3 M56 78 L68 78 M54 88 L68 88"),
    "eagle": (BROWN, "$ M30 62 L88 56 L98 96 L20 96 Z;white M26 30 C34 2 86 4 88 50 L92 78 L78 70 L70 86 L58 72 L44 86 L40 70 L26 76 Q34 56 26 30 Z;gold M32 30 C8 26 0 44 6 64 Q12 52 24 54 L46 50 Q36 42 32 30 Z;yellow o 48 34 6.5;ink~ o 47 34 3.2;ink-3.4 M36 29 L58 25"),
    "elephant": ("#98a4c4", f"$* o 21 42 20 28;pink~* o 19 43 11 18;$ o 50 42 26 30;cream* M36 60 Q26 74 28 86 Q38 78 43 64 Z;$=15 M50 56 L50 80 Q52 94 66 88;{EYES.format(40, 38)}"),
    "frog": (GREEN, "$* o 28 28 17;$ o 50 60 46 32;white* o 28 28 11;ink~* o 30 29 5.5;ink-3 M20 62 Q50 88 80 62;pink~* o 17 70 5 3;gold CROWN .26 50 20"),
    "gorilla": ("#4a4a68", f"$* o 11 52 9;$ M50 2 C76 2 90 34 88 62 C86 106 14 106 12 62 C10 34 24 2 50 2 Z;#b0a4b4 M50 36 C22 20 18 52 30 58 C10 100 90 100 70 58 C82 52 78 20 50 36 Z;{EYES.format(46, 44)};ink-4 M28 36 L50 41 L72 36;ink~* o 45 62 3.4 2.6;ink-2.6 M34 76 Q50 84 66 76"),
    "pig": (PINK, f"$* p 14 40 12 8 42 20;$ o 50 56 41 38;{EYES.format(44, 42)};#ffb0cc o 50 66 18 13;#a03060~* o 43 66 3.4 5"),
    "unicorn": (MAGENTA, "$ M50 18 C92 8 100 60 92 96 L62 90 Z;white p 56 28 68 8 72 34;white M44 24 C70 18 84 52 80 96 L42 96 Q50 76 44 64 L22 76 C6 78 2 62 10 54 Z;gold p 36 32 24 1 48 25;cyan M42 24 Q62 12 70 40 Q54 40 42 24 Z;ink~ o 40 44 3.6 4.6;pink~ o 15 63 2.6"),
}

# The thing's own colour, and its look in any colour.
DRAWN = {
    "apple": (RED, looks.apple), "bag": ("#b5843c", looks.bag), "banana": (YELLOW, looks.banana), "barrel": (BROWN, looks.barrel),
    "bell": ("gold", looks.bell), "cherry": (RED, looks.cherries), "chest": (BROWN, looks.chest), "coin": ("gold", looks.coin),
    "fish": (AZURE, looks.fish), "flower": (PINK, looks.flower), "grapes": (VIOLET, looks.grapes), "koi": (ORANGE, lambda tone: looks.fish(tone, WHITE)),
    "lemon": (YELLOW, looks.citrus), "melon": (RED, looks.melon), "orange": (ORANGE, looks.citrus), "orb": (VIOLET, looks.orb), "plum": (VIOLET, looks.plum),
    "strawberry": (RED, looks.strawberry), "vault": ("steel", looks.vault), "ingot": ("gold", lambda metal: looks.ingot(3, metal)),
    **{name: (tone, lambda tone, cut=cut: looks.gem(tone, cut, "gold" if cut in ("square", "triangle") else None, -0.02 if cut == "square" else 0.03)) for name, tone, cut in (
        ("gem", MAGENTA, "hex"), ("ruby", RED, "round"), ("emerald", GREEN, "square"), ("saphire", AZURE, "oct"), ("topaz", ORANGE, "triangle"),
        ("amethyst", VIOLET, "tall"), ("crystal", CYAN, "tall"), ("brilliant", "#cfeeff", "round"))},
    **{name: (tone, lambda tone, shape=shape: looks.emblem(shape, tone)) for name, tone, shape in (
        ("heart", RED, s.HEART), ("diamond", ORANGE, s.DIAMOND), ("spade", ROYAL, s.SPADE), ("club", GREEN, s.CLUB), ("star", GOLD, s.star()),
        ("clover", GREEN, s.CLOVER), ("horseshoe", "silver", s.HORSESHOE), ("moon", "#fff0a0", s.CRESCENT), ("bolt", YELLOW, s.BOLT),
        ("flame", ORANGE, s.FLAME), ("drop", CYAN, s.DROP), ("leaf", GREEN, s.LEAF), ("note", MAGENTA, s.NOTE), ("shield", ROYAL, s.SHIELD))},
    **{name: (tone, lambda tone, ears=ears, more=more: face(tone, ears, **more)) for name, tone, ears, more in (
        ("bear", "#8c5a2c", "round", {}), ("buffalo", "#6b3a1c", "side", {"horns": CREAM, "muzzle": "#d8a070"}),
        ("cat", "#f08a2c", "point", {"nose": PINK, "muzzle": WHITE, "eyes": "#c8ff9a"}), ("dog", "#d8a060", "flap", {"muzzle": WHITE}),
        ("cow", WHITE, "side", {"horns": CREAM, "muzzle": "#ffb0cc", "patches": "#5a3018", "nose": "#d06088"}),
        ("fox", "#f0681c", "point", {"muzzle": WHITE}),
        ("lion", "#f0b040", "round", {"mane": "#a4521c"}), ("monkey", "#9a6230", "side", {"patches": "#f6d0a0", "muzzle": "#f6d0a0"}),
        ("mouse", "#a8b0c8", "round", {"nose": PINK}), ("owl", "#9a6230", "tuft", {"beak": GOLD, "eyes": "#ffe14a"}),
        ("panda", WHITE, "round", {"patches": INK, "muzzle": WHITE}), ("rabbit", "#f4f0ff", "long", {"nose": PINK, "muzzle": WHITE}),
        ("panther", "#3c4468", "round", {"muzzle": "#6b759c", "eyes": "#ffe14a", "teeth": True}), ("tiger", "#f0902c", "round", {"stripes": INK, "muzzle": WHITE}),
        ("wolf", "#8ea0c8", "point", {"muzzle": WHITE, "eyes": "#8fe6ff", "teeth": True}), ("zebra", WHITE, "long", {"stripes": INK, "muzzle": "#8a94b0"}))},
}
MOTIFS = sorted([*SKETCHES, *DRAWN])


def motif(name, colour=None):
    if name in DRAWN:
        own, draw = DRAWN[name]
        return draw(colour or own)
    if name not in SKETCHES:
        raise ValueError(f"no motif is called {name}; the nearest are {' '.join(difflib.get_close_matches(name, MOTIFS, 4, 0))}")
    own, layers = SKETCHES[name]
    return sketch(layers, colour or own)


@look
def sketch(c, layers, colour=GOLD):
    """A thing written as this file's head tells; a title's table may bring its own."""
    k = square(c, 0.03)
    for number, layer in enumerate(layers.split(";")):
        tone, how, width, mirrored, words = re.fullmatch(r"\s*([#$\w]+)([~=-]?)([\d.]*)(\*?) (.+)", layer).groups()
        tone = colour if tone == "$" else tone if tone in METALS or tone[0] == "#" else getattr(palette, tone.upper())
        shape = _shape(words)
        for each in [shape, s.moved(shape, flip=True)][: 1 + bool(mirrored)]:
            if how == "~":
                k.fill(each, tone)
            elif how == "-":
                k.line(each, tone, float(width))
            elif how == "=":
                k.body(each, tone, float(width) * 0.35, 0, outline=1.7, stroke=float(width))
            elif area := k.area(each, 0):  # it may lie outside a part of a tall picture
                size = min(area.right - area.left, area.bottom - area.top) / k.scale
                k.body(each, _soft(tone), size * 0.14, 0.22, outline=1.9 if size > 18 else 1.2, shadow=0 if number else 2.5, shine=0.5, shade=0.5)


def _soft(tone):
    """Less shade than a jewel has: a thing of many parts must keep its colours."""
    return tone if tone in METALS else ((0, lighter(tone, 0.25)), (0.45, tone), (1, darker(tone, 0.28)))


def _shape(words):
    kind, *rest = words.split()
    if re.match(r"M[\d-]", kind):
        return _path(words)
    if kind == "t":
        return s.text(rest[0], *map(float, rest[1:]), face="Roboto Black")
    n = [float(word) for word in rest]
    if kind == "o":
        return s.turned_about(s.oval(*n[:4]), n[4] if len(n) > 4 else 0, *n[:2])
    if kind == "p":
        return s.polygon(*zip(n[::2], n[1::2]), r=2)
    if kind == "s":
        return s.star(int(n[0]), n[1], n[2], n[2] / 14, x=n[3], y=n[4])
    if kind in ("b", "r"):
        return (s.box if kind == "b" else s.ring)(*n)
    return s.moved(getattr(s, kind), n[1] - 50, n[2] - 50, n[0], *n[3:])


def _path(words):
    def path(context):
        for step, numbers in re.findall(r"([MLCQZ])([^MLCQZ]*)", words):
            n = [float(word) for word in numbers.split()]
            if step == "Q":
                start = context.get_current_point()
                n = [end[i] + (n[i] - end[i]) * 2 / 3 for end in (start, n[2:]) for i in (0, 1)] + n[2:]
            {"M": context.move_to, "L": context.line_to, "Z": context.close_path}.get(step, context.curve_to)(*n)

    return path
