/*
 * Turns a definition into a playable machine. The constructors all go through init, which stores
 * its arguments and calls createSlot; that clears the results of an earlier build, then settles
 * the symbol names, the empty machine with its window, the prizes with their pay lines, and last
 * the strips. The steps hand their results on through the members, so the order matters: names
 * become ids through symbolNames, the pay lines need the window's size, and the strips need the
 * special symbols that are known only once the prizes are read.
 */
#include "slot/engine/SlotReader.h"

#include "base/Lookup.h"
#include "base/Strings.h"
#include "slot/engine/CascadingSlot.h"
#include "slot/engine/DefinitionKeys.h"
#include "slot/engine/MultiWaySlot.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizeReader.h"
#include "slot/engine/ReelSortAlgorithm.h"
#include "slot/engine/StepperSlot.h"

#include <algorithm>

namespace {

constexpr int defaultSymbolCount = 256;
// No machine comes near these; a number beyond them is a slip of the pen.
constexpr int mostLines = 2000;
// Holds for generated strips, and is checked before stretched wilds add the symbols they cover.
constexpr int mostSymbolsOnReel = 1000;

// The text of a strip; reels count from 1 in a definition.
std::string stripText(const ValueMap& reels, int reel)
{
    return required(reels, std::to_string(reel + 1)).asString();
}

// Moves a name to the front and keeps the others in their order; a name that is not there changes
// nothing.
void reorderKey(std::vector<std::string>& names, const std::string& name)
{
    const auto found = std::find(names.begin(), names.end(), name);
    if (found != names.end())
        std::rotate(names.begin(), found, found + 1);
}

}

// The line count of 0 leaves it to readPayLines to find the number in the definition.
SlotReader::SlotReader(const ValueMap& definition, const PayLineMasks& masks,
                       const std::vector<int>&, bool fixedLines)
{
    init(definition, masks, {}, 0, fixedLines, {});
}

// The given line count stands in for "lines", but a definition with its own "paylines" still
// overrides it.
SlotReader::SlotReader(const ValueMap& definition, const PayLineMasks& masks,
                       const std::vector<int>&, int lineCount,
                       const std::set<std::uint8_t>& exclusiveSymbols)
{
    init(definition, masks, {}, lineCount, false, exclusiveSymbols);
}

// An empty set here means the default one: generateReels then fills in the bonus, scatter and wild
// symbols.
SlotReader::SlotReader(const ValueMap& definition, const PayLineMasks& masks,
                       const std::set<std::uint8_t>& exclusiveSymbols)
{
    init(definition, masks, {}, 0, false, exclusiveSymbols);
}

SlotReader::SlotReader(const ValueMap& definition, const PayLineMasks& masks)
{
    init(definition, masks, {}, 0, false, {});
}

void SlotReader::init(const ValueMap& newDefinition, const PayLineMasks& masks,
                      const std::vector<int>& sequence, int lines, bool linesAreFixed,
                      const std::set<std::uint8_t>& exclusive)
{
    definition = newDefinition;
    payLineMasks = masks;
    linesSequence = sequence;
    lineCount = lines;
    fixedLines = linesAreFixed;
    exclusiveSymbols = exclusive;
    createSlot();
}

// The line count, the lines sequence, the fixed flag and the exclusive symbols are not reset, so a
// second call starts from what the first one settled.
void SlotReader::createSlot()
{
    // Some of these are set only when the definition has their key, and lists such as
    // potContributions and mutationRules are appended to, so leftovers of an earlier build would
    // survive or double.
    stretchedWildSymbol = bonusSymbol = wildSymbol = scatterSymbol = stackedSymbol = blankSymbol
        = 0;
    featureTriggerCount = maxPrizeCount = 0;
    featureFstScatter = false;
    wildSymbols.clear();
    scatterSymbols.clear();
    potContributions.clear();
    mutationRules.clear();
    originalReels.clear();

    // Names come first because mkSlot looks up the stretched wild and hands the names to the
    // machine.
    fillSymbolNames();
    mkSlot();
    // The prizes decide what a wild or a scatter is, which the strips must know.
    loadPrizePatterns();
    loadReels();
}

