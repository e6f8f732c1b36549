/*
 * Builds a panel of pot names and amounts in segment displays. `addDigitalPots` adds one box to
 * the scene with the base picture and, through `addPot`, a name and an amount for each declared
 * pot. The amounts' text nodes come back in the order of the pots, and `DigitalPotBox` connects
 * them to the pots so that they follow every change.
 */
#include "titles/common/pots/DigitalPotBox.h"

#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/pots/PotBox.h"

namespace {

constexpr const char* font = "zd_f_digital80.fnt";
constexpr int nameCells = 5;

// Null means that the amount's label could not be made; the name is tried on its own before that.
NumericLabelSprite* addPot(stage::Node& box, const DigitalPotBoxDesign& design,
                           const DigitalPotBoxDesign::Pot& declared,
                           std::function<std::int64_t()> coins)
{
    const auto add = [&box](DigitalLabel* label, stage::Vec2 at, stage::Color color, float scale) {
        label->setPosition(at);
        label->setColor(color);
        label->setScale(scale);
        box.addChild(label);
    };
    if (auto* const name = stage::create<StringDigitalLabel>(font, nameCells, declared.name))
        add(name, declared.at, declared.color, design.nameScale);

    // Room for the separators as well: 11 digits need 10 / 3 = 3 of them, so the text is aligned
    // in 14 characters.
    const int width = design.digits + (design.digits - 1) / 3;
    const Formatter grouped = [width](std::int64_t value) {
        return alignRightText(labelFormatterWithSeparator(value), width);
    };
    auto* const amount = stage::create<NumericDigitalLabel>(font, design.digits, grouped, coins);
    if (!amount)
        return nullptr;
    // `amountAt` is an offset from the name, not a place in the scene. Without it the amount
    // stands `amountDown` below the name.
    const stage::Vec2 moved
        = declared.amountAt ? declared.amountAt->get() : stage::Vec2(0, -design.amountDown);
    add(amount, declared.at.get() + moved, design.amountColor,
        declared.amountScale.value_or(design.amountScale));
    // The inner text node, not the display around it, is what `followPots` stops and updates.
    return amount->getTextNode();
}

}

DigitalPotBoxDesign fiveDigitalPots(const std::string& base)
{
    // Also an offset from the name: 143 points to the right on a tablet, 52 on a phone.
    constexpr Place beside{{143, 0}, {52, 0}};
    // The four-letter names end in a space to fill the five cells of a name's display. The order
    // here is the pots' numbering, so mini is pot 0 and mega pot 4.
    return {.base = base,
            .pots = {{"mini ", {{698, 148}, {364, 65}}, {107, 225, 244}, beside},
                     {"minor", {{698, 183}, {364, 80}}, {255, 248, 11}, beside},
                     {"major", {{134, 148}, {126, 65}}, {156, 34, 186}, beside},
                     {"grand", {{134, 183}, {126, 80}}, {106, 214, 66}, beside},
                     {.name = "mega ",
                      .at = {{512, 183}, {284, 80}},
                      .color = {255, 0, 0},
                      .amountAt = Place{{0, -29}, {0, -13}},
                      .amountScale = Measure{0.55, 0.45}}},
            .nameScale = 0.3,
            .amountScale = 0.3,
            .amountColor = {255, 0, 0}};
}

std::vector<NumericLabelSprite*> addDigitalPots(const ZDReelsNode& title,
                                                const DigitalPotBoxDesign& design,
                                                const std::function<std::int64_t(int pot)>& amount)
{
    auto* const box = stage::create<stage::Node>();
    title.mainScene()->addChild(box, 0, "Jackpots Layer");
    // What the game has to say shows in front of the pots: of two with the same place in depth, the
    // one that got it last.
    ZDMessageWindow* const window = title.mainScene()->messageWindow();
    window->watcher = [box, window](bool isActive) {
        (isActive ? static_cast<stage::Node*>(window) : box)->setLocalZ(0);
    };
    // Anchored at the middle of its lower edge, which is what `design.y` measures.
    box->addChild(titlePicture(title, design.base, {layoutSize().width / 2, design.y}, {0.5f, 0}));
    std::vector<NumericLabelSprite*> amounts;
    // The lambda copies `amount` and `pot`, because the label goes on asking for its value after
    // this function has returned.
    for (int pot = 0; pot < std::ssize(design.pots); ++pot)
        amounts.push_back(addPot(*box, design, design.pots[pot], [=] { return amount(pot); }));
    return amounts;
}

DigitalPotBox::DigitalPotBox(Pots& pots, DigitalPotBoxDesign design)
    : Mechanism(pots.title()), pots(pots), design(std::move(design))
{
}

void DigitalPotBox::draw()
{
    const auto shown = [this](int pot) { return pots.shown(pot); };
    // A null amount may be passed on, since `followPots` ignores it.
    for (NumericLabelSprite* amount : addDigitalPots(reels, design, shown))
        followPots(pots, amount);
}
