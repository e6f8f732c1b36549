#pragma once

#include "base/Singleton.h"
#include "base/Value.h"
#include "stage/Counted.h"

#include <cstdint>
#include <functional>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace stage {
class EventListener;
class Label;
class Node;
}

// The campaigns: offers and announcements that come by download, run for some time for some
// players, and change the tuning values meanwhile.
//
// Each is a schedule in the documents folder, "summer-schedulle.plist", and some artwork. The
// tuning values say which campaigns there are. One is active while it runs and its "Condition"
// holds; it is shown to the player when its "ShowCondition" holds too. Of those the most important
// one that he hasn't seen in this run of the app is the current one. `content/README.md` shows how
// a schedule is written.
class CampaignManager: public AbstractSingleton<CampaignManager> {
public:
    using Names = std::vector<std::string>;
    // Does what a map of an action's key and value says.
    using ActionRunner = std::function<void(const ValueMap& action)>;

    CampaignManager();
    ~CampaignManager() override;

    // -- Which campaigns there are (CampaignManager.cpp).
    Names availableCampaigns() const;
    static std::string schedulleFileNameFrom(const std::string& campaign);

    struct Current {
        Names shown; // all that are shown to the player
        Names unseen; // of those, what he hasn't seen, beginning with the current one
        ValueMap values; // of all active campaigns, shown or not
    };
    // Asks for tuning values on its way; whoever comes back from there gets nothing.
    Current currentCampaign();
    bool calculatingCurrentCampaign() const { return calculating; }
    // All that are shown. None has ended, but one that has just begun may be missing for a minute.
    Names activeCampaigns();
    bool isCampaignActive(const std::string& campaign);
    // Whether it is still shown: what the player sees of a campaign may outlast it.
    bool isOffered(const std::string& campaign);

    void markCampaignAsShown(const std::string& campaign) { shownCampaigns.insert(campaign); }
    void resetShown(const std::string& campaign) { shownCampaigns.erase(campaign); }

    // When it ends; 0 for one that isn't shown. The first asks for the sale that the top bar counts
    // down.
    double currentIAPCampaignExpiration();
    double iapCampaignExpiration(const std::string& campaign);

    // -- What campaigns bring.
    Value propOf(const std::string& campaign, const std::string& key);
    ValueMap valuesOf(const std::string& campaign);
    ValueMap actionOf(const std::string& campaign);
    ValueMap widgetsOf(const std::string& campaign);
    std::string messageOf(const std::string& campaign);
    ValueMap values() { return currentCampaign().values; }
    // 0 for one that changes the coin packs, 1 for others.
    virtual int campaignKind(const std::string& campaign);
    // The campaign that gives a coin pack the coins that it has now; "" when they are the usual
    // ones. The amount stands for the usual one of an unknown pack.
    virtual std::string campaignAffectingProduct(const std::string& productId, std::int64_t amount);

    // -- For whom they are (CampaignConditions.cpp). Only the first key that the map has of the
    // list there counts; an empty one holds for everybody.
    virtual bool evaluateCondition(const ValueMap& condition, const std::string& campaign);
    static bool isAppInstalled(const ValueMap& app);

    // -- What a tap does (CampaignActions.cpp), by the first key in the same way.
    virtual void performAction(const ValueMap& action, const std::string& campaign);

    // -- How they reach the player (CampaignPopUps.cpp).
    void downloadCampaignArtwork(const std::string& campaign);
    virtual std::string bannerFileNameFrom(const std::string& campaign) = 0;
    virtual std::string lobbyBannerFileNameFrom(const std::string& campaign) = 0;
    std::string movieFileNameFrom(const std::string& campaign) const;
    // Every file that a campaign may have brought to any device.
    Names allFileNamesFrom(const std::string& campaign) const;
    void registerPopUp();
    // Shows what there is to show, one after the other, as soon as the player is free for it. True
    // when a dialog has opened. Offers of coins may be seen again when asked for.
    bool runCampaign(bool forgetPurchaseCampaigns);
    virtual bool runNextCampaign();
    void registerCampaignNotifications();
    // For the dialogs that call for the next campaign: by then they have left the screen.
    void tellNextFrame(const char* event);
    void setBuyDialogManuallyClosed();
    bool buyDialogManuallyClosed() const { return buyDialogClosed; }

