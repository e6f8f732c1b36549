#pragma once

#include "shell/dialogs/Dialog.h"
#include "stage/Geometry.h"

#include <string>

class TextureManager;

namespace design {
class Builder;
}

// The look of this edition's dialogs: a dimmed screen, a framed box with a title in its middle and
// a close button at its corner. A subclass runs `init`, then the makers below in their order, then
// adds its own content. The back key does what the close button does, where there is one.
class ZDDialog: public Dialog {
public:
    bool init() override;

    stage::Node* closeBtn() const { return closeButton; }
    virtual stage::Node* okButton() { return nullptr; }

    // The automatic tests wait for these.
    bool readyToOk();
    bool readyToClose();

protected:
    virtual void initDialogBounds();
    void createDialogBase(TextureManager* sheet, bool hasTitleBar, bool hasCloseButton);
    void addCloseButton();
    // Keys; no subtitle for an empty one.
    void createDialogTitle(const std::string& title, const std::string& subtitle);

    // All of the above at once, behind whatever the dialog holds already; no title bar for an empty
    // title. Answers `builder()`.
    enum class CloseButton { None, AtCorner };
    design::Builder createBox(const std::string& title, CloseButton button,
                              const std::string& subtitle = "");
    // Adds to the dialog, from the general sheet, with places in the box as it was drawn.
    design::Builder builder();
    static int clickSound();

    // The player's loyalty status: "bronze", and the key of a text about it.
    static std::string getCurrentStatusName();
    static std::string getStatusSubtitle();

    stage::Rect boxRect;
    float boxWidth = 0;
    float boxHeight = 0; // that of the drawn box, once there is one
    float boxCenterX = 0;
    float boxCenterY = 0;
    stage::Node* backdropLayer = nullptr; // a child; its opacity is how much it dims
    stage::Node* closeButton = nullptr; // a child, or null
};

// The base of those that are about the service, not the game: the screen behind is darker.
class ServiceDialog: public ZDDialog {
public:
    stage::ColorF backgroundColor() const override { return {stage::Color::black, 196}; }
};
