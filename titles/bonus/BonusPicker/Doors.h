#pragma once

#include "slot/machine/mixins/WithPicker.h"
#include "titles/common/art/TitleDigits.h"

#include <string>

// Pictures are those of the title's "bonus" sheet; pairs are tablet and phone.
struct DoorsDesign {
    struct Door {
        ZDPickerItemKind kind{};
        std::string picture{};
        std::vector<std::string> sounds{}; // in turn
        bool pays = true;
        int picksBefore = 0; // of a level: until then another door opens in its place
    };

    std::vector<Door> doors{};
    Digits credits{};
    Digits multiplier{}; // may be left out
};

// The pick bonus of nine doors that close over the reels.
class WithDoors: public WithPicker {
public:
    WithDoors(ZDReelsNode& reels, DoorsDesign design);

    void readDefinition(const Definition& definition) override;

private:
    ZDBonusPicker* createPicker() override;

    DoorsDesign design;
};
