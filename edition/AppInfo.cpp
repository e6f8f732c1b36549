/*
 * Fills an edition's record in two steps. The constructor joins the edition's entry in the table
 * with the build's settings, many fields coming from names that start with the edition's code, and
 * derives the links and the formats of product ids. Then init fills in those formats to get the
 * prices by id. Later questions about a product either look it up in what init has stored or, for
 * its kind and number, read the text of the id alone.
 */
#include "edition/AppInfo.h"

#include "base/Strings.h"
#include "base/Value.h"
#include "edition/Editions.h"
#include "platform/android/Jni.h"
#include "platform/android/Settings.h"

#include <algorithm>
#include <span>

namespace {

// Pairs a piece of text with the kind that an id containing it gets.
struct Tag {
    const char* text;
    int kind;
};

// The first that occurs in a product's id decides.
constexpr Tag kinds[] = {
    {"coins", 0},     {"game", 1},        {"zumoraspin", 2}, {"vip", 3},
    {"credits", 7},   {"mix", 8},         {"piggybank", 4},  {"zumoramatch", 5},
    {"daubalert", 9}, {"luckynumber", 6}, {"lives", 10},     {"skin", 11},
};
constexpr int otherKind = 12;
constexpr const char* numberedProducts[]
    = {"coins", "vip", "credits", "mixed", "daubalert", "lives"};

// Ties a setting's name to the field that receives it, so that one loop fills them all; a further
// one needs only a field and a line in the table.
struct TextSetting {
    const char* name;
    std::string AppInfo::*field;
};

constexpr TextSetting editionSettings[] = {
    {"supportEmail", &AppInfo::supportEmail},
    {"editionKey", &AppInfo::editionKey},
    {"socialAppId", &AppInfo::socialAppId},
    {"socialSecondId", &AppInfo::socialSecondId},
    {"attributionAppToken", &AppInfo::attributionAppToken},
    {"pushAppId", &AppInfo::pushAppId},
    {"pushRestKey", &AppInfo::pushRestKey},
    {"helpDeskProductId", &AppInfo::helpDeskProductId},
    {"gameServerCredential", &AppInfo::gameServerCredential},
};

std::string filled(const std::string& format, const char* gap, const std::string& content)
{
    return stringByReplacingOccurrencesOfString(format, gap, content);
}

// A page on the host that a setting names.
std::string pageAt(const std::string& hostSetting, const std::string& path = "")
{
    return "https://" + buildSetting(hostSetting) + path;
}

}

AppInfo::AppInfo(const std::string& code, StoreFlavour store)
{
    const Edition& edition = editionOf(code);
    editionCode = code;
    displayName = edition.displayName;
    copyrightYear = edition.copyrightYear;
    package = std::string("net.pellwyn.") + edition.package;
    assetFolder = edition.assetFolder;
    shareImageFormat = toLower(code) + "_s_%sshare.jpg";
    targetPayout = edition.targetPayout;

    // For ZK the settings are called ZK.supportEmail, ZK.editionKey and so on, and the token of an
    // event ZK.event.Purchase.
    const std::string own = code + ".";
    for (const TextSetting& setting : editionSettings)
        this->*setting.field = buildSetting(own + setting.name);
    for (const std::string event : edition.attributionEvents)
        attributionEventTokens.emplace(event, buildSetting(own + "event." + event));
    webSiteUrl = pageAt(own + "site");
    webPlayUrl = webSiteUrl + edition.playPage;
    registerInstallUrlFormat = pageAt(own + "gameServer", "/game/registerInstall?IDFA=%s&app=%s");
    if (!buildSetting(own + "socialPage").empty())
        socialPageUrl = pageAt(own + "socialPage");

    privacyPolicyUrl = pageAt("host.maker", "/legal/PrivacyPolicy.html");
    termsOfServiceUrl = pageAt("host.maker", "/legal/TermsOfService.html");
    helpDeskTicketsUrl = pageAt("host.helpDesk", "/api/v2/tickets");
    helpDeskCredential = buildSetting("helpDeskCredential");
    cloudAccessKeyId = buildSetting("cloudAccessKeyId");
    cloudSecretKeyScrambled = buildSetting("cloudSecretKeyScrambled");
    appVersion = buildSetting("app.version");
    appName = getStringField(jni::activityClass, jni::activity(), "appName");

    // Must come after editionCode and package are set, because the links are built from both.
    setStoreLinks(store);
    const bool isMac = store == StoreFlavour::Mac;
    productPrefix = package + (isMac ? ".macos_" : ".");
    // The format is taken from the first packs in the edition's entry, so its coins must stand
    // there; for ZT it ends in dollarcoins%d.
    coinsProductIdFormat = productPrefix + edition.packs.front().product;
    // An edition without unlocked games keeps gameProductIdFormat empty, and init doesn't use it
    // then.
    if (edition.unlockedGames.empty())
        return;
    const bool isPhoneStore = store == StoreFlavour::Google || store == StoreFlavour::Amazon
        || store == StoreFlavour::Samsung;
    // Behind the prefix, the game fg is gamefg on Google, Amazon and Samsung, and plain fg on the
    // others.
    gameProductIdFormat = productPrefix + (isPhoneStore ? "game%s" : "%s");
}

