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

}

DigitalPotBox::DigitalPotBox(Pots& pots, DigitalPotBoxDesign design)
    : Mechanism(pots.title()), pots(pots), design(std::move(design))
{
}

void DigitalPotBox::draw()
{
    box = stage::create<stage::Node>();
    reels.mainScene()->addChild(box, design.z, "Jackpots Layer");
    box->addChild(titlePicture(reels, design.base, {layoutSize().width / 2, design.y}, {0.5f, 0}));
    for (int pot = 0; pot < std::ssize(design.pots); ++pot)
        addPot(pot, design.pots[pot]);
}

void DigitalPotBox::addPot(int pot, const DigitalPotBoxDesign::Pot& declared)
{
    const auto add = [this](DigitalLabel* label, stage::Vec2 at, stage::Color color, float scale) {
        label->setPosition(at);
        label->setColor(color);
        label->setScale(scale);
        box->addChild(label);
    };
    if (auto* const name = stage::create<StringDigitalLabel>(font, nameCells, declared.name))
        add(name, declared.at, declared.color, design.nameScale);

    const Formatter grouped
        = [width = design.digits + (design.digits - 1) / 3](std::int64_t coins) {
              return alignRightText(labelFormatterWithSeparator(coins), width);
          };
    if (auto* const amount = stage::create<NumericDigitalLabel>(
            font, design.digits, grouped, [this, pot] { return pots.shown(pot); })) {
        const stage::Vec2 moved
            = declared.amountAt ? declared.amountAt->get() : stage::Vec2(0, -design.amountDown);
        add(amount, declared.at.get() + moved, design.amountColor,
            declared.amountScale.value_or(design.amountScale));
        followPots(pots, amount->getTextNode());
    }
}
