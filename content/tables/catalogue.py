"""The lobby's pictures of all titles. One with a table of its own shows its symbols; the others get a colour and a sign."""

from make import shapes as s
from make.design import afterwards, sheet
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403
from make.title import asset_name, scenes, thumb

# Short code and name, in the order of their numbers.
TITLES = """
by Vurararaz Idur
hw Duv 5O Davo
ww Ridi Vuda Zidade
gr Rezove Darode
bw Zov 10U Ridi
dg Zivozera Zado
wr Duvo Dizev
lc Duzez Uzered
xd r270 Ivororid
ts Rez Oride 7
wd Zova Varure Doroze
ff Zozavad Ireraz
fg Vuri Vizer Orida
ch Raroz Edo
bz Zadovov Orid
lt Duzezed
ds Zadiza Duvidor
pb Zared Ezar
sb Rudav Urove
ol Razidaro
wy Dadu Doda
wa Vodu Deveri
sw Dadez Irev Ozedaruzez
rd Rovoro Zuvor Ivivi
tr Rure Zarer
7f 777 Zurevod
cl Rozuvevaz
1k 1000z Orivode
mr Vivavo Dorur
gs Ruvada Vizovud
ss Devar'u Zazira
aw Dir Ozev Ireve
rm Dizo Rezaviduzi
cs Classic
ar Zizevu Dure
tm Zuz Ovuzi Vuziduvevu
fc Ruzorad Uve
fi Zoda vez Evu
iw Rerarad Aro
wg Zavu Vorivev
fb Rade Voda
cc Vuzeva Zoridi
bp Bonus Picker
wl Dura Duvo
wm Rare Dozazovoro
3l 3 Zurod
mz Vuvavi Vezu
tt Zediz Idodoz
lm Dored Idudive 2
ll Zeredivo Rudu
cg Vadar Aviz
vv Vozi Zor Erevi
bwx Zov125u Diza
cu Zeri Vave
tf Rero Zazodiru
tw Davovi Dede
rl Zavidi Voruvuzure
aa Vod 777 Edozudav
x8 z88
fk Reze Duru
go Go
ii Divodir Evu Zazivu
kc Rivuzidaz Udevi
dp Rure Vav Ururavuv
gd Vozeru Rurozu
sc Ruziv Avivad
st Ravaz Edo Dezezar
fp Rezidod Uvivazu
br Vivur Aviz
fu Zo Ruzadevo
sm Rod Odi Veda
be Ziru
cp Zuziz Uzeredod
sl Rirod Ovuv
sr Vazi Vad Aduz
a7 Der Ezuzuzor Eroz
lh Vizev Izavivorov
c9 Ravovar 9 Uzavi
g2 Ra Zividuru
et Zo Davude
gf Dudada Rodadivu
pa Zovada Di Voradezo
sp Doda Vodor
ac Vuzeri Veru
fr Vurirazorede
we Vorude Dovuz
m2 Dovedo Zizo 2
cm Veror Uv Adoz
mc Zedivav Azedi
zk Zumora Spins
mt Dirizadid'o Vozizize
cr Zurazud Edore
jw Rude Zovo
hn Voveza Vaz
tb Ruvod Uzavu Diziz Uvedo
sv Rizazo Darovid
sa Rizev Ez Avu
el Duzuzo Redi
da Red Az Ere Deri
pt Zuvuz Eradiz
jd Dodidedoz Idivivaz
bk Vaza Dod Urodov
rr Divozoz Odevoz
hi Derozodiv Azaza
vp Vuvadoda Riduvido
ci Deziz Adazuz
bf Dorov Er Idav
w7 Rizu7r7i7
gg Zevurov Uridu
mm Zaze Dida Vedovir
gw Rerize Vira
dr Rud Eda Derezu
tp Rod Ezuz Ozazaz
ge Zododu Zorov
ws Zori Dorudo
op Vezaraz Azaz
js Voduviz Edaziz
mh Dezuviv Uradi Ror
ml Ruvi Zirav
gh Zezud Azeve
rj Duzoz Edu Dazara
th Voraduvuvo Vevi
hj Rudurazu Zirezev
ng Reruro Ruvava
ra Du'z Iderid
nw Viderov Iduvi
gi Doviv'a Doze
xg z270 Azid Evurovez
h7 Vez7i Rero
sd Davov Ored
gl Durizezid Ur Iduv
bb Rud Evi Duvi
ls Vodadoruraz Adiz
mi Varur Aruva
gc Rururozire
ca Duvevo Vezi
ot Rede'r Udadovodu
gm Dodudo Doze Zud Uraz
wi Duzuror Ezovad
rh Zizare Di Dod Ova
jf Vididodiv Erad
ma Zedoda Voviv
te Dud Ade Viv Ida Ridara Veda
jj Dizozu Rarovar
wh Vuzariz Orodaro
si Vedadarizo
tu Zirereravu Voveru
fw Vididev Oruz
gt Vareri Zevu Ve Zedivez
de Rarude Rizoror
lu Dazad Idez
bu Riraded Eride Vavov
ba Ruvivir Ivov
rn Zava'z Idez
ep Ruzaz Ovazivud
pp Divivoz Ivizadoz
jq Vuvi Zuruz
vo Zuzerid Ozu Zudo
rt Dova Zi Zidove
dt Viriv'o Voruz
at Darivarur'i Raravidi
25 Zur25e Ridu
ja Duza Re Dir
sk Raraza Zeruzi
kt Rada'z Ovarudur
ms Vuzo Zadu
r2 Rizid Aruvoz Avaduzed
mn Zeri Zuzerere
co Rudi Rav
tc Ver Idov Ur Ezizi
pe Vudid Uv Irezorozo
bx Varovuriv Avor Uvo
lz Rariderev Irad
vo2 Varoza Razizad 2
ggt Vavovu Deriravev
elo Dizorur Udiza
pc Rozezuduz
bfg Zov Oduz Izeva
le Vezed Aderidu
me Vovor Erova
sh Dudezada Revid
mk Rovi Rodi
ji Vida Za Razer
100 Vuv 100e Dude
su Vudi Dozud Udazovirivo
lk2 Zeredivo Rudu Reloaded
sx Dud Uzov Adevur
fdf Rurad Eziz Uduruz
gsb Ziruzaduda Dedo
ppp Vidura'd Evidava Vodez
vud Dozev Idered
nbw Vudi'r Izodavi Veriv
cf Vudizi'v Ezarode
ttr Div'u Zezivore
lll Viver Aviza Varu
zud Roder Arovazav
fa Vedodadeve Zudidero
vez Dazizuv Izuz
ssu Devev'i Zodavure
qz Ruvudo'v Uvov
glv Dazada Zavov
wow Zuduv id Evorev
lsv Zerir Adezud
lol Zeroda Ri Rer Izoz
rir Ruzorede R Uvazu
prf Ririrore Voruv
slm Dora Vuvevov
rmr Zadaru Deze Dovuz
bmm Vadurev Overodarizo
bpd Vavizidid Udev Azuzod
vhr Raruvazu Zuvadu
dud Zirizizid Uzerazid
kos Ruzozid Ez Oda Viz
pws Vuziz Evevera
tkw Reviv Avev
otl Deredov Eved
pbb Vavir Avav Ararera
tdd Darode Verode Dazizez
gdv Dirove Redav
wcl Dazude Rizi
pkr Radoruv Ododir
grq Reri Duzo Rirur
pnp Vedize Vuvor
row Zodov Iver
wym Vuzorovu Duvizivezid
njw Zodev Arid
mon Zedorerov Oz Ozu Deda
moo Riduvivu Du Rurevuz
aol Zav E' Vidi
pyb Vozaravevu Zodevazo
jgp Dodava Riror
atw Duredo Rezi
lkf Zuvuvov'a Vuzovir
lkr Zeduzo Rureda
wlw Vudo Zizaze
ftg Dorovoz Uzivi
dra Rodaded
bry Vidovodo Dovozav
mmm Revud Ozo
paw Ravedoda Vuza
fwf Vedi Darididu
rcr Vivodov Uverir
mnm Rodizavo Vivi
sqs Zivedazav Evovo
prp Zadiduz'e Zivov
nas Vorez'i Didezi
trt Divuza Zoriva
gd2 Dudure Rivaze 2
spm Radazeraz
pbl Deviv Aridirurira
gdn Zoradi Dizozi
3dl 3 Zavaze
""".strip().splitlines()

