#include "game/ZumoraDovelGame.h"
#include "slot/catalogue/TitleFactory.h"
#include "slot/catalogue/Titles.h"
#include "tests/support/InGame.h"

#include <set>

class Catalogue: public InGame {};

// Saved games, tuning and files go by these names: two titles with one would mix their players'
// savings.
TEST_F(Catalogue, EveryTitleIsFoundByNamesOfItsOwn)
{
    std::set<std::string> files;
    std::set<std::string> classes;
    for (int id = 0; id < titleCount; ++id) {
        EXPECT_EQ(game->gameForShortName(game->shortNameForGame(id)), id);
        EXPECT_TRUE(files.insert(game->gameName(id)).second) << game->gameName(id);
        EXPECT_TRUE(classes.insert(game->gameClass(id)).second) << game->gameClass(id);
    }
    EXPECT_EQ(game->gameName(30), "devaruzazira"); // "Devar'u Zazira"
}

// A title makes itself known by its class's name: one letter amiss, and its thumb opens nothing.
TEST_F(Catalogue, EveryTitleHasAMachine)
{
    for (const Title& title : titles)
        EXPECT_TRUE(titleFactoryFor(title.reelsClass)) << title.reelsClass;
}

TEST_F(Catalogue, UnknownGamesAreNone)
{
    EXPECT_EQ(game->gameForShortName("BY"), ZumoraGame::noGame);
    EXPECT_EQ(game->gameTitle(ZumoraGame::noGame), "");
    EXPECT_EQ(game->shortNameForGame(-1), "");
}
