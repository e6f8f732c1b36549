#pragma once

#include "base/Value.h"
#include "shell/dialogs/ZDDialog.h"

namespace stage {
class Sprite;
}

// The artwork of a campaign with its widgets. A tap on the artwork does what the campaign
// says; however the dialog is left, the campaign counts as seen.
class ZDCampaignDialog: public ZDDialog {
public:
    // False when the picture can't be loaded.
    bool init(const std::string& bannerPath, const std::string& campaignName);
    const char* dialogName() const override { return "ZDCampaignDialog"; }
    // A frame later "CAMPAIGN_DIALOG_MANUALLY_CLOSED" calls for the next campaign.
    void close() override { closeManually(true); }
    bool onTouchBegan(stage::Touch* touch) override;
    void onEntered() override;

    void executeDefaultAction();
    // An offer that has ended meanwhile only closes.
    void executeAction(const ValueMap& action);

protected:
    void initDialogBounds() override;

private:
    void fillScreen();
    void closeManually(bool notify);

    stage::Sprite* bannerSprite = nullptr; // a child
    std::string campaignName;
};
