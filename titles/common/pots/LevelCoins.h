#pragma once

#include "stage/Geometry.h"

#include <string>
#include <vector>

namespace stage {
class FiniteTimeAction;
class Sprite;
}

class ZDReelsNode;

// 0 below the minimum, or where no step of the bet is exactly that; 1 at it, and one more for each
// step above.
int betLevel(const std::vector<int>& betSequence, int betIndex, int betForLines, int minimumBet);

// Stacks of coins at both sides of a pot, which come up pair by pair as the bet rises. They change
// no amount. Their frames are the title's "%s_a_coins_01.png" to "07".
class LevelCoins {
public:
    static constexpr int maxLevel = 5; // the last with stacks of its own

    explicit LevelCoins(ZDReelsNode& title): title(title) {}

    // Hidden. Before the pot is added: one pair stands behind it.
    void build(float potX, float potWidth);
    void showAtOnce(int level);
    // One step, however far the bet has gone.
    void levelUp(int to, float delay);
    void levelDown(int from);

private:
    struct Stack {
        int level;
        stage::Sprite* picture; // a child of the title
    };

    stage::FiniteTimeAction* sparkle() const;
    stage::FiniteTimeAction* columnsSound() const;
    static void runSparkle(stage::Sprite* picture, stage::FiniteTimeAction* action);

    ZDReelsNode& title;
    std::vector<Stack> stacks;
};
