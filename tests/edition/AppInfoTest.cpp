#include "edition/AppInfo.h"

#include "base/Files.h"
#include "platform/android/Settings.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <unistd.h>

namespace {

std::unique_ptr<AppInfo> made(const std::string& code, StoreFlavour store)
{
    auto info = std::make_unique<AppInfo>(code, store);
    info->init();
    return info;
}

TEST(AppInfo, ProductsAreToldApartByTheirIds)
{
    struct Case {
        const char* id;
        int type;
        int index;
    };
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

TEST(AppInfo, EveryEditionSellsItsPacksUnderItsStoresIds)
{
    struct Case {
        const char* edition;
        StoreFlavour store;
        std::size_t products;
        std::string id;
        double price;
    };
    const Case cases[] = {
        {"ZD", StoreFlavour::Samsung, 10, "net.pellwyn.zumoradovel.coins7", 0.99f},
        {"ZD", StoreFlavour::Samsung, 10, "net.pellwyn.zumoradovel.coins11", 0},
        {"ZD", StoreFlavour::Mac, 10, "net.pellwyn.zumoradovel.macos_coins1", 1.99f},
        {"ZK", StoreFlavour::Apple, 29, "net.pellwyn.zumorakeld.fg", 14.99},
        {"ZK", StoreFlavour::Google, 29, "net.pellwyn.zumorakeld.gamefp", 14.99},
        {"ZK", StoreFlavour::Mac, 29, "net.pellwyn.zumorakeld.macos_zumoraspin2", 3.99f},
        {"ZF", StoreFlavour::Samsung, 18, "net.pellwyn.zumorafennick.zumoraspin4", 9.99f},
        {"ZT", StoreFlavour::Samsung, 18, "net.pellwyn.zumoratamsy.bingocredits7", 0.99f},
        {"ZO", StoreFlavour::Samsung, 9, "net.pellwyn.zumoraorrin.coins9", 999.99f},
    };
    for (const Case& test : cases) {
        const auto info = made(test.edition, test.store);
        EXPECT_EQ(info->productIds().size(), test.products) << test.edition;
        EXPECT_EQ(info->priceValue(test.id), test.price) << test.id;
        EXPECT_EQ(info->isNonConsumable(test.id), test.price == 14.99) << test.id;
    }
    EXPECT_TRUE(AppInfo("ZK", StoreFlavour::Samsung).productIds().empty()) << "before init";
}

TEST(AppInfo, TheStoresPagesOpenInTheStore)
{
    const AppInfo& running = AppInfo::getInstance();
    EXPECT_EQ(running.editionCode, "ZD");
    EXPECT_EQ(running.storeUrl, "samsungapps://ProductDetail/net.pellwyn.zumoradovel");
    EXPECT_EQ(running.reviewUrl, "samsungapps://AppRating/net.pellwyn.zumoradovel");
    EXPECT_EQ(AppInfo("ZF", StoreFlavour::Amazon).storeUrl,
              "amzn://apps/android?p=net.pellwyn.zumorafennick");
}

TEST(AppInfo, CredentialsComeFromTheBuildsSettings)
{
    const auto file = std::filesystem::temp_directory_path()
        / ("zumora-test-settings-" + std::to_string(getpid()));
    writeFile(file,
              "# no setting = at all\n"
              "cloudSecretKeyScrambled = "
                  + std::string(44, 'k')
                  + "\n"
                    "ZD.event.Purchase=token\r\n"
                    "ZO.gameServer = play.example\n");
    readBuildSettings(file);
    const AppInfo own;
    EXPECT_EQ(own.getServerSecretKey(), std::string(40, 'k'));
    EXPECT_EQ(own.attributionEventTokens.at("Purchase"), "token");
    EXPECT_EQ(AppInfo("ZO", StoreFlavour::Samsung).registerInstallUrlFormat,
              "https://play.example/game/registerInstall?IDFA=%s&app=%s");
    EXPECT_EQ(buildSetting("# no setting"), "");
    readBuildSettings("");
    std::filesystem::remove(file);
}

}
