#pragma once

#include "base/Singleton.h"
#include "remote/TuningKey.h"

#include <cstdint>
#include <functional>
#include <limits>

namespace stage {
class EventListener;
}

// Every number of the economy and every switch of the game. Nothing of it lives in code: it comes
// from "zumoradovel-defaults.plist", which ships with the game, a downloaded copy, and an overlay
// for each of the player's tags. A key may have a value for this platform only ("Key-Android") and
// for one version ("Key-Android-1.2"), and the current campaign may override it as long as it runs.
//
// A getter gives the value in force. Its twin, `default_` and the getter's name, gives the files'
// value whatever the campaign says. Ask each time: the answer changes while the game runs.
class Defaults: public AbstractSingleton<Defaults> {
public:
    // Who knows what the values depend on. Each may be missing.
    struct Sources {
        std::function<ValueList()> playerTags;
        std::function<std::string()> appVersion;
        // The merged values of the campaigns that run now. Finding them asks for tuning values, so
        // nobody is asked while they are being found.
        std::function<ValueMap()> campaignValues;
        std::function<bool()> isFindingCampaign;
    };
    Sources sources;

    Defaults();
    ~Defaults() override;

    // Reads the files anew; a downloaded one and another tag make it happen by themselves. A key
    // that has gone from them keeps its value.
    void readDefaults();
    // The main file, then the overlay of each tag. All may be downloaded.
    std::vector<std::string> fileNames() const;
    // Everything that the files hold, as it stands there.
    const ValueMap& defaults() const { return files; }

    // Getters look at the campaign at most once in a minute; `invalidateCache` looks at once.
    void updateCampaignValues();
    void invalidateCache();

    // Whether a name is one of the keys below, without platform and version.
    bool isKey(const std::string& name) const { return find(name) != nullptr; }
    // The value in force as campaign texts show it: amounts grouped, one piece of a list. "" for
    // what has no text, and beyond the list's end.
    std::string text(const std::string& key, std::size_t piece = 0);

private:
    using Text = std::string;
    using Ints = std::vector<int>;
    using Amount = std::int64_t;
    using Amounts = std::vector<std::int64_t>;
    using Floats = std::vector<float>;
    using Texts = std::vector<std::string>;
    using Date = double; // seconds since 1970

