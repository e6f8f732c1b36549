#pragma once

#include "base/Formats.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "titles/common/art/Measure.h"

#include <functional>
#include <string>

class NumericLabelSprite;

// A number on some of a title's symbols, as the design sheet says it.
struct SymbolLabel {
    enum WhileSpinning { hidden, kept, keptSharp };

    // Asked whenever the node gets a symbol, but not when only its blur changes.
    std::function<std::int64_t(ZDReelsNode& title, std::uint8_t symbol)> value{};
    std::int64_t atLeast = 1; // a smaller value shows no label

    std::string font{}; // see `titleFont`
    Formatter formatter{};
    stage::Vec2 share{0.5f, 0.5f}; // of the symbol's picture; `at` moves it from there
    Place at{};
    stage::Vec2 anchor{0.5f, 0.5f};
    Measure scale = 1;
    Measure letterSpacing{};
    Measure maxWidth{};
    WhileSpinning whileSpinning = hidden;
};

// For `value`: the number after these letters in the symbol's name, 10 of "W10".
std::function<std::int64_t(ZDReelsNode&, std::uint8_t)> numberAfter(const std::string& letters);

// A reel's symbol with such a number. The title makes it in `createSymbolNode`, by
// `stage::create<ZDSomeSymbol>(this)`.
class LabelledSymbol: public ZDSymbolSprite {
public:
    virtual const SymbolLabel& design() const = 0;

    bool init(ZDReelsNode* reels);
    void setSymbol(std::uint8_t id) override;
    void setBlurred(bool blurred) override;
    void cleanSymbol() override;

    std::int64_t getValue() const { return value; }
    // Until the node gets its next symbol.
    void setValue(std::int64_t shown);
    NumericLabelSprite* getLabel() const { return label; } // null without its font

protected:
    virtual std::int64_t valueOf(std::uint8_t id); // here the design's
    virtual void updateLabel();

private:
    NumericLabelSprite* label = nullptr; // a child
    std::int64_t value = 0;
    bool isChangingBlur = false;
};

// Inside a class that derives from `LabelledSymbol`.
#define SYMBOL_LABEL_DESIGN(...)                                                                   \
    const SymbolLabel& design() const override                                                     \
    {                                                                                              \
        static const SymbolLabel declared = __VA_ARGS__;                                           \
        return declared;                                                                           \
    }

// A symbol node that is nothing but its label.
#define LABELLED_SYMBOL(Class, ...)                                                                \
    class Class: public LabelledSymbol {                                                           \
    public:                                                                                        \
        SYMBOL_LABEL_DESIGN(__VA_ARGS__)                                                           \
    };