void SlotReader::fillSymbolNames()
{
    // Ids follow the order of the list and start at 1, which leaves 0 to mean "not declared".
    // Without a list the names are numbers, so "7" has the id 7. A name listed twice keeps the id
    // of its last place.
    symbolNames.clear();
    std::vector<std::string> names;
    if (!map_get(definition, "SymbolNames", names))
        for (int id = 1; id <= defaultSymbolCount; id++)
            names.push_back(std::to_string(id));
    for (std::size_t i = 0; i < names.size(); i++)
        symbolNames[names[i]] = static_cast<std::uint8_t>(i + 1);
}

std::uint8_t SlotReader::symbol(const std::string& name) const
{
    // Looks up with find because the [] operator would add the unknown name to the map.
    const auto found = symbolNames.find(name);
    return found == symbolNames.end() ? 0 : found->second;
}

void SlotReader::mkSlot()
{
    // Without a "window" the machine has 5 reels and 3 rows; with one, both sizes must be given.
    int width = 5;
    int height = 3;
    const bool hasWindow = definition.count("window") > 0;
    if (hasWindow) {
        const ValueMap& window = requiredMap(definition, "window");
        width = required(window, "width").asInt();
        height = required(window, "height").asInt();
    }
    constexpr int mostCells = CellSet().size();
    // Dividing avoids a product that could overflow, and the earlier tests rule out a width of 0.
    // With 80 cells and a width of 6 the limit is 80 / 6 = 13 rows: 6 by 13 passes, 6 by 14 would
    // need 84 cells and is refused.
    if (width < 1 || height < 1 || width > mostCells || height > mostCells / width)
        throw std::out_of_range("the window must have from 1 to 80 cells");
    slot = emptySlot(width, height);

    // Without a "mask" the window stays as it was made, with every cell visible.
    std::int64_t mask = 0;
    if (hasWindow && map_get(requiredMap(definition, "window"), "mask", mask))
        slot->window().setMask(CellSet(static_cast<std::uint64_t>(mask)));

    std::vector<std::string> contributions;
    map_get(definition, "PotContributions", contributions);
    for (const std::string& contribution : contributions)
        potContributions.push_back(utils::atof(contribution));

    // An undeclared name gives the id 0, which hasStretchedWild takes as having none.
    std::string stretched;
    if (map_get(definition, "StretchedWild", stretched))
        stretchedWildSymbol = symbolNames[stretched];
    slot->setSymbolNames(symbolNames);
}

// Picks the class from the keys of the definition. The stepper test comes first, so "cascading"
// has no influence on the class of a machine with weighted strips.
std::unique_ptr<Slot> SlotReader::emptySlot(int width, int height) const
{
    const bool allWays = definition.count("multiway") > 0;
    const bool cascading = definition.count("cascading") > 0;
    std::string table;
    map_get(definition, "matchedPrizeTable", table);
    if (isStepperReelCount(width)) {
        if (allWays)
            return std::make_unique<StepperSlotMultiway>(width, height, table);
        return std::make_unique<StepperSlot>(width, height, table);
    }
    if (allWays && cascading)
        return std::make_unique<MultiWayCascadingSlot>(width, height, table);
    if (allWays)
        return std::make_unique<MultiWaySlot>(width, height, table);
    if (cascading)
        return std::make_unique<CascadingSlot>(width, height, table);
    return std::make_unique<Slot>(width, height, table);
}

// Tells whether the strips carry weights: one "#" in any listed strip makes the whole machine a
// stepper. Generated strips never do. loadReels later relies on this choice when it casts the
// machine to StepperSlot.
bool SlotReader::isStepperReelCount(int width) const
{
    const ValueMap& reels = requiredMap(definition, "reels");
    if (!reels.count("ManualReelSortAlgorithm"))
        return false;
    for (int reel = 0; reel < width; reel++)
        if (stripText(reels, reel).find('#') != std::string::npos)
            return true;
    return false;
}