    // -- How they look (CampaignWidgets.cpp). Builds one piece of a schedule's "Widgets" into a
    // node; a tapped area hands its action over.
    void addContentOfType(const std::string& campaign, const std::string& type,
                          const ValueMap& widget, stage::Node* parent, const ActionRunner& run);
    // Schedules are laid out for phones of 480 points; what all phones have more is a margin.
    static float widgetMargin();

    // -- What they say (CampaignTexts.cpp). Fills in the variables of a text: "$ExpiresIn$",
    // "$IAPCredits:3$". Suggested: amounts and prices are those of the suggested coin pack.
    std::string expandText(const std::string& campaign, const std::string& text, bool suggested);
    virtual std::string expandVariable(const std::string& campaign, const std::string& variable,
                                       int index, bool suggested);

    // Gifts of the backend stand among the names of campaigns with braces around their ids.
    static bool isReengagePromo(const std::string& name)
    {
        return !name.empty() && name.front() == '{' && name.back() == '}';
    }
    static std::string decorateReengagePromo(const std::string& id) { return "{" + id + "}"; }
    static std::string undecorateReengagePromo(const std::string& name)
    {
        return name.size() < 2 ? std::string() : name.substr(1, name.size() - 2);
    }

protected:
    // The tuning values may suggest one coin pack; these put it in place of a campaign's own.
    virtual void applySuggestionsToValues(ValueMap& values);
    virtual std::string getSuggestedPack(const std::string& productId);

private:
    // Null when the campaign has none on this device.
    const ValueMap* getScheduleFor(const std::string& campaign);
    // The values of active campaigns in this order, over those of the tuning files.
    ValueMap mergedValues(const Names& campaigns);
    // False without a picture for its dialog.
    bool showCampaign(const std::string& campaign);
    void fileDownloaded(const ValueMap& file);
    // What runs, and what it brings, is another now.
    void lookAnew();
    // New tuning values may bring campaigns and take some away.
    void tuningDownloaded(const std::string& file);
    void tuningAnswered(const std::string& file);
    void forgetGoneCampaigns();
    // The coins that a campaign's texts show for a pack, also for a moment after a sale has ended;
    // 0 when they show none.
    std::int64_t shownCoins(const std::string& campaign, const std::string& productId) const;
    void noteShownCoins(const std::string& campaign, const std::string& productId,
                        std::int64_t coins);
    stage::Node* makeGroup(const std::string& campaign, const ValueMap& widget,
                           const ActionRunner& run);
    stage::Label* withText(stage::Label* label, const std::string& campaign,
                           const ValueMap& widget);

    std::set<std::string> shownCampaigns; // in this run of the app
    std::set<std::string> answeredTuning; // files that came, or aren't in the storage
    bool buyDialogClosed = false;
    std::string countedSale; // by the top bar
    std::map<std::string, double> campaignExpirations;
    bool calculating = false;
    Names activeCampaignsCache;
    double activeCampaignsTime = 0;
    std::map<std::string, ValueMap> scheduleCache; // by file name
    std::map<std::string, std::int64_t> coinsInTexts; // by campaign and pack
    std::vector<stage::Ref<stage::EventListener>> listeners;
};

// The campaigns of this edition: they can also open its dialogs and machines.
class ZDCampaignManager: public SingletonImpl<ZDCampaignManager, CampaignManager> {
public:
    void performAction(const ValueMap& action, const std::string& campaign) override;
    std::string bannerFileNameFrom(const std::string& campaign) override;
    std::string lobbyBannerFileNameFrom(const std::string& campaign) override;
};
