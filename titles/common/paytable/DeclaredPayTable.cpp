/*
 * Builds the rows of a pay table from a title's design. The base class goes through the prizes and
 * calls the hooks here, which note facts in `seenSoFar` and then choose a row by the design's
 * rules, or none. Rows that the design spells out go through `makeRow`, which creates the content
 * and then applies scale, size and place. Numbers and symbols of such rows may be worked out from
 * this table, so it matters which rows are made before the prizes and which after.
 */
#include "titles/common/paytable/DeclaredPayTable.h"

#include "slot/engine/PrizePattern.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/paytable/TextRows.h"
#include "stage/text/Label.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/paytable/DeclaredRows.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

using namespace stage;
using paytable::Arranged;
using paytable::Show;
using Row = ZDPayTablePrizeRow;

namespace {

// Stands in a text where pictures go. `arrange` and `picturesAndText` both look for it, so they
// have to agree on it.
constexpr char marker = '|';

void scaleBy(Node* node, float factor) { node->setScale(node->getScale() * factor); }

// A measure of 0 leaves what there is.
void takeOver(int& field, float measure)
{
    if (measure != 0)
        field = static_cast<int>(measure);
}

std::string randomlyMultiplies(const std::map<int, paytable::Symbols>& byValue)
{
    std::string list;
    for (const auto& [value, symbols] : byValue) {
        // The map is sorted, so its last key ends the list: 2, 3 and 5 give "2, 3 & 5".
        if (!list.empty())
            list += value == byValue.rbegin()->first ? " & " : ", ";
        list += std::to_string(value);
    }
    return fillText(LocalizedString("PAYTABLE_RANDOMLY_MULTIPLIES"), {list});
}

void arrange(ZDImageAndTextPayTablePrizeRow* row, const paytable::Row& declared)
{
    scaleBy(row->getSymbols(), declared.symbolsScale);
    scaleBy(row->textLabel, declared.textScale);
    if (declared.layout == Arranged::overText)
        row->placeSymbolsOverText(declared.gap);
    else if (declared.layout == Arranged::onMarker)
        row->placeSymbolsOnTextMarker(marker);
    else if (declared.layout == Arranged::nextToText)
        row->placeSymbolsNextToText(declared.gap, true);
    // Comes after the layout and apart from it, so a line marker can be combined with each of the
    // layouts.
    if (declared.lineMarker != 0)
        row->placeSymbolsOnTextYMarker(declared.lineMarker);
}

}

bool DeclaredPayTable::isWildSymbol(std::uint8_t symbol)
{
    return design().wilds.takes(symbol, reelsNode->symbolName(symbol));
}

void DeclaredPayTable::createPayTableRows()
{
    // These rows are made before the base class has gone through the prizes, so `seen()` still has
    // its starting values for them. A row that needs those facts belongs in `rows`.
    for (const paytable::Row& row : design().rowsBefore)
        addRow(makeRow(row));
    const std::size_t firstOfPrizes = rows.size();
    ZDPayTableDialog::createPayTableRows();
    // Only rows that the base class has just added get the common height, and only where a rule or
    // a declared row hasn't set one. Rows from `rowsBefore` lie below `firstOfPrizes` and keep
    // theirs.
    for (std::size_t index = firstOfPrizes; index < rows.size(); ++index)
        if (rows[index]->height == 0)
            takeOver(rows[index]->height, design().prizeRowHeight);
    for (const paytable::Row& row : design().rows)
        addRow(makeRow(row));
}

// --- prizes

Row* DeclaredPayTable::createPayTableRowForPrize(const PrizePattern* pattern, int count,
                                                 const PrizeAction* action)
{
    // The base class calls back into the hooks, which aren't given the pattern, so the direction
    // travels in a member that `singleRow` reads. It has to be reset afterwards, or later rows
    // would be drawn from the right too.
    rightToLeft = design().bothWays && pattern->name().starts_with('<');
    Row* row = ZDPayTableDialog::createPayTableRowForPrize(pattern, count, action);
    rightToLeft = false;
    return row;
}

Row* DeclaredPayTable::createPayTableRowForFreeSpin(std::uint8_t, std::int64_t spins, int, bool)
{
    // Free games get no row of their own here; the largest number is kept for declared rows that
    // want to name it.
    seenSoFar.mostFreeSpins = std::max(seenSoFar.mostFreeSpins, spins);
    return nullptr;
}