SKIES = [("#3a1470", "#08051f", GOLD), ("#10246e", "#050a2a", CYAN), ("#7a1020", "#1c0408", YELLOW), ("#0e5a3c", "#031810", LIME),
         ("#8c4a0c", "#1c0a02", YELLOW), ("#0c5a78", "#04141c", WHITE), ("#6a1080", "#14031c", PINK)]
SIGNS = [emblem(s.SEVEN, RED), gem(AZURE, "oct"), coin(), emblem(s.CROWN, "gold"), face("#e8952c", "point", stripes=INK), cherries(), emblem(s.star(), GOLD),
         gem(RED), bell(), face("#f0b040", "round", mane="#a4521c"), emblem(s.HEART, PINK), flower(PINK), emblem(s.FLAME, ORANGE), fish(AZURE, CYAN),
         gem(GREEN, "square"), emblem(s.CLOVER, GREEN), chest(), face(WHITE, "round", patches=INK, muzzle=WHITE), emblem(s.BOLT, YELLOW), grapes(),
         emblem(s.HORSESHOE, "steel"), gem(VIOLET, "tall"), face("#9a6230", "tuft", beak=GOLD), ingot(3), emblem(s.CRESCENT, SILVER)]
SHEETS = 4


@afterwards
def thumbs():
    """Spread over numbered sheets, each about as full as the others."""
    for number, row in enumerate(TITLES):
        code, name = row.split(" ", 1)
        top, foot, light, sign = scenes.get(asset_name(name)) or (*SKIES[number % len(SKIES)], SIGNS[number * 7 % len(SIGNS)])
        sheet(f"zd_t_moregames{number * SHEETS // len(TITLES)}", {f"zd_s_{asset_name(name)}_u.png": (150, 150, thumb(name, top, foot, light, sign))}, whole=True)


