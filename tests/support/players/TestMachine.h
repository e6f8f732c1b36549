#pragma once

#include "slot/catalogue/TitleFactory.h"
#include "slot/machine/ZDReelsNode.h"

#include <string>
#include <vector>

// A small machine for trying a mechanism, in the art of the first classic title: three reels of
// five rows, one line through the middle one, and six symbols "A" to "F".
struct TestDefinition {
    // Three of "B" pay 10 bets and three of "C" 2, unless the pay table is replaced.
    explicit TestDefinition(const std::vector<std::string>& strips);

    TestDefinition& with(const std::string& key, Value value);
    // What 1, 2, ... of the symbol pay; "BONUS" and "SCATTER" give free games.
    TestDefinition& withPrize(const std::string& name, const std::string& symbol,
                              const std::vector<int>& pays);

    ValueMap values;
};

// As long as this lives, the catalogue builds the given class for that title, on the definition.
class TestMachine {
public:
    static constexpr const char* title = "ZDClassicReelsNode";
    static int gameId();

    template<class Reels>
    static TitleFactory of()
    {
        struct Dressed: Reels {
            bool init(int gameId, ZDMainScene* scene) override
            {
                for (int symbol = 1; symbol <= 6; ++symbol)
                    this->addSymbolPath("cs_s_pic" + std::to_string(symbol) + ".png");
                return Reels::init(gameId, scene);
            }
            std::vector<int> spinSounds() override { return {}; }
        };
        return instanceCreator<Dressed>();
    }

    TestMachine(TitleFactory factory, const TestDefinition& definition);
    ~TestMachine();

private:
    TitleFactory replaced;
};
