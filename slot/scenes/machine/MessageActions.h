#pragma once

#include "stage/actions/Action.h"

#include <string>

// How the texts of a one-line display come and go. Each action talks to the display, whichever node
// runs it; the display outlives it.

class ShowMessageProtocol {
public:
    virtual std::string getMessage() = 0; // as it stands there, with its blanks
    virtual void showMessage(const std::string& text) = 0;
    virtual void clearMessage() = 0;

protected:
    ~ShowMessageProtocol() = default;
};

// Moves a text by a number of characters, one after the other.
class ZDSlideMessage: public stage::IntervalAction {
public:
    bool init(const std::string& text, int count, float timePerCharacter,
              ShowMessageProtocol* display, int width);
    void setCount(int count);
    int count() const { return steps; }

    void startWithTarget(stage::Node* target) override;
    void update(float t) override;

protected:
    virtual std::string textAfter(int steps) const = 0;

    std::string text;
    int width = 0;
    ShowMessageProtocol* display = nullptr;
    float timePerCharacter = 0;

private:
    int steps = 0;
    int stepsDone = 0;
};

class ZDSlideInMessage: public ZDSlideMessage {
public:
    stage::Action* clone() const override;

protected:
    std::string textAfter(int steps) const override;
};

// Takes along what stands there when it starts.
class ZDSlideOutMessage: public ZDSlideMessage {
public:
    bool init(int count, float timePerCharacter, ShowMessageProtocol* display, int width);
    void startWithTarget(stage::Node* target) override;
    void stop() override;
    stage::Action* clone() const override;

protected:
    std::string textAfter(int steps) const override;
};

// At once, in the middle of so many characters.
class ZDShowMessage: public stage::InstantAction {
public:
    bool init(const std::string& text, int width, ShowMessageProtocol* display);
    void update(float t) override;
    stage::Action* clone() const override;

private:
    std::string text;
    int width = 0;
    ShowMessageProtocol* display = nullptr;
};

class ZDHideMessage: public stage::InstantAction {
public:
    bool init(ShowMessageProtocol* display);
    void update(float t) override;
    stage::Action* clone() const override;

private:
    ShowMessageProtocol* display = nullptr;
};