@look
def aura(c):
    """Light that shows around the edges of a picture."""
    c.fill(s.box(c.w * 0.07, c.h * 0.07, c.w * 0.86, c.h * 0.86, 20), GOLD, 1, c.w * 0.025)


def marquee(paint):
    """A sign with room around it: the lobby's ring of bulbs stands just inside its rim."""
    return panel(paint, rim_width=2, radius=6, inner=False).at(8 / 166, 7.5 / 56, 150 / 166, 41 / 56)


sheet("zd_t_moregames0", {
    "zd_s_comingsoon_u.png": (150, 150, thumb("COMING SOON", "#2a3560", "#0a0e24", SILVER, word("?", "steel", size=0.8))),
    "zd_s_featured.png": (184, 184, aura()),
    "zd_s_maintenance.png": (150, 150, panel(((0, "#ffe14a"), (1, "#ff9a18")), rim="steel", rim_width=3, radius=14, inner=False).at(0.02, 0.26, 0.96, 0.48)),
    "zd_b_newgame_u.png": (166, 56, marquee(((0, "#3ed85a"), (1, "#0c6a2c")))),
    "zd_b_hotgame_u.png": (166, 56, marquee(((0, "#ff5a3c"), (1, "#9a0c1c")))),
    "zd_b_favourite_u.png": (166, 56, marquee(((0, "#ff6fb5"), (1, "#8c1c7a")))),
    "zd_b_thumblight_u.png": (4.5, 4.5, disc(BROWN, "gold", 6, 0.2, 0)),
    "zd_b_thumblight_o.png": (9, 9, halo(YELLOW, 0.9, 0.5, 1.2)),
}, whole=True)
