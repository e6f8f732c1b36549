#pragma once

#include "stage/Node.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

namespace stage {
class Touch;
class TouchListener;
}

// The base of everything that opens over a screen and wants to be answered first. While it is
// open it takes every touch that its own children don't, and the back key when it has something
// to do with it. It tells the game that it opens ("DIALOG_OPENED") and closes ("DIALOG_CLOSED"),
// with itself as the event's `Dialog*`.
class Dialog: public stage::Node {
public:
    Dialog();
    ~Dialog() override;

    // How the screen behind is dimmed.
    virtual stage::ColorF backgroundColor() const { return {stage::Color::black, 140}; }
    // On the running scene's content when no parent is given; does nothing where there is none.
    virtual void open(stage::Node* parent = nullptr);
    // It leaves its parent a frame later.
    virtual void close();
    virtual const char* dialogName() const = 0;
    // Whether the next start-up pop-up may show when this dialog has closed.
    virtual bool showPopUpsOnClose() const { return true; }
    virtual bool onTouchBegan(stage::Touch*) { return true; }

    bool isOpen() const { return opened; }
    void setBackBtnHandler(std::function<void()> handler) { backBtnCallback = std::move(handler); }
    void bounce();

    void setParent(stage::Node* parent) override;
    void onEnter() override;
    void onLeft() override;

    // The dialogs attached to a node, in the order in which they were.
    static std::vector<Dialog*> openDialogsFor(const stage::Node* parent);
    static bool isDialogOpenedOn(const stage::Node* parent, const std::string& name);
    // What the player has to answer first: those of the running scene, then those that lie above
    // all scenes.
    static std::vector<Dialog*> dialogsInFront();
    static int openDialogs() { return static_cast<int>(dialogsInFront().size()); }
    // Of the running scene.
    static void closeOpenDialogs();

protected:
    stage::Ref<stage::TouchListener> touchListener;

private:
    bool backBtnHandler();
    static void removeOpenDialog(Dialog* dialog, const stage::Node* parent);

    bool opened = false;
    std::function<void()> backBtnCallback;
    static std::map<const stage::Node*, std::vector<Dialog*>> _openDialogs;
};