// Reads the pay table, puts the ordinary prizes on the pay lines and gives each special set lines
// of its own. The finished table then passes to the machine.
void SlotReader::loadPrizePatterns()
{
    PrizeReader prizes(*this, slot->multiway());
    prizes.read(requiredList(definition, "paytable"));

    auto payTable = std::make_unique<PayTable>();
    payTable->addPrizeSet(readPayLines(), std::move(prizes.ordinary));
    if (slot->cascading())
        readCascade();

    std::vector<std::string> names;
    for (const auto& [name, set] : prizes.special)
        names.push_back(name);
    // Each call moves its name to the very front, so the list is written backwards: the sets end
    // up as SCATTER, SCATTER-CREDITS, BONUS and then the rest.
    for (const char* first : {"BONUS", "SCATTER-CREDITS", "SCATTER"})
        reorderKey(names, first);
    // readPayLines has settled lineCount by now. With 20 pay lines, numbered 0 to 19, the special
    // sets go on from 20; a multiway machine uses 0 for its only ordinary line and starts these at
    // 2.
    int line = slot->multiway() ? 2 : lineCount;
    for (const std::string& name : names) {
        // A set with masks gets one line for each of them, a set without any gets one line over
        // the whole window. All of them carry a bet of 0, so they add nothing to the cost of a
        // play.
        auto& [patterns, masks] = prizes.special[name];
        std::vector<std::shared_ptr<PayLine>> lines;
        for (const std::int64_t mask : masks)
            lines.push_back(mkPayLine(line++, *slot, static_cast<std::uint64_t>(mask), 0));
        if (masks.empty())
            lines.push_back(wholeWindowLine(line++, *slot, 0));
        payTable->addPrizeSet(std::move(lines), std::move(patterns));
    }
    slot->setPayTable(std::move(payTable));
    // Whoever stretches the wilds evaluates what they win.
    slot->setAutoMatchPrize(stretchedWildSymbol == 0);
}

// Makes the lines of the ordinary prizes and, on the way, settles lineCount and linesSequence,
// which loadPrizePatterns and chooseLinesSequence use afterwards.
std::vector<std::shared_ptr<PayLine>> SlotReader::readPayLines()
{
    if (slot->multiway()) {
        // Paying all ways needs no line count: a single line over the whole window carries the
        // whole bet.
        lineCount = 0;
        const int bet = required(requiredMap(definition, "multiway"), "bet").asInt();
        return {wholeWindowLine(0, *slot, notNegative(bet, "bet"))};
    }

    // A window size that the table does not know gives an empty list here, not an exception.
    const std::vector<int>& table = payLineMasks[{slot->window().width(), slot->window().height()}];
    std::vector<std::int64_t> masks(table.begin(), table.end());
    std::string listed;
    // Masks in the definition replace those of the table, and their number replaces any line count
    // given before.
    if (map_get(definition, "paylines", listed)) {
        masks.clear();
        for (const std::string& mask : tokenize(listed, ","))
            masks.push_back(utils::atoll(mask));
        lineCount = static_cast<int>(masks.size());
    }
    // Only now, with neither "paylines" nor a count from the constructor, must the definition have
    // "lines".
    if (lineCount == 0)
        lineCount = required(definition, "lines").asInt();
    // Checked before the loops below, which make an entry and a line for each count.
    if (notNegative(lineCount, "lines") > mostLines)
        throw std::out_of_range("a machine can't have more than 2000 pay lines");
    if (linesSequence.empty())
        for (int count = 1; count <= lineCount; count++)
            linesSequence.push_back(count);

    int bet = 1;
    int furtherBets = 0;
    if (slot->cascading()) {
        bet = notNegative(required(requiredMap(definition, "cascading"), "bet").asInt(), "bet");
    } else {
        map_get(definition, "bet", bet);
        bet = furtherBets = std::max(bet, 1);
        chooseLinesSequence();
    }
    std::vector<std::shared_ptr<PayLine>> lines;
    for (int line = 0; line < lineCount; line++) {
        // A line without a mask has no cells.
        const std::int64_t mask = line < static_cast<int>(masks.size()) ? masks[line] : 0;
        lines.push_back(mkPayLine(line, *slot, static_cast<std::uint64_t>(mask),
                                  line == 0 ? bet : furtherBets));
    }
    return lines;
}

// Works out which line counts the machine offers, on a copy, so linesSequence itself stays whole.
void SlotReader::chooseLinesSequence()
{
    std::vector<int> counts = linesSequence;
    // Counts after the machine's own line count are dropped; if that count is not in the sequence,
    // nothing is cut.
    const auto last = std::find(counts.begin(), counts.end(), lineCount);
    if (last != counts.end())
        counts.erase(last + 1, counts.end());
    // The definition is asked only when the caller has not fixed the lines already, so it can't
    // undo that.
    if (!fixedLines)
        map_get(definition, "fixedLines", fixedLines);
    // Fixed lines leave only the last count: 1, 2, 3 becomes 3.
    if (fixedLines && !counts.empty())
        counts = {counts.back()};
    slot->setLinesSequence(counts);
}

