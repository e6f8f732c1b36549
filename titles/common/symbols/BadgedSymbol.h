#pragma once

#include "titles/common/symbols/LabelledSymbol.h"
#include "titles/common/symbols/SymbolMarks.h"

// A multiplier's picture on some of a title's symbols, as the design sheet says it.
struct SymbolBadge {
    // Such as `numberAfter("W")`; below 2 there is no badge.
    std::function<std::int64_t(ZDReelsNode& title, std::uint8_t symbol)> value{};
    std::string picture{}; // before the number: "wildx" for "%s_s_wildx5.png"

    stage::Vec2 share{0.5f, 0.5f}; // of the symbol's picture; `at` moves it from there
    Place at{};
    bool keptSharp = false; // else the symbol is blurred while it spins, and without its badge
};

// A reel's symbol with such a badge. The title makes it in `createSymbolNode`, by
// `stage::create<ZDSomeSymbol>(this)`.
class BadgedSymbol: public ZDSymbolSprite {
public:
    virtual const SymbolBadge& design() const = 0;

    void setSymbol(std::uint8_t id) override;
    void setBlurred(bool blurred) override;
    void cleanSymbol() override;
    int getMultiplier() const { return multiplier; } // whose badge shows; 0 for none

private:
    void showBadge(int shown);

    SymbolMarks badges;
    int multiplier = 0;
};

// Inside a class that derives from `BadgedSymbol`.
#define SYMBOL_BADGE_DESIGN(...)                                                                   \
    const SymbolBadge& design() const override                                                     \
    {                                                                                              \
        static const SymbolBadge declared = __VA_ARGS__;                                           \
        return declared;                                                                           \
    }

// A symbol node that is nothing but its badge.
#define BADGED_SYMBOL(Class, ...)                                                                  \
    class Class: public BadgedSymbol {                                                             \
    public:                                                                                        \
        SYMBOL_BADGE_DESIGN(__VA_ARGS__)                                                           \
    };
