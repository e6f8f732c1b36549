// Every spin draws a multiplier for its wins, or free games; a strip under the reels shows which.

#include "base/Strings.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/prizes/PrizeChanges.h"
#include "titles/freegames/DovivaDoze/PrizeStrip.h"

namespace {

// Two weighted tables of prizes, one for ordinary plays and one for bonus plays, are read with the
// definition. Before a play one prize is drawn into chosen, and the later steps read it: a
// multiplier changes the table of matched prizes, free games are added or started once the play
// has settled, and the strip lights up ahead of the other win actions. The draw must therefore
// come before the rest, and chosen must stay unchanged until the next play.
constexpr stage::Color yellow{255, 255, 0};

TIP(ZDGIFeature,
    {.name = "GI.Hottip", .width = {400, 190}, .y = {176, 76}, .title = "otitle",
     .content = {Text{.key = "HOTTIP_GI_LINE1", .size = {48, 21.6}, .at = {{0, 96}, {0, 48}}},
                 Row{.items = {Text{.key = "HOTTIP_GI_LINE2a", .size = {48, 21.6}, .color = yellow},
                               Text{.key = "HOTTIP_GI_LINE2b", .size = {48, 21.6}},
                               Text{.key = "HOTTIP_GI_LINE2c", .size = {48, 21.6},
                                    .color = yellow}},
                     .y = {64, 32}, .gap = {8, 4}}}})

PAY_TABLE(ZDDovivaDozePayTableDialog, {.rows = {{.text = "PAYTABLE_DOVIVADOZE"}}})

// "x3" or "fg10"; any other word wins nothing.
struct Prize {
    enum Kind { nothing, multiplier, freeGames };

    Kind kind = nothing;
    int value = 0;
};

// "x3" becomes a multiplier of 3 and "fg10" becomes ten free games, while a word with neither
// beginning stays nothing with value 0. The definition has to satisfy the check that a multiplier
// or free games prize has a number above zero, so "x0" fails it.
Weighted<Prize> parsePrizes(const Definition& definition)
{
    const std::string key = "featurePrizes";
    return definition.weighted(key).map([&](const std::string& word) {
        Prize prize;
        if (word.starts_with("x"))
            prize = {Prize::multiplier, utils::atoi(word.substr(1))};
        else if (word.starts_with("fg"))
            prize = {Prize::freeGames, utils::atoi(word.substr(2))};
        definition.require(prize.kind == Prize::nothing || prize.value > 0, key,
                           "has a prize without a number");
        return prize;
    });
}

class ZDDovivaDozeReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "bar3", "bar2", "bar1"},
                  .tunes = {1, 2},
                  .tips = {tipOf<ZDGIFeature>},
                  .payTable = payTableOf<ZDDovivaDozePayTableDialog>})

    FREE_GAMES_DESIGN({})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        prizes = parsePrizes(definition);
        // The part named "bonus" has its own list under the same key, so the odds in bonus plays
        // can differ.
        bonusPrizes = parsePrizes(definition.part("bonus"));
    }

    void drawWithTournament() override
    {
        FreeGamesReelsNode::drawWithTournament();
        // The other methods use strip without a check, so this has to run before the first play.
        strip = stage::create<PrizeStrip>(*this);
        addChild(strip);
    }

    void willPlay() override
    {
        // The strip goes grey for the new play before it is known whether the new prize will
        // count.
        strip->turnOff();
        chosen = getPrizes().draw();
    }

    void adjustPrizes(MatchedPrizeTable& table) const override
    {
        // A draw of free games or of nothing leaves the table as it was.
        if (chosen.kind == Prize::multiplier)
            replaceMultipliers(table, chosen.value, isCreditPrize);
    }

    void playSettled() override
    {
        if (chosen.kind != Prize::freeGames)
            return;
        // During free games the drawn number is added to the slot that is running them. In an
        // ordinary play the outcome is just marked as a bonus, and gamesToStartWith() then
        // supplies the number, so "fg10" starts with ten.
        if (isBonusPlay())
            bonusSlot->addFreeSpins(chosen.value);
        else
            mainSlot->outcome().bonus = true;
    }

    void gatherMatchedPrizesActions(Actions& actions) override
    {
        // The base fills the list first, so the insertion at the beginning puts the strip ahead of
        // all it gathered.
        FreeGamesReelsNode::gatherMatchedPrizesActions(actions);
        if (!prizeCounts())
            return;
        const auto title = chosen.kind == Prize::freeGames ? PrizeStrip::Title::freeGames
                                                           : PrizeStrip::Title::multiplier;
        // These come from the table the prize was drawn from. They include the drawn value itself,
        // and a 0 for each prize that wins nothing.
        const auto values = getPrizes().map([](const Prize& each) { return each.value; }).values;
        auto* const shown = stage::together({titleSoundAction(*this, "gi_feature_multiplier.caf"),
                                             strip->lightUp(title, chosen.value, values)});
        actions.insert(actions.begin(), holding(shown));
    }

private:
    int gamesToStartWith() override { return chosen.kind == Prize::freeGames ? chosen.value : 0; }
    const Weighted<Prize>& getPrizes() const { return isBonusPlay() ? bonusPrizes : prizes; }

    // A multiplier is shown when it is at least 2 and there is a matched prize to multiply: x1
    // changes nothing, and x3 without a win leaves the strip grey. Drawn free games count with or
    // without a win.
    bool prizeCounts() const
    {
        if (chosen.kind == Prize::multiplier)
            return chosen.value >= 2 && !getSlot()->getMatchedPrizes()->prizes().empty();
        return chosen.kind == Prize::freeGames;
    }

    Weighted<Prize> prizes;
    Weighted<Prize> bonusPrizes;
    Prize chosen; // by the play that runs, or the last one
    PrizeStrip* strip = nullptr; // a child
};
IN_CATALOGUE(ZDDovivaDozeReelsNode)

}
