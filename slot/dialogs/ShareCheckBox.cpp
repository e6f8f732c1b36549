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

ShareCheckBox::~ShareCheckBox() { stage::events().remove(listener.get()); }

bool ShareCheckBox::init(TextureManager* sheet, const std::string& captionKey, float fontSize)
{
    if (!Node::init())
        return false;
    Builder row(this, sheet);
    ticked = row.add(Picture{.frame = "zd_b_dcheckbox_d.png", .anchor = bottomLeft});
    empty = row.add(Picture{.frame = "zd_b_dcheckbox_u.png", .anchor = bottomLeft});
    Node* caption = row.add(
        Text{.key = captionKey, .anchor = right, .size = both(fontSize), .color = captionColor});
    const float end = 0.51f * (ticked->getContentSize().width + caption->getContentSize().width);
    ticked->setPositionX(-end);
    empty->setPositionX(-end);
    caption->setPosition(end, ticked->getBoundingBox().center().y);

    AddInvisibleBtn(
        this, [this](ButtonSprite*) { toggleShareStories(); },
        ticked->getBoundingBox().unitedWith(caption->getBoundingBox()), noSound);
    listener = stage::events().listen("Config.shareStories", [this](void*) { updateCheckBox(); });
    updateCheckBox();
    return true;
}

void ShareCheckBox::updateCheckBox()
{
    ticked->setVisible(Config::getInstance().shareStories());
    empty->setVisible(!ticked->isVisible());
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
    if (rule == tickedEveryTime || (rule == tickedAtFirst && !std::exchange(firstIsPast, true)))
        Config::getInstance().setShareStories(true);
}
