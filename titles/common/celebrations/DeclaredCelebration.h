#pragma once

#include "slot/dialogs/celebrations/ZDCustomizableBonusWinDialog.h"
#include "titles/common/celebrations/CelebrationDesign.h"

#include <optional>

class ZDReelsNode;

// What one opening of a celebration does otherwise than the usual.
struct Occasion {
    ZDCustomizableBonusWinDialog::Prize prize{}; // else the machine's `visualWonCredits`
    std::optional<Delay> delay{}; // else the design's
    std::function<void()> then{}; // when its time is over, and it fades
};

// The celebration of a title that declares it. The title opens it with
//
//     openCelebration<ZDSomeCelebrationNode>(*this);
//
// which holds the machine until it has closed. For what a design can't say, derive from this class,
// write CELEBRATION_DESIGN({...}) inside and override the base's hooks, or `decorate`.
class DeclaredCelebration: public ZDCustomizableBonusWinDialog {
public:
    virtual const CelebrationDesign& design() const = 0;

    using ZDCustomizableBonusWinDialog::init;
    bool init(ZDReelsNode& title, const Occasion& occasion, const std::function<void()>& onEnd);
    float getCelebrationDuration() override { return design().duration; }

protected:
    // When everything stands where the design says: the place for a further picture or move.
    virtual void decorate(TextureManager*) {}

    void addSubtitle(TextureManager* sheet, const std::string& key) override;
    std::string getCharacterPath() override;
    std::string getBasePath() override { return picture(design().base, "base"); }
    std::string getTitlePath() override { return picture(design().title, "awesome"); }
    std::string getSubtitleKey() override { return design().subtitle; }
    std::string getLabelFont() override;
    int getSound() override { return sound; }

    ZDReelsNode* reelsNode = nullptr; // for the building only

private:
    std::string picture(const std::string& declared, const char* usual) const;

    int sound = noSound;
};

// False when it can't be made; `then` doesn't run in that case. Further arguments go to the
// celebration's `init`, after the three above.
template<class Celebration, class Title, class... Arguments>
bool openCelebration(Title& title, const Occasion& occasion = {}, const Arguments&... arguments)
{
    return title.celebrate(
        [&](const std::function<void()>& end) {
            return stage::create<Celebration>(title, occasion, end, arguments...);
        },
        occasion.then);
}

// Inside a class that derives from `DeclaredCelebration`.
#define CELEBRATION_DESIGN(...)                                                                    \
    const CelebrationDesign& design() const override                                               \
    {                                                                                              \
        static const CelebrationDesign declared = __VA_ARGS__;                                     \
        return declared;                                                                           \
    }

// A celebration that is nothing but its design.
#define CELEBRATION(Class, ...)                                                                    \
    class Class: public DeclaredCelebration {                                                      \
    public:                                                                                        \
        CELEBRATION_DESIGN(__VA_ARGS__)                                                            \
    };
