/*
 * Checks what the app's editions know about themselves: product ids and prices, store pages and
 * credentials. Table rows hold a maker function, so one loop can build a different record for each
 * case. Price tests call `init()` before asking, while pages and credentials are read straight
 * after construction and therefore need `set()` to come first. Settings are shared by the whole
 * program, and the fixture resets them after each test.
 */
#include "base/Files.h"
#include "edition/StoreRecords.h"
#include "platform/android/Settings.h"
#include "tests/support/TemporaryFolder.h"
#include "ui/text/FillText.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

// The result is the base type, so `make<ZDAppInfo>` and its siblings share one function type and
// fit in the same table.
template<class Record>
std::unique_ptr<AppInfo> make()
{
    return std::make_unique<Record>();
}

using Maker = std::unique_ptr<AppInfo> (*)();

// The build's settings for one test.
class AppInfoTest: public testing::Test {
protected:
    // Loading an empty path keeps one test's settings from reaching the next. The file may not
    // exist, as tests without `set()` write none; `remove` then just returns false.
    ~AppInfoTest() override
    {
        readBuildSettings("");
        std::filesystem::remove(file);
    }
    void set(const std::string& settings)
    {
        writeFile(file, settings);
        readBuildSettings(file);
    }

    // Declared before `file`, whose path is built from it; members are initialised in this order.
    const TemporaryFolder folder;
    const std::string file = folder.path() + "/settings";
};

TEST_F(AppInfoTest, ProductsAreToldApartByTheirIds)
{
    struct Case {
        const char* id;
        int type;
        int index;
    };
    // The index is the number at the end less one, so `coins3` gives 2, and `coins` without a
    // number gives -1. Only the last part of the id counts: in `some.vip2.coins5` the 5 decides.
    // The spin pack gives 0 despite its 4.
    const Case cases[] = {
        {"net.pellwyn.zumoradovel.coins3", 0, 2},
        {"net.pellwyn.zumoradovel.coins10", 0, 9},
        {"net.pellwyn.zumoradovel.coins", 0, -1},
        {"net.pellwyn.zumoratamsy.dollarcoins7", 0, 6},
        {"net.pellwyn.zumoratamsy.mixed2", 8, 1},
        {"net.pellwyn.zumorakeld.zumoraspin4", 2, 0},
        {"some.vip2.coins5", 0, 4},
        {"", 12, 0},
    };
    for (const Case& test : cases) {
        EXPECT_EQ(AppInfo::getIAPType(test.id), test.type) << test.id;
        EXPECT_EQ(AppInfo::getIAPIndex(test.id), test.index) << test.id;
    }
}

TEST_F(AppInfoTest, EveryEditionSellsItsPacksUnderItsStoresIds)
{
    struct Case {
        Maker make;
        std::size_t products;
        std::string id;
        double price;
    };
    // Prices are compared exactly, as doubles, so a price kept as a float must be written as one
    // here: 0.99f and 0.99 differ. An id outside the edition's list, such as `coins11` of ten,
    // costs 0.
    const Case cases[] = {
        {make<ZDAppInfoSamsung>, 10, "net.pellwyn.zumoradovel.coins7", 0.99f},
        {make<ZDAppInfoSamsung>, 10, "net.pellwyn.zumoradovel.coins11", 0},
        {make<ZDAppInfoMac>, 10, "net.pellwyn.zumoradovel.macos_coins1", 1.99f},
        {make<ZKAppInfo>, 29, "net.pellwyn.zumorakeld.fg", 14.99},
        {make<ZKAppInfoGoogle>, 29, "net.pellwyn.zumorakeld.gamefp", 14.99},
        {make<ZKAppInfoMac>, 29, "net.pellwyn.zumorakeld.macos_zumoraspin2", 3.99f},
        {make<ZFAppInfoSamsung>, 18, "net.pellwyn.zumorafennick.zumoraspin4", 9.99f},
        {make<ZTAppInfoSamsung>, 18, "net.pellwyn.zumoratamsy.bingocredits7", 0.99f},
        {make<ZOAppInfoSamsung>, 9, "net.pellwyn.zumoraorrin.coins9", 999.99f},
    };
    for (const Case& test : cases) {
        const auto info = test.make();
        EXPECT_TRUE(info->productIds().empty()) << "before init";
        info->init();
        EXPECT_EQ(info->productIds().size(), test.products) << test.id;
        EXPECT_EQ(info->priceValue(test.id), test.price) << test.id;
        // Only the two rows priced 14.99 expect a product that isn't consumed.
        EXPECT_EQ(info->isNonConsumable(test.id), test.price == 14.99) << test.id;
    }
}

