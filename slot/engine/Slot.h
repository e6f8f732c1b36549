#pragma once

#include "slot/engine/PayTable.h"
#include "slot/engine/Reel.h"
#include "slot/engine/Window.h"

#include <map>
#include <memory>
#include <string>

class Game;
class MatchedPrizeTable;

// A bonus game won: which one, and what its prize hands over.
struct BonusPrize {
    int bonusIndex = 0;
    std::vector<int> args;
};

// The result of a play.
struct Outcome {
    // The credits taken; 0 for a free spin.
    int bet = 0;
    std::int64_t won = 0;
    // Still to play; it survives from play to play.
    int freeSpins = 0;
    bool bonus = false;
    std::vector<BonusPrize> bonuses;
};

// Is told about every settled play.
class SlotDelegate {
public:
    virtual ~SlotDelegate() = default;
    virtual void slotDidPlay(Slot& slot) = 0;
};

// One slot machine without any picture. A play decides everything at once: it takes the bet or a
// free spin, stops the reels, finds the prizes and runs their actions.
class Slot {
public:
    // A machine of empty reels. The table kind "MultiWay" keeps one prize for each kind of pattern,
    // any other one for each pay line.
    Slot(int width, int height, const std::string& tableKind);
    // A machine of its own with the same reels, prizes and outcome, at the same game.
    Slot(const Slot& other);
    Slot& operator=(const Slot&) = delete;
    virtual ~Slot();

    virtual std::unique_ptr<Slot> clone() const;
    virtual std::vector<Reel>& reels() { return strips; }
    const std::vector<Reel>& reels() const { return strips; }
    virtual void sortReels(ReelSortAlgorithm& algorithm);
    virtual bool multiway() const { return false; }
    virtual bool cascading() const { return false; }
    virtual bool stepper() const { return false; }

    // Plays for a bet in credits. A bet that the credits do not cover leaves credits and reels
    // alone and the forced stops for the next play.
    virtual void playWithBet(int bet);
    virtual void spinReelAt(int index);
    // Stops every reel, without any bet or prize.
    virtual void spin();
    // Runs the actions of the matched prizes.
    virtual void pay(MatchedPrizeTable* table);

    // How likely a reel is to stop at a place of its strip, or at a symbol, out of the sum.
    virtual int weightForSymbolAt(int reel, int position) const;
    virtual int weightForSymbol(int reel, std::uint8_t symbol) const;
    virtual int sumWeightForReel(int reel) const;

    // What the prize actions do to the outcome.
    virtual void payCredits(std::int64_t amount);
    virtual void goToBonus(int bonusIndex, const std::vector<int>& args);
    virtual void addFreeSpins(int count);
    virtual void clearFreeSpins();

    // Plays for the total bet.
    void play();
    // For owners who switched automatic matching off: looks for the prizes of the current stops,
    // and settles the credits after they are paid.
    MatchedPrizeTable* matchPrizes();
    void processOutcome(Outcome& outcome);

    Outcome& outcome() { return result; }
    const Outcome& outcome() const { return result; }
    std::int64_t wonCredits() const { return result.won; }
    MatchedPrizeTable* getMatchedPrizes() const { return matchedPrizes.get(); }
    void setMatchedPrizes(std::unique_ptr<MatchedPrizeTable> table);
    // The cells of all prizes of the last evaluation.
    CellSet matchingCells() const;

    // The bets. A total beyond 32 bits reads as the largest number and is never affordable.
    int betPerLine() const;
    int betForLines() const;
    int totalBet() const;
    int maxBet() const;
    void nextBetPerLine();
    void prevBetPerLine();
    void setMaxBet();
    // Whether a free spin is left or the credits cover the total bet.
    bool hasEnoughToSpin() const;
    bool hasEnoughToMaxBet() const;

    // What one more spin of a single reel would win on average with the others held; 0 when no
    // stop of that reel can win, or when a prize's worth is not known.
    double respinAvgPay(int reelIndex);

    Reel& reelAt(int index) { return strips[index]; }
    const Reel& reelAt(int index) const { return strips[index]; }
    Window& window() { return grid; }
    const Window& window() const { return grid; }
    PayTable* payTable() const { return prizes.get(); }
    void setPayTable(std::unique_ptr<PayTable> table) { prizes = std::move(table); }

    // Where the next spin stops the first reels, instead of at random.
    void forceReelPosition(const std::vector<int>& positions) { forcedPositions = positions; }
    const std::vector<int>& forceReelPosition() const { return forcedPositions; }
    // Groups of reels that stop where the first of the group does.
    void setPairedReelsInfo(const std::vector<std::vector<int>>& groups) { pairedReels = groups; }
    const std::vector<std::vector<int>>& getPairedReelsInfo() const { return pairedReels; }
    // The chance that a play is drawn again until it wins nothing.
    void setVoidWinProb(float probability) { voidWinProbability = probability; }

    // A fixed sum on top of every bet.
    int anteBet() const { return ante; }
    void setAnteBet(int credits) { ante = credits; }
    // Whether a play evaluates, pays and settles by itself.
    bool autoMatchPrize() const { return automatic; }
    void setAutoMatchPrize(bool on) { automatic = on; }
    const std::map<std::string, std::uint8_t>& symbolNames() const { return names; }
    void setSymbolNames(const std::map<std::string, std::uint8_t>& map) { names = map; }
    // The line counts that a player could choose from.
    const std::vector<int>& linesSequence() const { return lineCounts; }
    void setLinesSequence(const std::vector<int>& counts) { lineCounts = counts; }

    Game& game() const { return *bank; }
    void setGame(Game& game) { bank = &game; }
    void setSlotDelegate(SlotDelegate* listener) { delegate = listener; }

private:
    std::int64_t costAt(int betPerLine) const;
    bool affords(std::int64_t cost) const;
    void spinUntilNothingWins();
    void evaluateInto(MatchedPrizeTable& table);

    std::vector<Reel> strips;
    std::unique_ptr<MatchedPrizeTable> matchedPrizes;
    Outcome result;
    Game* bank;
    std::vector<int> lineCounts;
    Window grid;
    std::unique_ptr<PayTable> prizes;
    int ante = 0;
    bool automatic = true;
    std::vector<int> forcedPositions;
    std::vector<std::vector<int>> pairedReels;
    std::map<std::string, std::uint8_t> names;
    SlotDelegate* delegate = nullptr;
    float voidWinProbability = 0;
};
