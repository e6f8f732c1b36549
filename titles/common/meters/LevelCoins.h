#pragma once

#include "slot/machine/course/Mechanism.h"
#include "titles/common/art/Measure.h"
#include "titles/common/pots/CoinStackArt.h"

class BetGate;

// 0 below the minimum, or where no step of the bet is exactly that; 1 at it, and one more for each
// step above.
int betLevel(const std::vector<int>& betSequence, int betIndex, int betForLines, int minimumBet);

// Stacks of coins at both sides of a pot, which come up pair by pair as the bet rises. They change
// no amount. It stands after the gate among the members, which may raise the bet first.
class LevelCoins: public Mechanism {
public:
    static constexpr int maxLevel = 5; // the last with stacks of its own

    // x in widths of the pot from its middle, y in points of a tablet.
    struct Pair {
        int level;
        stage::Vec2 left;
        stage::Vec2 right;
        int z = 0;
    };
    struct Design {
        std::vector<Pair> pairs{{4, {-0.5f, 30}, {0.47f, 36}, 0},
                                {2, {-0.52f, 14}, {0.55f, 24}, 1},
                                {3, {-0.38f, -12}, {0.44f, -2}, 1},
                                {5, {-0.24f, -22}, {0.3f, -28}, 1}};
        Measure step{12, 6}; // by which they rise for a level
        CoinStackArt::Source art = CoinStackArt::own;
        float riseDelay = 0; // seconds after the change of the bet
        std::function<void()> raised{}; // the level, also beyond the last with stacks
    };

    LevelCoins(ZDReelsNode& reels, const BetGate& gate, Design design);

    // Hidden. Before the pot is added: one pair stands behind it.
    void build(float potX, float potWidth);

    void entered() override;
    void betChanged() override;

private:
    struct Stack {
        int level;
        stage::Sprite* picture; // a child of the title
    };

    int findBetLevel() const;
    void showAtOnce(int shown);
    // One step, however far the bet has gone.
    void levelUp(int to);
    void levelDown(int from);
    Action* columnsSound() const;
    static void runSparkle(stage::Sprite* picture, Action* action);

    const BetGate& gate;
    Design design;
    std::optional<CoinStackArt> art;
    std::optional<int> shownLevel; // once the machine has opened
    std::vector<Stack> stacks;
};
