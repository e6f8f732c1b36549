#pragma once

#include "ui/HotTip.h"

// A hot tip in the look of this edition.
class ZDHotTip: public HotTip {
public:
    // The sheet of the bubble, which holds the tips' headings and buttons too.
    TextureManager* sheet() const { return textureManager.get(); }
    // A heading from that sheet.
    void addTitlePicture(const std::string& frame, stage::Vec2 offset = {});
    // It asks the device for notifications and hides the tip; it hangs from this height.
    void addNotifyButton(float y, float textSize);
    // For a while, once in a run, and only during the player's first days with the game.
    void showOnceToNewcomer();

protected:
    void initializeResources() override;
};
