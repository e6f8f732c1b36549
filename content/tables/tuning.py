"""The tuning values that ship with the game: the numbers of its economy and its switches. Lists of numbers are texts
with commas; the coin packs 1 to 10 come in this order, of which the 7th is the cheapest."""

from datetime import datetime

from make.design import plist

plist("zumoradovel-defaults.plist", {
    # A new player can spin a few hundred times.
    "InitialCredits": 10000,
    "BetSequence": "1,2,3,5,10,25,50,100",
    "LinesSequence": "1,3,5,9,15,20,25",
    # Cells of a window of 3 reels and 5 rows, and of 1 reel and 3 rows: the middle row first.
    "PayLines": "448,56,3584,2184,672",
    "PayLines1x3": "2,1,4",
    "GameParameters": {},
    "VoidWinProb": 0.0,
    "GamesUnderMaintenance": "",
    "ReportGameStatAtOnce": "",

    # Experience and levels. The first prize has no level.
    "XPMultiplier": 1.0,
    "BetToXPRules": "100000:2,1000000:1.5",
    "LevelUpFixedPrizes": "0,500,1000,1500",
    "LevelUpPrizeXPPercentage": 0.1,

    # Zumora Rewards: bronze, silver, gold, platinum, titanium.
    "ZumoraRewardsLimits": "0,100,500,2000,10000",
    "ZumoraRewardsMultipliers": "1,1.25,1.5,2,3",
    "ZumoraRewardsLevelUpPoints": 10,

    # Free coins.
    "DailySpinCredits": 500,
    "DailySpinExtraPerDay": 100,
    "DailySpinMaxDays": 7,
    "DailySpinPrizes": "500,1000,750,1500,600,2000,800,2500,700,3000,900,10000",
    "HourlyBonusSeconds": 3600,
    "HourlyBonusCredits": 1000,
    "HourlyBonusMultiplier": 1.0,
    "HourlyBonusVideoFrequency": -1,
    "FBShareCredits": 500,
    "FBShareCreditsSlope": 0.1,
    "ShareDisableTime": 86400,
    "FBShareDefaultsConfig": 0,
    "FBShareDefaultsConfigForSpenders": 0,
    "FreeCoinsByEmail": 1000,
    "FreeCoinsByEmailSlope": 0.1,
    "UpdateAppCoins": 1000,
    "UpdateAppCoinsSlope": 1,
    # Once each, for the money spent so far.
    "LoyaltyGifts": {"SpendLimits": "10,50,100,250,500,1000", "Credits": "20000,100000,250000,750000,1500000,4000000"},

    # The coin store: 10,000 coins for a dollar, and more of them free the more one buys.
    "IAPCredits": "22000,60000,130000,280000,750000,1600000,10000,4250000,9000000,20000000",
    "IAPPercentFree": "10,20,30,40,50,60,0,70,80,100",
    "ZumoraRewardsIAPPoints": "10,25,55,120,320,700,5,1900,4000,9000",
    "IAPPacksOrder": "BuyCoins10,BuyCoins9,BuyCoins8,BuyCoins6,BuyCoins5,BuyCoins4,BuyCoins3,BuyCoins2,BuyCoins1,BuyCoins7",
    "IAPBestOption": "",
    "IAPsMultiplier": 1.0,
    "SuggestedCoinsPack": 3,
    "SuggestedCoinsPackCredits": 150000,
    "SuggestedCoinsPackPercentFree": 50,
    "PurchaseValidationMethod": 2,
    "IAPRestoreSinceDate": datetime(2026, 12, 1),

    # Playing against others.
    "JackpotRefreshRate": 60.0,
    "JackpotMultiplier": 1.0,
    "TournamentsEnable": 2,
    "TournamentRefreshRate": 30.0,
    "TournamentRefreshOnlyDirty": False,
    "TournamentCheckResultsDelay": 30.0,
    "TournamentQueryLimit": 99,

    # The backend that runs beside the game, and the pictures that it serves.
    "ParseEndPoint": "http://127.0.0.1:8080/api",
    "ParseSaveRate": 60.0,
    "ClientTimeDiffTolerance": 300,
    "ShareImagePath": "http://127.0.0.1:8080/img/",
    "ShareImageFiles": ["gen/zd_s_zd.jpg"],
    "ShareImageTexts": {},
    "VirtualPlayersPicPathMask": "http://127.0.0.1:8080/img/vp/%s.jpg",

    # What comes and goes without a new version of the game.
    "AvailableCampaigns": ["summer"],
    "DownloadCampaignsWindow": 604800,
    "PromoGame": {},
    "PromotedApps": [],
    "Skins": [],
    "UpdateFilesToDate": [],

    # Versions, rules and places.
    "MinVersionAllowed": "",
    "MinVersionRecommended": "",
    "TermsMinAcceptanceDate": datetime(2026, 1, 1),
    "EnableSupportForm": True,
    "DisableApp": {},
})
