"""The phrase book: what titles tell their players, written once in all ten languages.

`say.free_games(10)` fills a sentence in, with numbers, other phrases, "%d" for the game to fill, or "|" where a picture goes.
`a + b` joins two on one line, `a / b` puts the second below. Most sentences go beside a symbol's picture and have it as
their subject.
"""

import re

from make.texts import LANGUAGES

WITHOUT_BLANKS = ("zh", "jp")

# name: en ¦ zh ¦ fr ¦ it ¦ ge ¦ sp ¦ ru ¦ ko ¦ jp ¦ hu
BOOK = """
wild: is wild ¦ 是百搭 ¦ est un joker ¦ è jolly ¦ ist Joker ¦ es comodín ¦ заменяет символы ¦ 와일드입니다 ¦ はワイルド ¦ joker
wild_except: replaces all but bonus symbols ¦ 可替代奖励符号以外的符号 ¦ remplace tout sauf les bonus ¦ sostituisce tutto tranne i bonus ¦ ersetzt alles außer Bonussymbolen ¦ sustituye a todo salvo los bonus ¦ заменяет всё, кроме бонусов ¦ 보너스 외 모든 심볼을 대체 ¦ ボーナス以外の代わりになる ¦ a bónuszon kívül mindent helyettesít
wild_for: is wild for {0} ¦ 可替代{0} ¦ remplace {0} ¦ sostituisce {0} ¦ ersetzt {0} ¦ sustituye a {0} ¦ заменяет {0} ¦ {0} 대체 ¦ {0}の代わりになる ¦ helyettesíti: {0}
wild_times: is wild and multiplies the win by {0} ¦ 是百搭，赢额乘以{0} ¦ est un joker et multiplie le gain par {0} ¦ è jolly e moltiplica la vincita per {0} ¦ ist Joker und multipliziert den Gewinn mit {0} ¦ es comodín y multiplica el premio por {0} ¦ заменяет символы и умножает выигрыш на {0} ¦ 와일드이며 당첨금 {0}배 ¦ はワイルドで配当{0}倍 ¦ joker, a nyeremény szorzója {0}
wild_times_short: wild, pays x{0} ¦ 百搭，{0}倍 ¦ joker, gain x{0} ¦ jolly, paga x{0} ¦ Joker, zahlt x{0} ¦ comodín, paga x{0} ¦ вайлд, x{0} ¦ 와일드, {0}배 ¦ ワイルド、{0}倍 ¦ joker, x{0}
wilds_multiply: Wilds multiply the win ¦ 百搭使赢额翻倍 ¦ Les jokers multiplient le gain ¦ I jolly moltiplicano la vincita ¦ Joker vervielfachen den Gewinn ¦ Los comodines multiplican el premio ¦ Вайлды умножают выигрыш ¦ 와일드가 당첨금을 곱합니다 ¦ ワイルドで配当倍増 ¦ A jokerek szorozzák a nyereményt
wilds_up_to: Wilds multiply up to x{0} ¦ 百搭最高乘以{0} ¦ Les jokers multiplient jusqu'à x{0} ¦ I jolly moltiplicano fino a x{0} ¦ Joker multiplizieren bis x{0} ¦ Los comodines multiplican hasta x{0} ¦ Вайлды умножают до x{0} ¦ 와일드 최대 {0}배 ¦ ワイルドで最大{0}倍 ¦ A jokerek szorzója akár x{0}
multiplies: multiplies the win by {0} ¦ 赢额乘以{0} ¦ multiplie le gain par {0} ¦ moltiplica la vincita per {0} ¦ multipliziert den Gewinn mit {0} ¦ multiplica el premio por {0} ¦ умножает выигрыш на {0} ¦ 당첨금 {0}배 ¦ 配当{0}倍 ¦ a nyeremény szorzója {0}
multiply: multiply the win by their number ¦ 按所示倍数增加赢额 ¦ multiplient le gain par leur valeur ¦ moltiplicano la vincita per il loro valore ¦ multiplizieren den Gewinn mit ihrer Zahl ¦ multiplican el premio por su valor ¦ умножают выигрыш на своё число ¦ 표시된 배수만큼 당첨금 증가 ¦ 表示の倍率で配当アップ ¦ a számukkal szorozzák a nyereményt
multipliers_combine: Multipliers multiply each other ¦ 倍数可以相乘 ¦ Les multiplicateurs se combinent ¦ I moltiplicatori si combinano ¦ Multiplikatoren wirken zusammen ¦ Los multiplicadores se combinan ¦ Множители перемножаются ¦ 배수는 서로 곱해집니다 ¦ 倍率は掛け合わされます ¦ A szorzók összeszorzódnak
random_times: randomly multiplies by {0} ¦ 随机乘以{0} ¦ multiplie au hasard par {0} ¦ moltiplica a caso per {0} ¦ multipliziert zufällig mit {0} ¦ multiplica al azar por {0} ¦ случайно умножает на {0} ¦ 무작위로 {0}배 ¦ ランダムで{0}倍 ¦ véletlen szorzó: {0}
random_multiplier: Every win gets a random multiplier ¦ 每次获胜都有随机倍数 ¦ Chaque gain reçoit un multiplicateur ¦ Ogni vincita ha un moltiplicatore casuale ¦ Jeder Gewinn wird zufällig multipliziert ¦ Cada premio tiene un multiplicador al azar ¦ У каждого выигрыша случайный множитель ¦ 당첨마다 무작위 배수 ¦ 勝つたびにランダム倍率 ¦ Minden nyeremény véletlen szorzót kap
win_up_to: Win up to {0} times your bet ¦ 最高赢取{0}倍下注 ¦ Gagnez jusqu'à {0} fois la mise ¦ Vinci fino a {0} volte la puntata ¦ Gewinne bis zum {0}-fachen Einsatz ¦ Gana hasta {0} veces tu apuesta ¦ Выигрыш до x{0} от ставки ¦ 베팅의 최대 {0}배 당첨 ¦ 最大でベットの{0}倍 ¦ Nyerj akár {0}x tétet
counts_as: counts as {0} symbols ¦ 算作{0}个符号 ¦ compte pour {0} symboles ¦ vale {0} simboli ¦ zählt als {0} Symbole ¦ cuenta como {0} símbolos ¦ считается за {0} ¦ 심볼 {0}개로 계산 ¦ {0}個分として数える ¦ {0} szimbólumnak számít
stacked_wilds: Stacked wilds can fill a reel ¦ 堆叠百搭可填满转轴 ¦ Les jokers empilés remplissent un rouleau ¦ I jolly impilati riempiono un rullo ¦ Gestapelte Joker füllen eine Walze ¦ Los comodines apilados llenan un rodillo ¦ Стопка вайлдов заполняет барабан ¦ 스택 와일드가 릴을 채웁니다 ¦ スタックワイルドがリールを埋める ¦ A jokerek egész tárcsát tölthetnek be
stacked: Stacked symbols win more ¦ 堆叠符号赢得更多 ¦ Les symboles empilés rapportent plus ¦ I simboli impilati vincono di più ¦ Gestapelte Symbole gewinnen mehr ¦ Los símbolos apilados ganan más ¦ Стопки символов дают больше ¦ 스택 심볼로 더 큰 당첨 ¦ スタックシンボルで高配当 ¦ A halmozott szimbólumok többet érnek
all_ways: All {0} ways pay, from left to right ¦ 全部{0}路从左到右派彩 ¦ Les {0} façons paient de gauche à droite ¦ Tutti i {0} modi pagano da sinistra ¦ Alle {0} Wege zahlen von links nach rechts ¦ Las {0} formas pagan de izquierda a derecha ¦ Все способы ({0}) платят слева направо ¦ {0}웨이 모두 왼쪽부터 지급 ¦ 全{0}ウェイが左から配当 ¦ Mind a {0} út fizet balról jobbra
both_ways: Wins pay from left and right ¦ 左右两个方向均派彩 ¦ Les gains paient dans les deux sens ¦ Si vince da sinistra e da destra ¦ Gewinne zählen von links und rechts ¦ Se gana en ambos sentidos ¦ Выплаты слева и справа ¦ 양방향으로 지급 ¦ 左右どちらからでも配当 ¦ Balról és jobbról is fizet
anywhere: pays anywhere on the reels ¦ 在任意位置均派彩 ¦ paie n'importe où ¦ paga in ogni posizione ¦ zahlt an jeder Stelle ¦ paga en cualquier posición ¦ платит в любом месте ¦ 어디서나 지급 ¦ どこでも配当 ¦ bárhol fizet
pays: pays {0} ¦ 派彩{0} ¦ paie {0} ¦ paga {0} ¦ zahlt {0} ¦ paga {0} ¦ платит {0} ¦ {0} 지급 ¦ 配当{0} ¦ fizet: {0}
pays_bets: pays {0} to {1} times the bet ¦ 派彩{0}至{1}倍下注 ¦ paie {0} à {1} fois la mise ¦ paga da {0} a {1} volte la puntata ¦ zahlt den {0}- bis {1}-fachen Einsatz ¦ paga de {0} a {1} veces la apuesta ¦ платит от {0} до {1} ставок ¦ 베팅의 {0}~{1}배 지급 ¦ ベットの{0}～{1}倍を配当 ¦ a tét {0}–{1}-szeresét fizeti
pays_shown: pays the coins that it shows ¦ 派发所示金币 ¦ paie les jetons affichés ¦ paga i gettoni che mostra ¦ zahlt die gezeigten Münzen ¦ paga las monedas que muestra ¦ платит указанные монеты ¦ 표시된 코인 지급 ¦ 表示のコインを獲得 ¦ a rajta lévő érméket fizeti
pays_sum: pay the sum of their values ¦ 派发其数值总和 ¦ paient la somme de leurs valeurs ¦ pagano la somma dei loro valori ¦ zahlen die Summe ihrer Werte ¦ pagan la suma de sus valores ¦ платят сумму своих значений ¦ 값의 합계를 지급 ¦ 数値の合計を配当 ¦ az értékeik összegét fizetik
collects: collects all coins in view ¦ 收集画面上所有金币 ¦ ramasse tous les jetons visibles ¦ raccoglie tutti i gettoni visibili ¦ sammelt alle sichtbaren Münzen ¦ recoge todas las monedas a la vista ¦ собирает все монеты на экране ¦ 화면의 모든 코인을 수집 ¦ 画面のコインをすべて獲得 ¦ begyűjt minden látható érmét
opens_chests: opens all chests in view ¦ 打开画面上所有宝箱 ¦ ouvre tous les coffres visibles ¦ apre tutti i forzieri visibili ¦ öffnet alle sichtbaren Truhen ¦ abre todos los cofres a la vista ¦ открывает все сундуки на экране ¦ 화면의 모든 상자를 엽니다 ¦ 画面の宝箱をすべて開ける ¦ kinyit minden látható ládát
awards: awards {0} ¦ 奖励{0} ¦ donne {0} ¦ assegna {0} ¦ bringt {0} ¦ otorga {0} ¦ даёт {0} ¦ {0} 획득 ¦ {0}を獲得 ¦ jutalma: {0}
award: {0} award {1} ¦ {0}奖励{1} ¦ {0} donnent {1} ¦ {0} assegnano {1} ¦ {0} bringen {1} ¦ {0} otorgan {1} ¦ {0} дают {1} ¦ {0}: {1} 획득 ¦ {0}で{1}を獲得 ¦ {0} jutalma: {1}
starts: starts {0} ¦ 开启{0} ¦ lance {0} ¦ avvia {0} ¦ startet {0} ¦ inicia {0} ¦ запускает {0} ¦ {0} 시작 ¦ {0}がスタート ¦ indítja: {0}
start: {0} start {1} ¦ {0}开启{1} ¦ {0} lancent {1} ¦ {0} avviano {1} ¦ {0} starten {1} ¦ {0} inician {1} ¦ {0} запускают {1} ¦ {0}: {1} 시작 ¦ {0}で{1}がスタート ¦ {0} indítja: {1}
win: Win {0} ¦ 赢取{0} ¦ Gagnez {0} ¦ Vinci {0} ¦ Gewinne {0} ¦ Gana {0} ¦ Выиграйте {0} ¦ {0}에 도전하세요 ¦ {0}を狙おう ¦ Nyerhetsz: {0}
free_games: {0} free games ¦ {0}次免费游戏 ¦ {0} parties gratuites ¦ {0} partite gratis ¦ {0} Freispiele ¦ {0} juegos gratis ¦ фриспины: {0} ¦ 무료 게임 {0}회 ¦ フリーゲーム{0}回 ¦ {0} ingyenes játék
more_free_games: {0} more free games ¦ 额外{0}次免费游戏 ¦ {0} parties gratuites de plus ¦ altre {0} partite gratis ¦ {0} weitere Freispiele ¦ {0} juegos gratis más ¦ ещё фриспины: {0} ¦ 무료 게임 {0}회 추가 ¦ フリーゲーム{0}回追加 ¦ még {0} ingyenes játék
some_free_games: free games ¦ 免费游戏 ¦ des parties gratuites ¦ partite gratis ¦ Freispiele ¦ juegos gratis ¦ фриспины ¦ 무료 게임 ¦ フリーゲーム ¦ ingyenes játékok
the_bonus: the bonus ¦ 奖励游戏 ¦ le bonus ¦ il bonus ¦ das Bonusspiel ¦ el bonus ¦ бонус ¦ 보너스 ¦ ボーナス ¦ a bónusz
the_wheel: the wheel ¦ 幸运转盘 ¦ la roue ¦ la ruota ¦ das Glücksrad ¦ la rueda ¦ колесо ¦ 휠 ¦ ホイール ¦ a kerék
the_picker: the pick bonus ¦ 选择奖励 ¦ le bonus à choix ¦ il bonus a scelta ¦ das Auswahlspiel ¦ el bonus de elección ¦ бонус с выбором ¦ 선택 보너스 ¦ ピックボーナス ¦ a választós bónusz
the_jackpot: the jackpot ¦ 大奖 ¦ le jackpot ¦ il jackpot ¦ den Jackpot ¦ el bote ¦ джекпот ¦ 잭팟 ¦ ジャックポット ¦ a jackpot
a_jackpot: a jackpot ¦ 一个大奖 ¦ un jackpot ¦ un jackpot ¦ einen Jackpot ¦ un bote ¦ джекпот ¦ 잭팟 ¦ ジャックポット ¦ egy jackpot
jackpot: the {0} jackpot ¦ {0}大奖 ¦ le jackpot {0} ¦ il jackpot {0} ¦ den {0}-Jackpot ¦ el bote {0} ¦ джекпот {0} ¦ {0} 잭팟 ¦ {0}ジャックポット ¦ a {0} jackpot
a_respin: a respin ¦ 一次重转 ¦ un tour de plus ¦ un giro extra ¦ einen Respin ¦ un giro extra ¦ респин ¦ 리스핀 ¦ リスピン ¦ egy újrapörgetés
respins: {0} respins ¦ {0}次重转 ¦ {0} tours de plus ¦ {0} giri extra ¦ {0} Respins ¦ {0} giros extra ¦ респины: {0} ¦ 리스핀 {0}회 ¦ リスピン{0}回 ¦ {0} újrapörgetés
a_multiplier: a multiplier ¦ 一个倍数 ¦ un multiplicateur ¦ un moltiplicatore ¦ einen Multiplikator ¦ un multiplicador ¦ множитель ¦ 배수 ¦ 倍率 ¦ egy szorzó
coins: {0} coins ¦ {0}金币 ¦ {0} jetons ¦ {0} gettoni ¦ {0} Münzen ¦ {0} monedas ¦ монеты: {0} ¦ {0} 코인 ¦ {0}コイン ¦ {0} érme
symbols: {0} symbols ¦ {0}个符号 ¦ {0} symboles ¦ {0} simboli ¦ {0} Symbole ¦ {0} símbolos ¦ символы ({0}) ¦ 심볼 {0}개 ¦ シンボル{0}個 ¦ {0} szimbólum
scatters: {0} scatters ¦ {0}个分散符号 ¦ {0} scatters ¦ {0} scatter ¦ {0} Scatter ¦ {0} scatters ¦ скаттеры ({0}) ¦ 스캐터 {0}개 ¦ スキャッター{0}個 ¦ {0} scatter
sevens: sevens ¦ 7符号 ¦ les sept ¦ i sette ¦ Siebenen ¦ los sietes ¦ семёрки ¦ 7 심볼 ¦ セブン ¦ hetesek
bars: bars ¦ BAR符号 ¦ les BAR ¦ i BAR ¦ BARs ¦ los BAR ¦ BAR ¦ BAR 심볼 ¦ BAR ¦ BAR-ok
any: Any {0} ¦ 任意{0} ¦ {0} au choix ¦ {0} qualsiasi ¦ Beliebige {0} ¦ {0} cualesquiera ¦ Любые {0} ¦ 아무 {0} ¦ どれでも{0} ¦ Bármely {0}
or_more: {0} or more ¦ {0}个或以上 ¦ {0} ou plus ¦ {0} o più ¦ {0} oder mehr ¦ {0} o más ¦ {0} или больше ¦ {0}개 이상 ¦ {0}個以上 ¦ legalább {0}
up_to: up to {0} ¦ 最多{0} ¦ jusqu'à {0} ¦ fino a {0} ¦ bis zu {0} ¦ hasta {0} ¦ до {0} ¦ 최대 {0} ¦ 最大{0} ¦ akár {0}
either: {0} or {1} ¦ {0}或{1} ¦ {0} ou {1} ¦ {0} o {1} ¦ {0} oder {1} ¦ {0} o {1} ¦ {0} или {1} ¦ {0} 또는 {1} ¦ {0}または{1} ¦ {0} vagy {1}
both: {0} and {1} ¦ {0}和{1} ¦ {0} et {1} ¦ {0} e {1} ¦ {0} und {1} ¦ {0} y {1} ¦ {0} и {1} ¦ {0} 및 {1} ¦ {0}と{1} ¦ {0} és {1}
with_: {0} with {1} ¦ 带{1}的{0} ¦ {0} avec {1} ¦ {0} con {1} ¦ {0} mit {1} ¦ {0} con {1} ¦ {0} с {1} ¦ {1} 포함 {0} ¦ {1}付きの{0} ¦ {0} ezzel: {1}
in_centre: In the centre: {0} ¦ 位于中央：{0} ¦ Au centre : {0} ¦ Al centro: {0} ¦ In der Mitte: {0} ¦ En el centro: {0} ¦ В центре: {0} ¦ 중앙에서: {0} ¦ 中央で：{0} ¦ Középen: {0}
on_reel: On reel {0}: {1} ¦ 第{0}轴：{1} ¦ Rouleau {0} : {1} ¦ Sul rullo {0}: {1} ¦ Auf Walze {0}: {1} ¦ En el rodillo {0}: {1} ¦ На барабане {0}: {1} ¦ {0}번 릴: {1} ¦ 第{0}リール：{1} ¦ {0}. tárcsán: {1}
on_every_reel: On every reel: {0} ¦ 每个转轴都有时：{0} ¦ Sur chaque rouleau : {0} ¦ Su ogni rullo: {0} ¦ Auf jeder Walze: {0} ¦ En cada rodillo: {0} ¦ На каждом барабане: {0} ¦ 모든 릴에서: {0} ¦ 全リールで：{0} ¦ Minden tárcsán: {0}
on_a_line: On a line: {0} ¦ 连成一线：{0} ¦ Sur une ligne : {0} ¦ Su una linea: {0} ¦ Auf einer Linie: {0} ¦ En una línea: {0} ¦ На линии: {0} ¦ 라인에서: {0} ¦ ライン上で：{0} ¦ Egy vonalon: {0}
in_free_games: In free games: {0} ¦ 免费游戏中：{0} ¦ En parties gratuites : {0} ¦ Nelle partite gratis: {0} ¦ In Freispielen: {0} ¦ En juegos gratis: {0} ¦ Во фриспинах: {0} ¦ 무료 게임 중: {0} ¦ フリーゲーム中：{0} ¦ Ingyenes játékban: {0}
retrigger: Free games can be won again ¦ 免费游戏可再次触发 ¦ Les parties gratuites se regagnent ¦ Le partite gratis si possono rivincere ¦ Freispiele können erneut gewonnen werden ¦ Los juegos gratis se pueden repetir ¦ Фриспины можно выиграть снова ¦ 무료 게임 재당첨 가능 ¦ フリーゲームは再獲得可能 ¦ Az ingyenes játék újra megnyerhető
wins_times: all wins x{0} ¦ 所有赢额{0}倍 ¦ tous les gains x{0} ¦ tutte le vincite x{0} ¦ alle Gewinne x{0} ¦ todos los premios x{0} ¦ все выигрыши x{0} ¦ 모든 당첨금 {0}배 ¦ 全配当{0}倍 ¦ minden nyeremény x{0}
grows_each_game: The multiplier grows with every free game ¦ 每次免费游戏倍数递增 ¦ Le multiplicateur monte à chaque partie ¦ Il moltiplicatore sale a ogni partita ¦ Der Multiplikator steigt mit jedem Freispiel ¦ El multiplicador sube con cada juego ¦ Множитель растёт с каждым фриспином ¦ 무료 게임마다 배수 증가 ¦ ゲームごとに倍率アップ ¦ A szorzó minden játékkal nő
grows_each_win: The multiplier grows with every win ¦ 每次获胜倍数递增 ¦ Le multiplicateur monte à chaque gain ¦ Il moltiplicatore sale a ogni vincita ¦ Der Multiplikator steigt mit jedem Gewinn ¦ El multiplicador sube con cada premio ¦ Множитель растёт с каждым выигрышем ¦ 당첨마다 배수 증가 ¦ 勝つたびに倍率アップ ¦ A szorzó minden nyeréssel nő
ends_free_games: ends the free games ¦ 结束免费游戏 ¦ termine les parties gratuites ¦ termina le partite gratis ¦ beendet die Freispiele ¦ termina los juegos gratis ¦ завершает фриспины ¦ 무료 게임 종료 ¦ フリーゲーム終了 ¦ lezárja az ingyenes játékokat
choose_games: Choose your free games ¦ 选择你的免费游戏 ¦ Choisissez vos parties gratuites ¦ Scegli le tue partite gratis ¦ Wähle deine Freispiele ¦ Elige tus juegos gratis ¦ Выберите свои фриспины ¦ 무료 게임을 선택하세요 ¦ フリーゲームを選ぼう ¦ Válassz ingyenes játékot
locks: locks its reel for a respin ¦ 锁定所在转轴并重转 ¦ bloque son rouleau pour un tour de plus ¦ blocca il rullo per un giro extra ¦ hält seine Walze für einen Respin ¦ fija su rodillo para un giro extra ¦ фиксирует барабан для респина ¦ 릴을 고정하고 리스핀 ¦ リールを固定してリスピン ¦ rögzíti a tárcsát egy újrapörgetésre
stays: stays in place ¦ 保持不动 ¦ reste en place ¦ resta al suo posto ¦ bleibt stehen ¦ se queda fijo ¦ остаётся на месте ¦ 자리에 고정 ¦ その場に固定 ¦ a helyén marad
respins_reel: respins its reel after a win ¦ 获胜后重转所在转轴 ¦ relance son rouleau après un gain ¦ rigira il rullo dopo una vincita ¦ dreht seine Walze nach einem Gewinn neu ¦ regira su rodillo tras un premio ¦ после выигрыша вращает барабан снова ¦ 당첨 후 해당 릴 리스핀 ¦ 勝利後にリールを再回転 ¦ nyerés után újrapörgeti a tárcsát
nudges: nudges into place ¦ 自动推移到位 ¦ glisse en position ¦ scivola in posizione ¦ rückt in Position ¦ se desliza a su sitio ¦ сдвигается на место ¦ 제자리로 넛지 ¦ ナッジで移動 ¦ a helyére csúszik
nudges_to_fill: nudges to fill its reel ¦ 推移至填满转轴 ¦ glisse pour remplir son rouleau ¦ scivola fino a riempire il rullo ¦ rückt nach, bis die Walze voll ist ¦ se desliza hasta llenar el rodillo ¦ сдвигается и заполняет барабан ¦ 넛지하여 릴을 채움 ¦ ナッジしてリールを埋める ¦ kitölti a tárcsáját
nudges_to_win: Reels nudge to make a win ¦ 转轴推移以形成获胜 ¦ Les rouleaux glissent pour gagner ¦ I rulli scivolano per vincere ¦ Walzen rücken zum Gewinn nach ¦ Los rodillos se deslizan para ganar ¦ Барабаны сдвигаются к выигрышу ¦ 릴이 넛지되어 당첨 ¦ リールがナッジして勝利 ¦ A tárcsák nyerő helyre csúsznak
nudges_up: nudges up ¦ 向上推移 ¦ glisse vers le haut ¦ scivola in su ¦ rückt nach oben ¦ se desliza hacia arriba ¦ сдвигается вверх ¦ 위로 넛지 ¦ 上にナッジ ¦ felfelé csúszik
nudges_down: nudges down ¦ 向下推移 ¦ glisse vers le bas ¦ scivola in giù ¦ rückt nach unten ¦ se desliza hacia abajo ¦ сдвигается вниз ¦ 아래로 넛지 ¦ 下にナッジ ¦ lefelé csúszik
twin_reels: Linked reels stop on the same symbols ¦ 联动转轴停在相同符号 ¦ Les rouleaux liés s'arrêtent à l'identique ¦ I rulli gemelli si fermano uguali ¦ Verbundene Walzen halten gleich ¦ Los rodillos gemelos paran iguales ¦ Связанные барабаны совпадают ¦ 연결된 릴은 똑같이 멈춥니다 ¦ 連動リールは同じ絵柄で停止 ¦ Az ikertárcsák egyformán állnak meg
spin_wheel: Spin the wheel for {0} ¦ 转动转盘赢取{0} ¦ Tournez la roue pour {0} ¦ Gira la ruota per {0} ¦ Dreh das Rad für {0} ¦ Gira la rueda por {0} ¦ Крутите колесо: {0} ¦ 휠을 돌려 {0} 획득 ¦ ホイールを回して{0} ¦ Pörgesd a kereket: {0}
big_prizes: big prizes ¦ 丰厚奖励 ¦ de gros lots ¦ grandi premi ¦ große Preise ¦ grandes premios ¦ крупные призы ¦ 큰 상금 ¦ 高額賞 ¦ nagy nyeremények
pointers: the wheel with {0} pointers ¦ 带{0}个指针的转盘 ¦ la roue à {0} flèches ¦ la ruota con {0} frecce ¦ das Rad mit {0} Zeigern ¦ la rueda con {0} flechas ¦ колесо (стрелок: {0}) ¦ 포인터 {0}개의 휠 ¦ 針{0}本のホイール ¦ a kerék {0} mutatóval
until_end: Keep winning until the bonus ends ¦ 持续获奖直到奖励结束 ¦ Gagnez jusqu'à la fin du bonus ¦ Vinci finché dura il bonus ¦ Gewinne, bis der Bonus endet ¦ Gana hasta que acabe el bonus ¦ Выигрывайте до конца бонуса ¦ 보너스가 끝날 때까지 당첨 ¦ ボーナス終了まで獲得 ¦ Nyerj a bónusz végéig
match_three: Match three to win {0} ¦ 凑齐三个赢取{0} ¦ Trouvez-en trois pour gagner {0} ¦ Trovane tre per vincere {0} ¦ Finde drei Gleiche für {0} ¦ Junta tres para ganar {0} ¦ Соберите три и получите {0} ¦ 3개를 맞춰 {0} 획득 ¦ 3つ揃えて{0}を獲得 ¦ Találj három egyformát: {0}
lock_and_spin: Prizes lock and reset the spins ¦ 奖励锁定并重置次数 ¦ Les lots se bloquent et relancent le compteur ¦ I premi si bloccano e ricaricano i giri ¦ Preise bleiben stehen und füllen die Drehs auf ¦ Los premios se fijan y reponen los giros ¦ Призы фиксируются и обновляют спины ¦ 상금이 고정되고 스핀 초기화 ¦ 賞が固定され回数リセット ¦ A díjak rögzülnek, a számláló újraindul
fill_all: Fill all cells to win {0} ¦ 填满所有格子赢取{0} ¦ Remplissez tout pour gagner {0} ¦ Riempi tutto per vincere {0} ¦ Fülle alle Felder für {0} ¦ Llena todo para ganar {0} ¦ Заполните все ячейки: {0} ¦ 모든 칸을 채워 {0} 획득 ¦ 全マスを埋めて{0}を獲得 ¦ Tölts ki minden mezőt: {0}
fill_meter: Fill the meter to win {0} ¦ 填满进度条赢取{0} ¦ Remplissez la jauge pour gagner {0} ¦ Riempi la barra per vincere {0} ¦ Fülle die Anzeige für {0} ¦ Llena el medidor para ganar {0} ¦ Заполните шкалу: {0} ¦ 게이지를 채워 {0} 획득 ¦ メーターを満たして{0}を獲得 ¦ Töltsd fel a mérőt: {0}
collect: Collect {0} to win {1} ¦ 收集{0}赢取{1} ¦ Collectez {0} pour gagner {1} ¦ Raccogli {0} per vincere {1} ¦ Sammle {0} für {1} ¦ Reúne {0} para ganar {1} ¦ Соберите {0} и получите {1} ¦ {0} 모아 {1} 획득 ¦ {0}を集めて{1}を獲得 ¦ Gyűjts: {0}, jutalma: {1}
may_award: may award {0} ¦ 有机会奖励{0} ¦ peut donner {0} ¦ può assegnare {0} ¦ bringt mit Glück {0} ¦ puede otorgar {0} ¦ может дать {0} ¦ {0} 획득 기회 ¦ {0}のチャンス ¦ esélyt ad: {0}
pots_grow: Every bet feeds the jackpots ¦ 每次下注都会累积大奖 ¦ Chaque mise nourrit les jackpots ¦ Ogni puntata fa crescere i jackpot ¦ Jeder Einsatz füllt die Jackpots ¦ Cada apuesta aumenta los botes ¦ Каждая ставка растит джекпоты ¦ 베팅마다 잭팟 증가 ¦ ベットごとにジャックポット増加 ¦ Minden tét növeli a jackpotokat
bet_more: Higher bets win bigger jackpots ¦ 下注越高，大奖越大 ¦ Misez plus pour de plus gros jackpots ¦ Punta di più per jackpot più ricchi ¦ Höhere Einsätze, größere Jackpots ¦ Apuesta más para botes mayores ¦ Выше ставка — больше джекпот ¦ 베팅이 클수록 큰 잭팟 ¦ 高ベットで高額ジャックポット ¦ Nagyobb tét, nagyobb jackpot
to_play_for: To play for {0} ¦ 想赢取{0} ¦ Pour viser {0} ¦ Per puntare a {0} ¦ Für {0} ¦ Para jugar por {0} ¦ Чтобы играть на {0} ¦ {0}에 도전하려면 ¦ {0}を狙うには ¦ Ha {0} a cél,
raise_bet: raise your total bet to ¦ 请将总下注提高到 ¦ montez votre mise totale à ¦ alza la puntata totale a ¦ erhöhe den Einsatz auf ¦ sube tu apuesta total a ¦ поднимите ставку до ¦ 총 베팅을 올리세요: ¦ 合計ベットを上げよう： ¦ emeld a tétet erre:
you_won: You have won ¦ 你赢得了 ¦ Vous avez gagné ¦ Hai vinto ¦ Du gewinnst ¦ Has ganado ¦ Вы выиграли ¦ 당첨되었습니다 ¦ 獲得しました ¦ Nyertél
"""

