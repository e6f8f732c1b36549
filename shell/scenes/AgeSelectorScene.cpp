/*
 * Asks for the year of birth on a scrolling wheel and lets adults through. A drag or `scrollTo`
 * moves the container, `refreshLabelsScale` derives `currentIndex` from its position, and
 * `ageSelected` judges the item at that index. The answer, the count of tries and the time of a
 * lock are kept in the user defaults, so they outlast the scene. While a lock runs, the wheel
 * stands still and a choice brings up the waiting time.
 */
#include "shell/scenes/AgeSelectorScene.h"

#include "base/Dates.h"
#include "base/Formats.h"
#include "base/KeptTime.h"
#include "platform/android/AlertView.h"
#include "shell/SoundManager.h"
#include "shell/StoredValue.h"
#include "stage/nodes/ClipNode.h"
#include "ui/Layout.h"
#include "ui/buttons/ButtonSprite.h"
#include "ui/gestures/PanGestureRecognizer.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>
#include <cmath>

namespace {

const char* const answerKey = "BirthYearAnswer";
const char* const lockTimeKey = "BirthYearAnswerTime";
const char* const triesKey = "BirthYearTriesBeforeLock";

constexpr double lockSeconds = 4 * 3600;
constexpr int adultAge = 18;
constexpr int oldestAge = 100;
constexpr int youngestAge = 2;
const char* const noYear = "----";

// `stoi` stops at the first character that is no digit, so this needs a date text that begins with
// the year.
int currentYear() { return std::stoi(asDate(currentDate(), true)); }

// "4:00 hs", "12 mins"
std::string waitingTime(double seconds)
{
    // Rounding up comes before the choice of the format: 3541 seconds are 60 minutes and read
    // "1:00 hs", not "60 mins".
    const int minutes = static_cast<int>(std::ceil(seconds / 60));
    if (minutes < 60)
        return fillText(LocalizedString("%d mins"), {minutes});
    return fillText(LocalizedString("%d:%02d hs"), {minutes / 60, minutes % 60});
}

}

bool AgeSelectorScene::shouldShowAgeScene()
{
    // Without an answer the current year stands in, which is above the limit, so the scene shows.
    // In 2030 the limit is 2012: an answer of 2012 passes, 2013 doesn't.
    return getUserDefaults(answerKey, currentYear()) > currentYear() - adultAge;
}

double AgeSelectorScene::lockedupTimeLeft()
{
    // A stored time of 0 means no lock. After a lock has run out the result is negative, an hour
    // later -3600, so callers compare it with 0 and don't test for equality.
    const double lockedAt = keptTime(getUserDefaults(lockTimeKey, 0.0), currentDate());
    return lockedAt > 0 ? lockedAt + lockSeconds - currentDate() : 0;
}

bool AgeSelectorScene::init(std::function<void()> completion)
{
    if (!CommonScene::init())
        return false;
    setSceneName("AgeSelectorScene");
    this->completion = std::move(completion);

    // Years go up from the oldest age to the youngest, with the blank entry right after the adult
    // age. Ages 100 to 18 take the indexes 0 to 82, so the blank has 83 and the list 100 entries.
    for (int age = oldestAge; age >= youngestAge; --age) {
        items.push_back(std::to_string(currentYear() - age));
        if (age == adultAge)
            items.push_back(noYear);
    }
    // The wheel starts on the blank entry, so a year has to be chosen before it can be confirmed.
    baseIndex = currentIndex = oldestAge - adultAge + 1;

    const stage::Size layout = layoutSize();
    const stage::Rect window
        = pick(stage::Rect(0, 220, layout.width, 330), stage::Rect(0, 105, layout.width, 115));
    auto* clip = stage::create<stage::RectClip>(window);
    addChild(clip);
    container = stage::create<stage::Node>();
    clip->addChild(container);
    rowHeight = pick(84.0f, 42.0f);
    centerY = layout.height / 2;
    createUI();

    scroll.content = container;
    scroll.rowHeight = rowHeight;
    // At y 0 the blank entry is in the middle. With rows of 42 the container goes up to 83 * 42 =
    // 3486 for the first entry, and down to 3486 - 99 * 42 = -672 for the last.
    scroll.highest = rowHeight * static_cast<float>(baseIndex);
    scroll.lowest = scroll.highest - rowHeight * static_cast<float>(items.size() - 1);
    scroll.moved = [this] { refreshLabelsScale(); };
    auto* fingers = PanGestureRecognizer::create();
    fingers->panCallback = [this](PanGestureRecognizer* drag) {
        // A drag that starts on a button shouldn't press it as well.
        if (drag->state == PanGestureRecognizer::Began)
            for (ButtonSprite* button : buttons)
                button->cancelTouch();
        if (lockedupTimeLeft() <= 0)
            scroll.follow(*drag);
    };
    addChild(fingers);
    refreshLabelsScale();
    return true;
}

