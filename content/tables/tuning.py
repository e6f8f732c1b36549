"""The economy as the game ships with it; the server's copy replaces it.

Lists are texts with commas, unless they hold whole records.
"""

import datetime

from make.design import plist

# Ten coin packs, from the smallest price to the largest; entry 7 is the little offer of the week.
PACKS = {
    "IAPCredits": (30_000, 90_000, 200_000, 450_000, 1_300_000, 3_000_000, 20_000, 9_000_000, 20_000_000, 45_000_000),
    "IAPPercentFree": (0, 20, 35, 50, 75, 100, 100, 120, 135, 150),
    "ZumoraRewardsIAPPoints": (20, 50, 100, 200, 500, 1000, 10, 2500, 5000, 10_000),
}
SUGGESTED = 4  # the pack that campaigns offer, counted from 1


def comma(values):
    return ",".join(str(value) for value in values)


# Each season begins on a day of its own and ends with the next one; the game moves them to the present year.
SEASONS = {"winter": (2025, 12, 21), "spring": (2026, 3, 20), "summer": (2026, 6, 21), "autumn": (2026, 9, 22)}


def skins():
    days = [datetime.datetime(*day) for day in SEASONS.values()]
    for season, start, end in zip(SEASONS, days, [*days[1:], datetime.datetime(2026, 12, 21)]):
        yield {"Name": season, "Folder": season, "StartDateTime": start, "EndDateTime": end,
               "LaunchScreen": f"zd_s_{season}.png", "TapParticle": f"zd_p_{season}.png"}


plist("zumoradovel-defaults.plist", {
    # Playing
    "InitialCredits": 10_000,
    "BetSequence": "5,10,25,50,100,250,500,1000,2500",
    "LinesSequence": "1,3,5",
    "PayLines": "448,56,3584,2184,672",
    "PayLines1x3": "2,1,4",
    "VoidWinProb": 0.0,
    "GamesUnderMaintenance": "",
    "GameParameters": {},
    "PromoGame": {},

    # Growing
    "XPMultiplier": 2.0,
    "BetToXPRules": "100000:2,1000000:1.5,10000000:1.25,100000000:1",
    "LevelUpFixedPrizes": "0,500,500,600,700,800,800",
    "LevelUpPrizeXPPercentage": 0.0125,
    "ZumoraRewardsLimits": "0,100,500,2000,10000",
    "ZumoraRewardsMultipliers": "1,1.25,1.5,2,3",
    "ZumoraRewardsLevelUpPoints": 10,

    # Free coins
    "DailySpinCredits": 500,
    "DailySpinExtraPerDay": 100,
    "DailySpinMaxDays": 5,
    "DailySpinPrizes": "250,500,300,750,400,1000,350,600,450,800,1500,5000",
    "HourlyBonusSeconds": 3600,
    "HourlyBonusCredits": 1000,
    "HourlyBonusMultiplier": 1.0,
    "HourlyBonusVideoFrequency": -1,
    "UpdateAppCoins": 1000,
    "UpdateAppCoinsSlope": 1,
    "FreeCoinsByEmail": 2000,
    "FreeCoinsByEmailSlope": 0.1,
    "LoyaltyGifts": {"SpendLimits": "10,50,200", "Credits": "50000,250000,1000000", "Rules": ""},

    # Jackpots and tournaments
    "JackpotRefreshRate": 60.0,
    "JackpotMultiplier": 1.0,
    "TournamentsEnable": 2,
    "TournamentRefreshRate": 30.0,
    "TournamentRefreshOnlyDirty": False,
    "TournamentCheckResultsDelay": 30.0,
    "TournamentQueryLimit": 99,

    # The store
    **{key: comma(values) for key, values in PACKS.items()},
    "IAPPacksOrder": "BuyCoins7,BuyCoins1,BuyCoins2,BuyCoins3,BuyCoins4,BuyCoins5,BuyCoins6,BuyCoins8,BuyCoins9,BuyCoins10",
    "IAPBestOption": "",
    "IAPsMultiplier": 1.0,
    "IAPRestoreSinceDate": datetime.datetime(2026, 1, 1),
    "PurchaseValidationMethod": 2,
    "SuggestedCoinsPack": SUGGESTED,
    "SuggestedCoinsPackCredits": PACKS["IAPCredits"][SUGGESTED - 1],
    "SuggestedCoinsPackPercentFree": PACKS["IAPPercentFree"][SUGGESTED - 1],

    # Sharing
    "FBShareCredits": 500,
    "FBShareCreditsSlope": 0.1,
    "FBShareDefaultsConfig": 0,
    "FBShareDefaultsConfigForSpenders": 0,
    "ShareDisableTime": 86_400,
    "ShareImagePath": "https://zd.localhost/img/",
    "ShareImageFiles": ["gen/zd_s_zd.jpg"],
    "ShareImageTexts": {},
    "VirtualPlayersPicPathMask": "https://zd.localhost/img/vp/%s.jpg",

    # Services
    "ParseEndPoint": "https://zd-game.localhost/api",
    "ParseSaveRate": 60.0,
    "ClientTimeDiffTolerance": 300,
    "ReportGameStatAtOnce": "",
    "EnableSupportForm": False,
    "MinVersionAllowed": "",
    "MinVersionRecommended": "",
    "TermsMinAcceptanceDate": 0,
    "DisableApp": {},
    "AvailableCampaigns": ["coinsale", "regulars"],
    "DownloadCampaignsWindow": 604_800,
    "UpdateFilesToDate": [],
    "PromotedApps": [],
    "Skins": list(skins()),
})
