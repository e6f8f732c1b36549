#pragma once

#include "shell/dialogs/Dialog.h"
#include "stage/Events.h"

#include <functional>
#include <map>
#include <string>

namespace stage {
class Label;
}

// Finds a machine for somebody with a keyboard: it shows the best match for what is typed, enter
// takes it.
class SearchGameDialog: public Dialog {
public:
    virtual bool init(const std::function<void(int game)>& chosen);
    const char* dialogName() const override { return "SearchGameDialog"; }
    void close() override;

    // By the start of a short code, else by a part of a title; -1 for none.
    int searchGame(const std::string& text) const;

    void onEnter() override;
    void onLeft() override;

private:
    void keyPressed(stage::KeyEvent& event);
    void keyReleased(stage::KeyEvent& event);
    void showText();

    std::function<void(int)> chosen;
    std::map<std::string, int> byShortCode;
    std::map<std::string, int> byTitle;
    std::string typed;
    stage::Label* typedLabel = nullptr; // these are children
    stage::Label* hintLabel = nullptr;
    stage::Ref<stage::KeyListener> keys;
};
