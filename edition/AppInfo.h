#pragma once

#include "base/Singleton.h"

#include <map>
#include <set>
#include <string>
#include <unordered_map>
#include <vector>

enum class StoreFlavour { Apple, Google, Amazon, Samsung, Mac, Windows };

// Everything that tells one edition of the game, and one store that sells it, from the others: who
// it is, where its pages are, what it sells at which price, and how the outside services know it.
// Hosts, ids and credentials come from the build's settings. Nothing changes after `init`.
//
// The one instance is this game's own record; edition/StoreRecords.h has them all by name.
class AppInfo: public AbstractSingleton<AppInfo> {
public:
    void init() override; // until then there are no prices

    std::string editionCode;
    std::string displayName;
    std::string copyrightYear;
    std::string appName; // as the device shows it
    std::string appVersion;

    // Links.
    std::string webSiteUrl;
    std::string webPlayUrl;
    std::string storeUrl;
    std::string reviewUrl;
    std::string storeId;
    std::string privacyPolicyUrl;
    std::string termsOfServiceUrl;
    std::string helpDeskTicketsUrl;
    std::string registerInstallUrlFormat; // "%s" for the device's id and for the edition's code
    std::string socialPageUrl;
    std::string supportEmail;

    // Files.
    std::string shareImageFormat;
    std::string assetFolder;

    // Services and what they know the edition by. Never log these.
    std::string editionKey;
    std::string socialAppId;
    std::string socialSecondId;
    std::string attributionAppToken;
    std::map<std::string, std::string> attributionEventTokens; // by the event's name
    std::string pushAppId;
    std::string pushRestKey;
    std::string helpDeskProductId;
    std::string helpDeskCredential;
    std::string gameServerCredential;
    std::string cloudAccessKeyId;
    std::string cloudSecretKeyScrambled;
    std::string getServerSecretKey() const;

    // The share of the bets that the machines pay back in the long run.
    double targetPayout = 0;

    // Products.
    std::string coinsProductIdFormat; // "%d" for the pack's number, from 1
    std::string gameProductIdFormat; // "%s" for a game's short code
    std::unordered_map<std::string, double> prices;
    std::set<std::string> nonConsumables; // bought once and kept

    double priceValue(const std::string& productId) const; // 0 for what isn't sold
    std::vector<std::string> productIds() const;
    bool isNonConsumable(const std::string& productId) const;
    // What kind of product an id names, and the number of its pack, from 0.
    static int getIAPType(const std::string& productId);
    static int getIAPIndex(const std::string& productId);

protected:
    // ZD, ZK, ZF, ZT or ZO.
    AppInfo(const std::string& editionCode, StoreFlavour store);
    // The id of one of its products as its store has it; "%d" in the name stays.
    std::string idOf(const char* product) const { return productPrefix + product; }

private:
    void setStoreLinks(StoreFlavour store);

    std::string package;
    std::string productPrefix; // of every product's id
};
