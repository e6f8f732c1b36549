"""Texts of lobby, top bar, daily spin and banners."""

from make.design import texts

# Titles and captions in bitmap letters: the fonts hold exactly the letters that stand here.
DAILY_SPIN = {
    "DAILYSPIN_BASE": ("BASE PRIZE", "基础奖金", "GAIN DE BASE", "PREMIO BASE", "GRUNDBONUS", "PREMIO BASE", "БАЗОВЫЙ ПРИЗ", "기본 상금", "基本賞金", "ALAPBÓNUSZ"),
    "DAILYSPIN_RETURN": ("RETURN BONUS", "连续奖励", "BONUS DE RETOUR", "BONUS RITORNO", "TREUEBONUS", "BONO DE REGRESO", "БОНУС ЗА ВХОД", "연속 보너스", "連続ボーナス", "VISSZATÉRÉSI BÓNUSZ"),
    "DAILYSPIN_DAILY": ("DAILY SPIN", "每日旋转", "TOUR DU JOUR", "GIRO DEL GIORNO", "TAGES-SPIN", "GIRO DIARIO", "СПИН ДНЯ", "데일리 스핀", "デイリースピン", "NAPI PÖRGETÉS"),
    "DAILYSPIN_TOTAL": ("TOTAL", "总计", "TOTAL", "TOTALE", "GESAMT", "TOTAL", "ВСЕГО", "합계", "合計", "ÖSSZESEN"),
}
texts(DAILY_SPIN)