# For the digital display, which has only plain capitals: en ¦ fr ¦ it ¦ ge ¦ sp ¦ hu. The other languages read the English.
DISPLAY = """
free_spin: FREE SPIN! ¦ TOUR GRATUIT ! ¦ GIRO GRATIS! ¦ FREIDREH! ¦ GIRO GRATIS! ¦ INGYEN PORGETES!
touch_to_start: PRESS SPIN TO START ¦ APPUYEZ SUR JOUER ¦ PREMI GIRA PER INIZIARE ¦ DRUECKE DREHEN ¦ PULSA GIRAR ¦ NYOMD MEG A GOMBOT
lock_all_cells: LOCK ALL CELLS! ¦ BLOQUEZ TOUTES LES CASES ! ¦ BLOCCA TUTTE LE CASELLE! ¦ FUELLE ALLE FELDER! ¦ FIJA TODAS LAS CASILLAS! ¦ TOLTS KI MINDEN MEZOT!
once_more: THE BONUS GOES ON! ¦ LE BONUS CONTINUE ! ¦ IL BONUS CONTINUA! ¦ DER BONUS GEHT WEITER! ¦ EL BONUS SIGUE! ¦ A BONUSZ FOLYTATODIK!
pick_an_item: PICK AN ITEM! ¦ CHOISISSEZ UN OBJET ! ¦ SCEGLI UN OGGETTO! ¦ WAEHLE EIN FELD! ¦ ELIGE UN OBJETO! ¦ VALASSZ EGYET!
games_begin: FREE GAMES BEGIN! ¦ PARTIES GRATUITES ! ¦ PARTITE GRATIS! ¦ DIE FREISPIELE BEGINNEN! ¦ JUEGOS GRATIS! ¦ INGYENES JATEKOK!
games_over: FREE GAMES ARE OVER ¦ FIN DES PARTIES GRATUITES ¦ PARTITE GRATIS FINITE ¦ DIE FREISPIELE SIND VORBEI ¦ FIN DE LOS JUEGOS GRATIS ¦ VEGE AZ INGYENES JATEKNAK
game_times: FREE GAME {0} - X{1} ¦ PARTIE {0} - X{1} ¦ PARTITA {0} - X{1} ¦ FREISPIEL {0} - X{1} ¦ JUEGO {0} - X{1} ¦ JATEK {0} - X{1}
game_of_times: FREE GAME {0} OF {1} - X{2} ¦ PARTIE {0} SUR {1} - X{2} ¦ PARTITA {0} DI {1} - X{2} ¦ FREISPIEL {0} VON {1} - X{2} ¦ JUEGO {0} DE {1} - X{2} ¦ JATEK {0} / {1} - X{2}
last_game_times: LAST FREE GAME - X{0} ¦ DERNIERE PARTIE - X{0} ¦ ULTIMA PARTITA - X{0} ¦ LETZTES FREISPIEL - X{0} ¦ ULTIMO JUEGO - X{0} ¦ UTOLSO JATEK - X{0}
win_times: WIN X{0}! ¦ GAIN X{0} ! ¦ VINCITA X{0}! ¦ GEWINN X{0}! ¦ PREMIO X{0}! ¦ NYEREMENY X{0}!
coins_collected: COINS COLLECTED: {0} ¦ JETONS RAMASSES : {0} ¦ GETTONI RACCOLTI: {0} ¦ MUENZEN GESAMMELT: {0} ¦ MONEDAS REUNIDAS: {0} ¦ GYUJTOTT ERMEK: {0}
"""


