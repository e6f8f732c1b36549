#pragma once

#include "titles/common/Title.h"
#include "titles/common/meters/CoinMeter.h"
#include "titles/common/meters/LevelCoins.h"
#include "titles/common/pots/BetGate.h"
#include "titles/common/pots/Pots.h"
#include "titles/pots/VizevIzavivorov/MeterBar.h"

// Pairs are tablet and phone. The sounds are the title's "coinfly", "potbounce", "featureoon",
// "featureoff", "progressbar" and "coin_columns".
struct CoinPotDesign {
    // Whole names of 21 frames each.
    std::string bounceFrames{};
    std::string idleFrames{};
    Measure y{}; // of the pot's lower edge

    // Heights on the pot, in parts of its own.
    float opening = 0.95f;
    float tipAt = 0.88f;
    float infoAt = 0.65f;
    std::string tipTitle{};

    std::string coin{}; // the symbol's picture, which flies
    Place coinMoved{}; // from its cell
    float coinInterval = 0.5f; // seconds between the coins of a full line
    float fastBounce = 35; // frames a second meanwhile

    MeterBar::Design bar{};
    BetGateDesign::Banners banners{};
};

// A machine whose centre row sends coins into a pot below the reels. Every bet feeds the pot; from
// the minimum bet on the coins fill a meter, and a full meter pays the pot.
class CoinMeterReelsNode: public DeclaredReelsNode<> {
public:
    void drawWithTournament() override;
    void didPlay() override;
    void reelStopped(SpinAction* action) override;
    bool isNextReelExpectant(int reel) override;
    void allReelsStopped() override;
    bool wonBigWin() override { return !potWon && DeclaredReelsNode::wonBigWin(); }
    float getUpdateWinDelay() override;

protected:
    explicit CoinMeterReelsNode(CoinPotDesign design);

    // What the coin over a reel does when that reel has stopped on the symbol.
    virtual void showLanded(stage::Sprite* coin, int reel) = 0;
    // Not opened yet; it takes 8 seconds.
    virtual Dialog* createPotCelebration(std::int64_t prize, const std::function<void()>& end) = 0;

private:
    // Children of the reels.
    struct Flyer {
        stage::Sprite* coin;
        stage::Particles* rainbow;
    };

    std::string soundFile(const char* name) const { return replaceShort("%s_") + name + ".caf"; }
    stage::Vec2 onPot(float height) const;
    bool collects(int reel) const { return gate.isOpen() && meter.showsSymbol(reel); }
    stage::Sprite* resetCoinSprite(int reel);
    stage::Vec2 coinPlace(int reel) const;
    void bouncePot(float framesPerSecond, int times = 1);
    void bouncePotAloud();
    void showCoinsAnimationOfReel(int reel);
    // These answer the seconds that they take.
    float showCoinsAnimation();
    float showRandomCoinsAnimation();
    void showPotCelebration();

    const CoinPotDesign potDesign;
    Pots pots;
    CoinMeter meter{*this};
    BetGate gate;
    LevelCoins levelCoins;

    stage::Sprite* pot = nullptr;
    MeterBar* bar = nullptr;
    std::vector<Flyer> flyers;

    // Of the play that runs, or the last one.
    Collected collected;
    bool potWon = false;
    OwedCoins owed;
};
