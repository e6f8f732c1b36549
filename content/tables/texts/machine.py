"""Texts on and about the slot machine.

The languages stand in the order en, zh, fr, it, ge, sp, ru, ko, jp, hu.
"""

from make.design import texts

# The digital display knows plain capitals, digits and a few signs only: no accents, and no other scripts.
DISPLAY = {
    "MW_GOOD_LUCK_01": ("GOOD LUCK!", "GOOD LUCK!", "BONNE CHANCE !", "BUONA FORTUNA!", "VIEL GLUECK!", "BUENA SUERTE!", "GOOD LUCK!", "GOOD LUCK!", "GOOD LUCK!", "SOK SZERENCSET!"),
    "MW_GOOD_LUCK_02": ("PLAY NOW AND WIN BIG!", "PLAY NOW AND WIN BIG!", "JOUEZ ET GAGNEZ GROS !", "GIOCA E VINCI ALLA GRANDE!", "JETZT SPIELEN UND GEWINNEN!", "JUEGA Y GANA A LO GRANDE!", "PLAY NOW AND WIN BIG!", "PLAY NOW AND WIN BIG!", "PLAY NOW AND WIN BIG!", "JATSSZ ES NYERJ NAGYOT!"),
    "MW_AUTOPLAY_ON": ("AUTOPLAY ON", "AUTOPLAY ON", "JEU AUTO ACTIVE", "AUTOPLAY ATTIVO", "AUTOPLAY AN", "JUEGO AUTO ACTIVADO", "AUTOPLAY ON", "AUTOPLAY ON", "AUTOPLAY ON", "AUTOMATA BE"),
    "MW_AUTOPLAY_OFF": ("AUTOPLAY OFF", "AUTOPLAY OFF", "JEU AUTO ARRETE", "AUTOPLAY DISATTIVATO", "AUTOPLAY AUS", "JUEGO AUTO DESACTIVADO", "AUTOPLAY OFF", "AUTOPLAY OFF", "AUTOPLAY OFF", "AUTOMATA KI"),
    "FREE_SPINS_X_OF_Y": ("FREE GAME %d OF %d", "FREE GAME %d OF %d", "PARTIE GRATUITE %d SUR %d", "PARTITA GRATIS %d DI %d", "FREISPIEL %d VON %d", "JUEGO GRATIS %d DE %d", "FREE GAME %d OF %d", "FREE GAME %d OF %d", "FREE GAME %d OF %d", "INGYEN JATEK %d / %d"),
    "FREE_SPINS_LAST_MSG": ("LAST FREE GAME!", "LAST FREE GAME!", "DERNIERE PARTIE GRATUITE !", "ULTIMA PARTITA GRATIS!", "LETZTES FREISPIEL!", "ULTIMO JUEGO GRATIS!", "LAST FREE GAME!", "LAST FREE GAME!", "LAST FREE GAME!", "UTOLSO INGYEN JATEK!"),
    "FREE_SPINS_MORE_MSG": ("%d MORE FREE GAMES!", "%d MORE FREE GAMES!", "%d PARTIES GRATUITES DE PLUS !", "ALTRE %d PARTITE GRATIS!", "NOCH %d FREISPIELE!", "%d JUEGOS GRATIS MAS!", "%d MORE FREE GAMES!", "%d MORE FREE GAMES!", "%d MORE FREE GAMES!", "MEG %d INGYEN JATEK!"),
    "FREE_SPINS_COUNT_MSG": ("%d FREE GAMES!", "%d FREE GAMES!", "%d PARTIES GRATUITES !", "%d PARTITE GRATIS!", "%d FREISPIELE!", "%d JUEGOS GRATIS!", "%d FREE GAMES!", "%d FREE GAMES!", "%d FREE GAMES!", "%d INGYEN JATEK!"),
    "BONUS_PICKER_PICK_AN_ITEM": ("PICK AN ITEM!", "PICK AN ITEM!", "CHOISISSEZ UN OBJET !", "SCEGLI UN OGGETTO!", "WAEHLE EIN FELD!", "ELIGE UN OBJETO!", "PICK AN ITEM!", "PICK AN ITEM!", "PICK AN ITEM!", "VALASSZ EGYET!"),
    "WOF_MATCHED": ("WHEEL OF FORTUNE!", "WHEEL OF FORTUNE!", "ROUE DE LA FORTUNE !", "RUOTA DELLA FORTUNA!", "GLUECKSRAD!", "RUEDA DE LA FORTUNA!", "WHEEL OF FORTUNE!", "WHEEL OF FORTUNE!", "WHEEL OF FORTUNE!", "SZERENCSEKEREK!"),
    "WOF_PRESS_SPIN": ("PRESS SPIN TO TURN THE WHEEL", "PRESS SPIN TO TURN THE WHEEL", "LANCEZ LA ROUE !", "GIRA LA RUOTA!", "DREH DAS RAD!", "GIRA LA RUEDA!", "PRESS SPIN TO TURN THE WHEEL", "PRESS SPIN TO TURN THE WHEEL", "PRESS SPIN TO TURN THE WHEEL", "PORGESD MEG A KEREKET!"),
    "WOF_WIN": ("YOU WIN %d COINS!", "YOU WIN %d COINS!", "VOUS GAGNEZ %d JETONS !", "VINCI %d GETTONI!", "GEWINN: %d MUENZEN!", "GANAS %d MONEDAS!", "YOU WIN %d COINS!", "YOU WIN %d COINS!", "YOU WIN %d COINS!", "NYERTEL %d ERMET!"),
    "WOF_FS": ("YOU WIN %d FREE GAMES!", "YOU WIN %d FREE GAMES!", "%d PARTIES GRATUITES !", "%d PARTITE GRATIS!", "%d FREISPIELE GEWONNEN!", "GANAS %d JUEGOS GRATIS!", "YOU WIN %d FREE GAMES!", "YOU WIN %d FREE GAMES!", "YOU WIN %d FREE GAMES!", "%d INGYEN JATEK!"),
    "WOF_FS_MULTIPLIER": ("%d FREE GAMES AT %dX!", "%d FREE GAMES AT %dX!", "%d PARTIES GRATUITES A %dX !", "%d PARTITE GRATIS A %dX!", "%d FREISPIELE MAL %d!", "%d JUEGOS GRATIS A %dX!", "%d FREE GAMES AT %dX!", "%d FREE GAMES AT %dX!", "%d FREE GAMES AT %dX!", "%d INGYEN JATEK, %dX!"),
    "TOURNAMENT_IS_OVER": ("TOURNAMENT IS OVER", "TOURNAMENT IS OVER", "TOURNOI TERMINE", "TORNEO TERMINATO", "TURNIER BEENDET", "TORNEO TERMINADO", "TOURNAMENT IS OVER", "TOURNAMENT IS OVER", "TOURNAMENT IS OVER", "A VERSENY VEGET ERT"),
    "TOURNAMENT_WAIT_RESULTS": ("WAIT FOR THE RESULTS", "WAIT FOR THE RESULTS", "ATTENDEZ LES RESULTATS", "ATTENDI I RISULTATI", "WARTE AUF DAS ERGEBNIS", "ESPERA LOS RESULTADOS", "WAIT FOR THE RESULTS", "WAIT FOR THE RESULTS", "WAIT FOR THE RESULTS", "VARD MEG AZ EREDMENYT"),
    "SNAME_bronze": ("BRONZE", "BRONZE", "BRONZE", "BRONZO", "BRONZE", "BRONCE", "BRONZE", "BRONZE", "BRONZE", "BRONZ"),
    "SNAME_silver": ("SILVER", "SILVER", "ARGENT", "ARGENTO", "SILBER", "PLATA", "SILVER", "SILVER", "SILVER", "EZUST"),
    "SNAME_gold": ("GOLD", "GOLD", "OR", "ORO", "GOLD", "ORO", "GOLD", "GOLD", "GOLD", "ARANY"),
    "SNAME_platinum": ("PLATINUM", "PLATINUM", "PLATINE", "PLATINO", "PLATIN", "PLATINO", "PLATINUM", "PLATINUM", "PLATINUM", "PLATINA"),
    "SNAME_titanium": ("TITANIUM", "TITANIUM", "TITANE", "TITANIO", "TITAN", "TITANIO", "TITANIUM", "TITANIUM", "TITANIUM", "TITAN"),
    "DIALOG_NEWSTATUS_ZR_POINTS": ("%d ZR POINTS", "%d ZR POINTS", "%d POINTS ZR", "%d PUNTI ZR", "%d ZR-PUNKTE", "%d PUNTOS ZR", "%d ZR POINTS", "%d ZR POINTS", "%d ZR POINTS", "%d ZR PONT"),
    "DIALOG_TOURNAMENT_OVER_PRIZE": ("%d COINS", "%d COINS", "%d JETONS", "%d GETTONI", "%d MUENZEN", "%d MONEDAS", "%d COINS", "%d COINS", "%d COINS", "%d ERME"),
}
texts(DISPLAY, plain=True)