    std::vector<TuningKey*> keys;

#define TUNING(Type, getter, key)                                                                  \
private:                                                                                           \
    Tuned<Type> getter##Key{keys, key};                                                            \
                                                                                                   \
public:                                                                                            \
    const Type& getter() { return inForce(getter##Key); }                                          \
    const Type& default_##getter() const { return getter##Key.base; }

    // The lists of numbers and texts are comma-separated texts in the files; a ValueList is an
    // array.

    // Coins of a new player.
    TUNING(int, initialCredits, "InitialCredits")
    // A game is closed while its short code occurs anywhere in this text.
    TUNING(Text, gamesUnderMaintenance, "GamesUnderMaintenance")
    // Older versions must be updated, or are offered an update.
    TUNING(Text, minVersionAllowed, "MinVersionAllowed")
    TUNING(Text, minVersionRecommended, "MinVersionRecommended")

    // Machines: the bets per line, the numbers of lines to choose from, the lines of windows of 3
    // by 5 and of 1 by 3.
    TUNING(Ints, betSequence, "BetSequence")
    TUNING(Ints, linesSequence, "LinesSequence")
    TUNING(Ints, payLineSequence, "PayLines")
    TUNING(Ints, payLineSequence_1x3, "PayLines1x3")

    // Names of the campaigns to fetch, and how many seconds ahead their artwork is fetched.
    TUNING(ValueList, availableCampaigns, "AvailableCampaigns")
    TUNING(int, downloadCampaignsWindow, "DownloadCampaignsWindow")
    // Maps of "File" and "Date": a file that is older than its date is fetched again.
    TUNING(ValueList, updateFilesToDate, "UpdateFilesToDate")

    // The backend's address, without a slash at its end.
    TUNING(Text, parseEndPoint, "ParseEndPoint")
    // Least seconds between two saves of the player record to the backend.
    TUNING(float, parseSaveRate, "ParseSaveRate")
    // Seconds by which the device's clock may differ from the server's; -1 for any.
    TUNING(int, clientTimeDiffTolerance, "ClientTimeDiffTolerance")

    // Gifts for paying players: "SpendLimits", "Credits" and "Rules".
    TUNING(ValueMap, loyaltyGifts, "LoyaltyGifts")
    // Experience for a coin bet, and its factors by experience: "100000:2,1000000:1.5".
    TUNING(float, xpMultiplier, "XPMultiplier")
    TUNING(Text, betToXPRules, "BetToXPRules")
    // Short codes of games whose every spin is reported.
    TUNING(Text, reportGameStatAtOnce, "ReportGameStatAtOnce")
    TUNING(bool, enableSupportForm, "EnableSupportForm")
    // By a title's short code: entries that replace those of its definition.
    TUNING(ValueMap, gameParameters, "GameParameters")
    // Above 0: the chance that a winning spin is drawn again until it wins nothing.
    TUNING(float, voidWinProb, "VoidWinProb")
    // "Game", "StartDate" and "EndDate" of the promoted title.
    TUNING(ValueMap, promoGame, "PromoGame")
    // An older consent to the terms of service is asked for again.
    TUNING(Date, termsMinAcceptanceDate, "TermsMinAcceptanceDate")

    // Coin packs, by their index: loyalty points, coins, and the percentage shown as free.
    TUNING(Ints, zumoraRewardsIAPPoints, "ZumoraRewardsIAPPoints")
    TUNING(Amounts, iapCredits, "IAPCredits")
    TUNING(Ints, iapPercentFree, "IAPPercentFree")
    TUNING(Text, iapBestOption, "IAPBestOption")
    // The cells of the coin store from top to bottom.
    TUNING(Texts, iapPacksOrder, "IAPPacksOrder")
    TUNING(float, iapsMultiplier, "IAPsMultiplier")
    // 0: purchases are credited unseen; 2: unless the backend refuses them; others: always, but the
    // backend is asked first.
    TUNING(int, purchaseValidationMethod, "PurchaseValidationMethod")
    // The pack (counted from 1) that campaigns suggest, with its coins and free percentage.
    TUNING(int, suggestedCoinsPack, "SuggestedCoinsPack")
    TUNING(Amount, suggestedCoinsPackCredits, "SuggestedCoinsPackCredits")
    TUNING(int, suggestedCoinsPackPercentFree, "SuggestedCoinsPackPercentFree")
    // Restored purchases from before this date are not credited again.
    TUNING(Date, iapRestoreSinceDate, "IAPRestoreSinceDate")

    // Zumora Rewards: by status, the points that it takes and its multiplier; points for a level.
    TUNING(Ints, zumoraRewardsLimits, "ZumoraRewardsLimits")
    TUNING(Floats, zumoraRewardsMultipliers, "ZumoraRewardsMultipliers")
    TUNING(int, zumoraRewardsLevelUpPoints, "ZumoraRewardsLevelUpPoints")

    // Seconds between two looks at the shared jackpot (0: none), and the factor on its values.
    TUNING(float, jackpotRefreshRate, "JackpotRefreshRate")
    TUNING(float, jackpotMultiplier, "JackpotMultiplier")

    // Shared pictures: the address before their names, names to draw from, texts by name; the
    // address of a made-up player's picture, with "%s" for the player.
    TUNING(Text, shareImagePath, "ShareImagePath")
    TUNING(ValueList, shareImageFiles, "ShareImageFiles")
    TUNING(ValueMap, shareImageTexts, "ShareImageTexts")
    TUNING(Text, virtualPlayersPicPathMask, "VirtualPlayersPicPathMask")

    // Daily spin: coins, more for each day in a row up to the last one, prizes around the wheel.
    TUNING(int, dailySpinCredits, "DailySpinCredits")
    TUNING(int, dailySpinExtraPerDay, "DailySpinExtraPerDay")
    TUNING(int, dailySpinMaxDays, "DailySpinMaxDays")
    TUNING(Text, dailySpinPrizes, "DailySpinPrizes")

    // Hourly bonus. The frequency is the hours between two adverts; negative for none.
    TUNING(int, hourlyBonusSeconds, "HourlyBonusSeconds")
    TUNING(int, hourlyBonusCredits, "HourlyBonusCredits")
    TUNING(float, hourlyBonusMultiplier, "HourlyBonusMultiplier")
    TUNING(int, hourlyBonusVideoFrequency, "HourlyBonusVideoFrequency")
    // Sibling apps: maps of "ShortName", "UrlScheme", "AppURL-" and the store, "FileAdVideo",
    // "FileAdStill" and "PlayBanner".
    TUNING(ValueList, promotedApps, "PromotedApps")

    // Coins for a share, growing with the level, and the seconds until the next one pays.
    TUNING(int, fbShareCredits, "FBShareCredits")
    TUNING(float, fbShareCreditsSlope, "FBShareCreditsSlope")
    TUNING(int, shareDisableTime, "ShareDisableTime")
    // The share box of dialogs is ticked: 2 always, 1 in the first dialog of a run, 0 never.
    TUNING(int, fbShareDefaultsConfig, "FBShareDefaultsConfig")
    TUNING(int, fbShareDefaultsConfigForSpenders, "FBShareDefaultsConfigForSpenders")

    // 0: no tournaments; 1: for trying out, without results; 2: all of it.
    TUNING(int, tournamentsEnable, "TournamentsEnable")
    TUNING(float, tournamentRefreshRate, "TournamentRefreshRate")
    TUNING(bool, tournamentRefreshOnlyDirty, "TournamentRefreshOnlyDirty")
    // Seconds from a tournament's end until its results are looked for.
    TUNING(float, tournamentCheckResultsDelay, "TournamentCheckResultsDelay")
    TUNING(int, tournamentQueryLimit, "TournamentQueryLimit")

    // Coins for the first levels; beyond them, this part of the experience that the level took.
    TUNING(Text, levelUpFixedPrizes, "LevelUpFixedPrizes")
    TUNING(float, levelUpPrizeXPPercentage, "LevelUpPrizeXPPercentage")

    // Gifts that grow with the level: for an e-mail address, and for updating the game.
    TUNING(int, freeCoinsByEmail, "FreeCoinsByEmail")
    TUNING(float, freeCoinsByEmailSlope, "FreeCoinsByEmailSlope")
    TUNING(int, updateAppCoins, "UpdateAppCoins")
    TUNING(int, updateAppCoinsSlope, "UpdateAppCoinsSlope")

    // Where the game, or buying in it, is not allowed: the rules "Usage", "UsageSpenders" and
    // "InAppPurchases", and their texts.
    TUNING(ValueMap, disableApp, "DisableApp")
    // Maps of "Name", "Folder", "StartDateTime", "EndDateTime", "LaunchScreen" and "TapParticle".
    TUNING(ValueList, skins, "Skins")

#undef TUNING

private:
    template<class Type>
    const Type& inForce(const Tuned<Type>& key)
    {
        updateCampaignValues();
        return key.inForce();
    }

    TuningKey* find(const std::string& name) const;
    // Without them earlier files hold.
    void dropBlanks(ValueMap& values) const;

    ValueMap files;
    std::vector<std::string> namesRead;
    static constexpr double never = -std::numeric_limits<double>::infinity();
    double campaignsAsked = never;
    stage::EventListener* downloads = nullptr;
    stage::EventListener* playerChanges = nullptr;
};

// The tuning values of this edition.
class ZDDefaults: public SingletonImpl<ZDDefaults, Defaults> {};
