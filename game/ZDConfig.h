#pragma once

#include "shell/Config.h"

// The options of this edition.
class ZDConfig: public SingletonImpl<ZDConfig, Config> {
public:
    int betIndex = 0; // in the sequence of bets
    bool tournamentPanelVisible = true;

protected:
    void readConfigFrom(const ValueMap& file) override;
    void setDefaultValues() override;
    void writeConfigTo(ValueMap& file) const override;
};