TEST_F(AppInfoTest, WhatASiblingNamesIsWhatItSells)
{
    ZKAppInfoMac keld;
    ZFAppInfoSamsung fennick;
    ZTAppInfoMac tamsy;
    const struct {
        AppInfo& edition;
        // Copied before `init()` runs, so the formats must already be set by the constructors.
        std::vector<std::string> formats;
        const char* product;
    } cases[] = {
        {keld,
         {keld.spinProductId, keld.vipProductIdFormat, keld.piggyBankProductIdFormat,
          keld.matchProductIdFormat, keld.luckyNumberProductIdFormat},
         "net.pellwyn.zumorakeld.macos_luckynumber1"},
        {fennick,
         {fennick.spinProductIdFormat, fennick.matchProductIdFormat,
          fennick.piggyBankProductIdFormat},
         "net.pellwyn.zumorafennick.piggybank1"},
        {tamsy,
         {tamsy.bingoCreditsProductIdFormat, tamsy.mixedProductIdFormat,
          tamsy.daubAlertProductIdFormat},
         "net.pellwyn.zumoratamsy.macos_daubalert1"},
    };
    for (const auto& test : cases) {
        test.edition.init();
        std::string product;
        for (const std::string& format : test.formats) {
            product = fillText(format, {1});
            EXPECT_GT(test.edition.priceValue(product), 0) << product;
        }
        // `product` holds what the last format gave, so only that one is compared in full; the
        // others just need a price.
        EXPECT_EQ(product, test.product);
    }
}

TEST_F(AppInfoTest, EveryStoresPagesOpenInThatStore)
{
    set("host.appStore = apps.example\nhost.windowsStore = windows.example\n"
        "ZD.storeId = 12\nZD.macStoreId = 34\nZD.windowsStoreId = 56\nZK.storeId = 78\n"
        "ZT.storeId = 90\nZT.macStoreId = 91\n");
    struct Case {
        Maker make;
        std::string id;
        std::string page;
        std::string review;
    };
    const std::string dovel = "net.pellwyn.zumoradovel";
    const std::string keld = "net.pellwyn.zumorakeld";
    const std::string appStore = "https://apps.example/app/id";
    const std::string write = "?action=write-review";
    // A Mac edition has a store id of its own for its page, but its review link uses the plain
    // `storeId` setting: 34 and 12 for `ZDAppInfoMac`.
    const Case cases[] = {
        {make<ZDAppInfo>, "12", appStore + "12", appStore + "12" + write},
        {make<ZDAppInfoSamsung>, "market://details?id=" + dovel,
         "samsungapps://ProductDetail/" + dovel, "samsungapps://AppRating/" + dovel},
        {make<ZDAppInfoAmazon>, "amzn://apps/android?p=" + dovel, "amzn://apps/android?p=" + dovel,
         "amzn://apps/android?p=" + dovel},
        {make<ZDAppInfoMac>, "34", appStore + "34?mt=12", appStore + "12" + write},
        {make<ZTAppInfoMac>, "91", appStore + "91", appStore + "90" + write},
        {make<ZDAppInfoWindows>, "56", "https://windows.example/store/apps/56",
         "https://windows.example/store/apps/56"},
        {make<ZKAppInfoGoogle>, "78", "market://details?id=" + keld, "market://details?id=" + keld},
    };
    for (const Case& test : cases) {
        const auto info = test.make();
        EXPECT_EQ(info->storeId, test.id);
        EXPECT_EQ(info->storeUrl, test.page);
        EXPECT_EQ(info->reviewUrl, test.review);
    }
    EXPECT_EQ(AppInfo::getInstance().storeUrl, cases[1].page) << "this build is Samsung's";
}

TEST_F(AppInfoTest, CredentialsComeFromTheBuildsSettings)
{
    set("# no setting = at all\n"
        "cloudSecretKeyScrambled = "
        + std::string(44, 'k')
        + "\n"
          "ZD.event.Purchase=token\r\n"
          "ZO.gameServer = play.example\n");
    const ZDAppInfo own;
    // 44 characters come out as 40. As they are all `k`, this checks the length and not which ones
    // are dropped.
    EXPECT_EQ(own.getServerSecretKey(), std::string(40, 'k'));
    EXPECT_EQ(own.attributionEventTokens.at("Purchase"), "token");
    EXPECT_EQ(ZOAppInfo().registerInstallUrlFormat,
              "https://play.example/game/registerInstall?IDFA=%s&app=%s");
    // A line that starts with `#` is skipped even though it contains an equals sign.
    EXPECT_EQ(buildSetting("# no setting"), "");
}

}