class Phrase(tuple):
    """A text in each language."""

    plain = False  # for the digital display

    def __call__(self, *values):
        wanted = len(set(re.findall(r"\{\d\}", self[0])))
        if len(values) != wanted:
            raise ValueError(f'"{self[0]}" takes {wanted} values')
        return self._each(lambda text, i: text.format(*(_phrase(value)[i] for value in values)))

    def __add__(self, other):
        return self._each(lambda text, i: text + " " * (LANGUAGES[i] not in WITHOUT_BLANKS or "|" in (text[-1:], _phrase(other)[i][:1])) + _phrase(other)[i])

    def __radd__(self, other):
        return _phrase(other) + self

    def __truediv__(self, other):
        return self._each(lambda text, i: f"{text}\n{_phrase(other)[i]}")

    def __rtruediv__(self, other):
        return _phrase(other) / self

    def upper(self):
        return self._each(lambda text, _: "".join(piece if piece.startswith("%") else piece.upper() for piece in re.split(r"(%\d*l*[a-z])", text)))

    def lines(self, count):
        """In so many lines of about the same length."""
        return self._each(lambda text, _: "\n".join(broken(text, count)))

    def line(self, number, of=2):
        """One of these lines, from 1, for a sentence that is spread over several keys."""
        return self._each(lambda text, _: (broken(text, of) + [" "] * of)[number - 1])

    def _each(self, change):
        phrase = Phrase(change(text, i) for i, text in enumerate(self))
        phrase.plain = self.plain
        return phrase