void SlotReader::readCascade()
{
    // The cast holds because the caller has asked slot->cascading() first.
    auto& cascading = static_cast<CascadingSlot&>(*slot);
    const ValueMap& map = requiredMap(definition, "cascading");
    // Without the key the machine keeps the multipliers that it was made with.
    if (!textOf(map, "multipliers").empty()) {
        const auto steps = valueOr(map, "multipliers", std::vector<int>());
        for (const int times : steps)
            notNegative(times, "multipliers");
        cascading.setCascadeMultipliers(steps);
    }
    if (const std::string sticky = textOf(map, "StickySymbols"); !sticky.empty())
        cascading.setStickySymbols(symbolSetFrom(sticky));
}

void SlotReader::loadReels()
{
    const ValueMap& reels = requiredMap(definition, "reels");
    // With "ManualReelSortAlgorithm" the strips are taken in the order written; without it they
    // give only counts, and a generator arranges the symbols.
    if (!reels.count("ManualReelSortAlgorithm"))
        generateReels(reels);
    else if (slot->stepper())
        readStepperReels(reels, static_cast<StepperSlot&>(*slot));
    else
        readListedReels(reels);
    // Refuses a reel without any place to stop at, such as a stepper strip whose weights are all
    // 0.
    for (int reel = 0; reel < slot->window().width(); reel++) {
        if (slot->sumWeightForReel(reel) <= 0)
            throw std::out_of_range("reel " + std::to_string(reel + 1) + " has nowhere to stop");
    }

    // These come after the strips are filled, since readMutations keeps a copy of the finished
    // reels.
    if (reels.count("MutableSymbols"))
        readMutations(requiredList(reels, "MutableSymbols"));
    if (reels.count("PairedReels"))
        readPairedReels(requiredList(reels, "PairedReels"));
}

void SlotReader::readListedReels(const ValueMap& reels)
{
    for (int reel = 0; reel < slot->window().width(); reel++)
        for (const std::string& name : tokenize(stripText(reels, reel), ","))
            slot->reelAt(reel).add(symbol(name), 1);
}

// Reads places such as "A#3,B": A gets the weight 3 and B, without one, the weight 1. Each place
// adds one symbol and one weight, which keeps the two lists in step.
void SlotReader::readStepperReels(const ValueMap& reels, StepperSlot& stepper)
{
    std::vector<std::vector<int>> weights(stepper.window().width());
    for (int reel = 0; reel < stepper.window().width(); reel++) {
        for (const std::string& place : tokenize(stripText(reels, reel), ",")) {
            const auto parts = tokenize(place, "#");
            stepper.reelAt(reel).add(symbol(parts[0]), 1);
            weights[reel].push_back(
                parts.size() < 2 ? 1 : notNegative(utils::atoi(parts[1]), "weight"));
        }
    }
    // Must follow the filling of the strips, because setStepperWeights cuts or pads each list to
    // the length of its strip.
    stepper.setStepperWeights(weights);
}

void SlotReader::generateReels(const ValueMap& reels)
{
    const int height = slot->window().height();
    const char* const stackedKey = "StackedNoRepeatRandomReelSortAlgorithm";
    const char* const stickyKey = "StickyStackedNoRepeatRandomReelSortAlgorithm";
    const char* const spreadKey = "IntersperseNoRepeatRandomReelSortAlgorithm";
    std::unique_ptr<CustomizableNoRepeatRandomReelSortAlgorithm> generator;
    std::set<std::uint8_t> chosen;
    stackedSymbol = 0;
    // The first of the three keys that is present decides, in this order; without any of them the
    // plain generator is used.
    if (reels.count(stackedKey)) {
        chosen = symbolSetFrom(required(reels, stackedKey));
        auto stacks = std::make_unique<StackedNoRepeatRandomReelSortAlgorithm>(height, chosen);
        int chunkSize = 0;
        map_get(reels, "ChunkSize", chunkSize);
        stacks->setChunkSize(chunkSize);
        generator = std::move(stacks);
    } else if (reels.count(stickyKey)) {
        chosen = symbolSetFrom(required(reels, stickyKey));
        generator = std::make_unique<StickyStackedNoRepeatRandomReelSortAlgorithm>(height, chosen);
    } else if (reels.count(spreadKey)) {
        chosen = symbolSetFrom(required(reels, spreadKey));
        generator = std::make_unique<IntersperseNoRepeatRandomReelSortAlgorithm>(height, chosen);
    } else {
        generator = std::make_unique<CustomizableNoRepeatRandomReelSortAlgorithm>(height);
    }
    // The set is ordered, so this is the lowest id: of 4 and 9 it is 4.
    if (!chosen.empty())
        stackedSymbol = *chosen.begin();
    int seed = 0;
    if (map_get(reels, "Seed", seed))
        generator->setSeed(seed);
    // The bonus, scatter and wild ids are known here only because the prizes were read before the
    // strips.
    if (exclusiveSymbols.empty())
        addDefaultExclusiveSymbols();
    generator->addConstraint(exclusiveSymbols);

    for (int index = 0; index < slot->window().width(); index++) {
        Reel& reel = slot->reelAt(index);
        for (const auto& [symbol, count] : symbolCounts(stripText(reels, index))) {
            // Comparing with the room that is left, not with a sum, keeps a huge count from
            // overflowing.
            if (count > mostSymbolsOnReel - reel.length())
                throw std::out_of_range("a reel can't have more than 1000 symbols");
            reel.add(symbol, count);
        }
        // Sorting comes first: a later sort would tear the covered symbols away from their wild.
        reel.sort(*generator);
        if (hasStretchedWild())
            stretchWild(reel);
    }
}

