/*
 * Puts a prize dialog together from what its getters name: pictures, subtitle, font, button, sound
 * and duration. init places the elements hidden and lists them; open starts the waits, after which
 * showElements pops them in and the coins begin. The end comes from the timer or a close, and the
 * callback for it runs at most once for each opening. Closing is a fade that a new open can still
 * call off. For that the actions carry two tags, one for the course and one for the fade.
 */
#include "slot/dialogs/celebrations/ZDCustomizableBonusWinDialog.h"

#include "game/ZumoraGame.h"
#include "slot/dialogs/celebrations/SpinningCoins.h"
#include "stage/actions/Actions.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/Nodes.h"
#include "ui/buttons/Buttons.h"
#include "ui/numbers/RampUpdateStrategy.h"
#include "ui/pictures/Images.h"
#include "ui/text/Labels.h"

#include <algorithm>

using namespace stage;
using design::middle;

namespace {

constexpr const char* rainTimer = "ZDCustomizableBonusWinDialog::dropPotCoin";
constexpr int courseTag = 1; // the waits for the showing, the coins and the end
constexpr int fadingTag = 2;

Sprite* pictureOf(TextureManager* sheet, const std::string& frame, Vec2 place, Vec2 anchor)
{
    Sprite* picture = GetImage(sheet, place, frame);
    // An empty sprite stands in for a missing picture, since the elements after it are placed by
    // its bounds.
    if (!picture)
        picture = create<Sprite>();
    picture->setPosition(place);
    picture->setAnchorPoint(anchor);
    return picture;
}

// From below, a little too far, to where it stands.
void jumpIn(Node* character)
{
    const auto up = [](float seconds, float tablet, float phone) {
        return moveBy(seconds, {0, pick(tablet, phone)});
    };
    // The way down and the steps up cancel out: -276 + 292 - 32 + 16 is 0, and so is -90 + 98 - 16
    // + 8 on a phone. Change one and the character no longer lands where it was placed.
    character->setPositionY(character->getPositionY() - pick(276.0f, 90.0f));
    character->runAction(
        sequence({wait(0.25f), show(), up(0.35f, 292, 98), up(0.1f, -32, -16), up(0.1f, 16, 8)}));
}

}

bool ZDCustomizableBonusWinDialog::init(TextureManager* titleSheet, const Prize& prize,
                                        const std::function<void()>& onEnd, float delay)
{
    if (!ZDDialog::init())
        return false;
    // Kept for open, as the waiting starts there and not at creation.
    showDelay = delay;
    endCallback = onEnd;
    backdropLayer->setOpacity(0);
    if (withCoins()) {
        coins = create<SpinningCoins>();
        addChild(coins);
    }
    boxRect = {{}, layoutSize()};
    addCharacter(titleSheet, getCharacterPath());
    // The order matters from here on: the title is placed by the base, the subtitle by the title,
    // the number by the base and the button by the number.
    addBase(titleSheet, getBasePath());
    addTitle(titleSheet, getTitlePath());
    addSubtitle(titleSheet, getSubtitleKey());
    addLabel(getLabelFont(), prize);
    addButton(titleSheet, getBtnPath(), getBtnAction());
    return true;
}

// Null is ignored, so a part that couldn't be made is left out. A node that has a parent already
// stays there.
void ZDCustomizableBonusWinDialog::addElement(Node* element)
{
    if (!element)
        return;
    element->setVisible(false);
    if (!element->getParent())
        addChild(element);
    shownElements.push_back(element);
}

Sprite* ZDCustomizableBonusWinDialog::addPicture(TextureManager* sheet, const std::string& frame,
                                                 Vec2 place)
{
    Sprite* picture = pictureOf(sheet, frame, place, middle);
    addElement(picture);
    return picture;
}

void ZDCustomizableBonusWinDialog::addCharacter(TextureManager* sheet, const std::string& path)
{
    if (path.empty())
        return;
    characterSprite = pictureOf(sheet, path, {boxCenterX, pick(750.0f, 310.0f)}, design::top);
    // Hidden here and kept out of shownElements, because it jumps in instead of popping in.
    characterSprite->setVisible(false);
    addChild(characterSprite);
}

void ZDCustomizableBonusWinDialog::addBase(TextureManager* sheet, const std::string& path)
{
    baseSprite = addPicture(sheet, path, {boxCenterX, 0.45f * boxRect.size.height});
}

void ZDCustomizableBonusWinDialog::addTitle(TextureManager* sheet, const std::string& path)
{
    const Rect base = baseSprite->getBoundingBox();
    // The title's middle lies on the upper edge of the base.
    titleSprite = addPicture(sheet, path, {base.center().x, base.maxY()});
}

void ZDCustomizableBonusWinDialog::addSubtitle(TextureManager*, const std::string& key)
{
    if (key.empty())
        return;
    subtitleLabel = GetLabel(key, design::condensedFont, pick(70.0f, 31.5f),
                             titleSprite->getPosition() - Vec2(0, pick(80.0f, 40.0f)),
                             titleSprite->getAnchorPoint(), Color::white);
    subtitleLabel->setShadow(Color::black, 255, {0, 2}, 0);
    addElement(subtitleLabel);
}

