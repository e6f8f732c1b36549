#pragma once

#include "titles/common/Measure.h"
#include "ui/sheets/TextureManager.h"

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
// no amount.
class LevelCoins {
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
        bool commonFrames = false; // else the title's "%s_a_coins_01.png" to "07"
    };

    explicit LevelCoins(ZDReelsNode& title): title(title) {}
    LevelCoins(ZDReelsNode& title, Design design): title(title), design(std::move(design)) {}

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
    Design design;
    stage::Ref<TextureManager> sheet;
    std::string frames;
    std::vector<Stack> stacks;
};
