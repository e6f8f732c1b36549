/*
 * SlotReader turns a definition, a nested map of values, into a slot with reels, lines and a pay
 * table, and keeps what it learned in fields of its own. The helpers build a small valid
 * definition and change single keys, so each test shows just what matters to it. The tests go from
 * the choice of slot type through strips, prizes and lines to building again and refusing bad
 * input. The last test covers the rules that replace placeholder symbols on the reels.
 */
#include "slot/engine/SlotReader.h"

#include "Machine.h"
#include "slot/engine/CascadingSlot.h"
#include "slot/engine/StepperSlot.h"

#include <gtest/gtest.h>

namespace {

// For definitions that bring their own "paylines" or don't depend on the cells of their line.
const SlotReader::PayLineMasks noMasks;

// Entry i of `prizes` is what i + 1 matches pay. "symbols" and "prizes" are set last and win over
// the same keys in `more`.
ValueMap prize(const ValueList& symbols, const ValueList& prizes, const ValueMap& more = {})
{
    ValueMap map = more;
    map["symbols"] = symbols;
    map["prizes"] = prizes;
    return map;
}

// Three listed reels, one row, one line.
ValueMap definition(const ValueList& payTable = {})
{
    // Keeps the listed order of the reels, so a test knows the strips. The mask "7" covers the
    // three cells, and the names give A to XX the symbols 1 to 4.
    return {
        {"SymbolNames", "A,B,C,XX"},
        {"window", ValueMap{{"width", 3}, {"height", 1}}},
        {"paylines", "7"},
        {"paytable", payTable},
        {"reels",
         ValueMap{{"ManualReelSortAlgorithm", true}, {"1", "A,B,C"}, {"2", "A,B,C"}, {"3", "A,B"}}},
    };
}

// Replaces whole values and doesn't merge below the top level: a new "reels" drops the old one
// with all its keys. Both the map and the result are copies.
ValueMap with(ValueMap map, const ValueMap& changes)
{
    for (const auto& [key, value] : changes)
        map[key] = value;
    return map;
}

// "3:5 4:20", by match count.
std::string payments(const PrizePattern& pattern)
{
    // Counts come in ascending order. A count without an action doesn't appear, which is how the
    // tests see that a prize of 0 was left out.
    std::string text;
    for (const auto& [count, action] : pattern.actions())
        text += (text.empty() ? "" : " ") + std::to_string(count) + ":"
            + std::to_string(action->value(1, 1));
    return text;
}

TEST(SlotReader, ChoosesTheVariantFromTheDefinition)
{
    const ValueMap ways{{"multiway", ValueMap{{"bet", 25}}}};
    const ValueMap cascade{{"cascading", ValueMap{{"bet", 25}}}};
    // The number after # is the weight of that stop. Weights on the reels are what make a stepper
    // slot.
    const ValueMap weights{
        {"reels",
         ValueMap{{"ManualReelSortAlgorithm", ""}, {"1", "A#2,B"}, {"2", "A"}, {"3", "C#3"}}}};
    struct Row {
        ValueMap definition;
        bool multiway, cascading, stepper;
    };
    // Multiway and cascading go together, but weights win over cascading: the last row asks for
    // all three and isn't cascading.
    const Row rows[] = {
        {definition(), false, false, false},
        {with(definition(), ways), true, false, false},
        {with(definition(), cascade), false, true, false},
        {with(with(definition(), cascade), ways), true, true, false},
        {with(definition(), weights), false, false, true},
        {with(with(definition(), weights), with(ways, cascade)), true, false, true},
    };
    for (const Row& row : rows) {
        const SlotReader reader(row.definition, noMasks);
        EXPECT_EQ(reader.slot->multiway(), row.multiway);
        EXPECT_EQ(reader.slot->cascading(), row.cascading);
        EXPECT_EQ(reader.slot->stepper(), row.stepper);
        EXPECT_EQ(reader.slot->clone()->multiway(), row.multiway);
        // Both special kinds bring their own bet of 25; otherwise the one line at a bet of 1
        // counts.
        EXPECT_EQ(reader.slot->betForLines(), row.multiway || row.cascading ? 25 : 1);
        EXPECT_EQ(dynamic_cast<MultiWayMatchedPrizeTable*>(reader.slot->getMatchedPrizes())
                      != nullptr,
                  row.multiway);
    }
    // A symbol without # weighs 1, so "A#2,B" reads as {2, 1}. The cast below relies on this row
    // being a stepper.
    const SlotReader stepper(rows[4].definition, noMasks);
    EXPECT_EQ(static_cast<StepperSlot&>(*stepper.slot).stepperWeights(),
              (std::vector<std::vector<int>>{{2, 1}, {1}, {3}}));
}

TEST(SlotReader, ReadsAnotherDefinitionAsIfItWereTheFirst)
{
    // The first prize that isn't 0 stands at three matches, which sets the trigger count to 3. The
    // second definition has no scatter, so anything left over from the first would show against
    // the fresh reader.
    SlotReader reader(definition({ValueMap{{"SCATTER", prize({"A"}, {0, 0, 5})}}}), noMasks);
    ASSERT_EQ(reader.featureTriggerCount, 3);
    reader.init(definition(), noMasks, {}, 0, true, {});
    const SlotReader fresh(definition(), noMasks, {}, true);
    EXPECT_EQ(reader.featureTriggerCount, fresh.featureTriggerCount);
    EXPECT_EQ(reader.scatterSymbol, fresh.scatterSymbol);
    EXPECT_EQ(reader.lineCount, fresh.lineCount);
    EXPECT_EQ(reader.exclusiveSymbols, fresh.exclusiveSymbols);
}

TEST(SlotReader, NamesAndCountsGiveTheStrips)
{
    // Without names the counts go to symbols 1, 2, 3 and so on, and a count of 0 leaves its symbol
    // off the reel. Without a window the size is 5 by 3.
    ValueMap plain{
        {"paytable", ValueList{}},
        {"lines", 1},
        {"reels", ValueMap{{"1", "4,4,0,4"}, {"2", "1"}, {"3", "1"}, {"4", "1"}, {"5", "x,7"}}}};
    const SlotReader counted(plain, noMasks);
    EXPECT_EQ(counted.slot->window().width(), 5);
    EXPECT_EQ(counted.slot->window().height(), 3);
    EXPECT_EQ(counted.slot->reelAt(0).instanceCount(),
              (std::map<std::uint8_t, int>{{1, 4}, {2, 4}, {4, 4}}));
    // Symbols fit in a byte, so 256 is unknown and gives 0. When a name occurs twice, the later
    // place is found.
    EXPECT_EQ(counted.symbol("256"), 0);
    EXPECT_EQ(SlotReader(with(definition(), {{"SymbolNames", "A,B,A"}}), noMasks).symbol("A"), 3);

    // Two stretched wilds of three rows each stand for a count of six.
    const SlotReader stretched({{"SymbolNames", "W,X,Y,Z"},
                                {"StretchedWild", "W"},
                                {"window", ValueMap{{"width", 1}, {"height", 3}}},
                                {"lines", 1},
                                {"paytable", ValueList{}},
                                {"reels", ValueMap{{"1", "X:1,Y:1,W:3,Z:1"}}}},
                               noMasks);
    const std::string strip = lettersOf(stretched.slot->reelAt(0));
    EXPECT_EQ(strip.size(), 6u);
    // W is the first name and so shows as A. The strip is written twice in a row to read across
    // its end.
    const std::size_t wild = strip.find('A');
    const std::string ring = strip + strip;
    // Takes out the two places below the wild. They must repeat the two symbols that stand before
    // it on the shorter ring: BCDACD passes, as BCDA has C and D ahead of A.
    const std::string unstretched = strip.substr(0, wild + 1) + strip.substr(wild + 3);
    EXPECT_EQ(ring.substr(wild + 1, 2),
              (unstretched + unstretched).substr(wild + unstretched.size() - 2, 2));
    EXPECT_FALSE(stretched.slot->autoMatchPrize());
}

TEST(SlotReader, GeneratesWithTheChosenGenerator)
{
    // `apart` are the symbols that must keep their distance from each other, and `stacked` the
    // symbol the reader should report as stacked, 0 for none.
    struct Row {
        ValueMap keys;
        std::set<std::uint8_t> apart;
        int stacked;
        const char* strip;
    };
    // Symbol 0 isn't on the reel, so keeping {0} apart changes nothing. A generator's key can hold
    // names or a number, 1 being A, and for "B,A" the reported symbol is 1 although B is named
    // first.
    const Row rows[] = {
        {{}, {0, 1, 2}, 0, "DEFBCDECFDCEFDEFBEFACFDCEDFEAF"},
        {{{"Seed", 77}}, {0}, 0, "FEDFCDFBCAFCEDFECFEDFEDFECBEAD"},
        {{{"StickyStackedNoRepeatRandomReelSortAlgorithm", "B,A"}},
         {0},
         1,
         "FEDFEDFECFEDFCEFDCFEBBDAACFEDC"},
        {{{"StackedNoRepeatRandomReelSortAlgorithm", 1}, {"ChunkSize", 2}},
         {0},
         1,
         "DEFCDEBDFCEFDEFCEFDEFAACEFCDFB"},
        {{{"IntersperseNoRepeatRandomReelSortAlgorithm", "A"}},
         {0},
         1,
         "DEFCDEBDFCEFDEFCEFDEAFACEFCDFB"},
    };
    for (const Row& row : rows) {
        const SlotReader reader({{"SymbolNames", "A,B,C,D,E,F"},
                                 {"window", ValueMap{{"width", 1}, {"height", 3}}},
                                 {"lines", 1},
                                 {"paytable", ValueList{}},
                                 {"reels", with(row.keys, {{"1", "A:2,B:2,C:5,D:6,E:7,F:8"}})}},
                                noMasks, row.apart);
        EXPECT_EQ(lettersOf(reader.slot->reelAt(0)), row.strip);
        EXPECT_EQ(reader.stackedSymbol, row.stacked);
    }
}

TEST(SlotReader, APrizeBecomesAPatternWithItsActions)
{
    // Each prize tries another form of the definition: zeros, a number written as text, both
    // directions, names that begin with WILD, SCATTER or BONUS, cells of its own, and an action
    // that doesn't exist.
    const SlotReader reader(
        definition({
            ValueMap{{"LINE7", prize({"A"}, {0, 0, 5, 20, "100"})}},
            ValueMap{
                {"BOTH", prize({"A", "B"}, {0, 2, 5}, {{"bothways", true}})},
                {"multipliers", ValueMap{{"symbols", ValueList{"B"}}, {"times", ValueList{3}}}},
                {"matchings", ValueMap{{"symbols", ValueList{"A", "B"}}, {"times", ValueList{2}}}}},
            ValueMap{{"WILD 2", prize({"B"}, {0, 0, 9})}},
            ValueMap{{"SCATTER",
                      prize({"C"}, {0, 7, 8},
                            {{"action", "PayCreditsTimesBet"},
                             {"bothways", true},
                             {"distribution", "FstScatter"}})}},
            ValueMap{{"FREE",
                      prize({"A"}, {0, 0, 3}, {{"action", "GoToBonus"}, {"windowMasks", "1,2"}})}},
            ValueMap{{"BONUS", prize({"C"}, {4}, {{"averages", ValueList{2.5}}})}},
            ValueMap{{"ODD", prize({"A"}, {1}, {{"action", "Dance"}, {"scattered", true}})}},
        }),
        noMasks);

    struct Row {
        const char* name;
        int kind;
        const char* pays;
        int exclusiveKind;
    };
    // The order is that of the pay table: prizes on the common lines come first and FREE, with its
    // own masks, last. "Both ways" makes two patterns, and the one from the right leaves out three
    // matches, since a run across the whole width would be paid from either side. "Dance" gives no
    // action, so ODD stays without payments. The average of 2.5 shows as 2 in whole credits.
    const Row rows[] = {
        {"LINE7", PrizePattern::First, "3:5 4:20 5:100", 0},
        {">BOTH", PrizePattern::First, "2:2 3:5", 0},
        {"<BOTH", PrizePattern::Last, "2:2", 0},
        {"WILD 2", PrizePattern::First, "3:9", 0},
        {"ODD", PrizePattern::ScatterInLine, "", 8},
        {">SCATTER", PrizePattern::FstScatter, "2:7 3:8", 4},
        {"<SCATTER", PrizePattern::LstScatter, "2:7", 5},
        {"BONUS", PrizePattern::Scatter, "1:2", 7},
        {"FREE", PrizePattern::First, "3:1", 0},
    };
    const auto patterns = patternsOf(*reader.slot);
    // The loop indexes both lists, so a different size has to end the test here.
    ASSERT_EQ(patterns.size(), std::size(rows));
    for (std::size_t i = 0; i < std::size(rows); i++) {
        EXPECT_EQ(patterns[i]->name(), rows[i].name);
        EXPECT_EQ(patterns[i]->kind(), rows[i].kind) << rows[i].name;
        EXPECT_EQ(payments(*patterns[i]), rows[i].pays) << rows[i].name;
        EXPECT_EQ(patterns[i]->excluisveKind(), rows[i].exclusiveKind) << rows[i].name;
    }
    // Pattern 2 is the one from the right, so multipliers and weights must reach both directions.
    // "times" has one entry for two symbols: A counts 2, and B, without an entry, stays at 1.
    EXPECT_EQ(patterns[2]->multiplierFor(2), 3);
    EXPECT_EQ(patterns[2]->matchingsFor(1), 2);
    EXPECT_EQ(patterns[2]->matchingsFor(2), 1);
    EXPECT_EQ(patterns[7]->actions().begin()->second->bonusAverage(), 2.5);
    // The name SCATTER decides here: the prize gives free spins although its definition names
    // another action.
    EXPECT_EQ(patterns[5]->actions().begin()->second->kind(), PrizeAction::FreeSpins);

    const auto& sets = reader.slot->payTable()->prizeSets();
    // Line numbers run on through the sets: 0 for the common line, 1 for the next set, and the
    // masks "1,2" of FREE end at index 4.
    ASSERT_EQ(sets.size(), 4u);
    EXPECT_EQ(sets[1].lines[0]->index(), 1);
    EXPECT_EQ(sets[3].lines[1]->mask(), CellSet(2));
    EXPECT_EQ(sets[3].lines[1]->index(), 4);
    // The extra lines of the other sets cost nothing; just the one payline is bet on.
    EXPECT_EQ(reader.slot->betForLines(), 1);

    EXPECT_EQ(reader.wildSymbols, std::vector<std::uint8_t>{2});
    EXPECT_EQ(reader.wildSymbol, 0);
    EXPECT_EQ(reader.scatterSymbol, 3);
    EXPECT_EQ(reader.bonusSymbol, 3);
    EXPECT_EQ(reader.blankSymbol, 4);
    // BONUS pays from a single C, where SCATTER needs two.
    EXPECT_EQ(reader.featureTriggerCount, 1);
    EXPECT_FALSE(reader.featureFstScatter);
    EXPECT_EQ(reader.maxPrizeCount, 5);
}

TEST(SlotReader, OnAllWaysASetNamesThePrizesThatCompete)
{
    // Prizes 1 and 3 share set A, prize 2 is in set B and prize 4 in none.
    const ValueMap a{{"set", "A"}};
    const SlotReader reader(
        with(definition({
                 ValueMap{{"1", prize({"A"}, {1}, a)}},
                 ValueMap{{"2", prize({"B"}, {1}, {{"set", "B"}, {"bothways", true}})}},
                 ValueMap{{"3", prize({"A"}, {1, 2}, a)}},
                 ValueMap{{"4", prize({"C"}, {1})}},
                 ValueMap{{"SCATTER", prize({"C"}, {1})}},
             }),
             {{"multiway", ValueMap{{"bet", 5}}}}),
        noMasks);
    std::vector<int> kinds;
    for (const PrizePattern* pattern : patternsOf(*reader.slot))
        kinds.push_back(pattern->excluisveKind());
    // Sets are numbered down from the largest int in the order they turn up, which keeps them
    // clear of small fixed kinds such as the 5 of the scatter. Both directions of prize 2 share a
    // number, so they compete with each other, and 0 marks a prize without a set.
    EXPECT_EQ(kinds, (std::vector<int>{2147483647, 2147483646, 2147483646, 2147483647, 0, 5}));
    EXPECT_EQ(patternsOf(*reader.slot)[2]->kind(), PrizePattern::LstScatter);
    EXPECT_EQ(reader.slot->payTable()->prizeSets()[1].lines[0]->index(), 2);
    EXPECT_EQ(reader.slot->payTable()->prizeSets()[1].lines[0]->mask(), CellSet(7));
}

TEST(SlotReader, LinesComeFromTheDefinitionOrTheTable)
{
    const auto masksOf = [](const SlotReader& reader) {
        std::vector<std::uint64_t> masks;
        for (const auto& line : reader.slot->payTable()->prizeSets()[0].lines)
            masks.push_back(line->mask().to_ullong());
        return masks;
    };
    // The key is the window size, 3 by 1, and the value the masks for it.
    const SlotReader::PayLineMasks table{{{3, 1}, {7, 3, 6}}};
    // The definition's own lines win over the table. The last argument fixes the number of lines,
    // so the sequence is just {2}, and two lines at 4 make 8.
    const SlotReader own(with(definition(), {{"paylines", "7,1"}, {"bet", 4}}), table, {}, true);
    EXPECT_EQ(masksOf(own), (std::vector<std::uint64_t>{7, 1}));
    EXPECT_EQ(own.slot->linesSequence(), std::vector<int>{2});
    EXPECT_EQ(own.slot->betForLines(), 8);

    ValueMap shared = definition();
    shared.erase("paylines");
    shared["lines"] = 2;
    // A bet below 0 on the lines isn't refused but counts as 1: two lines cost 2. With lines that
    // aren't fixed, the player can choose 1 or 2.
    shared["bet"] = -3;
    const SlotReader first(shared, table, {}, false);
    EXPECT_EQ(masksOf(first), (std::vector<std::uint64_t>{7, 3}));
    EXPECT_EQ(first.slot->linesSequence(), (std::vector<int>{1, 2}));
    EXPECT_EQ(first.slot->betForLines(), 2);
    EXPECT_TRUE(SlotReader(with(shared, {{"fixedLines", true}}), table).fixedLines);

    // More lines than masks: the further lines have no cells.
    shared["lines"] = 4;
    EXPECT_EQ(masksOf(SlotReader(shared, table)), (std::vector<std::uint64_t>{7, 3, 6, 0}));
    // Without lines there is nothing to choose, so the sequence is empty and holds no 0.
    shared["lines"] = 0;
    EXPECT_TRUE(SlotReader(shared, table, {}, true).slot->linesSequence().empty());
}

TEST(SlotReader, CascadesCostTheirBetOnce)
{
    // Three lines would cost 3; the cascading bet of 25 takes their place and leaves no choice of
    // lines.
    const SlotReader reader(
        with(definition(),
             {{"paylines", "7,1,2"},
              {"cascading",
               ValueMap{{"bet", 25}, {"multipliers", "1,2,5"}, {"StickySymbols", "A,C"}}}}),
        noMasks);
    EXPECT_EQ(reader.slot->betForLines(), 25);
    EXPECT_TRUE(reader.slot->linesSequence().empty());
    const auto& slot = static_cast<CascadingSlot&>(*reader.slot);
    EXPECT_EQ(slot.cascadeMultipliers(), (std::vector<int>{1, 2, 5}));
    EXPECT_EQ(slot.stickySymbols(), (std::set<std::uint8_t>{1, 3}));
}

TEST(SlotReader, AMachineCanBeBuiltAgain)
{
    ValueMap map = definition({ValueMap{{"WILD", prize({"A"}, {1})}}});
    map["PotContributions"] = "0.5,0.25";
    // The definition counts reels from 1 and the slot from 0, so the pair 1 and 3 becomes 0 and 2.
    map["reels"].editMap()["PairedReels"] = ValueList{ValueList{1, 3}};
    map["reels"].editMap()["MutableSymbols"]
        = ValueList{ValueMap{{"Symbol", "C"}, {"Weights", "A:1"}}};
    SlotReader reader(map, noMasks);
    EXPECT_EQ(reader.slot->getPairedReelsInfo(), (std::vector<std::vector<int>>{{0, 2}}));
    // Takes the first machine away, so the reader has to build the next from what it kept. The
    // counts below would double if building again appended to the old lists.
    const std::unique_ptr<Slot> first = std::move(reader.slot);
    reader.createSlot();
    EXPECT_NE(reader.slot, nullptr);
    EXPECT_EQ(reader.wildSymbols.size(), 1u);
    EXPECT_EQ(reader.potContributions, (std::vector<double>{0.5, 0.25}));
    EXPECT_EQ(reader.originalReels.size(), 3u);
    EXPECT_EQ(reader.mutationRules.size(), 1u);
}

TEST(SlotReader, RefusesWhatCanNotBePlayed)
{
    const ValueMap good = definition({ValueMap{{"P", prize({"A"}, {1})}}});
    // Changes single reels and keeps the rest of the good ones, unlike a plain "reels" entry in
    // the table.
    const auto reels = [&](const ValueMap& changes) {
        return ValueMap{{"reels", with(good.at("reels").asMap(), changes)}};
    };
    const auto group = [](const Value& value) { return ValueMap{{"paytable", ValueList{value}}}; };
    const ValueMap negative{{"symbols", ValueList{"A"}}, {"times", ValueList{-1}}};
    // The messages are compared letter by letter, down to the double space in one of them. The
    // product of the two huge sides would overflow, and -3 times -1 is a valid-looking 3, so each
    // side of the window has to be checked. A weight of 0 leaves a reel with symbols but no stop.
    const std::pair<const char*, ValueMap> rows[] = {
        {"unordered_map::at: key not found", {{"window", ValueMap{{"width", 3}}}}},
        {"unordered_map::at: key not found", {{"reels", ValueMap{}}}},
        {"unordered_map::at: key not found", group(ValueMap{{"P", ValueMap{}}})},
        {"unordered_map::at: key not found", {{"multiway", ValueMap{}}}},
        {"map::at:  key not found",
         reels({{"MutableSymbols", ValueList{ValueMap{{"Symbol", "Q"}, {"Weights", "1"}}}}})},
        {"\"reels\" must be a dictionary", {{"reels", "1,2,3"}}},
        {"\"paytable\" must be an array", {{"paytable", ValueMap{}}}},
        {"the window must have from 1 to 80 cells",
         {{"window", ValueMap{{"width", 2000000000}, {"height", 2000000000}}}}},
        {"the window must have from 1 to 80 cells",
         {{"window", ValueMap{{"width", -3}, {"height", -1}}}}},
        {"reel 2 has nowhere to stop",
         {{"reels", ValueMap{{"1", "A:1"}, {"2", "5,3"}, {"3", "A:1"}}}}},
        {"reel 1 has nowhere to stop", reels({{"1", "A#0"}})},
        {"a reel can't have more than 1000 symbols",
         {{"reels", ValueMap{{"1", "A:2000000000"}, {"2", "A:1"}, {"3", "A:1"}}}}},
        {"\"PairedReels\" names a reel that is not there",
         reels({{"PairedReels", ValueList{ValueList{1, 4}}}})},
        {"\"bet\" can't be below 0", {{"multiway", ValueMap{{"bet", -5}}}}},
        {"\"times\" can't be below 0", group(ValueMap{{"multipliers", negative}})},
    };
    // Shows that the base is accepted; otherwise the refusals below could come from it and not
    // from the change.
    EXPECT_NO_THROW(SlotReader(good, noMasks));
    for (const auto& [message, changes] : rows) {
        try {
            SlotReader(with(good, changes), noMasks);
            // Reached just when nothing was thrown. An exception of another type isn't caught and
            // fails the test as well.
            ADD_FAILURE() << "accepted, instead of: " << message;
        } catch (const std::out_of_range& refusal) {
            EXPECT_STREQ(refusal.what(), message);
        }
    }
    // `with` can set keys but not remove them, so a missing key needs a copy of its own.
    ValueMap missing = good;
    missing.erase("paytable");
    EXPECT_THROW(SlotReader(missing, noMasks), std::out_of_range);
    EXPECT_THROW(SlotReader({}, noMasks), std::out_of_range);
}

TEST(MutateSymbolsRule, TurnsPlaceholdersIntoOneSymbolEverywhere)
{
    // M and N are the placeholders. Their numbers, 13 and 14, are the keys of the recorded and the
    // forced mutations.
    const MutateSymbolsRule::SymbolIds ids{{"A", 1}, {"B", 2}, {"M", 13}, {"N", 14}};
    Slot slot(2, 1, "");
    OwnGame own(slot);
    int drawnA = 0;
    const MutateSymbolsRule rule({{"Symbol", "M"}, {"Weights", "A:1,B:3"}}, ids);
    for (int i = 0; i < 4000; i++) {
        // apply rewrites the reels themselves, so the placeholders have to be put back for each
        // round.
        fill(slot.reelAt(0), "MAM");
        fill(slot.reelAt(1), "BM");
        MutateSymbolsRule::Mutations record;
        rule.apply(slot, &record, nullptr, &own.game);
        // One draw has to serve both reels, so the recorded symbol is expected at every place
        // where M stood. With weights 1 and 3, A comes up in about 1000 of 4000 rounds.
        const std::string target = lettersOf({record.at(13)});
        ASSERT_EQ(lettersOf(slot.reelAt(0)), target + "A" + target);
        ASSERT_EQ(lettersOf(slot.reelAt(1)), "B" + target);
        drawnA += target == "A";
    }
    EXPECT_NEAR(drawnA, 1000, 100);

    // The groups match by place: M turns into A and N into B. The forced entry maps N to itself,
    // which wins over the rule and leaves it N.
    const MutateSymbolsRule group({{"Symbol", "(M|N)"}, {"Weights", "(A|B):1"}}, ids);
    fill(slot.reelAt(0), "MN");
    const MutateSymbolsRule::Mutations forced{{14, 14}};
    group.apply(slot, nullptr, &forced, nullptr);
    EXPECT_EQ(lettersOf(slot.reelAt(0)), "AN");

    // Places stand for symbols; without any weight the last option is taken.
    MutateSymbolsRule bare({{"Symbol", "M"}, {"Weights", "0,x"}}, ids);
    // "0,x" gives two options without weight, symbols 1 and 2, so 2 is taken. This call has
    // already replaced 2 by 5, and M ends as E.
    bare.replaceTargetSymbols(2, 5);
    fill(slot.reelAt(0), "M");
    bare.apply(slot, nullptr, nullptr, nullptr);
    EXPECT_EQ(lettersOf(slot.reelAt(0)), "E");
}

}
