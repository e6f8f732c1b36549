/*
 * Plays one pick of three on a single reel. `readSets` parses the possible prizes; for each picker
 * one set is drawn and dealt to the reel's three cells, and the items come into view once the reel
 * has slid. With one item to match, the first pick settles the prize, as credits or the pot, and
 * then the other two are shown faintly. Closing the picker leaves its prizes on the reel until the
 * title runs `hidePrizesAction`, which also brings the covered symbols back.
 */
#include "titles/bonus/DazadIdez/Picker.h"

#include "base/Strings.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/Flare.h"
#include "titles/common/art/PrizeText.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/pickers/MatchItemContent.h"
#include "titles/common/pots/Pots.h"

using namespace stage;

namespace {

const Flare explosion{.frames = "lu_a_explosion_%02d.png", .run = {1, 14, 12}, .z = 13};
constexpr float othersShow = 0.8f; // seconds after the explosion has begun
constexpr float explosionTime = 1.25f;

class ZDLUPickerItemContent: public MatchItemContent {
public:
    using Node::init;
    // Without coins it hides the pot.
    bool init(ZDReelsNode& title, const std::string& colour, std::optional<std::int64_t> coins);

    Rect clickableArea() override { return base->getBoundingBox(); }
    void begin() override;
    void fadeIn(float) override {}
    void fadeOut(float) override { fadeLure(glow, 0); }
    FiniteTimeAction* firstAction() override { return wait(0.1f); }
    FiniteTimeAction* secondAction() override;
    void open() override;
    FiniteTimeAction* hidePrizeAction(float seconds);

private:
    ZDReelsNode* reels = nullptr;
    // Children.
    Sprite* base = nullptr;
    Sprite* moneyIcon = nullptr;
    Sprite* glow = nullptr;
    Node* prize = nullptr;
};

bool ZDLUPickerItemContent::init(ZDReelsNode& title, const std::string& colour,
                                 std::optional<std::int64_t> coins)
{
    if (!Node::init())
        return false;
    reels = &title;
    base = addUnseen(title, "specialbase" + colour);
    moneyIcon = addUnseen(title, "specialmoneyicon" + colour);
    glow = addUnseen(title, "specialglow" + colour);
    glow->setBlend(Blend::Additive);
    addChild(prize = create<Node>());
    prize->setCascadeOpacity(true);
    // Unseen until it is picked, when `secondAction` makes it grow, or until `open` sets its size
    // at once.
    prize->setScale(0);
    // Tests whether there is a number, not its value: a prize of 0 still shows as "0".
    if (!coins)
        prize->addChild(titlePicture(title, "specialjackpot" + colour));
    else
        PrizeText{.text = std::to_string(*coins), .font = "specialfont" + colour,
                  .maxWidth = 0.85f * base->getContentSize().width}.addTo(prize, title);
    return true;
}

void ZDLUPickerItemContent::begin()
{
    // Rows appear one after another: row 0 at once, row 1 after 0.2 seconds, row 2 after 0.4.
    const float delay = 0.2f * row();
    // The reel's symbol fades out beneath the item; `hidePrizeAction` has to bring it back, or the
    // reel would keep a hole.
    runAction(sequence({wait(delay),
                        together({on(coveredSymbol(), fadeTo(0.1f, 0)), on(base, fadeTo(0.2f, 255)),
                                  on(moneyIcon, fadeTo(0.2f, 255))})}));
    lureWith(glow, delay,
             sequence({stage::fadeIn(0.4f), wait(0.1f), stage::fadeOut(0.1f), wait(0.2f)}));
}

FiniteTimeAction* ZDLUPickerItemContent::secondAction()
{
    const auto explode = [this] {
        explosion.show(*reels, getItem()->getPosition());
        playTitleSound(*reels, "lu_symbol_explosion.caf");
    };
    const float size = pick(1.0f, 0.8f);
    // The prize swells past its size and settles: with `size` 0.8 it goes to 0.96, 0.72 and 0.8.
    // It starts 0.4 seconds after the explosion, which covers the change from the money icon.
    return together(
        {on(moneyIcon, fadeTo(0.5f, 0)),
         on(prize, sequence({wait(0.45f), scaleTo(0.25f, 1.2f * size), wait(0.1f),
                             scaleTo(0.1f, 0.9f * size), scaleTo(0.05f, size)})),
         sequence({wait(0.05f), call(explode)})});
}

void ZDLUPickerItemContent::open()
{
    // For the items that weren't picked: no explosion, and half opacity to set them apart from the
    // prize won.
    moneyIcon->setVisible(false);
    prize->setScale(pick(1.0f, 0.8f));
    prize->setOpacity(0);
    runAction(together({on(base, fadeTo(0.2f, 128)), on(prize, fadeTo(0.2f, 128))}));
}

FiniteTimeAction* ZDLUPickerItemContent::hidePrizeAction(float seconds)
{
    // The money icon needs no fade here, as both ways of opening an item have already hidden it.
    return together({on(base, fadeTo(seconds, 0)), on(prize, fadeTo(seconds, 0)),
                     on(coveredSymbol(), fadeTo(seconds, 255))});
}

}

