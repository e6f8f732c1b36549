#pragma once

#include "titles/common/Title.h"
#include "titles/common/pots/BetGate.h"
#include "titles/common/pots/PotBox.h"

// A machine with a maxi and a mini pot, each grey below a minimum bet of its own. Every play feeds
// both; a big win can bring them. Their bases are the pays of the second and the third pattern.
class MaxiMiniReelsNode: public DeclaredReelsNode<> {
public:
    enum Pot { maxi, mini };
    static constexpr std::uint8_t JackpotMaxiSymbol = 2;
    static constexpr std::uint8_t JackpotMiniSymbol = 3;

    void drawWithTournament() override;
    void onEnter() override;
    void didPlay() override;
    void doShowPrizes() override;
    void showBigWinDialog(long long credits, float seconds) override;
    long long visualWonCredits() const override;

protected:
    // What stands about a pot's plate and amount; children of the box.
    struct JackpotDisplay {
        stage::Node* icon = nullptr;
        stage::Node* title = nullptr; // it pulses now and then
    };
    struct Won {
        std::int64_t whole = 0; // with the base
        std::int64_t stored = 0;
        OwedCoins owed;
    };

    explicit MaxiMiniReelsNode(PotBoxDesign design);

    // Builds the pot's tips too.
    virtual JackpotDisplay addDisplay(Pot pot, const stage::Rect& plate) = 0;
    // By the slot's window, if that is a big win.
    virtual bool hasWonJackpot(Pot pot) = 0;
    // Opens the celebrations of the pots that are `won`; each ends with its `payout`.
    virtual void celebratePots() = 0;

    std::function<void()> payout(Pot pot);
    stage::Node* addToBox(const std::string& picture, stage::Vec2 place, stage::Vec2 anchor);
    BetGate& gate(Pot pot) { return pot == maxi ? maxiGate : miniGate; }

    std::array<JackpotDisplay, 2> displays;
    std::array<std::optional<Won>, 2> won; // by the play that runs, or the last one

private:
    BetGate miniGate;
    BetGate maxiGate;
    Pots pots;
    PotBox box;
    bool hasEntered = false;
    int pulseCounter = 0;
};

// The same rows for both, after those of the prizes.
std::vector<paytable::Row> maxiMiniRows(const char* maxiText, const char* miniText);