void AppInfo::setStoreLinks(StoreFlavour store)
{
    const std::string appStoreId = buildSetting(editionCode + ".storeId");
    const auto appStorePage
        = [](const std::string& id) { return pageAt("host.appStore", "/app/id" + id); };
    const std::string appStoreReview = appStorePage(appStoreId) + "?action=write-review";
    switch (store) {
    case StoreFlavour::Apple:
        storeId = appStoreId;
        storeUrl = appStorePage(storeId);
        reviewUrl = appStoreReview;
        return;
    case StoreFlavour::Mac:
        storeId = buildSetting(editionCode + ".macStoreId");
        storeUrl = appStorePage(storeId) + editionOf(editionCode).macPageQuery;
        // The review link uses the id from the storeId setting, while the page above uses the one
        // from macStoreId.
        reviewUrl = appStoreReview;
        return;
    case StoreFlavour::Windows:
        storeId = buildSetting(editionCode + ".windowsStoreId");
        storeUrl = reviewUrl = pageAt("host.windowsStore", "/store/apps/" + storeId);
        return;
    case StoreFlavour::Google:
    case StoreFlavour::Samsung: storeId = "market://details?id=" + package; break;
    case StoreFlavour::Amazon: storeId = "amzn://apps/android?p=" + package; break;
    }
    // Both links are copied from the address in storeId, so this has to happen before the App
    // Store's id may replace it.
    storeUrl = reviewUrl = storeId;
    if (editionOf(editionCode).keepsAppStoreId)
        storeId = appStoreId;
    // Replaces only the two links; storeId stays as the lines above have left it.
    if (store == StoreFlavour::Samsung) {
        storeUrl = "samsungapps://ProductDetail/" + package;
        reviewUrl = "samsungapps://AppRating/" + package;
    }
}

void AppInfo::init()
{
    const Edition& edition = editionOf(editionCode);
    // Packs are numbered from 1, so the third price of coins%d belongs to coins3. A name without
    // %d comes out unchanged and must have a single price, as a second one would overwrite the
    // first under the same id.
    for (const Packs& packs : edition.packs)
        for (std::size_t number = 1; number <= packs.prices.size(); ++number)
            prices[filled(productPrefix + packs.product, "%d", std::to_string(number))]
                = packs.prices[number - 1];
    for (const char* game : edition.unlockedGames) {
        const std::string id = filled(gameProductIdFormat, "%s", game);
        prices[id] = 14.99;
        nonConsumables.insert(id);
    }
}

// The stored form has some characters too many.
std::string AppInfo::getServerSecretKey() const
{
    constexpr std::size_t length = 40;
    const unsigned factor = Value(buildSetting("cloudSecretKeyFactor")).asUnsigned();
    const unsigned offset = Value(buildSetting("cloudSecretKeyOffset")).asUnsigned();
    std::string key = cloudSecretKeyScrambled;
    // Each round removes one character at a place that depends on the present length, so the place
    // is worked out anew every time. With a factor of 3 and an offset of 5, a text of 42 loses the
    // character at 131 % 40 = 11, then one of 41 loses that at 128 % 40 = 8. The place is below 40
    // and so inside the text; one of 40 or fewer comes back unchanged.
    while (key.size() > length)
        key.erase((key.size() * factor + offset) % length, 1);
    return key;
}

double AppInfo::priceValue(const std::string& productId) const
{
    const auto price = prices.find(productId);
    return price == prices.end() ? 0 : price->second;
}

std::vector<std::string> AppInfo::productIds() const
{
    // The map is unordered, so the ids come in no particular order.
    std::vector<std::string> ids;
    for (const auto& [id, price] : prices)
        ids.push_back(id);
    return ids;
}

bool AppInfo::isNonConsumable(const std::string& productId) const
{
    return nonConsumables.contains(productId);
}

int AppInfo::getIAPType(const std::string& productId)
{
    // An id that ends in dollarcoins3 contains "coins" and gets 0; one that ends in bingocredits3
    // gets 7. The whole id is searched, so a package name with one of these texts in it would
    // count as well.
    const auto found = std::ranges::find_if(
        kinds, [&productId](const Tag& tag) { return productId.find(tag.text) != productId.npos; });
    return found == std::end(kinds) ? otherKind : found->kind;
}

int AppInfo::getIAPIndex(const std::string& productId)
{
    // In dollarcoins3 the text behind "coins" is 3, which gives 2. Products outside the list, such
    // as piggybank2, answer 0.
    for (const std::string tag : numberedProducts)
        if (const std::size_t place = productId.find(tag); place != productId.npos)
            return Value(productId.substr(place + tag.size())).asInt() - 1;
    return 0;
}
