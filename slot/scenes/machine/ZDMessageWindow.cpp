/*
 * Runs a one-line display by chaining actions on its label. `mkActionMsg()` turns a text and a
 * style into a single way in or out; the public methods join these with pauses, and `play()`
 * replaces whatever ran before. The chains end in `idleLoop()`, which fetches the next message and
 * starts a new chain, so the display keeps itself going until there is nothing to say. The actions
 * get at the label through `getMessage()` and `showMessage()`.
 */
#include "slot/scenes/machine/ZDMessageWindow.h"

#include "slot/scenes/labels/DigitalLabel.h"
#include "slot/scenes/labels/ZDBlinkDigitalLabelAction.h"
#include "slot/scenes/machine/SlidingText.h"
#include "ui/Layout.h"
#include "ui/pictures/Boxes.h"
#include "ui/text/LabelText.h"

#include <algorithm>

namespace {

// Seconds for a character to pass.
constexpr float idlePace = 0.1f;
// A text of 10 characters in a width of 20 takes 15 steps to the middle: 0.375 seconds at this
// pace, 1.5 at the idle one.
constexpr float activePace = 0.025f;
constexpr float clearPace = 0.01f;

constexpr float blinkTime = 1;
constexpr int blinks = 3;
constexpr float timeBetweenIdleMessages = 10;
constexpr float greetingTime = 5;

}

ZDMessageWindow::ZDMessageWindow() = default;
ZDMessageWindow::~ZDMessageWindow() = default;

bool ZDMessageWindow::init(const std::string& font, int width, stage::Color color, float scale)
{
    if (!Node::init())
        return false;
    setName("Message Window");
    this->width = width;
    label = stage::create<StringDigitalLabel>(font, width, "");
    label->setScale(scale);
    label->setColor(color);
    label->setPosition(0, pick(-3.0f, -1.5f));

    TextureManager* const sheet = TextureManager::textureManagerWithAsset("zd_t_ibar_and_buttons");
    addChild(sheet->getBatchNode());
    const float boxWidth = 1.05f * static_cast<float>(label->width());
    mkBoxWithSides(sheet, {}, boxWidth, "zd_s_msgc.png", "zd_s_msgl.png", true, true);
    addChild(label);

    // Both actions are kept in references and used again for later messages. `clearAction` gets
    // its real count in `mkClearMsg()` before each use.
    blinkAction = stage::create<ZDBlinkDigitalLabelAction>(blinkTime, blinks);
    blinkAction->addTarget(label);
    clearAction = stage::create<ZDSlideOutMessage>(width, clearPace, this, width);
    return true;
}

void ZDMessageWindow::showActiveMessage(const std::string& text, TransitionStyle style,
                                        float seconds)
{
    showActiveMessages({text}, style, seconds);
}

void ZDMessageWindow::showActiveMessages(const std::vector<std::string>& texts,
                                         TransitionStyle style, float seconds)
{
    tellWatcher(true);
    // The clearing step is measured against the text on display now, so the list has to be built
    // right before it is played. An empty `texts` just clears the display and returns to the idle
    // messages.
    stage::ActionList steps{mkClearMsg()};
    for (const std::string& text : texts) {
        steps.push_back(mkActiveActionMsg(text, style, 0));
        steps.push_back(stage::wait(seconds));
        steps.push_back(mkActiveActionMsg({}, style, width));
    }
    steps.push_back(mkNextIdleLoop());
    play(steps);
}

void ZDMessageWindow::clear(float delay)
{
    // With an empty text `BlinkOut` becomes a plain slide out, so the text leaves without
    // blinking.
    label->runAction(stage::sequence(
        {stage::wait(delay), mkActiveActionMsg({}, BlinkOut, width), mkNextIdleLoop()}));
}

void ZDMessageWindow::tellWatcher(bool isActive) const
{
    if (watcher)
        watcher(isActive);
}

