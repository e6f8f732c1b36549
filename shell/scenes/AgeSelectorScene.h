#pragma once

#include "shell/scenes/CommonScene.h"
#include "ui/gestures/VerticalScroll.h"

#include <functional>
#include <string>
#include <vector>

class ButtonSprite;

// Asks for the year of birth before somebody plays for the first time, and lets adults in. The
// second answer that is too young closes the gate for four hours, also across restarts.
//
// The edition's class draws it: background, buttons and a label for each row.
class AgeSelectorScene: public CommonScene {
public:
    static bool shouldShowAgeScene();
    // Seconds until somebody may try again; 0 or less when the gate isn't locked.
    static double lockedupTimeLeft();

    // Calls back once, for an adult.
    bool init(std::function<void()> completion);

    void ageSelected();
    void nextYear() { scrollTo(currentIndex + 1); }
    void prevYear() { scrollTo(currentIndex - 1); }

protected:
    // Fills `buttons`, `labels` and `baseScale`. The label of row i belongs into the container, at
    // centerY + rowHeight * (i - baseIndex).
    virtual void createUI() = 0;
    virtual int scrollAgeSnd() = 0;

    std::vector<std::string> items; // years, and "----" for none yet
    int baseIndex = 0; // of "----", where the picker starts
    int currentIndex = 0; // the row in the middle
    float rowHeight = 0;
    float centerY = 0;
    float baseScale = 1; // of rows far from the middle
    stage::Node* container = nullptr; // a child
    std::vector<stage::Node*> labels; // its children
    std::vector<ButtonSprite*> buttons;

private:
    void scrollTo(int index);
    void refreshLabelsScale();
    void enableButtons(bool enabled);
    void showLockupMessage();
    void showAlert(const std::string& message);

    VerticalScroll scroll;
    std::function<void()> completion;
};
