/*
 * Turns the time of an action into texts for the display. The slides work out how many characters
 * are due and get the whole line from textAfter of their subclass, while showing and hiding happen
 * in one update. A clone is made from the initial values and carries over no progress.
 */
#include "slot/scenes/machine/MessageActions.h"

#include "slot/scenes/machine/SlidingText.h"
#include "ui/numbers/LabelFormatters.h"

#include <algorithm>

bool ZDSlideMessage::init(const std::string& text, int count, float timePerCharacter,
                          ShowMessageProtocol* display, int width)
{
    this->text = text;
    this->timePerCharacter = timePerCharacter;
    this->display = display;
    this->width = width;
    setCount(count);
    return true;
}

void ZDSlideMessage::setCount(int count)
{
    steps = count;
    // The pace stays the same whatever the count: 20 characters at 0.05 seconds take 1 second.
    setDuration(static_cast<float>(count) * timePerCharacter);
}

void ZDSlideMessage::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    stepsDone = 0;
}

void ZDSlideMessage::update(float t)
{
    // Rounds down, so with 9 steps and t at 0.5 there are 4 due. A slow frame skips the steps
    // between, and one without a new step leaves the display alone.
    const int due = std::min(static_cast<int>(t * static_cast<float>(steps)), steps);
    if (due <= stepsDone || text.empty())
        return;
    stepsDone = due;
    display->showMessage(textAfter(due));
}

std::string ZDSlideInMessage::textAfter(int steps) const { return textSlidIn(text, steps, width); }

stage::Action* ZDSlideInMessage::clone() const
{
    return stage::create<ZDSlideInMessage>(text, count(), timePerCharacter, display, width);
}

bool ZDSlideOutMessage::init(int count, float timePerCharacter, ShowMessageProtocol* display,
                             int width)
{
    return ZDSlideMessage::init({}, count, timePerCharacter, display, width);
}

void ZDSlideOutMessage::startWithTarget(stage::Node* target)
{
    // Read at the start and not in init, as the display may show something else by then.
    text = display->getMessage();
    ZDSlideMessage::startWithTarget(target);
}

void ZDSlideOutMessage::stop()
{
    // With no text left, a late update shows nothing.
    text.clear();
    ZDSlideMessage::stop();
}

std::string ZDSlideOutMessage::textAfter(int steps) const
{
    return textSlidOut(text, steps, width);
}

stage::Action* ZDSlideOutMessage::clone() const
{
    return stage::create<ZDSlideOutMessage>(count(), timePerCharacter, display, width);
}

bool ZDShowMessage::init(const std::string& text, int width, ShowMessageProtocol* display)
{
    this->text = text;
    this->width = width;
    this->display = display;
    return true;
}

void ZDShowMessage::update(float) { display->showMessage(alignCenterText(text, width)); }

stage::Action* ZDShowMessage::clone() const
{
    return stage::create<ZDShowMessage>(text, width, display);
}

bool ZDHideMessage::init(ShowMessageProtocol* display)
{
    this->display = display;
    return true;
}

void ZDHideMessage::update(float) { display->clearMessage(); }

stage::Action* ZDHideMessage::clone() const { return stage::create<ZDHideMessage>(display); }