Row* DeclaredPayTable::createPayTableRowForBonus(std::uint8_t symbol, const std::vector<int>& args,
                                                 int count, bool)
{
    // Count words win over the declared bonus row. Both ways read `args`, which must not be empty
    // then.
    const auto& words = design().countWords;
    if (words && !words->freeGamesText.empty())
        return create<CountWordRow>(this, symbol, args.front(), count,
                                    CountWordRow::Pays::freeGames, *words);
    const paytable::BonusRows& bonus = design().bonus;
    paytable::Row row = bonus.row;
    // An empty text in the design means no row for the bonus.
    if (row.text.empty())
        return nullptr;
    if (count == 2 && !bonus.textForTwo.empty())
        row.text = bonus.textForTwo;
    // The design's own symbols, pictures and number come first; the prize fills in only what was
    // left open. `row` is a copy, so the shared design stays as it was for the next prize.
    if (!row.symbols && row.pictures.empty())
        row.symbols = {symbol};
    if (!row.number)
        row.number = bonus.lastArgument ? args.back() : args.front();
    row.copies = bonus.oneSymbol ? 1 : count;
    return makeRow(row);
}

Row* DeclaredPayTable::createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value,
                                                  int count, bool scattered)
{
    // Noted before the rules run, as they may leave the scatter without a row.
    if (scattered)
        seenSoFar.scatter = symbol;
    Row* row = rowByRules(design().singles, {{symbol}, value, count, scattered});
    // Counts of 3 and more ask for index 0, a count of 2 for index 1 and a count of 1 for index 2.
    if (row && scattered && design().scatterRowsFirst)
        row->requestedIndex = std::max(3 - count, 0);
    return row;
}

Row* DeclaredPayTable::createPayTableRowForAny(const Symbols& symbols, std::int64_t value,
                                               int count)
{
    return rowByRules(design().anyOf, {symbols, value, count, false});
}

Row* DeclaredPayTable::rowByRules(const std::vector<paytable::PrizeRule>& rules, Prize prize)
{
    if (prize.symbols.empty())
        return nullptr;
    // The first rule that passes decides, so narrow rules have to stand before wide ones in the
    // design. Without a match the prize gets its usual row.
    const auto rule = std::ranges::find_if(
        rules, [&](const paytable::PrizeRule& each) { return passes(each.when, prize); });
    if (rule == rules.end())
        return prizeRow(Show::usual, prize);

    // The replacement comes before the removal, so `without` also strikes symbols from `instead`.
    // If nothing is left, there is no row. The rule's test has already seen the list as it was.
    if (!rule->instead.empty())
        prize.symbols = rule->instead;
    std::erase_if(prize.symbols, [&](std::uint8_t symbol) {
        return rule->without.takes(symbol, reelsNode->symbolName(symbol));
    });
    // Sets the flag only for making the row, after the tests have used the prize's real one.
    prize.scattered |= rule->withoutDashes;
    Row* row = prize.symbols.empty() ? nullptr : prizeRow(rule->show, prize);
    if (row)
        takeOver(row->height, rule->height);
    return row;
}

bool DeclaredPayTable::passes(const paytable::PrizeTest& test, const Prize& prize)
{
    const int listed = static_cast<int>(prize.symbols.size());
    // An `exactly` of 0 tests nothing, the bounds `atLeast` and `atMost` are included, and
    // `countAbove` is not: 2 lets a count of 3 pass, but not 2. `front()` needs a symbol, which
    // `rowByRules` makes sure of by turning away empty lists first.
    return (test.exactly == 0 || listed == test.exactly) && listed >= test.atLeast
        && listed <= test.atMost
        && (test.withOneOf.empty()
            || std::ranges::find_first_of(prize.symbols, test.withOneOf) != prize.symbols.end())
        && (!test.firstIsWild || isWildSymbol(prize.symbols.front()))
        && (!test.scattered || prize.scattered) && prize.count > test.countAbove;
}

