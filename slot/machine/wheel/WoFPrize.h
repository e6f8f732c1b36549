#pragma once

#include <cstdint>
#include <string>

class ZDWheelOfFortuneNode;

// What a slice of a machine's wheel gives. The wheel that takes it draws and pays it.
class WoFPrize {
public:
    virtual ~WoFPrize() = default;

    // Books it with the wheel.
    virtual void pay() = 0;
    // The coins that `pay` would book now.
    virtual std::int64_t worth() const { return 0; }
    virtual std::string asString() const = 0;
    virtual void buildSlice(int index) = 0;

    double weight = 1;
    ZDWheelOfFortuneNode* wheel = nullptr;
};

// Coins, or with a multiplier so many times the bet.
class WoFPayCredits: public WoFPrize {
public:
    void pay() override;
    std::int64_t worth() const override;
    std::string asString() const override;
    void buildSlice(int index) override;

    std::int64_t value = 0;
    int multiplier = 0;
};

class WoFFreeSpins: public WoFPrize {
public:
    void pay() override;
    std::string asString() const override { return std::to_string(spins); }
    std::string multiplierAsString() const { return "x" + std::to_string(multiplier); }
    void buildSlice(int index) override;

    int spins = 0;
    int multiplier = 1;
};

class WoFPayJackpot: public WoFPrize {
public:
    void pay() override;
    std::int64_t worth() const override;
    std::string asString() const override { return "JACKPOT"; }
    void buildSlice(int index) override;

    std::int64_t value = 0; // what it stands for is the title's matter
};
