/*
 * Turns a title's weighted prize texts into slices, draws one of them and pays what its pointers
 * show. The outcome is settled in `spin`, before anything moves: `currentSlice` takes the drawn
 * slice and `owed` its worth, and the rotation merely leads there. Afterwards the stop callback
 * starts a timed sequence in which the prizes add themselves to `won`, which then replaces the
 * owed sum. `spun` bars a second draw until `allowAnotherSpin` clears it.
 */
#include "slot/machine/wheel/ZDWheelOfFortuneNode.h"

#include "base/Random.h"
#include "base/Strings.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "shell/SoundManager.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Game.h"
#include "slot/machine/mixins/ZDReelsNodeWithWoF.h"
#include "slot/machine/wheel/WheelActions.h"
#include "slot/machine/wheel/WheelCurve.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

using namespace stage;

namespace {

constexpr float usualLapsPerSecond = 0.5f;
constexpr int wholeLaps = 3;

// The number after the first "x" of a prize's text.
int factorIn(const std::string& text, int otherwise)
{
    // "FG10x2" gives 2 and "x5" gives 5; a text without an "x" gives `otherwise`.
    const std::size_t x = text.find('x');
    return x == std::string::npos ? otherwise : utils::atoi(text.substr(x + 1));
}

}

// --- prizes

void ZDWheelOfFortuneNode::initPrizes()
{
    const Weighted<std::string>& entries = reels->wofPrizes();
    for (int i = 0; i < entries.size(); ++i)
        addStandardPrize(entries.values[i], entries.weights[i], reels->wofMultiplier());
    // The last entry is the highlighted slice; with no entries this stays at -1.
    highlightIndex = entries.size() - 1;
    // Widened first, so that the product is formed in 64 bits.
    multiplier = std::int64_t{reels->wofMultiplier()} * Game::sharedGame().bet();
}

// "FG10x2" is ten free games at twice their wins, "x5" five total bets, and "500" so many coins for
// each of the bet, of which the hub shows a factor and the slice the rest.
void ZDWheelOfFortuneNode::addStandardPrize(const std::string& text, double weight,
                                            int wheelMultiplier)
{
    // Has to come before the search for an "x", or "FG10x2" would be taken for two total bets.
    if (text.starts_with("FG")) {
        auto* games = addPrize<WoFFreeSpins>(weight);
        games->spins = utils::atoi(text.substr(2));
        games->multiplier = factorIn(text, 1);
        return;
    }
    auto* coins = addPrize<WoFPayCredits>(weight);
    // With a wheel multiplier of 5, "500" becomes 100 on the slice, and a remainder is dropped. A
    // multiplier of 0 leaves the value at 0 rather than dividing by it.
    if (text.find('x') != std::string::npos)
        coins->multiplier = factorIn(text, 0);
    else if (wheelMultiplier != 0)
        coins->value = utils::atoll(text) / wheelMultiplier;
}

std::vector<WoFPrize*> ZDWheelOfFortuneNode::prizesAtPointers() const
{
    std::vector<WoFPrize*> found;
    // Wraps past the last slice: with 22 prizes, slice 20 and a pointer at 5 give 25 % 22 = 3.
    // There must be at least one prize, and the sum must not be negative, as it is converted to
    // unsigned.
    for (const int offset : pointerSlices)
        found.push_back(prizes[(currentSlice + offset) % prizes.size()].get());
    return found;
}

void ZDWheelOfFortuneNode::addWonMultiplier(int times)
{
    won = cappedSum(won, reels->wofPrizeWonMultiplier(times));
}

void ZDWheelOfFortuneNode::addWonCredits(std::int64_t value)
{
    won = cappedSum(won, reels->wofPrizeWonCredits(value));
}

void ZDWheelOfFortuneNode::addWonJackpot(std::int64_t value)
{
    won = cappedSum(won, reels->wofPrizeWonJackpot(value));
}

void ZDWheelOfFortuneNode::addFreeSpins(int spins, int times)
{
    // Goes straight to the machine and leaves `won` alone, so a stop with nothing but free games
    // credits no coins.
    reels->wofPrizeFreeSpins(spins, times);
}

// --- the spin

ButtonSprite* ZDWheelOfFortuneNode::spinButton() { return reels->mainScene()->spinButton(); }