void ZDCustomizableBonusWinDialog::addLabel(const std::string& font, const Prize& prize)
{
    prizeLabel = create<NumericLabelSprite>(rollWithin(2));
    prizeLabel->setBitmapFont(font);
    prizeLabel->setSelector(prize);
    prizeLabel->setFormatter(ZumoraGame::fmt_num);
    prizeLabel->setPosition(baseSprite->getBoundingBox().center());
    prizeLabel->setAnchorPoint({0.5f, 0.75f});
    addElement(prizeLabel);
}

void ZDCustomizableBonusWinDialog::addButton(TextureManager* sheet, const std::string& path,
                                             const ButtonAction& action)
{
    // Without an action there is no button, and the dialog ends by its duration or by a call to
    // close.
    if (!action)
        return;
    actionButton = mkTextButton(
        sheet, prizeLabel->getPosition() - Vec2(0, pick(110.0f, 50.0f)), path, action, clickSound(),
        TextLine("DIALOG_BUTTON_COLLECT", design::condensedFont, pick(60.0f, 27.0f), {}),
        Color::white);
    if (actionButton)
        actionButton->setAnchorPoint(design::top);
    addElement(actionButton);
}

Node* ZDCustomizableBonusWinDialog::okButton() { return actionButton; }

void ZDCustomizableBonusWinDialog::open(Node* parent)
{
    // A second open is ignored, except during the fade: then the fade is stopped, the opacity
    // restored and the course started again.
    if (isOpen() && !closing)
        return;
    stopActionsByTag(fadingTag);
    setOpacity(255);
    closing = false;
    // callEndCallback looks at this again after the callback; finding it false, it knows that the
    // dialog was opened anew and leaves it open.
    endCallbackCalled = false;
    ZDDialog::open(parent);
    runAction(actionWithDelay(call([this] { showElements(); }), showDelay))->setTag(courseTag);
    // A duration of 0 means no end by itself. With a delay of 1 and a duration of 6, the elements
    // show at 1 s and the end comes at 7.
    if (const float duration = getCelebrationDuration(); duration != 0)
        runAction(actionWithDelay(call([this] { callEndCallback(); }), showDelay + duration))
            ->setTag(courseTag);
}

void ZDCustomizableBonusWinDialog::showElements()
{
    playSound(getSound());
    backdropLayer->runAction(fadeTo(0.2f, 200));
    for (Node* element : shownElements)
        popIn(element);
    if (characterSprite)
        jumpIn(characterSprite);
    if (coins)
        runAction(actionWithDelay(call([this] { startGeneratingCoins(); }), 0.25f))
            ->setTag(courseTag);
}

void ZDCustomizableBonusWinDialog::popIn(Node* element)
{
    const float scale = element->getScale();
    float finalScale = scale;
    // Measured before the scale is changed below. A number 1250 wide on a screen of 1000 settles
    // at 0.8 of its scale; the other elements return to their own.
    const float width = element->getBoundingBox().size.width;
    if (element == prizeLabel && width > 0)
        finalScale = element->getScaleY() * std::min(1.0f, screenArea().size.width / width);
    element->setScale(0.5f);
    element->runAction(sequence({show(), scaleTo(0.25f, 1.25f * scale), scaleTo(0.1f, 0.9f * scale),
                                 scaleTo(0.1f, finalScale)}));
}

void ZDCustomizableBonusWinDialog::startGeneratingCoins()
{
    // For two thirds of its time, so that the last ones have landed at the end.
    const int repeats = static_cast<int>(static_cast<double>(getCelebrationDuration()) / 0.03);
    schedule(
        rainTimer, [this](float) { dropPotCoin(); }, 0.02f, repeats);
}

void ZDCustomizableBonusWinDialog::dropPotCoin() { coins->tossOne(); }
void ZDCustomizableBonusWinDialog::stopGeneratingPotCoins() { unschedule(rainTimer); }

void ZDCustomizableBonusWinDialog::callEndCallback()
{
    // The first call sets the flag; a later one in the same opening returns here.
    if (std::exchange(endCallbackCalled, true))
        return;
    // Keeps the dialog alive if the callback lets go of it; the callback itself is copied, so it
    // may be replaced meanwhile.
    const Ref<Node> held(this);
    if (const auto ended = endCallback)
        ended();
    // Whatever its opener has closed or forgotten meanwhile; but he may have opened it anew.
    if (endCallbackCalled)
        close();
}

void ZDCustomizableBonusWinDialog::close()
{
    if (!isOpen() || std::exchange(closing, true))
        return;
    // After a close by any other way, the end callback must not come any more.
    endCallbackCalled = true;
    // Also drops a start of the coins that is still waiting; the next line stops those already
    // falling at intervals.
    stopActionsByTag(courseTag);
    stopGeneratingPotCoins();
    applyToHierarchy(this, [](Node* node) { node->setCascadeOpacity(true); });
    // The dialog stays open until the fade is over; only then does the base close it.
    runAction(sequence({fadeOut(0.5f), call([this] { Dialog::close(); })}))->setTag(fadingTag);
}
