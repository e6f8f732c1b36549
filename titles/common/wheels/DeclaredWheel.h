#pragma once

#include "slot/machine/mixins/ZDReelsNodeWithWoF.h"
#include "titles/common/celebrations/DeclaredCelebration.h"
#include "titles/common/wheels/WheelDesign.h"

// A title's own wheel, built from its design, for a machine on `ReelsWithOwnWheel`. The class adds
// what no design can say (wheel/ZirizizidUzerazid has one):
//
//     initPrizes   one `addPrize` for each slice; the base's reads the common "WoFPrizes"
//     fillSlice    what is written on a slice
//     decorate     further pictures
//     wofEnded     after a turn: `allowAnotherSpin`, or one of the endings below
//
// Its button works exactly while a spin is offered. What the slices under the pointers are worth is
// owed from the draw and credited at the stop; a wheel that sums up and pays in the end overrides
// `sliceDrawn` to owe that sum instead (`reels->oweWin(owed, sum)`), and calls `credit`.
class DeclaredWheel: public ZDWheelOfFortuneNode {
public:
    virtual const WheelDesign& design() const = 0;

    // Pointers stand so many slices clockwise from the top.
    bool init(ZDReelsNodeWithWoF* reelsNode, const std::vector<int>& pointers = {0});
    void spin() override;
    ButtonSprite* spinButton() override { return button; } // null without its pictures
    WheelArt art() const { return {*reels, textureManager.get()}; }
    stage::Vec2 getCentre() const { return centre; }

    // -- For the machine.
    // The entrance of a wheel that doesn't slide: here `zoomIn`. It has to end.
    virtual stage::FiniteTimeAction* getTransitionAction() { return zoomIn(); }
    void arrived();
    void offerButton();

protected:
    virtual void fillSlice(int /*slice*/) {}
    virtual void decorate() {}
    stage::Sprite* addOnSlice(int slice, const Spoke& spoke);
    NumericLabelSprite* addOnSlice(int slice, float radius, const WheelNumber& number,
                                   std::function<std::int64_t()> value);
    // Its prize's text, one character below the other.
    void writeDownSlice(int slice, float radius, const std::string& font);
    WoFPayCredits& coinsAt(int slice) const; // only where its prize is of this class
    void fadeGlows(); // before another turn

    // The background fades in, then the wheel falls onto it from the player's eye, together with
    // the given action.
    stage::FiniteTimeAction* zoomIn(stage::FiniteTimeAction* meanwhile = nullptr,
                                    float fadeSeconds = 0.4f);

    // -- Endings. The wheel leaves so many seconds after this call,
    void leave(float delay) { ZDWheelOfFortuneNode::wofEnded(delay); }
    // or after the action, such as an end panel's (WheelEndPanel.h), with its music fading,
    void leaveAfter(stage::FiniteTimeAction* shown);
    // or after a celebration.
    template<class Celebration>
    void leaveAfterCelebration(std::int64_t coins, Delay shows, float delay)
    {
        const Occasion occasion{.prize = [coins] { return coins; },
                                .delay = shows,
                                .then = [this, delay] { leave(delay); }};
        if (!openCelebration<Celebration>(*reels, occasion))
            leave(delay);
    }

    std::string getBackgroundPath() override;
    std::string getTexturePath() override;
    std::string pathForSlice(int index) override;
    void buildSliceBackground(WoFPrize* prize, int index) override;
    void buildSliceContent(WoFPrize*, int index, const char*, float, int, bool) override
    {
        fillSlice(index);
    }
    void wheelDidStop() override;

    // Children at the centre, like `wheelContainer`, which lies between the first two. The
    // background is at z -2: -1 is the place for scenery.
    stage::Node* baseNode = nullptr;
    stage::Node* frontNode = nullptr;
    stage::Node* buttonNode = nullptr;
    stage::Node* backgroundNode = nullptr;

private:
    void buildFront();
    void buildLamps();
    void buildButton();

    ButtonSprite* button = nullptr;
    stage::Node* buttonGlow = nullptr;
};

// Inside a class that derives from `DeclaredWheel`.
#define WHEEL_DESIGN(...)                                                                          \
    const WheelDesign& design() const override                                                     \
    {                                                                                              \
        static const WheelDesign declared = __VA_ARGS__;                                           \
        return declared;                                                                           \
    }
