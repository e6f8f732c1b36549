#pragma once

#include "titles/common/art/Measure.h"
#include "titles/common/symbols/WhichSymbols.h"

#include <concepts>
#include <cstdint>
#include <functional>
#include <limits>
#include <optional>
#include <string>
#include <vector>

class DeclaredPayTable;

// What a title's pay table does otherwise than the common one, as its design sheet says it. Every
// field may be left out; those that are named stand in the order of this file.
//
//     PAY_TABLE(ZDSomePayTableDialog,
//               {.anyOf = {{.when = {.atLeast = 4}, .show = Show::firstSymbol}},
//                .multipliers = noMultiplierRows,
//                .rows = {{.symbols = {1, 2, 3}, .text = "PAYTABLE_SOME_WILDS",
//                          .layout = Arranged::overText, .height = 120},
//                         {.text = "PAYTABLE_ALL_WAYS_3x3"}}})
//
// The macro, and how to override what can't be declared, are in DeclaredPayTable.h.
namespace paytable {

using Symbols = std::vector<std::uint8_t>;

// At which a row shows a symbol's picture.
constexpr Measure usualScale{0.35, 0.434};

// Written down, or worked out when its row is made: by one of the functions below or by any other
// of their kind, which reaches the title through `table.getReelsNode()`.
template<class T>
class Worked {
public:
    Worked() = default;
    Worked(T value): work([value](const DeclaredPayTable&) { return value; }) {}
    template<std::invocable<const DeclaredPayTable&> Function>
    Worked(Function function): work(std::move(function))
    {
    }

    explicit operator bool() const { return work != nullptr; }
    T of(const DeclaredPayTable& table) const { return work(table); }

private:
    std::function<T(const DeclaredPayTable&)> work;
};

struct ShownSymbols: Worked<Symbols> {
    using Worked::Worked;
    ShownSymbols(std::initializer_list<std::uint8_t> ids): Worked(Symbols(ids)) {}
    ShownSymbols() = default;
};

// Symbols.
Symbols firstWild(const DeclaredPayTable& table); // of the reels node's `wildSymbols`
Symbols bonusSymbol(const DeclaredPayTable& table);
Symbols scatterOfPrizes(const DeclaredPayTable& table); // of the last scattered prize
// Numbers.
std::int64_t largestMultiplier(const DeclaredPayTable& table);
std::int64_t mostFreeSpins(const DeclaredPayTable& table); // that one prize gives
// A place.
int beforeLastRow(const DeclaredPayTable& table); // of those made so far

// -- Rows of prizes.

// Which prizes: those of which all that is filled in holds. The symbols are those that the row
// would show, so without wilds unless all are wild.
struct PrizeTest {
    // So many symbols.
    int exactly = 0;
    int atLeast = 0;
    int atMost = std::numeric_limits<int>::max();
    Symbols withOneOf{};
    bool firstIsWild = false;
    bool scattered = false;
    int countAbove = 0; // it pays for more matches than these
};

enum class Show {
    usual, // so many of a symbol; "any" of several
    nothing,
    firstSymbol, // so many of that one
    lastSymbol,
    split, // the count as a word, and the first symbol once
};

// The first rule whose test a prize passes says how it shows; without one it shows as usual.
struct PrizeRule {
    PrizeTest when{};
    Show show = Show::usual;
    Symbols instead{}; // these symbols stand for the prize's own
    WhichSymbols without{}; // these are left out first
    bool withoutDashes = false;
    Measure height{};
};

// How the symbols of an "any" row lie.
struct AnyOfLayout {
    stage::Vec2 spread{1, 1}; // times their usual places
    // Or a zigzag of its own for rows of so many symbols, in points of a phone.
    struct Zigzag {
        unsigned atLeast = 3;
        unsigned atMost = std::numeric_limits<unsigned>::max();
        float step = 0; // to the right
        float first = 0; // the y of the first, third and so on
        float second = 0;
    };
    std::vector<Zigzag> zigzags{};
};

// "Five", a large symbol, the prize: for machines of six reels.
struct CountWordRows {
    bool forCredits = true; // all prizes of one symbol
    std::string freeGamesText{}; // with it bonus prizes too; it takes their first argument
    Length freeGamesX{.tablet = 120, .phone = 60}; // or behind a symbol that reaches further
    float symbolScale = 1.4f;
};

// -- Rows that explain.

// A frame of the title's sheet: "wild" is "%s_s_wild.png" with its short code; a name with an
// extension stands as it is.
struct Picture {
    std::string name{};
    Measure scale = 1;
    stage::Vec2 anchor{0.5f, 0.5f};
};

enum class Arranged {
    besideText, // as they stood before any scaling
    nextToText, // anew after it, with the gap
    overText,
    onMarker, // where the text has its "|"
};

// Symbols or pictures with a text, or a text alone. With neither it only keeps a place free.
struct Row {
    ShownSymbols symbols{};
    std::vector<Picture> pictures{}; // after the symbols
    int copies = 1; // of each
    std::string text{}; // a key
    Worked<std::int64_t> number{}; // for the text's "%d"

