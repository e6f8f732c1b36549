/*
 * Works out what an action is worth at a given bet, carries it out on the slot, and folds kind and
 * worth into one number by which prizes compete. Credits grow with the bet, while free spins and
 * bonuses report their count or index whatever the bet is. The multiplier is applied last, in a
 * capped product.
 */
#include "slot/engine/PrizeAction.h"

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"

std::int64_t PrizeAction::value(const Slot& slot) const
{
    return value(slot.betPerLine(), slot.betForLines());
}

float PrizeAction::priority(const Slot& slot, int multiplier) const
{
    return priorityOf(value(slot), multiplier);
}

float PrizeAction::priorityAtBet1(int multiplier) const
{
    return priorityOf(value(1, 1), multiplier);
}

float PrizeAction::priorityOf(std::int64_t value, int multiplier) const
{
    const std::int64_t worth = cappedProduct<std::int64_t>(value, multiplier);
    // The kind is the whole part and the worth a fraction: 2^30 credits give 0.5, still below the
    // 1 of free spins. A float has few digits left beside a whole part, so 10 and 20 free spins
    // both give exactly 1 and tie.
    return static_cast<float>(kind()) + static_cast<float>(worth) * 0x1p-31f;
}

std::unique_ptr<PrizeAction> PayCreditsTimesBetAction::clone() const
{
    return std::make_unique<PayCreditsTimesBetAction>(*this);
}

void PayCreditsTimesBetAction::executeOn(Slot& slot, int multiplier) const
{
    slot.payCredits(cappedProduct<std::int64_t>(value(slot), multiplier));
}

std::int64_t PayCreditsTimesBetAction::value(int betPerLine, int) const
{
    return static_cast<std::int64_t>(credits) * betPerLine;
}

std::unique_ptr<PrizeAction> PayCreditsTimesTotalBetAction::clone() const
{
    return std::make_unique<PayCreditsTimesTotalBetAction>(*this);
}

void PayCreditsTimesTotalBetAction::executeOn(Slot& slot, int multiplier) const
{
    slot.payCredits(cappedProduct<std::int64_t>(value(slot), multiplier));
}

std::int64_t PayCreditsTimesTotalBetAction::value(int betPerLine, int betForLines) const
{
    // Two ints multiplied in 64 bits cannot overflow, but a third factor could, hence the cap. 5
    // credits at 2 per line and 20 bets for the lines make 200.
    return cappedProduct<std::int64_t>(static_cast<std::int64_t>(credits) * betPerLine,
                                       betForLines);
}

std::unique_ptr<PrizeAction> AddFreeSpinsAction::clone() const
{
    return std::make_unique<AddFreeSpinsAction>(*this);
}

void AddFreeSpinsAction::executeOn(Slot& slot, int multiplier) const
{
    slot.addFreeSpins(cappedProduct(spins, multiplier));
}

std::int64_t AddFreeSpinsAction::value(int, int) const { return spins; }

std::unique_ptr<PrizeAction> GoToBonusAction::clone() const
{
    return std::make_unique<GoToBonusAction>(*this);
}

void GoToBonusAction::executeOn(Slot& slot, int multiplier) const
{
    // Multiplies a copy, so that the next run of this action starts from the plain arguments
    // again.
    std::vector<int> multiplied = arguments;
    for (int& argument : multiplied)
        argument = cappedProduct(argument, multiplier);
    slot.goToBonus(index, multiplied);
}

std::int64_t GoToBonusAction::value(int, int) const { return index; }

void GoToBonusAction::setArg(int index, int value)
{
    if (index >= 0 && index < static_cast<int>(arguments.size()))
        arguments[index] = value;
}
