/*
 * Swaps a test machine into the title catalogue and back. FiveReelsInCatalogue keeps the creator
 * registered under the same name, installs another title's files for the art and registers
 * FiveReels; its destructor puts the old creator back.
 */
#include "tests/support/FiveReels.h"

#include "platform/android/CurrentDevice.h"
#include "slot/catalogue/TitleFactory.h"
#include "slot/engine/SlotReader.h"
#include "stage/device/Files.h"
#include "tests/support/InstalledTitles.h"

bool FiveReels::init(int gameId, ZDMainScene* scene)
{
    if (!ZDReelsNode::init(gameId, scene))
        return false;
    reelWidth *= 0.58f;
    reelPictures.borderSide = "cs_s_reelborderl.png";
    reelPictures.borderTop = "cs_s_reelbordert.png";
    reelPictures.borderBottom = "cs_s_reelborderb.png";
    // Six pictures serve ten symbols: symbol 5 gets picture 6, symbol 6 starts again at picture 1.
    for (int symbol = 0; symbol < 10; ++symbol)
        addSymbolPath("cs_s_pic" + std::to_string(symbol % 6 + 1) + ".png");
    return true;
}

std::string FiveReels::gameTextureName() { return udocs("zd_t_classic"); }

std::unique_ptr<SlotReader> FiveReels::getSlotReaderFor(const ValueMap&)
{
    // The definition passed in is ignored.
    ValueMap definition = stage::files().readMap("lines-math.plist");
    for (Value& prize : definition["paytable"].editList())
        if (auto scatter = prize.editMap().extract("SCATTER")) {
            // A key can change only while its node is out of the map; the prize goes along.
            scatter.key() = "BONUS";
            prize.editMap().insert(std::move(scatter));
        }
    return ZDReelsNode::getSlotReaderFor(definition);
}

FiveReelsInCatalogue::FiveReelsInCatalogue(): replaced(titleFactoryFor(FiveReels::title))
{
    constexpr int classic = 33; // whose pictures it shows
    installTitle(classic);
    registerTitle(FiveReels::title, instanceCreator<FiveReels>());
}

FiveReelsInCatalogue::~FiveReelsInCatalogue() { registerTitle(FiveReels::title, replaced); }
