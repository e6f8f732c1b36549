#pragma once

#include "stage/Node.h"

#include <vector>

class NumericDigitalLabel;
class TextureManager;

// The three jackpots side by side, in a strip across the screen that hangs from the node's
// position. Under each name stands what the jackpot's wheel pays for it.
class ZDJackpotsBar: public stage::Node {
public:
    bool init() override;

    void refresh();

private:
    struct Jackpot;
    void mkJackpot(TextureManager* sheet, const Jackpot& jackpot, float frameY);

    std::vector<NumericDigitalLabel*> labels; // children
};
