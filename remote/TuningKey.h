#pragma once

#include "base/Value.h"

#include <string>
#include <vector>

// One row of the tuning table: the value that the files give a key, and the one that the current
// campaign gives it.
class TuningKey {
public:
    // Adds itself to the table.
    TuningKey(std::vector<TuningKey*>& table, const char* name);
    virtual ~TuningKey() = default;
    TuningKey(const TuningKey&) = delete;
    TuningKey& operator=(const TuningKey&) = delete;

    const std::string name;
    bool isInCampaign = false;
    // For most keys a number below 0 is a mistake, and counts as 0: no gift may take coins.
    bool mayBeNegative = false;
    // A blank number, or list of them, is no value: as 0 it would close the store or a machine.
    virtual bool mayBeBlank() const = 0;

    // Take the value under one form of the key; a form that is missing changes nothing.
    virtual void readBase(const ValueMap& values, const std::string& form) = 0;
    virtual void readCampaign(const ValueMap& values, const std::string& form) = 0;
    // The value in force as campaign texts show it.
    virtual std::string text(std::size_t piece) const = 0;
};

template<class Type>
class Tuned: public TuningKey {
public:
    using TuningKey::TuningKey;

    Type base{};
    Type campaign{};
    const Type& inForce() const { return isInCampaign ? campaign : base; }

    bool mayBeBlank() const override;
    void readBase(const ValueMap& values, const std::string& form) override;
    void readCampaign(const ValueMap& values, const std::string& form) override;
    std::string text(std::size_t piece) const override;
};
