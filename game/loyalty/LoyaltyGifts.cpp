/*
 * Reads the gift rules from text and finds the last step that the money spent has reached. With
 * rules, the steps' money and coins are added up over and over until the sum exceeds what was
 * spent; with plain lists, each limit is already a total. Both answer -1 and no coins before the
 * first step.
 */
#include "game/loyalty/LoyaltyGifts.h"

#include "base/Strings.h"

#include <algorithm>
#include <limits>

namespace {

// "[10,20|1000,2500]", whatever the brackets are.
std::vector<LoyaltyGiftRule::Step> readSteps(const std::string& body)
{
    if (body.size() < 2)
        return {};
    const auto lists = tokenize(body.substr(1, body.size() - 2), "|");
    if (lists.size() < 2)
        return {};
    const auto amounts = tokenize(lists[0], ",");
    const auto coins = tokenize(lists[1], ",");
    std::vector<LoyaltyGiftRule::Step> steps;
    // Amounts and coins are paired as far as the shorter list goes. Steps must cost more than 0,
    // or the sum in `reachedGift` might never grow and its loop never end.
    for (std::size_t i = 0; i < std::min(amounts.size(), coins.size()); ++i)
        if (const int spent = utils::atoi(amounts[i]); spent > 0)
            steps.push_back({spent, utils::atoll(coins[i])});
    return steps;
}

}

std::vector<LoyaltyGiftRule> readLoyaltyGiftRules(const std::string& text)
{
    std::vector<LoyaltyGiftRule> rules;
    for (const std::string& piece : tokenize(text, ";")) {
        const auto parts = tokenize(piece, ":");
        if (parts.size() < 2)
            continue;
        if (auto steps = readSteps(parts[1]); !steps.empty())
            rules.push_back({utils::atoi(parts[0]), std::move(steps)});
    }
    return rules;
}

LoyaltyGift reachedGift(const std::vector<LoyaltyGiftRule>& rules, float spent)
{
    LoyaltyGift reached{-1, 0};
    std::int64_t limit = 0;
    std::int64_t coins = 0;
    const auto isOver
        = [&](auto rule) { return rule + 1 != rules.end() && limit >= (rule + 1)->threshold; };
    for (auto rule = rules.begin(); rule != rules.end();) {
        // Once the sum reaches the next rule's threshold, that rule takes over, even in the middle
        // of a round. The last rule repeats until the money runs out. With
        // "0:[10,20|1000,2500];100:[50|5000]" the limits are 10, 30, 40, 60, 70, 90, 100, 150;
        // whoever spent 65 gets 60 and 7000 coins.
        if (isOver(rule)) {
            ++rule;
            continue;
        }
        for (const auto& step : rule->steps) {
            limit += step.spent;
            coins += step.coins;
            // Written as a negation so that NaN stops here, too. The second test keeps the limit
            // within an int and ends the loop for infinite money.
            if (!(spent >= static_cast<float>(limit)) || limit > std::numeric_limits<int>::max())
                return reached;
            reached = {static_cast<int>(limit), coins};
            if (isOver(rule))
                break;
        }
    }
    return reached;
}

LoyaltyGift reachedGift(const std::vector<float>& limits, const std::vector<std::int64_t>& coins,
                        float spent)
{
    // For limits 5, 20, 50 and 20 spent, this finds 50, and the answer is step 1.
    const auto next
        = std::ranges::find_if(limits, [spent](float limit) { return !(spent >= limit); });
    const auto step = static_cast<std::size_t>(next - limits.begin());
    if (step == 0)
        return {-1, 0};
    return {static_cast<int>(step) - 1, step <= coins.size() ? coins[step - 1] : 0};
}
