#pragma once

#include "game/coins/OwedCoins.h"
#include "slot/machine/wheel/WheelLamps.h"
#include "slot/machine/wheel/WoFPrize.h"
#include "stage/nodes/ClipNode.h"
#include "ui/sheets/TextureManager.h"

#include <functional>
#include <memory>
#include <optional>
#include <vector>

class ButtonSprite;
class WheelRotateAction;
class ZDReelsNodeWithWoF;

// The prize wheel of a machine (mixins/ZDReelsNodeWithWoF.h): it spins once, and the slice under
// each of its pointers pays. In the order of a spin:
//
//     spin            draws the slice; sliceDrawn owes its coins and saves; rotateWheel
//     wheelDidStop    lamps and glows
//     processPrizes   a second later: the prizes book themselves (addWon...) and are credited
//     wofEnded        another second later: the machine takes the wheel away
//
// A title with other pictures overrides the paths. One with a wheel of its own make writes its own
// `init`: `setUp`, its prizes, its nodes, `buildSlices`.
//
// It tells "WOF_ENTERED" when it stands in the running scene and "WOF_EXITED" when it leaves, with
// itself as the event's `ZDWheelOfFortuneNode*`.
class ZDWheelOfFortuneNode: public stage::RectClip {
public:
    static constexpr int standardSliceCount = 22;

    using RectClip::init;
    // The standard wheel. Pointers stand so many slices clockwise from the top.
    bool init(ZDReelsNodeWithWoF* reelsNode, const std::vector<int>& pointerSlices = {0});

    virtual void spin(); // does nothing once it has been spun
    bool hasBeenSpun() const { return spun; }
    virtual ButtonSprite* spinButton(); // the machine's, unless the wheel has its own

    ZDReelsNodeWithWoF* reelsNode() const { return reels; }
    std::int64_t getMultiplier() const { return multiplier; } // of slices with plain coins
    std::int64_t wonCredits() const { return won; }
    virtual std::int64_t visualWonCredits() const { return won; }

    // -- For the prizes.
    virtual void addWonMultiplier(int times);
    virtual void addWonCredits(std::int64_t value);
    virtual void addWonJackpot(std::int64_t value);
    virtual void addFreeSpins(int spins, int times);
    void buildSliceFor(WoFPrize* prize, int index); // coins and jackpots
    void buildSliceFor(WoFFreeSpins* prize, int index);

    void onEnter() override;
    void onEntered() override;
    void onLeft() override;

protected:
    struct Make {
        int sliceCount = standardSliceCount;
        int lampsPerSlice = 6;
        float contentRadius = 0; // where a slice's text begins
        std::vector<int> pointerSlices{0};
        std::vector<std::string> sliceImages{}; // in turn, for slices that aren't highlighted
        int music = -1;
    };

    // -- Building (WheelOfFortuneLook.cpp). Before all else; it makes no picture yet.
    bool setUp(ZDReelsNodeWithWoF* reelsNode, const Make& make);
    virtual void initPrizes();
    // The next slice, clockwise.
    template<class Prize>
    Prize* addPrize(double weight)
    {
        auto* prize = static_cast<Prize*>(prizes.emplace_back(std::make_unique<Prize>()).get());
        prize->weight = weight;
        prize->wheel = this;
        return prize;
    }
    virtual std::string getBackgroundPath();
    virtual std::string getTexturePath();
    // Into `wheelContainer`, which then stands with this slice at the top.
    void buildSlices(int startSlice);
    virtual std::string pathForSlice(int index);
    virtual void buildSliceBackground(WoFPrize* prize, int index);
    virtual void buildSliceContent(WoFPrize* prize, int index, const char* font, float scale,
                                   int opacity, bool vertical);
    void commonBuildSliceFor(WoFPrize* prize, int index, const char* font, float scale, int opacity,
                             bool vertical);
    float angleOf(int slice) const { return anglePerSlice * static_cast<float>(slice); }
    static std::string verticalizeString(const std::string& text);

    // -- Lights.
    virtual bool isIdleLightOn(int lamp);
    void showWheelLightsAnimIdle();
    void showWheelLightsAnimSpin();
    void showWheelLightsAnimWon();
    void stopWheelLightsAnims() { lamps.switchOff(); }
    virtual void showPrizesGlows();
    void animateWheelMultiplier();
    virtual void showGlowingButton(ButtonSprite* button, stage::Node* glow);
    virtual void hideGlowingButton(ButtonSprite* button, stage::Node* glow);

    // -- The spin.
    int drawWheelPos() const; // by the prizes' weights
    std::vector<WoFPrize*> prizesAtPointers() const; // once the wheel rests
    // `currentSlice` is decided: what its prizes are worth is owed. Whatever an override saves,
    // such as an emptied pot, is saved together with that.
    virtual void sliceDrawn();
    // Answers the seconds of the turn.
    virtual float rotateWheel(stage::Node* wheel, stage::Node* needle, int from, int to,
                              float lapsPerSecond, const std::function<void()>& done,
                              bool overshoot, bool clockwise);
    virtual WheelRotateAction* createWheelRotateAction(float duration);
    virtual float getRotateDuration(int from, int to, float lapsPerSecond);
    virtual void wheelDidStop();
    virtual void processPrizes();
    // Credits so much in place of what is owed.
    void credit(std::int64_t coins);
    virtual void wofEnded(float delay);
    // In place of the end: the player may spin once more, by the wheel's button or the machine's.
    void allowAnotherSpin();

    ZDReelsNodeWithWoF* reels = nullptr;
    int sliceCount = standardSliceCount;
    int lampsPerSlice = 0;
    float anglePerSlice = 0;
    float contentRadius = 0;
    std::vector<int> pointerSlices;
    std::vector<std::string> sliceImages;
    int sliceImageCounter = 0;

    std::vector<std::unique_ptr<WoFPrize>> prizes; // one for each slice
    int highlightIndex = -1;
    std::int64_t multiplier = 1;
    int currentSlice = 0; // at the top, once the wheel rests
    bool spun = false;
    std::int64_t won = 0; // by the last spin
    OwedCoins owed;

    stage::Ref<TextureManager> textureManager;
    stage::Vec2 centre;
    WheelLamps lamps;
    // All of these are descendants.
    stage::Node* wheelContainer = nullptr; // what turns
    stage::Node* needleNode = nullptr; // only ticks
    std::vector<stage::Node*> glows; // one for each pointer
    stage::Node* multiplierLabel = nullptr; // or null

private:
    void addStandardPrize(const std::string& text, double weight, int wheelMultiplier);
    void buildFrame();
    void buildPointer(int slice);
    void buildHub();

    // Another screen may come between with its own.
    std::optional<int> musicWhenLeft;
};
