#pragma once

#include "stage/Geometry.h"

#include <functional>
#include <string>

namespace stage {

class TextField;

// The window as the game sees it: how its pixels and the design's points belong together, and
// where fingers and typing come in. The whole design area is always shown, with borders where the
// window has another shape.
class View {
public:
    // The window's size in pixels; known before the game starts, and told again when it changes.
    void setWindowPixels(Size pixels);
    Size getWindowPixels() const { return windowPixels; }

    void setDesignSize(Size points);
    // Where no design size is set yet: the window's pixels.
    Size getDesignSize() const;
    bool hasDesignSize() const { return designSize.width > 0; }
    // Size 0 until the window has one.
    Rect getVisibleRect() const { return {{0, 0}, getDesignSize()}; }

    // Pixels of a picture in one point, 1 or 2.
    void setContentScaleFactor(float factor) { contentScaleFactor = factor; }
    float getContentScaleFactor() const { return contentScaleFactor; }

    // Window pixels in one point, and the borders around the design area, in window pixels.
    float getScaleX() const { return scale; }
    float getScaleY() const { return scale; }
    float getViewportLeft() const { return viewport.origin.x; }
    float getViewportBottom() const { return viewport.origin.y; }
    Rect getViewport() const { return viewport; }

    Vec2 toWorld(Vec2 windowPixels) const;
    Vec2 toWindow(Vec2 world) const;

    // Fingers, in window pixels with y downwards; dispatched inside the call.
    void beginTouch(int id, Vec2 windowPixels);
    void moveTouch(int id, Vec2 windowPixels);
    void endTouch(int id, Vec2 windowPixels);
    void cancelTouch(int id, Vec2 windowPixels);

    // Typing, for the text field that has the keyboard.
    void insertText(const std::string& text);
    void deleteBackward();
    bool isKeyboardOpen() const { return textField != nullptr; }

    // What opening a link does is up to whoever runs the stage; without a handler it fails.
    std::function<bool(const std::string& url)> urlOpener;
    bool openUrl(const std::string& url) const { return urlOpener && urlOpener(url); }
    std::function<void()> windowHider;
    void hideWindow() const
    {
        if (windowHider)
            windowHider();
    }
    std::function<void(float seconds)> vibrator;
    void vibrate(float seconds) const
    {
        if (vibrator)
            vibrator(seconds);
    }

private:
    friend class TextField;
    void fit();

    Size windowPixels;
    Size designSize;
    float contentScaleFactor = 1;
    float scale = 1;
    Rect viewport;
    TextField* textField = nullptr;
};

View& view();

}
