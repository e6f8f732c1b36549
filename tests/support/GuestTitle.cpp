/*
 * Lets one title outside the catalogue answer under the catalogue's last id. A GuestTitle sets the
 * shared pointer, and Host, once installed as the game, consults it in its lookups and falls back
 * to the real catalogue while it is null.
 */
#include "tests/support/GuestTitle.h"

#include "game/ZumoraDovelGame.h"
#include "slot/catalogue/Titles.h"

namespace {

const Title uncatalogued[] = {
    {"bzc", "Zur Ode Ded", "ZDZurOdeDedReelsNode"},
    {"cts", "Vari ziv Azuva", "ZDVariZivAzuvaReelsNode"},
};

constexpr int place = titleCount - 1;
const Title* guest = nullptr;

class Host: public ZumoraDovelGame {
    std::string gameTitle(int id) override
    {
        return guest && id == place ? guest->title : ZumoraDovelGame::gameTitle(id);
    }
    std::string shortNameForGame(int id) override
    {
        return guest && id == place ? guest->shortName : ZumoraDovelGame::shortNameForGame(id);
    }
    std::string gameClass(int id) override
    {
        return guest && id == place ? guest->reelsClass : ZumoraDovelGame::gameClass(id);
    }
    int gameForShortName(const std::string& code) override
    {
        return guest && code == guest->shortName ? place : ZumoraDovelGame::gameForShortName(code);
    }
};

}

GuestTitle::GuestTitle(const std::string& code)
{
    // An unknown code leaves the pointer as it was.
    for (const Title& title : uncatalogued)
        if (code == title.shortName)
            guest = &title;
}

// There is one pointer for all guests, so their lives mustn't overlap.
GuestTitle::~GuestTitle() { guest = nullptr; }

void GuestTitle::installHost() { ZumoraGame::keep(new Host); }
