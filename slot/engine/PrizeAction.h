#pragma once

#include <cstdint>
#include <memory>
#include <vector>

class Slot;

// What a matched prize does to the slot.
class PrizeAction {
public:
    enum Kind { Credits, FreeSpins, Bonus };

    virtual ~PrizeAction() = default;

    virtual std::unique_ptr<PrizeAction> clone() const = 0;
    virtual void executeOn(Slot& slot, int multiplier) const = 0;
    virtual int kind() const = 0;
    // Credits, free spins or the bonus index, without the prize's multiplier.
    std::int64_t value(const Slot& slot) const;
    virtual std::int64_t value(int betPerLine, int betForLines) const = 0;
    // What the free spins or the bonus game pay on average for each credit of line bet; 0 when
    // nobody worked it out, and for credits.
    virtual double bonusAverage() const { return 0; }

    // Which of two prizes is better: a bonus, then free spins, then credits, and among credits the
    // larger sum at the slot's bet, or at the smallest.
    float priority(const Slot& slot, int multiplier) const;
    float priorityAtBet1(int multiplier) const;

private:
    float priorityOf(std::int64_t value, int multiplier) const;
};

class PayCreditsTimesBetAction: public PrizeAction {
public:
    explicit PayCreditsTimesBetAction(int credits): credits(credits) {}

    std::unique_ptr<PrizeAction> clone() const override;
    void executeOn(Slot& slot, int multiplier) const override;
    int kind() const override { return Credits; }
    using PrizeAction::value;
    std::int64_t value(int betPerLine, int betForLines) const override;

private:
    int credits;
};

class PayCreditsTimesTotalBetAction: public PrizeAction {
public:
    explicit PayCreditsTimesTotalBetAction(int credits): credits(credits) {}

    std::unique_ptr<PrizeAction> clone() const override;
    void executeOn(Slot& slot, int multiplier) const override;
    int kind() const override { return Credits; }
    using PrizeAction::value;
    std::int64_t value(int betPerLine, int betForLines) const override;

private:
    int credits;
};

class AddFreeSpinsAction: public PrizeAction {
public:
    explicit AddFreeSpinsAction(int spins): spins(spins) {}

    std::unique_ptr<PrizeAction> clone() const override;
    void executeOn(Slot& slot, int multiplier) const override;
    int kind() const override { return FreeSpins; }
    using PrizeAction::value;
    std::int64_t value(int betPerLine, int betForLines) const override;

    double bonusAverage() const override { return average; }
    void setBonusAverage(double value) { average = value; }

private:
    int spins;
    double average = 0;
};

class GoToBonusAction: public PrizeAction {
public:
    explicit GoToBonusAction(int firstArgument): arguments{firstArgument} {}

    std::unique_ptr<PrizeAction> clone() const override;
    void executeOn(Slot& slot, int multiplier) const override;
    int kind() const override { return Bonus; }
    using PrizeAction::value;
    std::int64_t value(int betPerLine, int betForLines) const override;

    const std::vector<int>& args() const { return arguments; }
    void addArg(int value) { arguments.push_back(value); }
    // An index that no argument has changes nothing.
    void setArg(int index, int value);

    // Which bonus game it starts.
    int bonusIndex() const { return index; }
    void setBonusIndex(int value) { index = value; }

    double bonusAverage() const override { return average; }
    void setBonusAverage(double value) { average = value; }

private:
    std::vector<int> arguments;
    int index = 0;
    double average = 0;
};
