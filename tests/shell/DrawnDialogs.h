/*
 * Completes the shell's dialogs for tests by filling in their virtual methods with a plain box,
 * labels, fields and buttons. Boxed derives from the dialog it is given, so one object has both
 * the dialog's logic and the drawing helpers. The structs either override init, where the base
 * runs first and nothing is drawn if it fails, or override the methods through which the base asks
 * for content. What a test taps or reads stays in public members.
 */
#pragma once

#include "shell/dialogs/AppNotAllowedBaseDialog.h"
#include "shell/dialogs/FAQDialog.h"
#include "shell/dialogs/GDPRConsentDialog.h"
#include "shell/dialogs/SessionAlreadyOpenDialog.h"
#include "shell/dialogs/SupportDialog.h"
#include "shell/dialogs/TermsOfServiceDialog.h"
#include "shell/dialogs/UpdateAppDialog.h"
#include "stage/text/Label.h"
#include "ui/Layout.h"
#include "ui/buttons/Buttons.h"
#include "ui/pictures/Images.h"
#include "ui/text/Labels.h"

// The service dialogs with just enough drawing to be used and looked at.

// A dialog in the game's box; numbers are for a tablet, places count from the box's middle.
template<class Base>
struct Boxed: Base {
    // The batch node hangs at depth -1, behind the content. An empty title skips
    // createDialogTitle, so a dialog can write its own, as RegionNotice does in setTitle.
    TextureManager* drawBox(const std::string& title, bool closes)
    {
        TextureManager* sheet = TextureManager::textureManagerWithAsset("zd_t_general");
        this->addChild(sheet->getBatchNode(), -1);
        this->createDialogBase(sheet, !title.empty(), closes);
        if (!title.empty())
            this->createDialogTitle(title, "");
        return sheet;
    }
    // Offsets shrink before they are added: place(0, 200) is 200 from the middle at scale 1 and
    // 100 at scale 0.5. Members of Base need this->, as plain names aren't looked up in a
    // dependent base.
    stage::Vec2 place(float x, float y) const
    {
        return stage::Vec2(this->boxCenterX, this->boxCenterY) + stage::Vec2(x, y) * scale;
    }
    // The font gets twice the given size at scale 1: 22 becomes 44 there, and 22 at scale 0.5.
    stage::Label* write(const std::string& text, float size, float y)
    {
        stage::Label* label = GetLabel(text, "RobotoCondensed-Bold.ttf", 2 * size * scale,
                                       place(0, y), {0.5f, 0.5f}, stage::Color::white);
        this->addChild(label);
        return label;
    }
    // The lambda holds its own copy of clicked, so the caller's function may be gone by the time
    // the button is tapped.
    TTFButtonSprite* addGreenButton(const std::string& text, float y,
                                    const std::function<void()>& clicked)
    {
        TTFButtonSprite* button = mkTextButton(
            TextureManager::textureManagerWithAsset("zd_t_general"), place(0, y), "zd_b_dok_%s.png",
            [clicked](ButtonSprite*) { clicked(); }, -1,
            TextLine(text, "RobotoCondensed-Bold.ttf", 60 * scale, {}), stage::Color::white);
        button->setAnchorPoint({0.5f, 0.5f});
        this->addChild(button);
        return button;
    }
    // Set when the dialog is constructed, so the device has to be chosen before that.
    const float scale = pick(1.0f, 0.5f);
};

struct HelpPage: Boxed<FAQDialog> {
    const char* dialogName() const override { return "HelpPage"; }
    bool init() override
    {
        if (!FAQDialog::init(pick(stage::Rect(111, 119.5f, 802.5f, 533.5f),
                                  stage::Rect(69.5f, 11.5f, 432.5f, 299))))
            return false;
        drawBox("", true);
        return true;
    }
    void loadFAQText() override { addItem("An own question"), addParagraph("Its <CLICK> answer"); }
};