// Reads pieces such as "A:3" as a symbol and its count. With the default number names, "3,2" means
// three of symbol 1 and two of symbol 2.
std::vector<std::pair<std::uint8_t, int>> SlotReader::symbolCounts(const std::string& text) const
{
    std::vector<std::pair<std::uint8_t, int>> counts;
    for (const std::string& piece : tokenize(text, ",")) {
        const auto parts = tokenize(piece, ":");
        // A count alone belongs to the symbol of its place in the list.
        auto entry = parts.size() < 2
            ? std::pair(static_cast<std::uint8_t>(counts.size() + 1), int(symbol(piece)))
            : std::pair(symbol(parts[0]), utils::atoi(parts[1]));
        // Each stretched wild will take as many places as the window has rows, so the count
        // written is that of places. With 3 rows, 9 becomes 3 wilds, which stretchWild spreads
        // over 9 places again; the division rounds down, so 2 becomes none.
        if (hasStretchedWild() && entry.first == stretchedWildSymbol)
            entry.second /= slot->window().height();
        counts.push_back(entry);
    }
    return counts;
}

// A stretched wild fills a column: the strip shows it over the symbols that it covers.
void SlotReader::stretchWild(Reel& reel) const
{
    // Built apart from the strip, which the loop is still reading.
    Reel stretched;
    for (int place = 0; place < reel.length(); place++) {
        stretched.add(reel.symbolAt(place), 1);
        if (reel.symbolAt(place) != stretchedWildSymbol)
            continue;
        // Repeats after the wild the height - 1 symbols before it: with 3 rows, A B W C becomes A
        // B W A B C. Near the start of the strip the places run below 0, which symbolAt has to
        // accept.
        for (int covered = place - slot->window().height() + 1; covered < place; covered++)
            stretched.add(reel.symbolAt(covered), 1);
    }
    reel = stretched;
}

void SlotReader::readMutations(const ValueList& rules)
{
    originalReels = slot->reels();
    for (const Value& rule : rules)
        mutationRules.emplace_back(rule.asMap(), symbolNames);
}

// Reels count from 1 in the definition and from 0 in the machine, so the group 1, 3 becomes 0, 2.
void SlotReader::readPairedReels(const ValueList& groups)
{
    std::vector<std::vector<int>> paired;
    for (const Value& group : groups) {
        paired.emplace_back();
        for (const Value& number : group.asList()) {
            if (number.asInt() < 1 || number.asInt() > slot->window().width())
                throw std::out_of_range("\"PairedReels\" names a reel that is not there");
            paired.back().push_back(number.asInt() - 1);
        }
    }
    slot->setPairedReelsInfo(paired);
}

// A value that is not text is the id itself; text is a list of names, in which an undeclared one
// adds 0.
std::set<std::uint8_t> SlotReader::symbolSetFrom(const Value& value) const
{
    if (value.kind() != Value::Kind::String)
        return {static_cast<std::uint8_t>(value.asInt())};
    std::set<std::uint8_t> symbols;
    for (const std::string& name : tokenize(value.asString(), ","))
        symbols.insert(symbol(name));
    return symbols;
}

void SlotReader::addDefaultExclusiveSymbols()
{
    // A kind of symbol that the machine lacks goes in as 0.
    exclusiveSymbols.insert({bonusSymbol, scatterSymbol, wildSymbol});
}
