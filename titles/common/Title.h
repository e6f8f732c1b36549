/*
 * Joins a title's declared data to the machine class it runs on. Each override reads the
 * declaration, then either adds to what the base does or replaces it, falling back to the base
 * where the data leaves a choice empty. The macros supply the declaration as a static built on
 * first use and shared by all instances of the class, and they register the class under its own
 * name.
 */
#pragma once

#include "slot/catalogue/TitleFactory.h"
#include "slot/machine/ZDReelsNode.h"
#include "titles/common/TitleData.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/paytable/DeclaredPayTable.h"

// The reels of a title that is declared by its data, on any base of machines. titles/README.md
// tells how to write one.
template<class Base = ZDReelsNode>
class DeclaredReelsNode: public Base {
public:
    virtual const TitleData& declaration() const = 0;

    bool init(int gameId, ZDMainScene* scene) override
    {
        if (!Base::init(gameId, scene))
            return false;
        // The base must be ready first, since this adds symbol pictures to it and fills the lines;
        // a failed base leaves the declaration unread.
        declaration().setUp(*this, declaredLines);
        return true;
    }
    void drawWithTournament() override
    {
        Base::drawWithTournament();
        declaration().draw(*this);
    }
    using Base::createSymbols;
    void createSymbols(stage::Vec2 start, stage::Vec2 offset, stage::Size size, stage::Node* parent,
                       int reel) override
    {
        // Both vectors are copies, so the caller's stay as they were. With firstUp 6 and
        // furtherApart -2, a start at y 100 and a step of 50 become 106 and 48.
        start.y += declaration().rows.firstUp;
        offset.y += declaration().rows.furtherApart;
        Base::createSymbols(start, offset, size, parent, reel);
    }
    std::vector<int> spinSounds() override { return declaration().spinSounds(*this); }
    std::unique_ptr<Feature> buildFeature(int id) override
    {
        return declaration().buildFeature(id, *this);
    }
    Dialog* createPayTable() override
    {
        return declaration().payTable ? declaration().payTable(*this) : Base::createPayTable();
    }
    bool isNextReelExpectant(int reel) override
    {
        // An empty rule leaves the choice to the base, or to an override in the title's class.
        const expectant::Rule& rule = declaration().flames.when;
        return rule ? rule(*this, reel) : Base::isNextReelExpectant(reel);
    }
    void showBigWinDialog(long long credits, float seconds) override
    {
        // The common dialog opens when there is no opener or the opener answers false. An opener
        // that answers true without showing anything, as notCelebrated does, leaves the win
        // without a dialog.
        if (!declaration().bigWin || !declaration().bigWin(*this))
            Base::showBigWinDialog(credits, seconds);
    }

private:
    Lines declaredLines{*this};
};

// Inside a class that derives from `DeclaredReelsNode`.
#define TITLE_DESIGN(...)                                                                          \
    const TitleData& declaration() const override                                                  \
    {                                                                                              \
        static const TitleData declared = __VA_ARGS__;                                             \
        return declared;                                                                           \
    }

// After such a class: makes it known to the catalogue.
#define IN_CATALOGUE(Class)                                                                        \
    const bool Class##IsKnown = registerTitle(#Class, instanceCreator<Class>());

// A title that is nothing but its data on a class that several titles share,
#define TITLE_ON(Base, Class, ...)                                                                 \
    class Class: public Base {                                                                     \
    public:                                                                                        \
        TITLE_DESIGN(__VA_ARGS__)                                                                  \
    };                                                                                             \
    IN_CATALOGUE(Class)

// or on the common machine.
#define PLAIN_TITLE(Class, ...) TITLE_ON(DeclaredReelsNode<>, Class, __VA_ARGS__)
