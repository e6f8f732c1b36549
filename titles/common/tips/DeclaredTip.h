#pragma once

#include "slot/machine/features/Feature.h"
#include "titles/common/tips/TipDesign.h"

// A feature whose first tip is declared. For what a design can't say, such as a tip that asks for a
// higher bet, derive from this class, write TIP_DESIGN({...}) inside and override `build`.
class DeclaredTip: public Feature {
public:
    using Feature::Feature;
    virtual const TipDesign& design() const = 0;
    void build() override;

protected:
    // In the middle of the reels, at the design's height.
    stage::Vec2 placeOf(const TipDesign& declared) const;
    // Hidden, as a child of the reels.
    ZDHotTip* addDeclaredTip(const std::string& name, const TipDesign& declared,
                             stage::Vec2 position) const;
};

// Inside a class that derives from `DeclaredTip`. The names of `tip` need no prefix.
#define TIP_DESIGN(...)                                                                            \
    const TipDesign& design() const override                                                       \
    {                                                                                              \
        using tip::Column, tip::Image, tip::Item, tip::Row, tip::Text;                             \
        static const TipDesign declared = __VA_ARGS__;                                             \
        return declared;                                                                           \
    }

// A feature that is nothing but its tip.
#define TIP(Class, ...)                                                                            \
    class Class: public DeclaredTip {                                                              \
    public:                                                                                        \
        using DeclaredTip::DeclaredTip;                                                            \
        TIP_DESIGN(__VA_ARGS__)                                                                    \
    };