Row* DeclaredPayTable::prizeRow(Show show, const Prize& prize)
{
    const Symbols& symbols = prize.symbols;
    if (show == Show::nothing)
        return nullptr;
    if (show == Show::split)
        return create<ZDSplitSymbolPayTablePrizeRow>(this, Symbols{symbols.front()}, prize.value,
                                                     prize.count);
    // Only the usual way shows several symbols in one row. With one symbol, or another way to show
    // it, a single symbol stands for the prize: the last for `lastSymbol`, else the first.
    if (show == Show::usual && symbols.size() > 1)
        return create<DeclaredAnyRow>(this, symbols, prize.value, prize.count,
                                      design().anyOfLayout);
    return singleRow(show == Show::lastSymbol ? symbols.back() : symbols.front(), prize);
}

Row* DeclaredPayTable::singleRow(std::uint8_t symbol, const Prize& prize)
{
    // Checked before the direction, so with count words for credits a pattern from the right gets
    // the same row as one from the left.
    if (const auto& words = design().countWords; words && words->forCredits)
        return create<CountWordRow>(this, symbol, prize.value, prize.count,
                                    CountWordRow::Pays::coins, *words);
    if (rightToLeft)
        return create<SingleRightToLeftPayTablePrizeRow>(this, symbol, prize.value, prize.count,
                                                         prize.scattered);
    // The class name is needed: the override would go through the rules and come back here without
    // end.
    return ZDPayTableDialog::createPayTableRowForSingle(symbol, prize.value, prize.count,
                                                        prize.scattered);
}

// --- multipliers

void DeclaredPayTable::createPayTableMultiplierRows(const Multipliers& multipliers)
{
    const paytable::MultiplierRows& declared = design().multipliers;
    Multipliers shown;
    Symbols all;
    std::map<int, Symbols> byValue;
    for (const auto& [symbol, multiplier] : multipliers) {
        // Counted before the limit is applied, so multipliers too small for a row are still seen.
        seenSoFar.largestMultiplier = std::max(seenSoFar.largestMultiplier, multiplier);
        if (multiplier < declared.atLeast)
            continue;
        shown[symbol] = multiplier;
        all.push_back(symbol);
        byValue[multiplier].push_back(symbol);
    }
    // A choice that matches none of these branches adds no rows. With 2 for one symbol and 3 for
    // two others, `together` makes one row that names the largest, `perValue` makes two, and
    // `listed` makes one with the last symbol and the text for "2 & 3".
    if (declared.rows == paytable::Multipliers::perSymbol)
        ZDPayTableDialog::createPayTableMultiplierRows(shown);
    else if (declared.rows == paytable::Multipliers::together)
        addRow(multiplierRow(all, seenSoFar.largestMultiplier));
    else if (declared.rows == paytable::Multipliers::perValue)
        for (const auto& [multiplier, symbols] : byValue)
            addRow(multiplierRow(symbols, multiplier));
    else if (declared.rows == paytable::Multipliers::listed && !all.empty())
        addRow(makeRow({.symbols = {all.back()}, .text = randomlyMultiplies(byValue)}));
}

Row* DeclaredPayTable::createPayTableRowForMultiplier(std::uint8_t symbol, int multiplier)
{
    return multiplierRow({symbol}, multiplier);
}

Row* DeclaredPayTable::multiplierRow(const Symbols& symbols, int multiplier)
{
    // A copy of the design's row, in which only the gaps are filled: a default text, these symbols
    // and this multiplier.
    paytable::Row row = design().multipliers.row;
    if (row.text.empty())
        row.text = "PAYTABLE_MULTIPLIES";
    if (!row.symbols && row.pictures.empty())
        row.symbols = symbols;
    if (!row.number)
        row.number = multiplier;
    return makeRow(row);
}

// --- rows that explain

Row* DeclaredPayTable::makeRow(const paytable::Row& declared)
{
    Row* row = contentOf(declared);
    if (!row)
        return nullptr;
    // Multiplies the scale that the content already has, while a width or height of 0 leaves the
    // content's own.
    scaleBy(row, declared.scale);
    takeOver(row->width, declared.width);
    takeOver(row->height, declared.height);
    row->centredOnPage = declared.centredOnPage;
    if (declared.place)
        row->requestedIndex = declared.place.of(*this);
    return row;
}

