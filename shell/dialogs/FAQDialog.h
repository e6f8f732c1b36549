#pragma once

#include "shell/dialogs/ZDDialog.h"
#include "ui/gestures/VerticalScroll.h"

#include <functional>
#include <string>
#include <vector>

class InvisibleButton;
class PanGestureRecognizer;

namespace stage {
class Label;
class Sprite;
}

// The help page: questions and answers to scroll through, the way to the support and to the legal
// pages, and the deletion of the player's account. The edition draws the box and adds questions of
// its own.
class FAQDialog: public ZDDialog {
public:
    // The page shows inside the rectangle.
    bool init(const stage::Rect& page);
    // It goes a frame later than others do, so that its links may close it.
    void close() override;

    // Writes a mail to the support, where the device can.
    virtual void feedback();
    void deletePersonalData();
    void openWebPage();
    void openPrivacyPolicy();
    void openTermsOfService();

    // What every message to the support says: a subject with a new number, and the device's facts.
    static std::string generateCaseNumber();
    static std::string generateSubject();
    static std::string generateBodyPrefill();

protected:
    // How the page is set, in points.
    struct Metrics {
        float top;
        float itemGap;
        float lineHeight;
        float leftMargin;
        float indent;
        float centerX = 0;
        float textWidth = 0;
        float fontScale = 1;
        float offsetScale = 1; // of the three links at the end
    };
    virtual void createTextUtils();
    virtual void loadFAQText() = 0;

    // Each adds a line below the last one.
    stage::Label* addTitle(const std::string& text);
    stage::Label* addItem(const std::string& text);
    stage::Label* addParagraph(const std::string& text);
    stage::Label* addFootnote(const std::string& text, bool bold);
    stage::Label* addLink(const std::string& text, std::function<void()> open);
    stage::Label* addHLine();
    // Puts a picture on one of the "·" in a line's text, counted from 0; null without it.
    stage::Sprite* addImage(stage::Label* label, int separator, const std::string& picture);

    // Lets a drag move a page up and down, up to a y of `maxScroll`.
    void panWithGesture(const PanGestureRecognizer& drag, float maxScroll, stage::Node* content);

    Metrics metrics{};

private:
    stage::Label* makeLabel(const std::string& text, bool bold, float size) const;
    stage::Label* addLine(const std::string& text, bool bold, float size, stage::Vec2 anchor,
                          stage::Vec2 position);
    void addQuestions();
    void addDeletionLink();
    void addImprint();
    void placeLinks();

    stage::Rect page;
    stage::Node* content = nullptr; // a child
    float y = 0; // where the last line ends
    VerticalScroll scroll;
    struct Link {
        InvisibleButton* button; // a child of the content
        stage::Rect area;
    };
    std::vector<Link> links;
};

// Puts the words and facts of this device into a help text: "<CLICK>" becomes "tap".
std::string fillTextGaps(std::string text);