    Measure symbolScale{}; // of each symbol, in place of `usualScale`
    Measure symbolsScale = 1; // of all symbols and pictures together
    Measure textScale = 1;
    Measure scale = 1; // of the whole row

    Arranged layout = Arranged::besideText;
    Measure gap{}; // between symbols and text; or between the halves
    char lineMarker = 0; // the symbols stand on the text's line that has it
    Picture onMarker{}; // one more picture, where the text has its "|"
    Picture overSymbols{}; // a badge on each of them
    std::vector<Row> halves{}; // in place of all the above but the gap: two rows side by side

    Measure width{}; // 375 with symbols, 145 without; it moves the row, by half the difference
    Measure height{}; // 80
    bool centredOnPage = false; // mind that it stands in the first of two columns
    Worked<int> place{}; // from 0, among the rows made before it; else it follows them
};

// A row for each prize that starts a bonus. Its symbol and number are the prize's, unless the row
// names its own.
struct BonusRows {
    Row row{}; // none without a text
    std::string textForTwo{}; // for a prize of two symbols
    bool oneSymbol = false; // else as many as the prize needs
    bool lastArgument = false; // the number is the bonus's last argument, not its first
};

enum class Multipliers {
    perSymbol,
    perValue, // all symbols of one multiplier, from the lowest multiplier up
    together, // one row, also without any symbol
    listed, // one row of its own look: the last symbol, and "randomly multiplies by 2, 3 & 5"
    none,
};

// Symbols and number are those of the multiplier, unless the row names its own; the text is
// "PAYTABLE_MULTIPLIES" unless it names another.
struct MultiplierRows {
    Multipliers rows = Multipliers::perSymbol;
    int atLeast = 0; // symbols that multiply by less are left out
    Row row{};
};

extern const MultiplierRows noMultiplierRows;

// -- Dividers.

// The line between the columns, which gives way to rows that are centred on the page.
struct ColumnDivider {
    Measure level = 0.5; // of the layout's height
    // Of the picture before it is stood upright: x goes along the line.
    stage::Vec2 anchor{0.5f, 0.5f};
    stage::Vec2 scale{1.5f, 2};
};

// A row's divider that stands in the middle of the page.
struct WideDivider {
    Worked<int> number{}; // from 1, over all pages
    float scale = 2.15f;
};

}

struct PayTableDesign {
    WhichSymbols wilds{.startingWith = {"W"}};

    // Prizes of one symbol, and of any of several.
    std::vector<paytable::PrizeRule> singles{};
    std::vector<paytable::PrizeRule> anyOf{};
    paytable::AnyOfLayout anyOfLayout{};
    std::optional<paytable::CountWordRows> countWords{};
    bool bothWays = false; // patterns whose names start with "<" show from right to left
    bool scatterRowsFirst = false; // for three, two and one of them
    paytable::BonusRows bonus{};
    paytable::MultiplierRows multipliers{};
    Measure prizeRowHeight{}; // of those of the rows above that have none of their own

    // Made before and after those, in their order.
    std::vector<paytable::Row> rowsBefore{};
    std::vector<paytable::Row> rows{};

    paytable::ColumnDivider columnDivider{};
    std::vector<paytable::WideDivider> wideDividers{};
    int rowsPerColumn = 0; // 0: all of up to six, else half of them
    int rowsPerPage = 14;
};