texts({
    "DAILYSPIN_SUBTITLE": ("Spin the wheel once a day for free coins", "每天免费转一次，赢取金币", "Un tour par jour pour gagner des jetons", "Un giro al giorno per gettoni gratis", "Dreh täglich um Gratismünzen", "Gira cada día y gana monedas gratis", "Крутите колесо каждый день и получайте монеты", "하루 한 번 돌리고 무료 코인 받기", "1日1回まわして無料コインをゲット", "Pörgess naponta ingyen érmékért"),
    "DAILYSPIN_SPIN": ("SPIN", "旋转", "JOUER", "GIRA", "DREHEN", "GIRAR", "СПИН", "스핀", "スピン", "PÖRGET"),
    "DAILYSPIN_COLLECT": ("COLLECT", "领取", "RÉCUPÉRER", "RITIRA", "EINSAMMELN", "COBRAR", "ЗАБРАТЬ", "받기", "受け取る", "BEGYŰJTÖM"),
    "DAILYSPIN_DAY": ("DAY %d", "第%d天", "JOUR %d", "GIORNO %d", "TAG %d", "DÍA %d", "ДЕНЬ %d", "%d일차", "%d日目", "%d. NAP"),
    "DAILYSPIN_DAYMULT": "%dx",
    "DAILYSPIN_COMEBACKTOMORROW": ("Come back tomorrow!", "明天再来！", "Revenez demain !", "Torna domani!", "Bis morgen!", "¡Vuelve mañana!", "Ждём завтра!", "내일 또 만나요!", "また明日！", "Gyere vissza holnap!"),
    "DAILYSPIN_NOTIFICATION": ("Your daily spin is ready. Come and win free coins!", "每日旋转已准备好，快来赢取免费金币！", "Votre tour du jour vous attend. Venez gagner des jetons !", "Il tuo giro del giorno è pronto. Vinci gettoni gratis!", "Dein Tages-Spin ist bereit. Hol dir Gratismünzen!", "Tu giro diario está listo. ¡Ven a ganar monedas gratis!", "Спин дня готов. Заходите за бесплатными монетами!", "데일리 스핀이 준비됐어요. 무료 코인을 받아 가세요!", "デイリースピンの準備ができました。無料コインを手に入れよう！", "Vár a napi pörgetés. Nyerj ingyen érméket!"),
    "HOURLYBONUS_NOTIFICATION": ("Your free coins are ready to collect!", "免费金币可以领取了！", "Vos jetons gratuits vous attendent !", "I tuoi gettoni gratis sono pronti!", "Deine Gratismünzen sind da!", "¡Tus monedas gratis te esperan!", "Бесплатные монеты ждут вас!", "무료 코인을 받을 수 있어요!", "無料コインを受け取れます！", "Átveheted az ingyen érméidet!"),
    "LOBBY_COLLECT_HOURLY_BONUS": ("COLLECT FREE COINS", "领取免费金币", "RÉCUPÉRER MES JETONS", "RITIRA I GETTONI", "MÜNZEN EINSAMMELN", "COBRAR MONEDAS", "ЗАБРАТЬ МОНЕТЫ", "무료 코인 받기", "無料コインを受け取る", "INGYEN ÉRMÉK"),
    "LOBBY_FREECOINS_HOURLY_BONUS": ("%d free coins in %d:%02d:%02d", "%d免费金币倒计时 %d:%02d:%02d", "%d jetons gratuits dans %d:%02d:%02d", "%d gettoni gratis tra %d:%02d:%02d", "%d Gratismünzen in %d:%02d:%02d", "%d monedas gratis en %d:%02d:%02d", "%d монет через %d:%02d:%02d", "무료 코인 %d개, %d:%02d:%02d 후", "無料コイン%d枚 あと%d:%02d:%02d", "%d ingyen érme: %d:%02d:%02d"),
    "HOTTIP_FREE_COINS_COLLECT_L1": ("Tap here to collect", "点击这里领取", "Touchez et récupérez", "Tocca qui per ritirare", "Tippe hier und hol dir", "Toca aquí y cobra", "Нажмите, чтобы забрать", "여기를 눌러", "ここをタップして", "Koppints ide, és tiéd"),
    "HOTTIP_FREE_COINS_COLLECT_L2": ("YOUR FREE COINS!", "您的免费金币！", "VOS JETONS GRATUITS !", "I TUOI GETTONI GRATIS!", "DEINE GRATISMÜNZEN!", "¡TUS MONEDAS GRATIS!", "БЕСПЛАТНЫЕ МОНЕТЫ!", "무료 코인을 받으세요!", "無料コインをゲット！", "AZ INGYEN ÉRME!"),
    "HOTTIP_FREE_COINS_L1": ("Never miss free coins!", "不要错过免费金币！", "Ne manquez aucun jeton !", "Non perdere i gettoni gratis!", "Verpasse keine Münzen!", "¡No pierdas monedas gratis!", "Не упустите монеты!", "무료 코인을 놓치지 마세요!", "無料コインをお見逃しなく！", "Ne hagyd ki az ingyen érmét!"),
    "HOTTIP_FREE_COINS_L2": ("We'll tell you when they're ready", "可领取时我们会通知您", "Nous vous préviendrons", "Ti avvisiamo quando sono pronti", "Wir sagen dir Bescheid", "Te avisamos cuando estén listas", "Сообщим, когда они готовы", "준비되면 알려 드릴게요", "準備ができたらお知らせします", "Szólunk, amikor átveheted"),
    "HOTTIP_JACKPOT": ("Any bet can win it!", "任何下注都可能中大奖！", "Toute mise peut le gagner !", "Ogni puntata può vincerlo!", "Jeder Einsatz kann gewinnen!", "¡Cualquier apuesta puede ganarlo!", "Любая ставка может выиграть!", "어떤 베팅도 당첨 가능!", "どのベットにもチャンス！", "Bármely tét nyerhet!"),
    "DIALOG_MORE_GAMES_NEW": ("NEW", "新游戏", "NOUVEAU", "NUOVO", "NEU", "NUEVO", "НОВИНКА", "신규", "新作", "ÚJ"),
    "DIALOG_MORE_GAMES_HOT": ("HOT", "热门", "TOP", "TOP", "BELIEBT", "POPULAR", "ХИТ", "인기", "人気", "NÉPSZERŰ"),
    "DIALOG_MORE_GAMES_FAV": ("FAVOURITE", "最爱", "FAVORI", "PREFERITO", "FAVORIT", "FAVORITO", "ЛЮБИМАЯ", "즐겨찾기", "お気に入り", "KEDVENC"),
    "DIALOG_MORE_GAMES_MAINTENANCE_LINE1": ("BACK", "即将", "DE RETOUR", "TORNA", "BALD", "VUELVE", "СКОРО", "곧", "まもなく", "HAMAROSAN"),
    "DIALOG_MORE_GAMES_MAINTENANCE_LINE2": ("SOON", "回归", "BIENTÔT", "PRESTO", "ZURÜCK", "PRONTO", "ВЕРНЁТСЯ", "돌아와요", "再開", "VISSZATÉR"),
    "TOP_BAR_BUY_L1": ("BUY COINS", "购买金币", "ACHETER", "COMPRA", "MÜNZEN KAUFEN", "COMPRAR", "КУПИТЬ", "코인 구매", "コイン購入", "ÉRMEVÁSÁRLÁS"),
    "TOP_BAR_BUY_L2": ("SALE!", "促销！", "PROMO !", "OFFERTA!", "ANGEBOT!", "¡OFERTA!", "СКИДКА!", "세일!", "セール！", "AKCIÓ!"),
    "TOP_BAR_JACKPOT": ("JACKPOT", "大奖", "JACKPOT", "JACKPOT", "JACKPOT", "BOTE", "ДЖЕКПОТ", "잭팟", "ジャックポット", "JACKPOT"),
    "NOTIFICATION_LEVELUP_YOUVE_REACHED": ("LEVEL %d", "%d级", "NIVEAU %d", "LIVELLO %d", "LEVEL %d", "NIVEL %d", "УРОВЕНЬ %d", "레벨 %d", "レベル%d", "%d. SZINT"),
    "NOTIFICATION_LEVELUP_BONUS_COINS": ("BONUS COINS", "奖励金币", "JETONS BONUS", "GETTONI BONUS", "BONUSMÜNZEN", "MONEDAS EXTRA", "БОНУСНЫЕ МОНЕТЫ", "보너스 코인", "ボーナスコイン", "BÓNUSZÉRMÉK"),
    "JACKPOT_WON_NOTIFICATION_WITH_USER": ("won the jackpot in %s", "在 %s 中赢得大奖", "a gagné le jackpot sur %s", "ha vinto il jackpot a %s", "gewann den Jackpot bei %s", "ha ganado el bote en %s", "выиграл(а) джекпот в %s", "%s에서 잭팟 당첨", "%sでジャックポット獲得", "jackpotot nyert itt: %s"),
    "JACKPOT_WON_NOTIFICATION_ANONYMOUSLY": ("Jackpot won in %s!", "%s 中开出大奖！", "Jackpot gagné sur %s !", "Jackpot vinto a %s!", "Jackpot geknackt: %s!", "¡Bote ganado en %s!", "Джекпот выигран в %s!", "%s에서 잭팟이 터졌어요!", "%sでジャックポット！", "Jackpot itt: %s!"),
    "DIALOG_FREECOINS_NOCON_TITLE": ("No connection", "无网络连接", "Pas de connexion", "Nessuna connessione", "Keine Verbindung", "Sin conexión", "Нет связи", "연결되지 않음", "接続がありません", "Nincs kapcsolat"),
    "DIALOG_FREECOINS_NOCON_TEXT": ("Connect to the internet to collect your free coins.", "请连接网络以领取免费金币。", "Connectez-vous à Internet pour récupérer vos jetons.", "Connettiti a Internet per ritirare i gettoni.", "Geh online, um deine Münzen einzusammeln.", "Conéctate a Internet para cobrar tus monedas.", "Подключитесь к интернету, чтобы забрать монеты.", "무료 코인을 받으려면 인터넷에 연결하세요.", "無料コインを受け取るにはインターネットに接続してください。", "Az érmék átvételéhez csatlakozz az internethez."),
    "DIALOG_FREECOINS_NOCON_OK": ("OK", "确定", "OK", "OK", "OK", "ACEPTAR", "ОК", "확인", "OK", "OK"),
})
