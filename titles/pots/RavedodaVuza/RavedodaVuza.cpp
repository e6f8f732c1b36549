// Five pictures that also come marked "mini", "major" and "grand": a line of one mark wins that
// pot, whatever the pictures.

#include "slot/machine/paytable/PrizeRows.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "titles/common/Title.h"
#include "titles/common/pots/DigitalPotBox.h"
#include "titles/common/pots/PatternPots.h"
#include "ui/Design.h"
#include "ui/Distribute.h"

namespace {

using namespace stage;

// Twenty symbols make up five pictures in four versions each, a plain one and three with a mark,
// and the pots go by the marks. Most of the code is for the pay table: rows for the pots, and one
// of its own for the prize that takes any picture with any mark. The reels node just lists the
// symbols and joins the pots to their box and celebration. The paths below run from grand to mini,
// and a place in them also picks a row of the table.
constexpr const char* JackpotPaths[]
    = {"helpsymjackpotgrand", "helpsymjackpotmajor", "helpsymjackpotmini"};

TIP(ZDPAWFeature,
    {.name = "PAW.Feature", .width = {410, 190}, .y = {63, 28},
     .title = "otitlefeat", .titleAt = {{0, -13}, {0, -10}},
     .content = {Text{.key = "HOTTIP_PAW_FEATURE", .size = {48, 21.6}, .at = {{0, 59}, {0, 27}}}}})

// Any three of the pictures with any of the marks.
class ZDPAWFamilyPayTablePrizeRow: public AnyPayTablePrizeRow {
public:
    using AnyPayTablePrizeRow::init;
    // Has the base class build the row from the plain pictures, then adds a plus and the three
    // marks and makes room for them. If the base class fails, it stops there with nothing added.
    bool init(ZDPayTableDialog* dialog, std::int64_t value, int count)
    {
        // Each picture takes four numbers, the plain version first, so 1, 5, 9, 13 and 17 are
        // "pic1" to "pic5".
        if (!init(dialog, Symbols{1, 5, 9, 13, 17}, value, count, false))
            return false;
        width -= 40; // moves it off the dialog's edge
        addChild(text("+", {{118, 0}, {60, 0}}));
        Node* const jackpotIcons = addGroup();
        jackpotIcons->setPositionX(pick(140.0f, 71.0f) + room);
        std::vector<Node*> icons;
        for (int pot = 0; pot < std::ssize(JackpotPaths); ++pot) {
            icons.push_back(
                titlePicture(*dialog->getReelsNode(), JackpotPaths[pot], getSymbolPos(pot)));
            icons.back()->setScale(0.7f * paytable::usualScale);
            // The middle mark gets order 1 and lies over its two neighbours, which overlap it.
            jackpotIcons->addChild(icons.back(), pot % 2);
        }
        shiftHorizontallyTo(icons, {});
        // Shrunk and moved after the base class has filled it, to leave space for the marks.
        symbolsNode->setScale(0.75f);
        symbolsNode->setPositionX(symbolsNode->getPositionX() + pick(50.0f, 27.0f));
        return true;
    }

private:
    static constexpr Length room{.tablet = 32, .phone = 16}; // for the plus before the marks

    static Label* text(const std::string& key, Place place)
    {
        return makeText(key, place, {0.5f, 0.5f}, pick(50.0f, 28.0f));
    }

    // The count is ignored, since the text is for three. It is shrunk to a set width because
    // translations differ in length.
    Label* getTextLabel(int) override
    {
        Label* const any = text("PAYTABLE_PAW_ANY_3", {{-40, 0}, {-20, 0}});
        design::shrinkToFit(any, {pick(80.0f, 36.0f), 0});
        return any;
    }

    Vec2 getSymbolPos(int index) override
    {
        // Sets the pictures and the marks in a zigzag: index 0 is at (-21.5, 10), 1 at (-10, -10)
        // and 2 at (1.5, 10), all doubled on a tablet.
        return doubledOnTablet(
            {11.5f * static_cast<float>(index - 1) - 10, index % 2 == 0 ? 10.0f : -10.0f});
    }
};

// `place` does two jobs, as index into `JackpotPaths` and as place on the page, so the pots must
// come first in the table.
paytable::Row potRow(int place, const char* text)
{
    return {.pictures = {{.name = JackpotPaths[place], .scale = 0.33}}, .copies = 3, .text = text,
            .layout = paytable::Arranged::overText, .height = 120, .place = place};
}

class ZDRavedodaVuzaPayTableDialog: public DeclaredPayTable {
public:
    // A mix of five symbols is one mark on all five pictures. That prize is a pot, which `potRow`
    // already explains, so its usual row shows nothing.
    PAY_TABLE_DESIGN({.anyOf = {{.when = {.exactly = 5}, .show = Show::nothing},
                                {.show = Show::firstSymbol}},
                      .rows = {potRow(0, "PAYTABLE_PAW_AWARDS_GRAND"),
                               potRow(1, "PAYTABLE_PAW_AWARDS_MAJOR"),
                               potRow(2, "PAYTABLE_PAW_AWARDS_MINI"), {.place = 4}},
                      .rowsPerColumn = 5})

    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        // The four versions of one picture, or the five pictures with one mark, stay below six and
        // go to the base class. A larger mix gets the family row, which names its own symbols and
        // so isn't given these.
        if (symbols.size() < 6)
            return DeclaredPayTable::createPayTableRowForAny(symbols, value, count);
        return create<ZDPAWFamilyPayTablePrizeRow>(this, value, count);
    }
};

CELEBRATION(ZDPAWCelebrationNode,
            {.sound = "paw_jackpots_wesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {99, 43}, .labelUp = {20, 12},
             .youveWonAbove = {84, 36}, .coinsBelow = {118, 52}, .base = "bbase"})

class ZDRavedodaVuzaReelsNode: public DeclaredReelsNode<> {
public:
    // The order fixes the numbers: "pic3" is 9, and its mini, major and grand versions are 10, 11
    // and 12. The family row relies on the steps of four.
    TITLE_DESIGN({.symbols = {"pic1", "pic1mini", "pic1major", "pic1grand",
                              "pic2", "pic2mini", "pic2major", "pic2grand",
                              "pic3", "pic3mini", "pic3major", "pic3grand",
                              "pic4", "pic4mini", "pic4major", "pic4grand",
                              "pic5", "pic5mini", "pic5major", "pic5grand"},
                  .tunes = {3},
                  .tips = {tipOf<ZDPAWFeature>},
                  .payTable = payTableOf<ZDRavedodaVuzaPayTableDialog>,
                  .bigWin = notCelebrated})

    Pots pots{*this, {.count = 3, .totalBetsIn = "PotBases"}};
    DigitalPotBox box{pots, {}};
    PatternPots jackpots{pots, {.celebration = celebrationOf<ZDPAWCelebrationNode>}};
};
IN_CATALOGUE(ZDRavedodaVuzaReelsNode)

}
