/*
 * Builds the actions that a test's script is made of. Much of the work is wrapped in at_func, so
 * that conditions, generators and file names are worked out when the sentence's turn comes.
 * Touches are sequences of waits around a call, at_wait asks its condition in every frame, and the
 * sentences that end a test call the manager's terminateWithResult. at_cond and a scaled at_delay
 * are different: they decide while the list is being made.
 */
#include "devtools/runner/Sentences.h"

#include "base/Dates.h"
#include "devtools/runner/ATManager.h"
#include "devtools/runner/ATRunningBlock.h"
#include "stage/Stage.h"
#include "stage/actions/Actions.h"
#include "stage/device/Files.h"
#include "stage/drawing/RenderTexture.h"
#include "stage/nodes/Sprite.h"
#include "ui/Geometry.h"
#include "ui/Layout.h"
#include "ui/pictures/Images.h"
#include "ui/text/FillText.h"

#include <ctime>

namespace {

constexpr float aroundTouch = 0.1f;
constexpr int indicatorZ = 20;

// Has no length of its own: it is done when the condition holds. The references keep alive what
// the condition may have captured as bare pointers.
class Wait: public stage::Action {
public:
    bool init(std::function<bool()> condition, const std::vector<stage::Counted*>& objects)
    {
        this->objects.assign(objects.begin(), objects.end());
        this->condition = std::move(condition);
        return true;
    }
    bool isDone() override { return condition(); }

private:
    std::vector<stage::Ref<stage::Counted>> objects;
    std::function<bool()> condition;
};

// A hold of 2 seconds takes 2.2 in all: 0.1 before the touch lands and 2.1 after it. A tap holds
// for 0 and takes 0.2, though its dot is marked for 0.1.
stage::Action* touch(stage::Vec2 point, float heldSeconds, float markedSeconds)
{
    const auto land = [=] {
        generateTouchAt(point, heldSeconds, &ATManager::getInstance());
        addTapIndicator(point, markedSeconds);
    };
    return stage::sequence(
        {stage::wait(aroundTouch), stage::call(land), stage::wait(heldSeconds + aroundTouch)});
}

std::string timeStamp()
{
    const auto now = static_cast<std::time_t>(currentDate());
    std::tm local{};
    localtime_r(&now, &local);
    // A tm counts years from 1900 and months from 0, so March 2023 is stored as 123 and 2.
    return fillText(" %04d-%02d-%02d at %d.%d.%d",
                    {local.tm_year + 1900, local.tm_mon + 1, local.tm_mday, local.tm_hour,
                     local.tm_min, local.tm_sec});
}

bool saveScreenshot(const std::string& file)
{
    stage::Stage::current().skipNextTimeStep();
    stage::Scene* const scene = stage::scenes().getRunning();
    const stage::Size size = scene->getContentSize();
    auto* const picture = stage::create<stage::RenderTexture>(size.width, size.height);
    if (!picture)
        return false;
    picture->paint(scene, stage::Color::black);
    return picture->save(stage::files().getWritablePath() + file);
}

}

stage::Action* at_tap(stage::Vec2 point) { return touch(point, 0, aroundTouch); }

stage::Action* at_hold(stage::Vec2 point, float seconds) { return touch(point, seconds, seconds); }

stage::Action* at_wait(std::function<bool()> condition, const std::vector<stage::Counted*>& objects)
{
    return stage::create<Wait>(std::move(condition), objects);
}

stage::Action* at_delay(float seconds, bool scaled)
{
    // At a time scale of 4, 2 scaled seconds become 8 of the game's, which pass in 2 real ones.
    // The scale is read while the list is made, so an at_timeScale earlier in the same list hasn't
    // acted yet.
    return stage::wait(scaled ? seconds * stage::Stage::current().getTimeScale() : seconds);
}

stage::Action* at_timeScale(float scale)
{
    return at_func([scale] { stage::Stage::current().setTimeScale(scale); });
}

// The flag is that of the moment when the list is made, and the sentence is built by the caller
// even if it isn't used.
stage::Action* at_cond(bool flag, stage::Action* sentence) { return flag ? sentence : at_delay(0); }

stage::Action* at_func(std::function<void()> function) { return stage::call(std::move(function)); }

stage::Action* at_push(std::function<Sentences()> generator)
{
    return at_func([generator = std::move(generator)] {
        // Fetched before the generator runs, so the new sentences reach this block even if the
        // generator starts another on top of it. It needs a running block, since runningBlock is
        // null without one.
        const stage::Ref<ATRunningBlock> block = ATManager::getInstance().runningBlock();
        block->pushAll(generator());
    });
}

stage::Action* at_assert(std::function<bool()> condition, const std::string& text)
{
    return at_func([condition = std::move(condition), text] {
        if (!condition())
            ATManager::getInstance().terminateWithResult(ATAssertionFailed(text));
    });
}

stage::Action* at_result(std::shared_ptr<const ATResult> result)
{
    // The captured pointer keeps the result alive until its turn and must not be null. The test
    // ends whatever the result's mustStopExecution says.
    return at_func([result] { ATManager::getInstance().terminateWithResult(*result); });
}

stage::Action* at_screenshot(const std::string& name, bool stamped)
{
    // The name is put together when the sentence plays, so the stamp is the time of the picture.
    return at_assert([=] { return saveScreenshot(name + (stamped ? timeStamp() : "") + ".png"); },
                     "The screenshot " + name + " can't be written");
}

stage::Node* addTapIndicator(stage::Vec2 point, float seconds)
{
    stage::Sprite* const dot = createSprite("zk_s_ball.png");
    if (!dot)
        return nullptr;
    dot->setScale(pick(2.0f, 1.0f));
    dot->setColor(stage::Color::green);
    dot->setPosition(point);
    stage::scenes().getRunning()->addChild(dot, indicatorZ);
    // The dot of a tap lasts about 0.4 seconds: 0.1 at full strength and 0.3 fading.
    dot->runAction(
        stage::sequence({stage::wait(seconds), stage::fadeOut(0.3f), stage::removeSelf()}));
    return dot;
}
