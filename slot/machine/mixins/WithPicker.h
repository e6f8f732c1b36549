#pragma once

#include "slot/machine/course/Hold.h"
#include "slot/machine/course/Mechanism.h"
#include "slot/machine/picker/PickerConfig.h"
#include "stage/Counted.h"

class TextureManager;
class ZDBonusPicker;

// When a play goes to the bonus, a picker opens after its lines. Autoplay ends, and the machine is
// held from the showing of the prizes until the picker has closed. Titles derive from it to say
// which picker it is.
class WithPicker: public Mechanism {
public:
    explicit WithPicker(ZDReelsNode& reels);
    ~WithPicker() override;

    // A picker is open or about to open.
    bool isActive() const { return static_cast<bool>(kept); }
    ZDBonusPicker* getPicker() const { return picker.get(); } // null unless one is open
    std::int64_t pickedCredits() const; // of the open picker

    // -- For the picker.
    ZDReelsNode& getReelsNode() const { return reels; }
    const PickerConfig& getPickerConfig() const { return config; }
    virtual TextureManager* getPickerTexture(); // here the title's sheet
    virtual void bonusPickerClosed();

    // Here the `PickerConfig` of "bonus", for nine items.
    void readDefinition(const Definition& definition) override;
    void actionsGathered(Actions& actions) override;
    // The play's win and the picker's.
    std::optional<std::int64_t> visualWonCredits() const override;

protected:
    // Takes the outcome's bonus flag back. Called again before the base's `bonusPickerClosed`, it
    // opens a further picker for the same play.
    virtual void openBonusPicker();
    // `stage::create<ZDSomePicker>(this)`
    virtual ZDBonusPicker* createPicker() = 0;
    virtual void addBonusPicker(); // here to the symbol layer
    virtual void removeBonusPicker();
    // The reels must be there for the usual items to lie over.
    void requireUsualWindow(const Definition& definition) const;

    PickerConfig config;

private:
    stage::Ref<ZDBonusPicker> picker;
    Hold kept;
};