void ZDMessageWindow::idleLoop()
{
    const bool isAsking = !request.empty();
    tellWatcher(isAsking);
    // A request goes before the source, which isn't even asked then. With neither, the loop ends
    // here and nothing starts it again until `idleLoop()` is next called.
    std::string message = request;
    if (!isAsking && messageSource)
        message = messageSource();
    if (message.empty())
        return;
    // The watcher hears false once the text has left, so a request counts as active only while it
    // is on display, not during the 10 seconds after it.
    play({mkIdleActionMsg(message, Slide, 0), mkIdleActionMsg({}, Slide, width),
          stage::call([this] { tellWatcher(false); }), stage::wait(timeBetweenIdleMessages),
          mkNextIdleLoop()});
}

void ZDMessageWindow::greet(const std::string& text)
{
    play({mkIdleActionMsg(text, Slide, 0), stage::wait(greetingTime),
          mkIdleActionMsg({}, Slide, width), stage::wait(timeBetweenIdleMessages),
          mkNextIdleLoop()});
}

void ZDMessageWindow::reset() { label->stopAllActions(); }

void ZDMessageWindow::play(const std::vector<stage::FiniteTimeAction*>& steps)
{
    // Stops the running chain first, so that two chains never move the same label.
    reset();
    label->runAction(stage::sequence(steps));
}

stage::FiniteTimeAction* ZDMessageWindow::mkNextIdleLoop()
{
    // Has to be the last step of a chain: `idleLoop()` calls `play()`, which stops the chain that
    // it was called from.
    return stage::call([this] { idleLoop(); });
}

std::string ZDMessageWindow::getMessage() { return label->value(); }
void ZDMessageWindow::showMessage(const std::string& text) { label->setValue(text); }

stage::FiniteTimeAction* ZDMessageWindow::mkActionMsg(const std::string& text,
                                                      TransitionStyle style, int count,
                                                      float timePerCharacter)
{
    // What the display can't show would push the rest out of the middle.
    const std::string shown = stringByRemovingCharsNotDefined(text, label->getTextNode());
    // An empty text would get only half the width, 10 steps of 20, which is why the ways out pass
    // the full width as their count.
    if (count == 0)
        count = getMsgWinInCount(shown);
    // Lambdas, so that only the actions that the chosen style needs are created.
    const auto show = [&] { return stage::create<ZDShowMessage>(shown, width, this); };
    const auto hide = [&] { return stage::create<ZDHideMessage>(this); };
    const auto slideIn = [&] {
        return stage::create<ZDSlideInMessage>(shown, count, timePerCharacter, this, width);
    };
    const auto slideOut
        = [&] { return stage::create<ZDSlideOutMessage>(count, timePerCharacter, this, width); };
    stage::FiniteTimeAction* const blink = blinkAction.get();
    // Asks the text as given, not `shown`: one that loses all its characters to the font still
    // counts as coming.
    const bool comes = !text.empty();
    switch (style) {
    // The cast gives both branches of the conditional one type, which two different action classes
    // wouldn't have.
    case Instant: return comes ? show() : static_cast<stage::FiniteTimeAction*>(hide());
    case BlinkOut: return comes ? stage::sequence({blink, hide()}) : slideOut();
    case InstantBlink:
        return comes ? stage::sequence({show(), blink}) : stage::sequence({blink, hide()});
    case Slide:
        return comes ? stage::sequence({slideIn(), blink}) : stage::sequence({blink, slideOut()});
    }
    // Reached only with a value outside the enum.
    return nullptr;
}

stage::FiniteTimeAction* ZDMessageWindow::mkIdleActionMsg(const std::string& text,
                                                          TransitionStyle style, int count)
{
    return mkActionMsg(text, style, count, idlePace);
}

stage::FiniteTimeAction* ZDMessageWindow::mkActiveActionMsg(const std::string& text,
                                                            TransitionStyle style, int count)
{
    return mkActionMsg(text, style, count, activePace);
}

stage::FiniteTimeAction* ZDMessageWindow::mkClearMsg()
{
    if (clearStyle == Instant)
        return stage::create<ZDHideMessage>(this);
    const std::string shown = getMessage();
    // Blanks don't count, neither the padding nor those between words: "  HI ALL  " gives 10 - 5 =
    // 5 steps.
    clearAction->setCount(
        static_cast<int>(shown.size() - std::count(shown.begin(), shown.end(), ' ')));
    return clearAction.get();
}

int ZDMessageWindow::getMsgWinInCount(const std::string& text) const
{
    return stepsToMiddle(text, width);
}
