#pragma once

#include "slot/catalogue/TitleFactory.h"
#include "slot/machine/ZDReelsNode.h"
#include "titles/common/TitlePictures.h"

#include <string>
#include <vector>

// What a title adds to the common machine, as its design sheet says it.
struct TitleData {
    // The pictures of its symbols, in the order of their ids from 1: "wild" is "%s_s_wild.png" with
    // the title's short code.
    std::vector<std::string> symbols;
    // The common tunes that its spins play in turn, by their numbers.
    std::vector<int> tunes;
};

// The ids of the tunes' sounds.
std::vector<int> spinTunes(const TitleData& title);

// The reels of a title that is declared by its data, on any base of machines.
template<class Base>
class DeclaredReelsNode: public Base {
public:
    virtual const TitleData& declaration() const = 0;

    bool init(int gameId, ZDMainScene* scene) override
    {
        if (!Base::init(gameId, scene))
            return false;
        for (const std::string& symbol : declaration().symbols)
            this->addSymbolPath(titlePictureName(*this, symbol));
        return true;
    }
    std::vector<int> spinSounds() override { return spinTunes(declaration()); }
};

// A title that is nothing but its data: defines its class and makes it known to the catalogue.
#define PLAIN_TITLE(Class, ...)                                                                    \
    class Class: public DeclaredReelsNode<ZDReelsNode> {                                           \
    public:                                                                                        \
        const TitleData& declaration() const override                                              \
        {                                                                                          \
            static const TitleData data = __VA_ARGS__;                                             \
            return data;                                                                           \
        }                                                                                          \
    };                                                                                             \
    const bool Class##IsKnown = registerTitle(#Class, instanceCreator<Class>());
