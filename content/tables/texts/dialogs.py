"""Texts of the dialogs."""

from make.design import texts

# In bitmap letters: the titles of the boxes, and the two dialogs in golden writing.
TITLES = {
    "DIALOG_ZR_TITLE": ("ZUMORA REWARDS", "ZUMORA 奖励计划", "ZUMORA REWARDS", "ZUMORA REWARDS", "ZUMORA REWARDS", "ZUMORA REWARDS", "ZUMORA REWARDS", "ZUMORA 리워드", "ZUMORA リワード", "ZUMORA REWARDS"),
    "DIALOG_NEWSTATUS_TITLE": ("NEW STATUS!", "新会员等级！", "NOUVEAU STATUT !", "NUOVO STATUS!", "NEUER STATUS!", "¡NUEVO ESTATUS!", "НОВЫЙ СТАТУС!", "새 등급!", "ステータスアップ！", "ÚJ FOKOZAT!"),
    "DIALOG_JACKPOT_TITLE_A": ("JACKPOT!", "大奖！", "JACKPOT !", "JACKPOT!", "JACKPOT!", "¡BOTE!", "ДЖЕКПОТ!", "잭팟!", "ジャックポット！", "JACKPOT!"),
    "DIALOG_JACKPOT_TITLE_B": ("CONGRATULATIONS!", "恭喜！", "FÉLICITATIONS !", "CONGRATULAZIONI!", "GLÜCKWUNSCH!", "¡FELICIDADES!", "ПОЗДРАВЛЯЕМ!", "축하합니다!", "おめでとう！", "GRATULÁLUNK!"),
    "DIALOG_EXPIRED_PROMO_TITLE": ("TOO LATE", "已过期", "TROP TARD", "TROPPO TARDI", "ZU SPÄT", "DEMASIADO TARDE", "СЛИШКОМ ПОЗДНО", "기간 만료", "期限切れ", "LEJÁRT"),
    "DIALOG_REMOVE_GAME_TITLE": ("REMOVE GAME", "移除游戏", "SUPPRIMER LE JEU", "RIMUOVI GIOCO", "SPIEL ENTFERNEN", "QUITAR JUEGO", "УДАЛИТЬ ИГРУ", "게임 삭제", "ゲームを削除", "JÁTÉK TÖRLÉSE"),
    "DIALOG_LOYALTY_GIFT_TITLE": ("A GIFT FOR YOU", "送您的礼物", "UN CADEAU POUR VOUS", "UN REGALO PER TE", "EIN GESCHENK", "UN REGALO PARA TI", "ПОДАРОК ДЛЯ ВАС", "선물이 도착했어요", "プレゼントです", "AJÁNDÉK NEKED"),
    "DIALOG_REENGAGE_TITLE": ("WELCOME BACK!", "欢迎回来！", "VOUS REVOILÀ !", "RIECCOTI!", "WILLKOMMEN ZURÜCK!", "¡HOLA DE NUEVO!", "С ВОЗВРАЩЕНИЕМ!", "다시 만나 반가워요!", "おかえりなさい！", "ÜDV ÚJRA!"),
    "DIALOG_UPDATE_TITLE": ("THANKS FOR UPDATING!", "感谢更新！", "MERCI POUR LA MISE À JOUR !", "GRAZIE PER L'AGGIORNAMENTO!", "DANKE FÜR DAS UPDATE!", "¡GRACIAS POR ACTUALIZAR!", "СПАСИБО ЗА ОБНОВЛЕНИЕ!", "업데이트해 주셔서 감사합니다!", "アップデートありがとう！", "KÖSZÖNJÜK A FRISSÍTÉST!"),
    "DIALOG_SETTINGS_TITLE": ("SETTINGS", "设置", "RÉGLAGES", "IMPOSTAZIONI", "EINSTELLUNGEN", "AJUSTES", "НАСТРОЙКИ", "설정", "設定", "BEÁLLÍTÁSOK"),
    "DIALOG_SUPPORT_TITLE": ("%s SUPPORT", "%s 客服", "ASSISTANCE %s", "ASSISTENZA %s", "%s SUPPORT", "AYUDA DE %s", "ПОДДЕРЖКА %s", "%s 고객 지원", "%s サポート", "%s ÜGYFÉLSZOLGÁLAT"),
    "DIALOG_TOURNAMENT_PRIZES_TITLE": ("TOURNAMENT PRIZES", "锦标赛奖金", "LOTS DU TOURNOI", "PREMI DEL TORNEO", "TURNIERPREISE", "PREMIOS DEL TORNEO", "ПРИЗЫ ТУРНИРА", "토너먼트 상금", "トーナメント賞金", "VERSENYDÍJAK"),
    "DIALOG_TOURNAMENT_OVER_TITLE": ("WELL PLAYED!", "玩得漂亮！", "BIEN JOUÉ !", "BEN GIOCATO!", "GUT GESPIELT!", "¡BIEN JUGADO!", "ОТЛИЧНАЯ ИГРА!", "멋진 플레이!", "お見事！", "SZÉP JÁTÉK!"),
    "DIALOG_GDPR_TITLE": ("YOUR PRIVACY", "您的隐私", "VOS DONNÉES", "LA TUA PRIVACY", "DEINE DATEN", "TU PRIVACIDAD", "ВАШИ ДАННЫЕ", "개인정보 보호", "プライバシー", "ADATVÉDELEM"),
    "DIALOG_NEW_VERSION_TITLE": ("NEW %s", "全新 %s", "NOUVEAU %s", "NUOVO %s", "NEUES %s", "NUEVO %s", "НОВАЯ ВЕРСИЯ %s", "새로운 %s", "新しい %s", "ÚJ %s"),
    "TERMS OF SERVICE": ("TERMS OF SERVICE", "服务条款", "CONDITIONS D'UTILISATION", "TERMINI DI SERVIZIO", "NUTZUNGSBEDINGUNGEN", "CONDICIONES DE USO", "УСЛОВИЯ ИСПОЛЬЗОВАНИЯ", "이용 약관", "利用規約", "FELHASZNÁLÁSI FELTÉTELEK"),
    "APP UNAVAILABLE": ("APP UNAVAILABLE", "应用不可用", "APPLICATION INDISPONIBLE", "APP NON DISPONIBILE", "APP NICHT VERFÜGBAR", "APLICACIÓN NO DISPONIBLE", "ПРИЛОЖЕНИЕ НЕДОСТУПНО", "앱을 이용할 수 없어요", "アプリを利用できません", "AZ APP NEM ELÉRHETŐ"),
    "PURCHASES": ("PURCHASES", "购买", "ACHATS", "ACQUISTI", "KÄUFE", "COMPRAS", "ПОКУПКИ", "구매", "購入", "VÁSÁRLÁS"),
    "SORRY": ("SORRY", "抱歉", "DÉSOLÉ", "SPIACENTI", "TUT UNS LEID", "LO SENTIMOS", "ИЗВИНИТЕ", "죄송합니다", "申し訳ありません", "SAJNÁLJUK"),
}
GOLDEN = {
    "DIALOG_WHYCONNECT_WINNER": ("SHARE YOUR WINS\nAND GET FREE COINS!", "分享您的中奖喜讯\n领取免费金币！", "PARTAGEZ VOS GAINS\nET RECEVEZ DES JETONS !", "CONDIVIDI LE VINCITE\nE RICEVI GETTONI!", "TEILE DEINE GEWINNE\nUND HOL DIR MÜNZEN!", "¡COMPARTE TUS PREMIOS\nY GANA MONEDAS!", "ДЕЛИТЕСЬ ПОБЕДАМИ\nИ ПОЛУЧАЙТЕ МОНЕТЫ!", "당첨을 공유하고\n무료 코인을 받으세요!", "当たりをシェアして\n無料コインをゲット！", "OSZD MEG A NYEREMÉNYT,\nÉS KAPJ ÉRMÉT!"),
    "DIALOG_WHYCONNECT_WHY": ("Why connect?", "登录有什么好处？", "Pourquoi se connecter ?", "Perché collegarsi?", "Warum verbinden?", "¿Por qué conectarse?", "Зачем подключаться?", "로그인하면?", "ログインすると？", "Miért csatlakozz?"),
    "DIALOG_WHYCONNECT_WHYTITLE": ("WHY CONNECT?", "登录的好处", "POURQUOI SE CONNECTER ?", "PERCHÉ COLLEGARSI?", "WARUM VERBINDEN?", "¿POR QUÉ CONECTARSE?", "ЗАЧЕМ ПОДКЛЮЧАТЬСЯ?", "로그인 혜택", "ログインのメリット", "MIÉRT CSATLAKOZZ?"),
    "DIALOG_WHYCONNECT_REASON_0": ("Your coins are safe on every device", "金币在所有设备上都安全", "Vos jetons vous suivent partout", "I gettoni al sicuro su ogni dispositivo", "Deine Münzen sind überall sicher", "Tus monedas seguras en cada dispositivo", "Монеты сохранены на любом устройстве", "어느 기기에서나 코인이 안전해요", "どの端末でもコインは安全", "Érméid minden eszközön biztonságban"),
    "DIALOG_WHYCONNECT_REASON_1": ("Free coins for every share", "每次分享都送免费金币", "Des jetons à chaque partage", "Gettoni per ogni condivisione", "Gratismünzen fürs Teilen", "Monedas por cada publicación", "Монеты за каждый пост", "공유할 때마다 무료 코인", "シェアするたびに無料コイン", "Ingyen érme minden megosztásért"),
    "DIALOG_WHYCONNECT_REASON_2": ("Your picture in the tournaments", "锦标赛中显示您的头像", "Votre photo dans les tournois", "La tua foto nei tornei", "Dein Bild in den Turnieren", "Tu foto en los torneos", "Ваше фото в турнирах", "토너먼트에 내 사진 표시", "トーナメントに写真を表示", "A képed a versenyeken"),
    "DIALOG_STAYTUNED_TITLE": ("STAY TUNED!", "敬请关注！", "RESTEZ AVEC NOUS !", "RESTA CON NOI!", "BLEIB DRAN!", "¡MANTENTE AL DÍA!", "БУДЬТЕ В КУРСЕ!", "소식을 받아 보세요!", "お知らせを受け取ろう！", "MARADJ KÉPBEN!"),
    "DIALOG_STAYTUNED_HEADING": ("Turn on notifications and never miss:", "开启通知，不再错过：", "Activez les notifications pour :", "Attiva le notifiche e non perdere:", "Schalte Benachrichtigungen ein für:", "Activa los avisos y no te pierdas:", "Включите уведомления и не упустите:", "알림을 켜고 놓치지 마세요:", "通知をオンにして、お見逃しなく：", "Kapcsold be az értesítést:"),
    "DIALOG_STAYTUNED_ITEM_0": ("Free coins", "免费金币", "Jetons gratuits", "Gettoni gratis", "Gratismünzen", "Monedas gratis", "Бесплатные монеты", "무료 코인", "無料コイン", "Ingyen érmék"),
    "DIALOG_STAYTUNED_ITEM_1": ("New games", "新游戏", "Nouveaux jeux", "Nuovi giochi", "Neue Spiele", "Juegos nuevos", "Новые игры", "새 게임", "新しいゲーム", "Új játékok"),
    "DIALOG_STAYTUNED_ITEM_2": ("Special offers", "特别优惠", "Offres spéciales", "Offerte speciali", "Sonderangebote", "Ofertas especiales", "Особые предложения", "특별 혜택", "特別オファー", "Különleges ajánlatok"),
}
texts(TITLES)
texts(GOLDEN)

