/*
 * Shows an option kept in Config as two pictures in the same place, one of them visible, with a
 * caption beside them. A touch changes only Config; the pictures follow through the listener, so a
 * change made elsewhere shows here too. The tuning can turn the option on in the same way, before
 * a player has touched anything.
 */
#include "slot/dialogs/ShareCheckBox.h"

#include "game/ZumoraGame.h"
#include "remote/Defaults.h"
#include "shell/Config.h"
#include "shell/SoundManager.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/buttons/Buttons.h"

#include <utility>

using namespace design;

namespace {

const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");

constexpr stage::Color captionColor{128, 128, 196};

// What the tuning can ask for; any other value leaves the option to the player.
constexpr int tickedAtFirst = 1;
constexpr int tickedEveryTime = 2;

}

// The listener's function holds this node's bare pointer, so it must not outlive the node.
ShareCheckBox::~ShareCheckBox() { stage::events().remove(listener.get()); }

bool ShareCheckBox::init(TextureManager* sheet, const std::string& captionKey, float fontSize)
{
    if (!Node::init())
        return false;
    Builder row(this, sheet);
    shareOnImage = row.add(Picture{.frame = "zd_b_dcheckbox_d.png", .anchor = bottomLeft});
    shareOffImage = row.add(Picture{.frame = "zd_b_dcheckbox_u.png", .anchor = bottomLeft});
    shareLabel = row.add(
        Text{.key = captionKey, .anchor = right, .size = both(fontSize), .color = captionColor});
    // Half the row, with 2% of both widths left as the gap: a box of 40 and a caption of 160 give
    // 102, so the box ends at -62 and the caption begins at -58.
    const float end
        = 0.51f * (shareOnImage->getContentSize().width + shareLabel->getContentSize().width);
    shareOnImage->setPositionX(-end);
    shareOffImage->setPositionX(-end);
    shareLabel->setPosition(end, shareOnImage->getBoundingBox().center().y);

    listener = stage::events().listen("Config.shareStories", [this](void*) { updateCheckBox(); });
    // The listener hears only later changes, so the first state is set by hand.
    updateCheckBox();
    return true;
}

void ShareCheckBox::addTouchButton(stage::Node* owner) const
{
    stage::Rect row = shareOnImage->getBoundingBox().unitedWith(shareLabel->getBoundingBox());
    // The boxes are in this node's coordinates; adding its position gives those of its parent,
    // which the owner has to share.
    row.origin += getPosition();
    row.size.width += shareLabel->getContentSize().width;
    AddInvisibleBtn(
        owner, [](ButtonSprite*) { toggleShareStories(); }, row, noSound);
}

void ShareCheckBox::updateCheckBox()
{
    shareOnImage->setVisible(Config::getInstance().shareStories());
    shareOffImage->setVisible(!shareOnImage->isVisible());
}

void ShareCheckBox::toggleShareStories()
{
    Config& options = Config::getInstance();
    options.setShareStories(!options.shareStories());
    options.writeConfig();
    playSound(clickSnd);
}

void ShareCheckBox::tickAsTheTuningSays(bool& firstIsPast)
{
    Defaults& tuning = Defaults::getInstance();
    const int rule = ZumoraGame::getInstance().moneySpent() > 0
        ? tuning.fbShareDefaultsConfigForSpenders()
        : tuning.fbShareDefaultsConfig();
    // The flag is spent only under the rule for the first time; the exchange sets it and returns
    // what it was.
    if (rule == tickedEveryTime || (rule == tickedAtFirst && !std::exchange(firstIsPast, true)))
        Config::getInstance().setShareStories(true);
}
