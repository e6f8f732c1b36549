// What the game is asked about its titles. An id outside the catalogue has no texts.

#include "base/Strings.h"
#include "game/ZumoraDovelGame.h"
#include "slot/catalogue/Titles.h"

#include <map>

namespace {

// The member pointer chooses the text, so that the getters share one range check: &Title::title
// reads titles[id].title.
std::string textOf(int id, const char* Title::*text)
{
    return id >= 0 && id < titleCount ? titles[id].*text : std::string();
}

std::map<std::string, int> idsByShortName()
{
    // Should two titles have the same short name, the higher id wins, as it is written last.
    std::map<std::string, int> ids;
    for (int id = 0; id < titleCount; ++id)
        ids[titles[id].shortName] = id;
    return ids;
}

}

std::string ZumoraDovelGame::gameTitle(int id) { return textOf(id, &Title::title); }
std::string ZumoraDovelGame::shortNameForGame(int id) { return textOf(id, &Title::shortName); }
std::string ZumoraDovelGame::gameClass(int id) { return textOf(id, &Title::reelsClass); }

std::string ZumoraDovelGame::gameName(int id)
{
    std::string name = toLower(gameTitle(id));
    // Drops only spaces and apostrophes: "Cat's Eye" becomes "catseye", while a hyphen or a digit
    // stays.
    std::erase_if(name, [](char letter) { return letter == ' ' || letter == '\''; });
    return name;
}

int ZumoraDovelGame::gameForShortName(const std::string& shortName)
{
    // Built on the first call and kept for later ones. The match is exact, including upper and
    // lower case.
    static const std::map<std::string, int> ids = idsByShortName();
    const auto found = ids.find(shortName);
    return found == ids.end() ? noGame : found->second;
}
