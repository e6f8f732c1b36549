#pragma once

#include "slot/dialogs/ZDDialogWithFBShare.h"

#include <cstdint>
#include <functional>
#include <vector>

namespace stage {
class Particles;
}

class SpinningCoins;

// Celebrates a play that has won 21 times its bet or more: "BIG WIN" rises between stars, coins
// rain and a counter runs up. It stays until the player presses OK, which shares the win if he
// wants that.
class ZDBigWinDialog: public ZDDialogWithFBShare {
public:
    // The counter runs from now on; everything shows only after the delay.
    bool init(std::int64_t won, float startDelay, float countUpDuration);
    using ZDDialogWithFBShare::init;

    // What OK does: it leaves in 0.8 s, unless the button is still fading in or the player is asked
    // to sign in first.
    void close() override;
    const char* dialogName() const override { return "ZDBigWinDialog"; }
    stage::Node* okButton() override { return ok; }
    bool canClose() override;
    std::int64_t getCoins() const { return wonCoins; }

    std::function<void()> finishedAction; // just before it closes
    bool countsAsSignificantEvent = false; // for the rating prompt

private:
    void createParticles(TextureManager* art);
    void createTitle(TextureManager* art);
    void createCounter(TextureManager* art, std::int64_t won, float countUpDuration);
    void mkShareButton(TextureManager* art);

    void runStartActions();
    void showShareRow();
    void runEndActions();
    void finish();
    void dropCoin();
    void stopGeneratingCoins();
    void startParticlesAnimation();
    void stopParticlesAnimation();

    // All of them children.
    stage::Node* counterNode = nullptr;
    stage::Node* bigImage = nullptr;
    stage::Node* winImage = nullptr;
    std::vector<stage::Node*> titleStars;
    stage::Node* shareNode = nullptr; // OK and the check box
    stage::Node* ok = nullptr;
    std::vector<stage::Node*> sparkleImages;
    stage::Particles* flashParticles = nullptr;
    stage::Particles* glowParticles = nullptr;
    SpinningCoins* coins = nullptr;

    std::int64_t wonCoins = 0;
    bool ending = false;
};
