#pragma once

#include "slot/scenes/machine/MessageActions.h"
#include "stage/Node.h"

#include <functional>
#include <vector>

class StringDigitalLabel;
class ZDBlinkDigitalLabelAction;

// The line of text on a machine. While nothing happens it asks its source for one message after the
// other; whatever the game has to say takes its place at once, and the idle messages go on after
// that. Texts are those that the player reads, not their keys.
class ZDMessageWindow: public stage::Node, public ShowMessageProtocol {
public:
    // How a text comes and how it goes again.
    enum TransitionStyle {
        Instant, // at once
        BlinkOut, // blinks and is gone
        InstantBlink, // at once; blinks before and after it is read
        Slide, // slides in, blinks, and slides out
    };

    // Seconds in which a short text has come and been read.
    static constexpr float readingTime = 1.5f;

    ZDMessageWindow();
    ~ZDMessageWindow() override;
    using Node::init;
    bool init(const std::string& font, int width, stage::Color color, float scale);

    // The idle messages end when it has none.
    std::function<std::string()> messageSource;
    // What the player is asked to do: as long as there is something, it takes the idle messages'
    // turns, and is as active as the first time.
    std::string request;
    // Told whenever an active message comes, and when the idle ones go on.
    std::function<void(bool isActive)> watcher;
    // How what stands there makes room for an active message: it slides away, or, when `Instant`,
    // is just replaced.
    TransitionStyle clearStyle = Slide;

    // Each text stays for so many seconds after it has come.
    void showActiveMessage(const std::string& text, TransitionStyle style, float seconds);
    void showActiveMessages(const std::vector<std::string>& texts, TransitionStyle style,
                            float seconds);
    // After a while the text leaves and the idle messages begin.
    void clear(float delay);
    void idleLoop();
    // Before the idle messages.
    void greet(const std::string& text);
    void reset(); // whatever stands there stays

    std::string getMessage() override;
    void showMessage(const std::string& text) override;
    void clearMessage() override { showMessage({}); }

    // The parts of which all that is made. An empty text is the way out; without a count a text
    // comes to the middle.
    stage::FiniteTimeAction* mkActionMsg(const std::string& text, TransitionStyle style, int count,
                                         float timePerCharacter);
    stage::FiniteTimeAction* mkIdleActionMsg(const std::string& text, TransitionStyle style,
                                             int count);
    stage::FiniteTimeAction* mkActiveActionMsg(const std::string& text, TransitionStyle style,
                                               int count);
    stage::FiniteTimeAction* mkClearMsg();
    int getMsgWinInCount(const std::string& text) const;

private:
    void tellWatcher(bool isActive) const;
    stage::FiniteTimeAction* mkNextIdleLoop();
    void play(const std::vector<stage::FiniteTimeAction*>& steps);

    int width = 0; // in characters
    StringDigitalLabel* label = nullptr; // a child
    stage::Ref<ZDBlinkDigitalLabelAction> blinkAction;
    stage::Ref<ZDSlideOutMessage> clearAction;
};