YES = ("YES", "是", "OUI", "SÌ", "JA", "SÍ", "ДА", "예", "はい", "IGEN")
NO = ("NO", "否", "NON", "NO", "NEIN", "NO", "НЕТ", "아니요", "いいえ", "NEM")
OK = ("OK", "确定", "OK", "OK", "OK", "ACEPTAR", "ОК", "확인", "OK", "OK")
COLLECT = ("COLLECT", "领取", "RÉCUPÉRER", "RITIRA", "EINSAMMELN", "COBRAR", "ЗАБРАТЬ", "받기", "受け取る", "BEGYŰJTÖM")
CANCEL = ("CANCEL", "取消", "ANNULER", "ANNULLA", "ABBRECHEN", "CANCELAR", "ОТМЕНА", "취소", "キャンセル", "MÉGSE")
SHARE = ("SHARE WITH FRIENDS", "与好友分享", "PARTAGER AVEC MES AMIS", "CONDIVIDI CON GLI AMICI", "MIT FREUNDEN TEILEN", "COMPARTIR CON AMIGOS", "РАССКАЗАТЬ ДРУЗЬЯМ", "친구와 공유", "友だちにシェア", "MEGOSZTÁS BARÁTOKKAL")

texts({
    "DIALOG_BUTTON_COLLECT": COLLECT,
    "DIALOG_NEWSTATUS_OK": OK,
    "DIALOG_TOURNAMENT_OVER_OK": OK,
    "DIALOG_EXPIRED_OK_BUTTON": OK,
    "DIALOG_REMOVE_GAME_OK": OK,
    "DIALOG_GDPR_OK": ("ACCEPT", "同意", "J'ACCEPTE", "ACCETTO", "ZUSTIMMEN", "ACEPTO", "ПРИНИМАЮ", "동의", "同意する", "ELFOGADOM"),
    "DIALOG_TOURNAMENT_OVER_SHARE": SHARE,
    "DIALOG_LEVELUP_SHARE": SHARE,
    "DIALOG_LOYALTY_GIFT_COLLECT_BUTTON": COLLECT,
    "DIALOG_REENGAGE_COLLECT_BUTTON": COLLECT,
    "DIALOG_STAYTUNED_YES": YES,
    "DIALOG_STAYTUNED_NO": NO,
    "DIALOG_STAYTUNED_LATER": ("LATER", "以后", "PLUS TARD", "DOPO", "SPÄTER", "LUEGO", "ПОЗЖЕ", "나중에", "あとで", "KÉSŐBB"),

    "DIALOG_JACKPOT_MESSAGE_A1": ("You've won the", "您赢得了", "Vous avez gagné le", "Hai vinto il", "Du gewinnst den", "Has ganado el", "Вы выиграли", "당첨을 축하합니다", "おめでとうございます！", "Megnyerted:"),
    "DIALOG_JACKPOT_MESSAGE_B1": ("BIG PRIZE!", "巨额奖金！", "GROS LOT !", "GRANDE PREMIO!", "GROSSER GEWINN!", "¡GRAN PREMIO!", "БОЛЬШОЙ ПРИЗ!", "큰 상금!", "ビッグプライズ！", "NAGY NYEREMÉNY!"),
    "DIALOG_JACKPOT_MESSAGE_B2": ("You've won", "您赢得了", "Vous avez gagné", "Hai vinto", "Du gewinnst", "Has ganado", "Вы выиграли", "당첨금", "獲得コイン", "Nyereményed"),

    "DIALOG_NOTENOUGH_TITLE": ("NOT ENOUGH COINS", "金币不足", "PAS ASSEZ DE JETONS", "GETTONI INSUFFICIENTI", "ZU WENIG MÜNZEN", "FALTAN MONEDAS", "НЕ ХВАТАЕТ МОНЕТ", "코인이 부족해요", "コインが足りません", "KEVÉS AZ ÉRME"),
    "DIALOG_NOTENOUGH_SUBTITLE_L1": ("Your coins don't cover this bet.", "您的金币不足以完成本次下注。", "Vos jetons ne suffisent pas pour cette mise.", "I gettoni non bastano per questa puntata.", "Für diesen Einsatz reicht es nicht.", "No te alcanza para esta apuesta.", "Монет не хватает на эту ставку.", "이 베팅을 하기에 코인이 모자라요.", "このベットにはコインが足りません。", "Erre a tétre nem elég az érméd."),
    "DIALOG_NOTENOUGH_SUBTITLE_L2": ("Bet less, or get more!", "降低下注，或获取更多！", "Misez moins ou faites le plein !", "Punta meno o prendine altri!", "Setze weniger oder hol dir mehr!", "¡Apuesta menos o consigue más!", "Ставьте меньше или получите ещё!", "베팅을 낮추거나 코인을 받으세요!", "ベットを下げるか、コインを追加！", "Csökkentsd a tétet, vagy szerezz érmét!"),
    "DIALOG_NOTENOUGH_RETURN1_BTN": ("RETURN", "返回", "RETOUR", "TORNA", "ZURÜCK", "VOLVER", "ВЕРНУТЬСЯ", "게임으로", "ゲームに", "VISSZA"),
    "DIALOG_NOTENOUGH_RETURN2_BTN": ("TO GAME", "游戏", "AU JEU", "AL GIOCO", "ZUM SPIEL", "AL JUEGO", "К ИГРЕ", "돌아가기", "戻る", "A JÁTÉKHOZ"),
    "DIALOG_NOTENOUGH_GET_BTN": ("GET COINS", "获取金币", "+ DE JETONS", "ALTRI GETTONI", "MÜNZEN HOLEN", "MÁS MONEDAS", "ЕЩЁ МОНЕТ", "코인 받기", "コインを入手", "ÉRMÉT KÉREK"),

    "DIALOG_EXPIRED_PROMO_MESSAGE": ("This promotion is over. The next one is on its way!", "此活动已结束，敬请期待下一次！", "Cette promotion est terminée. À la prochaine !", "Questa promozione è finita. Alla prossima!", "Diese Aktion ist vorbei. Die nächste kommt bald!", "Esta promoción ha terminado. ¡Pronto habrá otra!", "Эта акция закончилась. Скоро будет новая!", "이 프로모션은 끝났어요. 다음을 기대해 주세요!", "キャンペーンは終了しました。\n次をお楽しみに！", "Ez az akció véget ért. Jön a következő!"),

    "DIALOG_REMOVE_GAME_QUESTION": ("Remove %s from this device?", "从此设备移除 %s？", "Supprimer %s de cet appareil ?", "Rimuovere %s da questo dispositivo?", "%s von diesem Gerät entfernen?", "¿Quitar %s de este dispositivo?", "Удалить %s с устройства?", "이 기기에서 %s 게임을 삭제할까요?", "この端末から%sを削除しますか？", "Törlöd a(z) %s játékot?"),
    "DIALOG_REMOVE_GAME_AGAIN": ("You can download it again with  |  at any time.", "您可随时点击  |  重新下载。", "Vous pourrez le retélécharger avec  |", "Puoi scaricarlo di nuovo con  |", "Mit  |  kannst du es wieder laden.", "Puedes volver a descargarlo con  |", "Её можно снова скачать кнопкой  |", "언제든지  |  버튼으로 다시 받을 수 있어요.", "|  でいつでも再ダウンロードできます。", "Bármikor újra letöltheted:  |"),
    "DIALOG_REMOVE_GAME_CANCEL": CANCEL,

    "DIALOG_ZR_SUBTITLE": ("More status, more coins", "会员等级越高，金币越多", "Meilleur statut, plus de jetons", "Status più alto, più gettoni", "Mehr Status, mehr Münzen", "Más estatus, más monedas", "Выше статус — больше монет", "등급이 오르면 코인도 늘어요", "ステータスが上がるとコインも増える", "Magasabb fokozat, több érme"),
    "DIALOG_ZR_YOUR_STATUS": ("YOUR STATUS", "会员等级", "VOTRE STATUT", "IL TUO STATUS", "DEIN STATUS", "TU ESTATUS", "ВАШ СТАТУС", "내 등급", "ステータス", "FOKOZATOD"),
    "DIALOG_ZR_YOUR_POINTS": ("YOUR POINTS", "您的积分", "VOS POINTS", "I TUOI PUNTI", "DEINE PUNKTE", "TUS PUNTOS", "ВАШИ ОЧКИ", "내 포인트", "ポイント", "PONTJAID"),
    "DIALOG_ZR_POINTS": ("Points needed", "所需积分", "Points requis", "Punti necessari", "Punkte nötig", "Puntos necesarios", "Нужно очков", "필요 포인트", "必要ポイント", "Szükséges pont"),
    "DIALOG_ZR_COIN_PACKS": ("Coin packs", "金币包", "Packs de jetons", "Pacchetti", "Münzpakete", "Paquetes", "Наборы монет", "코인 팩", "コインパック", "Érmecsomagok"),
    "DIALOG_ZR_DAILY_BONUS": ("Daily bonus", "每日奖励", "Bonus du jour", "Bonus del giorno", "Tagesbonus", "Bono diario", "Бонус дня", "데일리 보너스", "デイリーボーナス", "Napi bónusz"),
    "DIALOG_ZR_BENEFITS_INCREASE": ("Collect  |  points and watch your benefits grow", "收集  |  积分，福利不断提升", "Cumulez les points  |  et vos avantages grandissent", "Raccogli punti  |  e i vantaggi crescono", "Sammle  |  Punkte, und deine Vorteile wachsen", "Junta puntos  |  y crecerán tus ventajas", "Копите очки  |  и получайте больше", "| 포인트를 모으면 혜택이 커져요", "|  ポイントを集めて特典アップ", "Gyűjts  |  pontot, és nőnek az előnyeid"),
    **{f"DIALOG_ZR_LEVEL_{name}": ("%d points", "%d积分", "%d points", "%d punti", "%d Punkte", "%d puntos", "%d очков", "%d 포인트", "%dポイント", "%d pont")
       for name in ("bronze", "silver", "gold", "platinum", "titanium")},
    **{f"DIALOG_ZR_STATUS_{name}": row for name, row in {
        "bronze": ("BRONZE", "铜级", "BRONZE", "BRONZO", "BRONZE", "BRONCE", "БРОНЗА", "브론즈", "ブロンズ", "BRONZ"),
        "silver": ("SILVER", "银级", "ARGENT", "ARGENTO", "SILBER", "PLATA", "СЕРЕБРО", "실버", "シルバー", "EZÜST"),
        "gold": ("GOLD", "金级", "OR", "ORO", "GOLD", "ORO", "ЗОЛОТО", "골드", "ゴールド", "ARANY"),
        "platinum": ("PLATINUM", "白金级", "PLATINE", "PLATINO", "PLATIN", "PLATINO", "ПЛАТИНА", "플래티넘", "プラチナ", "PLATINA"),
        "titanium": ("TITANIUM", "钛金级", "TITANE", "TITANIO", "TITAN", "TITANIO", "ТИТАН", "티타늄", "チタン", "TITÁN")}.items()},
    **{f"DIALOG_NEWSTATUS_YOUVE_REACHED_{name}": row for name, row in {
        "bronze": ("You've reached Bronze!", "您已达到铜级！", "Statut Bronze atteint !", "Hai lo status Bronzo!", "Bronze erreicht!", "¡Has llegado a Bronce!", "Ваш статус — бронза!", "브론즈 달성!", "ブロンズ達成！", "Bronz fokozat!"),
        "silver": ("You've reached Silver!", "您已达到银级！", "Statut Argent atteint !", "Hai lo status Argento!", "Silber erreicht!", "¡Has llegado a Plata!", "Ваш статус — серебро!", "실버 달성!", "シルバー達成！", "Ezüst fokozat!"),
        "gold": ("You've reached Gold!", "您已达到金级！", "Statut Or atteint !", "Hai lo status Oro!", "Gold erreicht!", "¡Has llegado a Oro!", "Ваш статус — золото!", "골드 달성!", "ゴールド達成！", "Arany fokozat!"),
        "platinum": ("You've reached Platinum!", "您已达到白金级！", "Statut Platine atteint !", "Hai lo status Platino!", "Platin erreicht!", "¡Has llegado a Platino!", "Ваш статус — платина!", "플래티넘 달성!", "プラチナ達成！", "Platina fokozat!"),
        "titanium": ("You've reached Titanium!", "您已达到钛金级！", "Statut Titane atteint !", "Hai lo status Titanio!", "Titan erreicht!", "¡Has llegado a Titanio!", "Ваш статус — титан!", "티타늄 달성!", "チタン達成！", "Titán fokozat!")}.items()},
    **{f"BENEFITS_{name}": row for name, row in {
        "bronze": ("Benefits with Bronze", "铜级福利", "Avantages Bronze", "Vantaggi Bronzo", "Vorteile mit Bronze", "Ventajas de Bronce", "Бонусы за бронзу", "브론즈 혜택", "ブロンズ特典", "Bronz előnyök"),
        "silver": ("Benefits with Silver", "银级福利", "Avantages Argent", "Vantaggi Argento", "Vorteile mit Silber", "Ventajas de Plata", "Бонусы за серебро", "실버 혜택", "シルバー特典", "Ezüst előnyök"),
        "gold": ("Benefits with Gold", "金级福利", "Avantages Or", "Vantaggi Oro", "Vorteile mit Gold", "Ventajas de Oro", "Бонусы за золото", "골드 혜택", "ゴールド特典", "Arany előnyök"),
        "platinum": ("Benefits with Platinum", "白金级福利", "Avantages Platine", "Vantaggi Platino", "Vorteile mit Platin", "Ventajas de Platino", "Бонусы за платину", "플래티넘 혜택", "プラチナ特典", "Platina előnyök"),
        "titanium": ("Benefits with Titanium", "钛金级福利", "Avantages Titane", "Vantaggi Titanio", "Vorteile mit Titan", "Ventajas de Titanio", "Бонусы за титан", "티타늄 혜택", "チタン特典", "Titán előnyök")}.items()},

    "DIALOG_LOYALTY_GIFT_MESSAGE_LINE1": ("Thank you for playing with us! Here are", "感谢您的支持！送您", "Merci de votre fidélité ! Voici", "Grazie della tua fedeltà! Ecco", "Danke für deine Treue! Hier sind", "¡Gracias por tu fidelidad! Aquí tienes", "Спасибо, что вы с нами! Вот", "함께해 주셔서 감사합니다! 선물로", "いつもありがとう！ 感謝をこめて", "Köszönjük a hűséged! Itt van"),
    "DIALOG_LOYALTY_GIFT_MESSAGE_LINE2": ("FREE COINS", "免费金币", "JETONS GRATUITS", "GETTONI GRATIS", "GRATISMÜNZEN", "MONEDAS GRATIS", "БЕСПЛАТНЫХ МОНЕТ", "무료 코인", "無料コイン", "INGYEN ÉRME"),
    "DIALOG_REENGAGE_MESSAGE_LINE1": ("We've missed you!", "好久不见！", "Vous nous avez manqué !", "Ci mancavi!", "Du hast uns gefehlt!", "¡Te echamos de menos!", "Мы скучали!", "보고 싶었어요!", "お待ちしていました！", "Hiányoztál!"),
    "DIALOG_REENGAGE_MESSAGE_LINE2": ("free coins for you", "免费金币送给您", "jetons gratuits pour vous", "gettoni gratis per te", "Gratismünzen für dich", "monedas gratis para ti", "бесплатных монет для вас", "무료 코인을 드려요", "無料コインをどうぞ", "ingyen érme neked"),
    "DIALOG_UPDATE_MESSAGE_LINE1": ("You've earned", "您获得了", "Vous recevez", "Hai ricevuto", "Du erhältst", "Has recibido", "Вы получаете", "업데이트 보상으로", "獲得", "Jutalmad"),
    "DIALOG_UPDATE_MESSAGE_LINE2": ("free coins for updating", "更新奖励金币", "jetons pour la mise à jour", "gettoni per l'aggiornamento", "Gratismünzen für das Update", "monedas por actualizar", "монет за обновление", "무료 코인을 드려요", "アップデートのお礼コイン", "ingyen érme a frissítésért"),
    "LOGIN_WITH_FB": ("CONNECT WITH FACEBOOK", "用 Facebook 登录", "CONNEXION FACEBOOK", "ACCEDI CON FACEBOOK", "MIT FACEBOOK VERBINDEN", "CONECTAR CON FACEBOOK", "ВОЙТИ ЧЕРЕЗ FACEBOOK", "Facebook으로 로그인", "Facebookでログイン", "FACEBOOK-BELÉPÉS"),

    "DIALOG_SETTINGS_SOUND": ("Sound", "声音", "Son", "Audio", "Ton", "Sonido", "Звук", "소리", "サウンド", "Hang"),
    "DIALOG_SETTINGS_SOUND_ON": ("ON", "开", "OUI", "SÌ", "AN", "SÍ", "ВКЛ", "켬", "オン", "BE"),
    "DIALOG_SETTINGS_SOUND_OFF": ("OFF", "关", "NON", "NO", "AUS", "NO", "ВЫКЛ", "끔", "オフ", "KI"),
    "DIALOG_SETTINGS_FACEBOOK": "Facebook",
    "DIALOG_SETTINGS_GOOGLE": "Google",
    "DIALOG_SETTINGS_AMAZON": "Amazon",
    "DIALOG_SETTINGS_APPLE": "Apple",
    "DIALOG_SETTINGS_APPLE_LOGOUT": ("Sign out of Apple", "退出 Apple", "Se déconnecter d'Apple", "Esci da Apple", "Von Apple abmelden", "Salir de Apple", "Выйти из Apple", "Apple 로그아웃", "Appleからサインアウト", "Kijelentkezés az Apple-ből"),
    "DIALOG_SETTINGS_FACEBOOK_LOGIN": ("CONNECT", "登录", "CONNEXION", "ACCEDI", "ANMELDEN", "ENTRAR", "ВОЙТИ", "로그인", "ログイン", "BELÉPÉS"),
    "DIALOG_SETTINGS_FACEBOOK_LOGOUT": ("LOG OUT", "退出", "DÉCONNEXION", "ESCI", "ABMELDEN", "SALIR", "ВЫЙТИ", "로그아웃", "ログアウト", "KILÉPÉS"),
    "DIALOG_SETTINGS_LIKE?": ("Do you like the game?", "喜欢这款游戏吗？", "Vous aimez le jeu ?", "Ti piace il gioco?", "Gefällt dir das Spiel?", "¿Te gusta el juego?", "Нравится игра?", "게임이 마음에 드세요?", "ゲームは気に入りましたか？", "Tetszik a játék?"),
    "DIALOG_SETTINGS_LIKE?_BTN": ("RATE IT", "去评分", "NOTER", "VALUTA", "BEWERTEN", "VALORAR", "ОЦЕНИТЬ", "평가하기", "評価する", "ÉRTÉKELÉS"),
    "DIALOG_SETTINGS_HELP": ("Help", "帮助", "Aide", "Aiuto", "Hilfe", "Ayuda", "Помощь", "도움말", "ヘルプ", "Súgó"),
    "DIALOG_SETTINGS_HELP_BTN": ("OPEN", "打开", "OUVRIR", "APRI", "ÖFFNEN", "ABRIR", "ОТКРЫТЬ", "열기", "開く", "MEGNYITÁS"),
    "DIALOG_SETTINGS_COPYRIGHT": "Zumora Dovel %s   %s Pellwyn",

    "DIALOG_TOURNAMENT_PRIZES_TOPPLAYERS": ("Leaders", "领先玩家", "En tête", "In testa", "Führende", "Líderes", "Лидеры", "상위권", "上位", "Élmezőny"),
    "DIALOG_TOURNAMENT_PRIZES_PLACE": ("Place", "名次", "Place", "Posto", "Platz", "Puesto", "Место", "순위", "順位", "Hely"),
    "DIALOG_TOURNAMENT_PRIZES_PRIZE": ("Prize", "奖金", "Lot", "Premio", "Preis", "Premio", "Приз", "상금", "賞金", "Díj"),
    "DIALOG_TOURNAMENT_OVER_ISOVER": ("The tournament is over", "锦标赛已结束", "Le tournoi est terminé", "Il torneo è finito", "Das Turnier ist vorbei", "El torneo ha terminado", "Турнир окончен", "토너먼트가 끝났어요", "トーナメント終了", "A verseny véget ért"),
    "DIALOG_TOURNAMENT_OVER_RANK": ("You ranked #%d!", "您获得第%d名！", "Vous finissez n° %d !", "Sei al %d° posto!", "Du hast Platz %d erreicht!", "¡Has quedado en el puesto %d!", "Ваше место: %d!", "%d위를 차지했어요!", "%d位になりました！", "Helyezésed: %d!"),

    "DIALOG_CONNECTING_TEXT2": ("CONNECTING", "连接中", "CONNEXION", "CONNESSIONE", "VERBINDUNG", "CONECTANDO", "ПОДКЛЮЧЕНИЕ", "연결 중", "接続中", "CSATLAKOZÁS"),
    "DIALOG_NEW_VERSION_MESSAGE1": ("A better %s is here. Update now!", "更好的 %s 来了，立即更新！", "Un %s encore meilleur est là. Mettez à jour !", "È arrivata una versione migliore di %s. Aggiorna ora!", "%s ist noch besser geworden. Jetzt aktualisieren!", "Hay un %s mejor. ¡Actualiza ya!", "Новая версия %s уже здесь. Обновите!", "더 좋아진 %s! 지금 업데이트하세요!", "さらに良くなった%s。\n今すぐアップデート！", "Itt az új, jobb %s. Frissíts most!"),
    "DIALOG_NEW_VERSION_MESSAGE2": ("To keep playing %s, please update it.", "请更新 %s 以继续游戏。", "Pour continuer à jouer à %s, mettez-le à jour.", "Per continuare a giocare a %s, aggiornalo.", "Bitte aktualisiere %s,\num weiterzuspielen.", "Para seguir jugando a %s, actualízalo.", "Чтобы играть дальше, обновите %s.", "계속 플레이하려면\n%s 업데이트가 필요해요.", "続けるには%sをアップデートしてください。", "A folytatáshoz frissítsd: %s."),
    "DIALOG_NEW_VERSION_OK": ("UPDATE", "更新", "METTRE À JOUR", "AGGIORNA", "AKTUALISIEREN", "ACTUALIZAR", "ОБНОВИТЬ", "업데이트", "アップデート", "FRISSÍTÉS"),
    "DIALOG_NEW_VERSION_CANCEL": ("LATER", "以后", "PLUS TARD", "DOPO", "SPÄTER", "LUEGO", "ПОЗЖЕ", "나중에", "あとで", "KÉSŐBB"),
    "DIALOG_GDPR_TEXT1": ("We save your coins, level and purchases so that you have them on every device. We keep only what the game needs.", "我们会保存您的金币、等级和购买记录，方便您在任何设备上继续游戏。我们只保存游戏所需的数据。", "Nous enregistrons vos jetons, votre niveau et vos achats pour tous vos appareils. Nous ne gardons que les données utiles au jeu.", "Salviamo gettoni, livello e acquisti perché tu li ritrovi su ogni dispositivo. Conserviamo solo i dati necessari al gioco.", "Wir speichern Münzen, Level und Käufe, damit du sie auf jedem Gerät findest. Wir behalten nur, was das Spiel braucht.", "Guardamos tus monedas, tu nivel y tus compras para que los tengas en cualquier dispositivo. Conservamos solo lo que el juego necesita.", "Мы сохраняем ваши монеты, уровень и покупки для всех ваших устройств. Мы храним только данные, нужные игре.", "어느 기기에서나 이어서 플레이할 수 있도록 코인, 레벨, 구매 내역을 저장해요. 게임에 필요한 데이터만 보관해요.", "どの端末でも続きを遊べるように、コイン、レベル、購入履歴を保存します。必要なデータのみを保存します。", "Érméidet, szintedet és vásárlásaidat elmentjük, hogy minden eszközön megtaláld őket. Csak azt tároljuk, ami a játékhoz kell."),
    "DIALOG_GDPR_TEXT2": ("Read more in our |", "详情请阅读 |", "En savoir plus : |", "Scopri di più: |", "Mehr dazu: |", "Más información: |", "Подробнее: |", "자세히 보기: |", "詳しくは |", "Bővebben: |"),
    "DIALOG_GDPR_HYPERLINK": ("privacy policy", "隐私政策", "politique de confidentialité", "informativa sulla privacy", "Datenschutzerklärung", "política de privacidad", "политика конфиденциальности", "개인정보처리방침", "プライバシーポリシー", "adatvédelmi tájékoztató"),
})