def _phrase(value):
    return value if isinstance(value, Phrase) else Phrase(value if isinstance(value, tuple) else [str(value)] * len(LANGUAGES))


def _width(text):
    return sum(2 if ord(letter) >= 0x2E80 else 1 for letter in text)


def broken(text, count):
    """Chinese and Japanese break between any two of their letters, all others at blanks."""
    breaks = [found.start() for found in re.finditer(r" (?![:!])|(?<=[\u3040-\u9fff，：、])(?=[\u3040-\u30fb\u4e00-\u9fff])", text)]
    if count < 2 or not breaks:
        return [text]
    at = min(breaks, key=lambda i: abs(_width(text[:i]) - _width(text) / count))
    return [text[:at], *broken(text[at:].lstrip(" "), count - 1)]


def laid_out(key, row):
    """A row for `design.texts`. Long phrases of pay tables and tips are broken, unless they have their lines, or the key is that
    of one line."""
    if not isinstance(row, Phrase):
        return row
    if re.search(r"\{\d\}", row[0]):
        raise ValueError(f'{key}: "{row[0]}" wants its values')
    most = {"PAYTABLE": 34, "HOTTIP": 42}.get(key.split("_")[0])
    if not most or "\n" in row[0] or re.search(r"_(L|LINE)\d$", key):
        return tuple(row)
    return tuple("\n".join(broken(text, -(-_width(text) // most))) for text in row)


class Book:
    def __init__(self):
        for name, row in (entry.split(": ", 1) for entry in BOOK.strip().splitlines()):
            setattr(self, name, Phrase(row.split(" ¦ ")))
        for name, row in (entry.split(": ", 1) for entry in DISPLAY.strip().splitlines()):
            known = dict(zip(("en", "fr", "it", "ge", "sp", "hu"), row.split(" ¦ "), strict=True))
            setattr(self, name, Phrase(known.get(language, known["en"]) for language in LANGUAGES))
            getattr(self, name).plain = True

    def __call__(self, *texts):
        """A phrase of one's own: the same in all languages, or ten texts."""
        return _phrase(texts if len(texts) > 1 else texts[0])

    def __getattr__(self, name):
        raise AttributeError(f"the phrase book has no {name}")


say = Book()
