// The variables in a campaign's texts.

#include "base/Strings.h"
#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "stage/Timers.h"
#include "ui/text/FillText.h"

#include <algorithm>
#include <optional>

namespace {

// Texts are written anew each second.
constexpr float longestDelay = 1.5f;

// Names both the entry in coinsInTexts and the timer that removes it, so noting and asking must
// build it alike.
std::string shownCoinsKey(const std::string& campaign, const std::string& productId)
{
    return campaign + " shows " + productId;
}

ZumoraGame& game() { return ZumoraGame::getInstance(); }
Defaults& tuning() { return Defaults::getInstance(); }

bool isProduct(const std::string& variable) { return variable.rfind("net.pellwyn.") == 0; }

// A suggestion puts the pack's number in place of the id's last character: an id ending in 1 ends
// in 4 when pack 4 is suggested. One character goes, whatever it is, so the id in the text has to
// end in a one-digit number.
std::string price(std::string productId, bool suggested)
{
    if (suggested)
        productId.replace(productId.size() - 1, 1, std::to_string(tuning().suggestedCoinsPack()));
    return game().formattedPriceForProductId(productId);
}

std::string timeLeft(double end)
{
    // A sale that is over shows zero, not a negative time.
    return ZumoraGame::fmt_time(std::max(end - ZumoraGame::currentTime(), 0.0), false);
}

// What the player gets for a pack, and how much of it is said to be free; nothing beyond the list.
struct Pack {
    std::int64_t credits = 0;
    int percentFree = 0;
};

// A suggested pack has its own tuning values, and the index plays no part in it. Otherwise the
// index counts from 0 into the game's list.
std::optional<Pack> packAt(int index, bool suggested)
{
    if (suggested) {
        const float credits = game().zrMultiplier() * tuning().iapsMultiplier()
            * static_cast<float>(tuning().suggestedCoinsPackCredits());
        return Pack{Value(credits).asInt64(), tuning().suggestedCoinsPackPercentFree()};
    }
    const std::vector<std::int64_t> credits = game().iapZRCredits();
    const std::vector<int>& percents = tuning().iapPercentFree();
    // An index of -1, from a text that asks for pack 0, becomes a huge number here and so fails
    // the same check as one beyond the end.
    const auto place = static_cast<std::size_t>(index);
    if (place >= credits.size())
        return {};
    // The list of percentages may be shorter than that of coins; packs beyond it have nothing
    // free.
    return Pack{credits[place], place < percents.size() ? percents[place] : 0};
}

// Takes the free part out again: 1500 coins with 50 percent free are 1500 / 1.5 = 1000 paid ones.
// With 0 percent the divisor is 1 and the amount stays.
std::string baseCredits(const Pack& pack)
{
    const float whole = static_cast<float>(pack.percentFree) / 100 + 1;
    return ZumoraGame::fmt_num(Value(static_cast<float>(pack.credits) / whole).asInt64());
}

}

std::string CampaignManager::expandText(const std::string& campaign, const std::string& text,
                                        bool suggested)
{
    // Dollar signs enclose variables, so pieces at odd places are names and the others are plain
    // text. "Buy $iapZRCredits:2$ now" gives "Buy ", "iapZRCredits:2" and " now"; only the middle
    // one is expanded.
    const std::vector<std::string> pieces = tokenize(text, "$");
    std::string expanded;
    for (std::size_t i = 0; i < pieces.size(); ++i) {
        if (i % 2 == 0) {
            expanded += pieces[i];
            continue;
        }
        const std::vector<std::string> parts = tokenize(pieces[i], ":");
        // Texts count from 1 and lists from 0: ":2" is index 1. Without a number it is the first
        // element.
        const int index = parts.size() > 1 ? utils::atoi(parts[1]) - 1 : 0;
        expanded += expandVariable(campaign, parts.front(), index, suggested);
    }
    return expanded;
}

std::string CampaignManager::expandVariable(const std::string& campaign,
                                            const std::string& variable, int index, bool suggested)
{
    // Product ids come first because they are recognised by their beginning; the variables below
    // are compared as whole names.
    if (isProduct(variable))
        return price(variable, suggested);
    if (variable == "ExpiresIn")
        return timeLeft(iapCampaignExpiration(campaign));
    if (variable == "iapZRCredits" || variable == "iapZRBaseCredits") {
        const std::optional<Pack> pack = packAt(index, suggested);
        // A pack that doesn't exist leaves a gap in the text and is not noted as shown.
        if (!pack)
            return {};
        if (variable == "iapZRBaseCredits")
            return baseCredits(*pack);
        // Product ids count packs from 1, so index 0 belongs to the product with number 1.
        const int number = suggested ? tuning().suggestedCoinsPack() : index + 1;
        // Only the full amount is noted. The base amount returns earlier, since it is not what the
        // pack promises.
        noteShownCoins(campaign, fillText(AppInfo::getInstance().coinsProductIdFormat, {number}),
                       pack->credits);
        return ZumoraGame::fmt_num(pack->credits);
    }
    // The suggested pack has one percentage of its own; the list under this name is for the
    // ordinary packs.
    if (variable == "IAPPercentFree" && suggested)
        return std::to_string(tuning().suggestedCoinsPackPercentFree());
    // A negative index is stopped before the cast, which would turn it into a huge one.
    return index < 0 ? "" : tuning().text(variable, static_cast<std::size_t>(index));
}

// Remembers the largest amount that the campaign's texts show for a product. A smaller amount
// neither replaces it nor prolongs it: if one text says 500 and another 300, the 500 stays until
// no text has repeated it for longestDelay, and then the 300 is noted at its next writing.
void CampaignManager::noteShownCoins(const std::string& campaign, const std::string& productId,
                                     std::int64_t coins)
{
    const std::string key = shownCoinsKey(campaign, productId);
    // A new key starts at 0, so its first amount is taken.
    std::int64_t& shown = coinsInTexts[key];
    if (coins < shown) // another text may still say more
        return;
    shown = coins;
    // The same amount comes again with each writing and must start the delay anew, or the entry
    // would vanish while its text is still on the screen.
    stage::timers().cancel(this, key);
    stage::timers().setOnce(this, key, longestDelay, [this, key] { coinsInTexts.erase(key); });
}

std::int64_t CampaignManager::shownCoins(const std::string& campaign,
                                         const std::string& productId) const
{
    // Looks without adding an entry; 0 means that no text shows this product now.
    const auto shown = coinsInTexts.find(shownCoinsKey(campaign, productId));
    return shown == coinsInTexts.end() ? 0 : shown->second;
}
