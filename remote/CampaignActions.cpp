// What happens when the player taps a campaign.

#include "edition/AppInfo.h"
#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "game/record/State.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "shell/RatingPrompt.h"
#include "stage/device/View.h"
#include "ui/text/FillText.h"

#include <algorithm>

namespace {

// One thing a campaign can ask for: the key it stands under in the campaign's map, and what to do
// with the value found there.
struct Action {
    const char* key;
    std::function<void(const Value& said)> run;
};

// Only the first one that the map has.
void runFirst(const std::vector<Action>& actions, const ValueMap& map)
{
    // The order of `actions` decides, not that of the map. A map with none of the keys does
    // nothing.
    for (const Action& action : actions)
        if (const auto said = map.find(action.key); said != map.end())
            return action.run(said->second);
}

void logIn()
{
    ZumoraGame& game = ZumoraGame::getInstance();
    if (!game.isLoggedInWithFacebook())
        game.toggleFacebook([](bool) {});
}

// Opens a game only when it is known, not under maintenance and completely downloaded.
void openGame(const std::string& shortName)
{
    auto& game = ZumoraDovelGame::getInstance();
    const int id = game.gameForShortName(shortName);
    // Ids from `noGame` upwards stand for no game, so an unknown name ends here.
    if (id >= ZumoraGame::noGame || game.gameIsUnderMaintenance(id))
        return;
    // A machine can't be built from half of its files.
    if (GameDownloader& downloader = GameDownloader::getInstance();
        downloader.downloadProgressForGame(id) < 1)
        return downloader.downloadGame(id, true);
    game.changeToGame(id);
}

}

// Runs at most one of the actions listed at the end. The helpers capture by reference, which holds
// because `runFirst` calls them before this function returns.
void CampaignManager::performAction(const ValueMap& action, const std::string& campaign)
{
    const auto collect = [&](int coins) {
        State::getInstance().addPromoGiftCollected(campaign); // first: it is saved with the coins
        lookAnew();
        ZumoraGame::getInstance().addCredits(coins, "PromoCollect", true);
    };
    const auto buy = [&](const ValueMap& product) {
        std::string id;
        bool isSuggested = false;
        map_get(product, "ApplySuggestions", isSuggested);
        // Without a "pid" nothing is bought, even when a suggested pack would replace it.
        if (!map_get(product, "pid", id))
            return;
        if (isSuggested)
            id = getSuggestedPack(id);
        // Uses the id after the replacement, so the coins belong to the pack that is really
        // bought.
        ZumoraGame::getInstance().buyProduct(id, shownCoins(campaign, id));
    };
    // Each part is a map of its own and goes through `performAction` again, in the order of the
    // list, so a part may itself be a sequence. This is how a campaign does several things with
    // one tap.
    const auto runAll = [&](const ValueList& parts) {
        for (const Value& part : parts)
            performAction(part.asMap(), campaign);
    };
    // A negative number of coins counts as 0, so a gift can't take coins away; it is still marked
    // as collected.
    runFirst(
        {
            {"FBLogIn", [](const Value&) { logIn(); }},
            {"OpenURL", [](const Value& url) { stage::view().openUrl(url.asString()); }},
            {"RateUs", [](const Value&) { RatingPrompt_RateApp(); }},
            {"CollectPromoGift", [&](const Value& coins) { collect(std::max(coins.asInt(), 0)); }},
            {"BuyProduct", [&](const Value& product) { buy(product.asMap()); }},
            {"Sequence", [&](const Value& parts) { runAll(parts.asList()); }},
        },
        action);
}

// The id passed in isn't used: the pack comes from the defaults alone, put into the edition's
// format for product ids.
std::string CampaignManager::getSuggestedPack(const std::string&)
{
    return fillText(AppInfo::getInstance().coinsProductIdFormat,
                    {Defaults::getInstance().suggestedCoinsPack()});
}

void ZDCampaignManager::performAction(const ValueMap& action, const std::string& campaign)
{
    // The general actions come first, then this game's own. Each list runs its first match, so a
    // map with "OpenURL" and "OpenBuyDialog" does both.
    CampaignManager::performAction(action, campaign);
    runFirst(
        {
            {"OpenBuyDialog", [](const Value&) { screens::showBuyDialog(); }},
            {"OpenZRDialog", [](const Value&) { screens::showZRDialog(); }},
            {"OpenGameNamed", [](const Value& shortName) { openGame(shortName.asString()); }},
        },
        action);
}
