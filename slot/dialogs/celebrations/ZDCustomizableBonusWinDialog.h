#pragma once

#include "shell/dialogs/ZDDialog.h"
#include "ui/Sounds.h"

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

namespace stage {
class Label;
class Sprite;
}

class ButtonSprite;
class NumericLabelSprite;
class SpinningCoins;
class TTFButtonSprite;

// The celebration of a title's bonus or feature: the screen darkens, a plate with a title and the
// amount pops in, and coins leap. When its time is over it calls back, once, and closes.
//
// It builds and times everything; a subclass answers the hooks, and may move what was built once
// `init` has run. A picture that the sheet lacks leaves its place empty.
class ZDCustomizableBonusWinDialog: public ZDDialog {
public:
    using Prize = std::function<std::int64_t()>;
    using ButtonAction = std::function<void(ButtonSprite*)>;

    // Builds it, hidden. It shows `delay` seconds after it was opened.
    virtual bool init(TextureManager* titleSheet, const Prize& prize,
                      const std::function<void()>& onEnd, float delay);
    using ZDDialog::init;

    void open(stage::Node* parent = nullptr) override;
    // Fades out for half a second. Whoever closes it before its end isn't called back.
    void close() override;
    // Ends it now. Only the first call after an opening counts.
    void callEndCallback();
    void stopGeneratingPotCoins();

    stage::ColorF backgroundColor() const override { return {stage::Color::black, 200}; }
    const char* dialogName() const override { return "ZDCustomizableBonusWinDialog"; }
    stage::Node* okButton() override;

    // Seconds from its showing to its end; with 0 it stays until `callEndCallback`.
    virtual float getCelebrationDuration() { return 6; }

protected:
    // The builders, in their order; each places its element by the earlier ones.
    virtual void addCharacter(TextureManager* sheet, const std::string& path);
    virtual void addBase(TextureManager* sheet, const std::string& path);
    virtual void addTitle(TextureManager* sheet, const std::string& path);
    virtual void addSubtitle(TextureManager* sheet, const std::string& key);
    virtual void addLabel(const std::string& font, const Prize& prize);
    virtual void addButton(TextureManager* sheet, const std::string& path,
                           const ButtonAction& action);

    // The hooks. Base, title and font are needed; what else is empty is left out.
    virtual bool withCoins() { return true; }
    virtual std::string getCharacterPath() { return {}; }
    virtual std::string getBasePath() { return {}; }
    virtual std::string getTitlePath() { return {}; }
    virtual std::string getSubtitleKey() { return {}; }
    virtual std::string getLabelFont() { return {}; }
    virtual int getSound() { return noSound; }
    virtual std::string getBtnPath() { return {}; }
    virtual ButtonAction getBtnAction() { return {}; }

    // Hides the node and adds it; it pops in with the others.
    void addElement(stage::Node* element);
    // The same for a frame of the sheet, by its middle.
    stage::Sprite* addPicture(TextureManager* sheet, const std::string& frame, stage::Vec2 place);

    // All of them children; null where the hook asks for none.
    NumericLabelSprite* prizeLabel = nullptr;
    stage::Sprite* characterSprite = nullptr;
    stage::Sprite* baseSprite = nullptr;
    stage::Sprite* titleSprite = nullptr;
    stage::Label* subtitleLabel = nullptr;
    TTFButtonSprite* actionButton = nullptr;
    SpinningCoins* coins = nullptr;
    std::vector<stage::Node*> shownElements;
    float showDelay = 0;

private:
    void showElements();
    void popIn(stage::Node* element);
    void startGeneratingCoins();
    void dropPotCoin();

    std::function<void()> endCallback;
    bool endCallbackCalled = false;
    bool closing = false;
};