void AgeSelectorScene::scrollTo(int index)
{
    // The reverse of the sum in `refreshLabelsScale`: index 80 with rows of 42 gives y 126, and 83
    // - 126 / 42 is 80 again.
    if (lockedupTimeLeft() <= 0)
        scroll.glideTo(rowHeight * static_cast<float>(baseIndex - index));
}

// Rows grow and light up on their way to the middle.
void AgeSelectorScene::refreshLabelsScale()
{
    const float shift = container->getPositionY();
    for (stage::Node* label : labels) {
        const float away = std::abs(label->getPositionY() + shift - centerY);
        if (away >= centerY)
            continue;
        // Runs from 1 in the middle to 0 at a distance of `centerY`. Halfway, at 0.5, a row gets
        // 0.125 on top of its base scale and an opacity of 127.
        const float near = 1 - away / centerY;
        label->setScale(baseScale + near * near * 0.5f);
        label->setOpacity(static_cast<int>(near * 255));
    }
    // The clamp keeps the index inside the list even if the container goes past an end.
    const int index = std::clamp(baseIndex - static_cast<int>(std::round(shift / rowHeight)), 0,
                                 static_cast<int>(items.size()) - 1);
    if (index == currentIndex)
        return;
    currentIndex = index;
    SoundManager::getInstance().play(scrollAgeSnd());
}

void AgeSelectorScene::ageSelected()
{
    // The buttons stay off until the message is answered, so a second tap can't count as another
    // try.
    enableButtons(false);
    if (lockedupTimeLeft() > 0)
        return showLockupMessage();
    const std::string picked = items[static_cast<std::size_t>(currentIndex)];
    // The blank has to be caught before `stoi`, which would throw on it, and it doesn't use up a
    // try.
    if (picked == noYear)
        return showAlert("AGE_SCENE_SELECT_YEAR");

    // The first choice ever counts as 0, so one under-age year is forgiven and the second locks.
    // The lock sets the count to 0, so afterwards the next under-age year, counted as 1, locks at
    // once.
    const int tries = getUserDefaults(triesKey, -1) + 1;
    userDefaults_SetValueForKey(triesKey, tries);
    const int year = std::stoi(picked);
    // Only the years are compared, so somebody who turns 18 later this year passes.
    const bool isAdult = currentYear() - year >= adultAge;
    const bool isLocked = !isAdult && tries > 0;
    if (isAdult)
        userDefaults_SetValueForKey(answerKey, year);
    if (isLocked) {
        userDefaults_SetValueForKey(lockTimeKey, currentDate());
        userDefaults_SetValueForKey(triesKey, 0);
    }
    // Ending the app doesn't open the gate.
    userDefaults_Synchronize();

    if (isAdult) {
        // The callback may replace this scene, so it runs from a copy that doesn't go with it.
        const auto letIn = completion;
        letIn();
    } else if (isLocked) {
        showLockupMessage();
    } else {
        showAlert("AGE_SCENE_TOO_YOUNG_MESSAGE");
    }
}

void AgeSelectorScene::enableButtons(bool enabled)
{
    for (ButtonSprite* button : buttons)
        button->setEnable(enabled);
}

void AgeSelectorScene::showLockupMessage()
{
    showAlert(
        LocalizedString("AGE_SCENE_TOO_YOUNG_MESSAGE") + LocalizedString(". ")
        + fillText(LocalizedString("AGE_SCENE_TRY_AGAIN_IN"), {waitingTime(lockedupTimeLeft())}));
}

void AgeSelectorScene::showAlert(const std::string& message)
{
    // The reference keeps the scene alive until the question is answered, as the answer still
    // reaches for its buttons.
    const stage::Ref<AgeSelectorScene> held(this);
    showQuestion("AGE_SCENE_TITLE", message, {"AGE_SCENE_OK"},
                 [held](int) { held->enableButtons(true); });
}