Row* DeclaredPayTable::contentOf(const paytable::Row& declared)
{
    // Each half is a full declared row and goes through `makeRow` itself. Only the first and the
    // last entry count.
    if (!declared.halves.empty())
        return create<ZDMergedPayTablePrizeRow>(this, makeRow(declared.halves.front()),
                                                makeRow(declared.halves.back()),
                                                declared.gap.get());
    // Only a text with a number is looked up and filled here. Without one it is passed on as it
    // is, which the row from `randomlyMultiplies` relies on, as its text is already complete.
    const std::string text = declared.number
        ? fillText(LocalizedString(declared.text), {declared.number.of(*this)})
        : declared.text;
    // A picture at the marker is enough to come here, even without symbols. What has neither
    // pictures nor text becomes an empty row, which can serve as a gap.
    if (declared.symbols || !declared.pictures.empty() || !declared.onMarker.name.empty())
        return picturesAndText(declared, text);
    if (text.empty())
        return create<ZDEmpyPaytableRow>(this);
    auto* row = create<ZDTextOnlyPayTablePrizeRow>(this, text);
    scaleBy(row->textLabel, declared.textScale);
    return row;
}

Row* DeclaredPayTable::picturesAndText(const paytable::Row& declared, const std::string& text)
{
    std::vector<Sprite*> sprites;
    for (const std::uint8_t symbol : declared.symbols ? declared.symbols.of(*this) : Symbols())
        for (int copy = 0; copy < declared.copies; ++copy)
            sprites.push_back(createSymbolSprite(symbol - 1));
    // Symbols without a sprite have to go before the next loop, which uses each pointer.
    std::erase(sprites, nullptr);
    // Applied before the pictures join the list, so it changes only symbols; pictures bring a
    // scale of their own.
    if (declared.symbolScale.get() != 0)
        for (Sprite* sprite : sprites)
            sprite->setScale(declared.symbolScale);
    for (const paytable::Picture& picture : declared.pictures)
        for (int copy = 0; copy < declared.copies; ++copy)
            sprites.push_back(spriteOf(picture));
    std::erase(sprites, nullptr);

    auto* row = create<ZDImageAndTextPayTablePrizeRow>(this, sprites, text);
    // Each sprite needs a badge of its own, as a node can have only one parent.
    for (const Sprite* sprite : sprites)
        if (Sprite* badge = spriteOf(declared.overSymbols)) {
            badge->setPosition(sprite->getPosition());
            // `arrange` scales the node that holds the badge by `symbolsScale`; this cancels it.
            // At 0.5 the badge is doubled here and ends at its own size.
            scaleBy(badge, 1 / declared.symbolsScale);
            row->getSymbols()->addChild(badge);
        }
    arrange(row, declared);
    row->addOnTextMarker(spriteOf(declared.onMarker), marker);
    return row;
}

Sprite* DeclaredPayTable::spriteOf(const paytable::Picture& picture) const
{
    if (picture.name.empty())
        return nullptr;
    // The name may lead to no sprite, so callers have to expect null here just as for a picture
    // without a name.
    Sprite* sprite = reelsNode->getGameSprite(titlePictureName(*reelsNode, picture.name), {});
    if (sprite) {
        sprite->setScale(picture.scale);
        sprite->setAnchorPoint(picture.anchor);
    }
    return sprite;
}

// --- placing

void DeclaredPayTable::addRowDivider(Vec2 position, Node* page)
{
    const auto& wide = design().wideDividers;
    // Counted before the search, so the first divider is number 1. The count goes on from page to
    // page, as nothing here resets it.
    ++rowDividerCount;
    const auto found = std::ranges::find_if(wide, [this](const paytable::WideDivider& each) {
        return each.number.of(*this) == rowDividerCount;
    });
    if (found == wide.end())
        return ZDPayTableDialog::addRowDivider(position, page);
    // A wide divider is centred on the box and takes only its height from `position`.
    Sprite* divider = getDivider({boxCenterX, position.y});
    divider->setScaleX(found->scale);
    page->addChild(divider);
}

void DeclaredPayTable::addColDivider(float x, Node* page)
{
    const paytable::ColumnDivider& line = design().columnDivider;
    // `level` is a share of the layout's height: 0.5 puts the divider's anchor halfway up.
    addUprightDivider({x, line.level * layoutSize().height}, line.anchor, line.scale, page);
}

int DeclaredPayTable::rowsPerColumn(int rowCount)
{
    const int declared = design().rowsPerColumn;
    // A design value of 0 or less leaves the choice to the base class, which goes by the number of
    // rows.
    return declared > 0 ? declared : ZDPayTableDialog::rowsPerColumn(rowCount);
}

// The same for each page, whatever its number.
int DeclaredPayTable::rowsForPage(int) { return design().rowsPerPage; }