texts({
    "REELS_TOTAL_BET": ("TOTAL BET", "总下注", "MISE TOTALE", "PUNTATA TOTALE", "EINSATZ", "APUESTA TOTAL", "СТАВКА", "총 베팅", "合計ベット", "TELJES TÉT"),
    "REELS_WIN": ("WIN", "赢取", "GAIN", "VINCITA", "GEWINN", "PREMIO", "ВЫИГРЫШ", "당첨", "配当", "NYEREMÉNY"),
    "BOTTOM_BAR_MAXBET_L1": ("MAX", "最大", "MISE", "PUNTATA", "MAX", "APUESTA", "МАКС.", "최대", "最大", "MAX."),
    "BOTTOM_BAR_MAXBET_L2": ("BET", "下注", "MAX", "MAX", "EINSATZ", "MÁX.", "СТАВКА", "베팅", "ベット", "TÉT"),
    "BOTTOM_BAR_SPIN": ("SPIN", "旋转", "JOUER", "GIRA", "DREHEN", "GIRAR", "СПИН", "스핀", "スピン", "PÖRGET"),
    "BOTTOM_BAR_HOLD_FOR_AUTOPLAY_L1": ("HOLD FOR", "长按可", "MAINTENIR POUR", "TIENI PREMUTO PER", "HALTEN FÜR", "MANTÉN PARA", "ДЕРЖАТЬ ДЛЯ", "길게 누르면", "長押しで", "TARTSD NYOMVA:"),
    "BOTTOM_BAR_HOLD_FOR_AUTOPLAY_L2": ("AUTOPLAY", "自动旋转", "JEU AUTO", "AUTOPLAY", "AUTOPLAY", "JUEGO AUTO", "АВТОИГРЫ", "자동 플레이", "オート", "AUTOMATA"),
    "BOTTOM_BAR_STOP_L1": ("STOP", "停止", "STOP", "STOP", "STOPP", "PARAR", "СТОП", "정지", "ストップ", "ÁLLJ"),
    "BOTTOM_BAR_STOP_L2": ("END", "结束", "ARRÊTER LE", "TERMINA", "AUTOPLAY", "TERMINAR", "КОНЕЦ", "자동 플레이", "オート", "AUTOMATA"),
    "BOTTOM_BAR_STOP_L3": ("AUTOPLAY", "自动旋转", "JEU AUTO", "AUTOPLAY", "BEENDEN", "JUEGO AUTO", "АВТОИГРЫ", "끝내기", "終了", "VÉGE"),
    "WHEEL_SPIN": ("SPIN", "旋转", "JOUER", "GIRA", "DREHEN", "GIRAR", "СПИН", "스핀", "スピン", "PÖRGET"),
    "JACKPOT_MINI": ("MINI JACKPOT", "迷你大奖", "MINI JACKPOT", "MINI JACKPOT", "MINI-JACKPOT", "MINI BOTE", "МИНИ-ДЖЕКПОТ", "미니 잭팟", "ミニジャックポット", "MINI JACKPOT"),
    "JACKPOT_MAJOR": ("MAJOR JACKPOT", "大型大奖", "MAJOR JACKPOT", "MAJOR JACKPOT", "MAJOR-JACKPOT", "GRAN BOTE", "БОЛЬШОЙ ДЖЕКПОТ", "메이저 잭팟", "メジャージャックポット", "NAGY JACKPOT"),
    "JACKPOT_MEGA": ("MEGA JACKPOT", "超级大奖", "MEGA JACKPOT", "MEGA JACKPOT", "MEGA-JACKPOT", "MEGABOTE", "МЕГА-ДЖЕКПОТ", "메가 잭팟", "メガジャックポット", "MEGA JACKPOT"),
    "PAYTABLE_ANY": ("Any %d", "任意%d个", "%d au choix", "%d qualsiasi", "Beliebige %d", "%d cualesquiera", "Любые %d", "아무거나 %d개", "どれでも%d個", "Bármely %d"),
    "PAYTABLE_TWO": ("Two", "两个", "Deux", "Due", "Zwei", "Dos", "Два", "2개", "2個", "Kettő"),
    "PAYTABLE_THREE": ("Three", "三个", "Trois", "Tre", "Drei", "Tres", "Три", "3개", "3個", "Három"),
    "PAYTABLE_FOUR": ("Four", "四个", "Quatre", "Quattro", "Vier", "Cuatro", "Четыре", "4개", "4個", "Négy"),
    "PAYTABLE_FIVE": ("Five", "五个", "Cinq", "Cinque", "Fünf", "Cinco", "Пять", "5개", "5個", "Öt"),
    "PAYTABLE_SIX": ("Six", "六个", "Six", "Sei", "Sechs", "Seis", "Шесть", "6개", "6個", "Hat"),
    "PAYTABLE_SEVEN": ("Seven", "七个", "Sept", "Sette", "Sieben", "Siete", "Семь", "7개", "7個", "Hét"),
    "PAYTABLE_EIGHT": ("Eight", "八个", "Huit", "Otto", "Acht", "Ocho", "Восемь", "8개", "8個", "Nyolc"),
    "PAYTABLE_NINE": ("Nine", "九个", "Neuf", "Nove", "Neun", "Nueve", "Девять", "9개", "9個", "Kilenc"),
    "PAYTABLE_MULTIPLIES": ("multiplies the win by %d", "赢取金额乘以%d", "multiplie le gain par %d", "moltiplica la vincita per %d", "multipliziert den Gewinn mit %d", "multiplica el premio por %d", "умножает выигрыш на %d", "당첨금 %d배", "配当が%d倍", "a nyereményt %d-szorosra növeli"),
    "HOTTIP_LH_INITIAL": ("Now is your chance to win!", "现在正是赢大奖的机会！", "C'est le moment de gagner !", "È il momento di vincere!", "Jetzt ist deine Chance!", "¡Es tu oportunidad de ganar!", "Ваш шанс выиграть!", "지금이 당첨될 기회!", "今が勝つチャンス！", "Itt az esély a nyerésre!"),
    "HOTTIP_LH_LINE1": ("To play for the    |    feature", "想赢取    |    奖励", "Pour activer    |    ", "Per giocare con    |    ", "Für das    |    Extra", "Para jugar por    |    ", "Чтобы включить    |    ", "    |    보너스에 도전하려면", "    |    ボーナスに挑戦するには", "A    |    különleges díjhoz"),
    "HOTTIP_LH_LINE2": ("raise your total bet to", "请将总下注提高到", "montez votre mise totale à", "alza la puntata totale a", "erhöhe den Einsatz auf", "sube tu apuesta total a", "поднимите ставку до", "총 베팅을 올리세요", "合計ベットを上げよう", "emeld a tétet erre:"),
    "TOURNAMENT_TITLE": ("TOURNAMENT", "锦标赛", "TOURNOI", "TORNEO", "TURNIER", "TORNEO", "ТУРНИР", "토너먼트", "トーナメント", "VERSENY"),
    "TOURNAMENT_WINNER_PRIZE": ("PRIZE POT", "奖池", "CAGNOTTE", "MONTEPREMI", "PREISTOPF", "PREMIO", "ПРИЗ", "상금", "賞金", "DÍJALAP"),
    "TOURNAMENT_TIME_REMAINING": ("TIME LEFT", "剩余时间", "TEMPS RESTANT", "TEMPO RIMASTO", "RESTZEIT", "TIEMPO", "ОСТАЛОСЬ", "남은 시간", "残り時間", "HÁTRALÉVŐ IDŐ"),
    "TOURNAMENT_SHOW_PRIZES": ("See all prizes", "查看所有奖品", "Voir tous les prix", "Tutti i premi", "Alle Preise", "Ver premios", "Все призы", "상금 모두 보기", "すべての賞品", "Összes díj"),
    "TOURNAMENT_POINTS": ("POINTS", "积分", "POINTS", "PUNTI", "PUNKTE", "PUNTOS", "ОЧКИ", "점수", "ポイント", "PONT"),
    "HOTTIP_TOURNAMENT_NOTIFICATIONS_LINE1": ("We'll tell you when", "我们会在", "Soyez prévenu quand", "Ti avvisiamo quando", "Wir melden uns, wenn", "Te avisamos cuando", "Сообщим, когда", "경기가 시작되면", "トーナメントが", "Szólunk, amikor"),
    "HOTTIP_TOURNAMENT_NOTIFICATIONS_LINE2": ("a tournament starts", "锦标赛开始时通知您", "un tournoi commence", "inizia un torneo", "ein Turnier beginnt", "empiece un torneo", "начнётся турнир", "알려 드릴게요", "始まったらお知らせします", "verseny indul"),
    "HOTTIP_TOURNAMENT_NOTIFICATIONS_BUTTON": ("NOTIFY ME", "通知我", "ME PRÉVENIR", "AVVISAMI", "BENACHRICHTIGEN", "AVISARME", "СООБЩИТЬ", "알림 받기", "通知を受け取る", "ÉRTESÍTÉST KÉREK"),
    "HOTTIP_WINBIG_L1": ("Your wins are points!", "赢取即积分！", "Vos gains sont des points !", "Le vincite sono punti!", "Gewinne sind Punkte!", "¡Tus premios son puntos!", "Выигрыши — это очки!", "당첨금이 점수로!", "配当がポイントに！", "A nyeremény pontot ér!"),
    "HOTTIP_WINBIG_L2": ("Win more, climb higher", "赢得越多，排名越高", "Gagnez et grimpez", "Vinci e sali in classifica", "Gewinne und steige auf", "Gana y sube de puesto", "Побеждайте и растите", "이길수록 순위가 올라요", "勝って順位を上げよう", "Nyerj és lépj előre"),
})
