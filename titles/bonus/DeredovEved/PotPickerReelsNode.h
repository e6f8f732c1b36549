#pragma once

#include "slot/machine/mixins/WithPicker.h"
#include "titles/bonus/DeredovEved/PotPicker.h"
#include "titles/common/Title.h"
#include "titles/common/pots/PotBox.h"

// A machine with three pots, to which sparks fly from a middle reel full of wilds. A bonus prize
// names one of them, and a `PotPicker` pays it.
class PotPickerReelsNode: public DeclaredReelsNode<> {
public:
    static constexpr std::uint8_t FeatureSymbol = 1;

    struct Design {
        PotBoxDesign box{};
        std::string glow{}; // a picture over each plate; "%s" is the pot's name
        std::string sparksSound{};
        float sparksTime = 0.5f; // for which the lines wait
        std::string transitionSound{};
    };

    explicit PotPickerReelsNode(Design design);

    void drawWithTournament() override;
    void gatherMatchedPrizesActions(Actions& actions) override;
    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override;

protected:
    virtual ZDBonusPicker* createPicker(WithPicker* companion, const PotPicker::Table& table) = 0;
    virtual bool celebratePot(const Occasion& occasion, const std::string& name) = 0;
    virtual stage::FiniteTimeAction* animateJackpotTitle(int pot) = 0;
    // May be null.
    virtual stage::FiniteTimeAction* sparksArriveAction(int /*pot*/) { return nullptr; }
    virtual void changeToBonusBackground(bool /*on*/) {}
    stage::FiniteTimeAction* blinkAction(int pot, float fadeTime) const;

    const Design design;
    Pots pots{*this, {.count = 3, .totalBetsIn = "PotBases"}};
    PotBox box{pots, design.box};
    std::vector<stage::Sprite*> glows; // in the box

private:
    class Companion: public WithPicker {
    public:
        explicit Companion(PotPickerReelsNode& title): WithPicker(title), title(title) {}

    private:
        void readDefinition(const Definition& definition) override;
        ZDBonusPicker* createPicker() override;
        void openBonusPicker() override;
        void addBonusPicker() override;
        void bonusPickerClosed() override;

        PotPickerReelsNode& title;
    };

    std::vector<Cell> cellsInView(int reel) const;
    void sendSparks(Cell cell, int pot);

    Companion withPicker{*this};
};