PrizeSets<int> ZDLUBonusPicker::readSets(const Definition& bonus)
{
    const auto prizeOf = [](const std::string& item) {
        // "J..." stands for the pot, anything else for a number of total bets. Negative numbers
        // become 0, so that "-1" can't be taken for `Jackpot`.
        return item.starts_with('J') ? Jackpot : std::max(utils::atoi(item), 0);
    };
    return readPrizeSets(bonus, "prizes", 3).map([&](const auto& set) { return set.map(prizeOf); });
}

bool ZDLUBonusPicker::init(WithPicker* companion, Table given)
{
    table = std::move(given);
    return init(companion);
}

// Each prize is a kind of its own.
void ZDLUBonusPicker::readConfig()
{
    const Weighted<int>& set = table.sets->draw();
    std::vector<Prize> dealt;
    // Giving each prize its own kind lets a single item make the match. A set of J, 10 and 25 is
    // dealt as kinds 0, 1 and 2 with values -1, 10 and 25, and the drawn index names the kind to
    // win.
    for (int kind = 0; kind < set.size(); ++kind)
        dealt.push_back({kind, set.values[kind]});
    deal(dealt, set.drawIndex());
}

std::vector<Cell> ZDLUBonusPicker::cells() const
{
    return {cellAt(table.reel, 3), cellAt(table.reel, 2), cellAt(table.reel, 1)};
}

ZDPickerItemContent* ZDLUBonusPicker::createContent(Cell, const Prize& prize)
{
    const std::int64_t bet = getReelsNode().getSlot()->totalBet();
    // The pot's -1 must not be multiplied by the bet, so it is passed as no number at all; a prize
    // of 25 at a bet of 40 shows 1000.
    return create<ZDLUPickerItemContent>(
        getReelsNode(), JackpotColors[table.reel],
        prize.value == Jackpot ? std::nullopt : std::optional(prize.value * bet));
}

void ZDLUBonusPicker::open()
{
    // The base opens only when the reel has come to rest, so that the items cover the symbols in
    // their final places.
    table.nudge([this] { MatchPicker::open(); });
}

void ZDLUBonusPicker::decideMatch(ZDPickerItem* last)
{
    // The dealt value comes back as the item's multiplier. A pot is taken into `owed`; other
    // prizes are owed as the item's credits.
    if (last->getMultiplier() == Jackpot)
        table.pots->take(table.reel, owed);
    else
        owe(last->credits());
}

void ZDLUBonusPicker::matched(ZDPickerItem* last)
{
    // The others open 0.8 seconds after the match and the picker finishes at 1.25, which leaves
    // 0.45 seconds for their fade of 0.2.
    after(othersShow, [this, last] {
        table.revealed(last->toWorld({}));
        for (ZDPickerItem* item : closedItems())
            item->open();
    });
    after(explosionTime, [this] { finish(); });
}

void ZDLUBonusPicker::close()
{
    after(0.3f, [this] { bonusPickerClosed(); });
}

FiniteTimeAction* ZDLUBonusPicker::hidePrizesAction(float seconds)
{
    ActionList fades;
    for (ZDPickerItem* item : items)
        fades.push_back(
            static_cast<ZDLUPickerItemContent*>(item->getContent())->hidePrizeAction(seconds));
    return together(fades);
}