void ZDWheelOfFortuneNode::spin()
{
    // Sets the flag and tests its former value in one step, so a second press can't draw again.
    if (std::exchange(spun, true))
        return;
    reels->offerSpin(nullptr); // the press may have been on a button of the wheel's own
    reels->mainScene()->playerAnswered();
    showWheelLightsAnimSpin();
    // `from` keeps the slice at which the wheel now rests, while `currentSlice` already names the
    // one it will reach.
    const int from = std::exchange(currentSlice, drawWheelPos());
    {
        // The inner block ends this object's life before the rotation starts, so the debt is
        // recorded by the time the wheel moves.
        const UserDefaultsTogether oneSave;
        sliceDrawn();
    }
    rotateWheel(
        wheelContainer, needleNode, from, currentSlice, usualLapsPerSecond,
        [this] { wheelDidStop(); }, randi(0, 1) == 1, true);
}

void ZDWheelOfFortuneNode::allowAnotherSpin()
{
    spun = false;
    reels->offerWoFSpin();
}

int ZDWheelOfFortuneNode::drawWheelPos() const
{
    // In the order of the slices, so that the drawn index is itself a slice number.
    std::vector<double> weights;
    for (const auto& prize : prizes)
        weights.push_back(prize->weight);
    return drawByWeight(weights);
}

void ZDWheelOfFortuneNode::sliceDrawn()
{
    std::int64_t worth = 0;
    for (const WoFPrize* prize : prizesAtPointers())
        worth = cappedSum(worth, prize->worth());
    // Free games alone are worth 0 and leave no debt; `credit` copes with that case.
    if (worth > 0)
        reels->oweWin(owed, worth);
}

float ZDWheelOfFortuneNode::rotateWheel(Node* wheel, Node* needle, int from, int to,
                                        float lapsPerSecond, const std::function<void()>& done,
                                        bool overshoot, bool clockwise)
{
    const float seconds = getRotateDuration(from, to, lapsPerSecond);
    WheelRotateAction* turn = createWheelRotateAction(seconds);
    turn->lapsPerSecond = lapsPerSecond;
    turn->clockwise = clockwise;
    turn->count = sliceCount;
    spinWheel(wheel, needle, turn, overshoot, done);
    return seconds;
}

WheelRotateAction* ZDWheelOfFortuneNode::createWheelRotateAction(float duration)
{
    return create<WheelRotateAction>(duration);
}

float ZDWheelOfFortuneNode::getRotateDuration(int from, int to, float lapsPerSecond)
{
    // The path includes whole laps besides the slices between the two stops. Three laps at half a
    // lap a second take 6 seconds; a speed of 0 stands for the usual one.
    const float laps = angleOf(slicesToTurn(from, to, sliceCount, wholeLaps)) / 360;
    return laps / (lapsPerSecond == 0 ? usualLapsPerSecond : lapsPerSecond);
}

void ZDWheelOfFortuneNode::wheelDidStop()
{
    showWheelLightsAnimWon();
    showPrizesGlows();
    const auto pay = [this] {
        processPrizes();
        animateWheelMultiplier();
    };
    runAction(sequence({wait(1), call(pay), wait(1), call([this] { wofEnded(2); })}));
}

void ZDWheelOfFortuneNode::processPrizes()
{
    // Still holds the last spin's win, which would otherwise be paid again after
    // `allowAnotherSpin`.
    won = 0;
    for (WoFPrize* prize : prizesAtPointers())
        prize->pay();
    if (won == 0)
        return;
    credit(won);
    reels->mainScene()->showActiveMessage(fillText(LocalizedString("WOF_WIN"), {won}),
                                          ZDMessageWindow::Slide, 1);
}

void ZDWheelOfFortuneNode::credit(std::int64_t coins)
{
    // Nothing is due if the slice was worth 0 when drawn but an override credits coins after all,
    // so the debt is opened first. Then the final sum replaces the estimate instead of adding to
    // it: 500 owed and 600 won pay 600.
    if (!owed.isDue())
        reels->oweWin(owed, coins);
    owed.set(coins);
    owed.pay();
}

void ZDWheelOfFortuneNode::wofEnded(float delay) { reels->wofEnded(delay); }

// --- on the stage

void ZDWheelOfFortuneNode::onEnter()
{
    RectClip::onEnter();
    SoundManager& sounds = SoundManager::getInstance();
    // Empty on the first entry, when the current music stays; later it brings back what `onLeft`
    // noted.
    if (musicWhenLeft)
        sounds.setBackgroundMusic(*musicWhenLeft);
    if (sounds.backgroundMusicSet() != noSound)
        sounds.fadeInBackgroundMusic();
}

void ZDWheelOfFortuneNode::onEntered()
{
    RectClip::onEntered();
    CurrentDevice::forceDispatchEvent("WOF_ENTERED", this);
}

void ZDWheelOfFortuneNode::onLeft()
{
    RectClip::onLeft();
    musicWhenLeft = SoundManager::getInstance().backgroundMusicSet();
    SoundManager::getInstance().fadeOutBackgroundMusic();
    CurrentDevice::forceDispatchEvent("WOF_EXITED", this);
}