struct SupportForm: Boxed<SupportDialog> {
    const char* dialogName() const override { return "SupportForm"; }
    void createDialogContent() override
    {
        drawBox("SUPPORT", true);
        emailField = addField("E-mail", 130, {700, 40});
        bodyField = addField("What happened", -30, {700, 200});
        bodyField->setMultiline(true);
        send = addGreenButton("SEND", -200, [this] { submit(); });
    }
    // Takes tablet numbers: {700, 200} becomes 350 by 100 at scale 0.5. Depth 1 keeps the field
    // above the box, and the dialog is its delegate.
    stage::TextField* addField(const char* placeholder, float y, stage::Size size)
    {
        auto* field = stage::create<stage::TextField>(placeholder, "Roboto-Regular.ttf", 28 * scale,
                                                      size * scale);
        field->setPosition(place(0, y));
        field->setDelegate(this);
        addChild(field, 1);
        return field;
    }
    void setEmailValidated(bool valid) override { isEmailValid = valid; }
    using SupportDialog::bodyField;
    using SupportDialog::emailField;
    ButtonSprite* send = nullptr;
    bool isEmailValid = false;
};

struct Terms: Boxed<TermsOfServiceDialog> {
    // The box is drawn here because this struct has no init of its own. The base gets the sheet's
    // batch node, not a title label.
    stage::Node* addTitle(const std::string& text) override
    {
        return drawBox(text, true)->getBatchNode();
    }
    stage::Label* addText(const std::string& text) override { return write(text, 22, 130); }
    stage::Label* addLink(const std::string& text) override { return write(text, 22, 50); }
    TTFButtonSprite* addButton(const std::string& text) override
    {
        // The action is empty: what a tap does is left to the base, which gets the button back.
        return accept = addGreenButton(text, -210, [] {});
    }
    stage::Node* addCheckbox(const std::string& text) override
    {
        write(text, 22, -130);
        // The area is given by a corner and a size: from -150, a height of 40 reaches to -110, so
        // its middle is the text's -130. The tick is written at that height too, so a tap on it
        // lands in the area.
        AddInvisibleBtn(
            this, [this](ButtonSprite*) { toggleCheckbox(); },
            {place(-200, -150), stage::Size(400, 40) * scale}, -1);
        return tick = write("X", 30, -130);
    }
    TTFButtonSprite* accept = nullptr;
    stage::Node* tick = nullptr;
};

struct Consent: Boxed<GDPRConsentDialog> {
    const char* dialogName() const override { return "Consent"; }
    bool init() override
    {
        if (!GDPRConsentDialog::init())
            return false;
        drawBox("YOUR PRIVACY", true);
        agree = addGreenButton("I AGREE", -200, [this] { giveConsent(); });
        return true;
    }
    ButtonSprite* agree = nullptr;
};

struct SessionNotice: Boxed<SessionAlreadyOpenDialog> {
    const char* dialogName() const override { return "SessionNotice"; }
    bool init(const std::string& text) override
    {
        if (!SessionAlreadyOpenDialog::init(text))
            return false;
        drawBox("SORRY", false);
        write(text, 40, 0);
        return true;
    }
};

struct UpdateNotice: Boxed<UpdateAppDialog> {
    const char* dialogName() const override { return "UpdateNotice"; }
    bool init(bool forced) override
    {
        if (!UpdateAppDialog::init(forced))
            return false;
        drawBox("NEW VERSION", !forced);
        addGreenButton("UPDATE", -200, [this] { updateApp(); });
        return true;
    }
};

struct RegionNotice: Boxed<AppNotAllowedBaseDialog> {
    bool init(AppNotAllowedMode mode) override
    {
        if (!AppNotAllowedBaseDialog::init(mode))
            return false;
        // The notice can be closed only when it is about purchases. Its title comes through
        // setTitle, so the box gets none.
        drawBox("", mode == AppNotAllowedMode::Purchases);
        return true;
    }
    void setTitle(const std::string& title) override { write(title, 50, 200); }
    // Read back from the label, so that a test compares what is shown and not what was passed in.
    void setText(const std::string& shown) override { text = write(shown, 30, 0)->getString(); }
    void setTermsOfService(const std::string& shown) override
    {
        terms = write(shown, 20, -150)->getString();
    }
    std::string text;
    std::string terms;
};
