/*
 * Adds the bet index and the tournament panel to the options that Config reads, resets and writes,
 * after the base class has done its part.
 */
#include "game/ZDConfig.h"

void ZDConfig::readConfigFrom(const ValueMap& file)
{
    Config::readConfigFrom(file);
    betIndex = 0;
    // Hidden before the lookup, whereas setDefaultValues starts with it visible.
    tournamentPanelVisible = false;
    map_get(file, "BetIndex", betIndex);
    map_get(file, "TournamentPanelVisible", tournamentPanelVisible);
}

void ZDConfig::setDefaultValues()
{
    Config::setDefaultValues();
    betIndex = 0;
    tournamentPanelVisible = true;
}

void ZDConfig::writeConfigTo(ValueMap& file) const
{
    Config::writeConfigTo(file);
    file["BetIndex"] = betIndex;
    file["TournamentPanelVisible"] = tournamentPanelVisible;
}
