// Six low rows on three reels, and a line for each of the 216 ways across them.

#include "remote/Defaults.h"
#include "slot/engine/SlotReader.h"
#include "titles/common/Title.h"

#include <algorithm>

namespace {

constexpr int reelCount = 3;
constexpr int windowRows = 8; // the first and the last are hidden
// Eight rows are closer together than usual, so that the six in sight fit.
constexpr float rowPitch = 0.45f; // of the usual

// Each digit is the row on a reel. These come first, so that calm lines are shown before wild ones.
constexpr int firstLines[] = {
    333, 444, 222, 555, 111, 666, 123, 654, 234, 543, 345, 432, 456, 321, 121, 343, 454, 565, 656,
    545, 434, 323, 212, 112, 665, 223, 554, 334, 332, 445, 443, 556, 221, 122, 655, 233, 544, 344,
    433, 455, 322, 566, 211, 113, 664, 225, 553, 335, 442, 446, 331, 114, 663, 552, 336, 441, 115,
    662, 226, 551, 116, 661, 133, 644, 244, 533, 422, 355, 311, 466, 411, 366, 522, 255, 633, 144,
    611, 166, 511, 266, 622, 155};

int maskOf(int line)
{
    const auto cell = [](int reel, int row) { return 1 << (row * reelCount + reel); };
    return cell(0, line / 100) | cell(1, line / 10 % 10) | cell(2, line % 10);
}

// The listed lines keep their order at the front and the remaining ones follow in rising order, 6
// x 6 x 6 = 216 in all. A line's number is its place here, so reordering firstLines renumbers the
// lines.
std::vector<int> lineMasks()
{
    std::vector<int> lines(std::begin(firstLines), std::end(firstLines));
    // Rows 1 to 6 only; the hidden rows 0 and 7 belong to no line.
    for (int left = 1; left < windowRows - 1; ++left)
        for (int middle = 1; middle < windowRows - 1; ++middle)
            for (int right = 1; right < windowRows - 1; ++right)
                if (const int line = 100 * left + 10 * middle + right;
                    std::ranges::count(firstLines, line) == 0)
                    lines.push_back(line);
    // Only now do digits become masks, since the search for lines already listed compares digits.
    std::ranges::transform(lines, lines.begin(), maskOf);
    return lines;
}

TIP(ZDBRYFeature,
    {.name = "BRY.Feature", .width = {380, 170},
     .title = "ofreature", .titleAt = {{0, -10}, {0, -5}},
     .content = {Text{.key = "HOTTIP_BRY_FEATURE", .size = {54, 24.3}, .at = {{0, 46}, {0, 25}}}}})

PAY_TABLE(ZDVidovodoDovozavPayTableDialog, {.rows = {{.text = "PAYTABLE_ALL_WAYS_3x6"}}})

CELEBRATION(ZDBRYCelebrationNode,
            {.sound = "bry_awesomesign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {80, 31}, .labelUp = {24, 16},
             .youveWonAbove = {86, 44}, .coinsBelow = {117, 49}, .font = "bry_s_ppfont.fnt"})

class ZDVidovodoDovozavReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5"},
                  .tunes = {1, 3, 5, 2, 6},
                  .tips = {tipOf<ZDBRYFeature>},
                  .payTable = payTableOf<ZDVidovodoDovozavPayTableDialog>,
                  .bigWin = celebratedBy<ZDBRYCelebrationNode>})

    std::unique_ptr<SlotReader> getSlotReaderFor(const ValueMap& definition) override
    {
        // The grid's size has to match the way maskOf counts its bits.
        const SlotReader::PayLineMasks masks{{{reelCount, windowRows}, lineMasks()}};
        return std::make_unique<SlotReader>(definition, masks,
                                            Defaults::getInstance().linesSequence(), true);
    }

    void createSymbols(stage::Vec2 start, stage::Vec2 offset, stage::Size size, stage::Node* parent,
                       int reel) override
    {
        // A usual step of 100 becomes 45. The start goes back by one such step, which makes room
        // for the hidden first row.
        const float step = offset.y * rowPitch;
        ZDReelsNode::createSymbols({start.x, start.y - step}, {offset.x, step}, size, parent, reel);
    }
};
IN_CATALOGUE(ZDVidovodoDovozavReelsNode)

}
