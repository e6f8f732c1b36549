/*
 * Carries a title's declared data into the machine. Setting up registers the symbol pictures and
 * lines once, drawing adds flames and minimum bets, and features are built on request by their id,
 * which is their place among the tips.
 */
#include "titles/common/TitleData.h"

#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/features/Features.h"
#include "titles/common/art/TitlePictures.h"

SymbolPicture::SymbolPicture(const char* name, std::string forNames)
    : name(name), forNames(std::move(forNames))
{
}

std::vector<int> TitleData::spinSounds(const ZDReelsNode& title) const
{
    std::vector<int> sounds;
    for (const int tune : tunes)
        sounds.push_back(title.sound("zd_reelspin_tune_0" + std::to_string(tune) + ".caf"));
    return sounds;
}

void TitleData::setUp(ZDReelsNode& title, Lines& lines) const
{
    for (const auto& [name, forNames] : symbols) {
        // Letters "W" with three matching names add the picture three times, so the entries after
        // it keep their ids in step.
        const std::size_t ids
            = forNames.empty() ? 1 : WhichSymbols{.startingWith = {forNames}}.of(title).size();
        for (std::size_t i = 0; i < ids; ++i)
            title.addSymbolPath(titlePictureName(title, name));
    }
    title.reverseSymbolOrder = upperSymbolsInFront;
    lines.extra = extraLines;
    lines.sounds = lineSounds;
}

void TitleData::draw(ZDReelsNode& title) const
{
    for (const int reel : flames.reels) {
        // Flames may be declared for more reels than the window shows: with five reels, index 5 is
        // passed over.
        if (reel >= title.visualWindowWidth())
            continue;
        title.addExpectantParticlesForReel(reel);
        if (flames.color)
            title.setFlamesColor(reel, *flames.color);
    }
    for (int id = 0; id < static_cast<int>(tips.size()); ++id)
        if (!title.features().getFeature(id)) // else it has a minimum bet
            title.features().setMinBetForFeature(0, id);
}

std::unique_ptr<Feature> TitleData::buildFeature(int id, ZDReelsNode& title) const
{
    // An id without a tip still gets a plain feature, not null.
    if (id < 0 || id >= static_cast<int>(tips.size()))
        return std::make_unique<Feature>(id, title);
    return tips[id](id, title);
}
