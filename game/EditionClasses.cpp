// The classes by which this edition fills the game's singletons, whoever asks for one first.

#include "edition/StoreRecords.h"
#include "game/ZDConfig.h"
#include "game/ZumoraDovelGame.h"
#include "game/record/State.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "shell/SoundManager.h"

namespace {

template<class Abstract, class Concrete>
bool choose()
{
    Abstract::setMaker([]() -> Abstract* { return new Concrete; });
    return true;
}

// Runs while the library is being loaded; nothing is made yet.
const bool chosen = choose<AppInfo, ZDAppInfoSamsung>() && choose<ZumoraGame, ZumoraDovelGame>()
    && choose<GameDownloader, ZDGameDownloader>() && choose<Defaults, ZDDefaults>()
    && choose<SoundManager, ZDSoundManager>() && choose<Config, ZDConfig>()
    && choose<State, ZDState>() && choose<CampaignManager, ZDCampaignManager>();

}
