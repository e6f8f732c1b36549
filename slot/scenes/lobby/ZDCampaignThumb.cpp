/*
 * Keeps a list of campaigns and a list of page nodes in the same order, and fades between the
 * pages. Events, a timer and finished actions all lead to refresh, which rebuilds the pages only
 * if the list has changed and then calls showPage. That starts the fades and sets the timer for
 * the next turn. Without campaigns there is a single default page, so currentNode and pageNodes
 * can be used unchecked between calls. Taps go through executeAction, which puts the work off and
 * refreshes afterwards.
 */
#include "slot/scenes/lobby/ZDCampaignThumb.h"

#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "remote/StorageNames.h"
#include "shell/dialogs/Dialog.h"
#include "slot/scenes/lobby/LobbyLook.h"
#include "slot/scenes/lobby/MarqueeLights.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/actions/EffectActions.h"
#include "ui/buttons/Buttons.h"
#include "ui/buttons/InvisibleButton.h"
#include "ui/gestures/PanGestureRecognizer.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"

#include <algorithm>

using design::halved;

namespace {

constexpr float fadeSeconds = 0.5f;
// Counted from the start of the fade in, so a page is fully seen for 3 of the 3.5 seconds.
constexpr float secondsPerPage = 3.5f;
constexpr int turnTag = 1;

stage::Sprite* genericPicture() { return createSprite(Sname("zd_s_genericl.png")); }

std::string artworkOf(const std::string& campaign)
{
    return udocs(CampaignManager::getInstance().lobbyBannerFileNameFrom(campaign));
}

// The old page stays until the new one covers it.
void fadeAway(stage::Node* page, stage::FiniteTimeAction* then)
{
    // Ends a fade in that is still running, which would work against the fade out.
    page->stopAllActions();
    page->runAction(stage::sequence(
        {stage::wait(fadeSeconds), stage::create<RecursiveFadeTo>(fadeSeconds, 0), then}));
}

}

ZDCampaignThumb::ZDCampaignThumb() = default;

ZDCampaignThumb::~ZDCampaignThumb()
{
    // The callbacks hold a bare pointer to this panel, so they must not outlive it.
    for (const auto& listener : listeners)
        stage::events().remove(listener.get());
}

bool ZDCampaignThumb::init()
{
    if (!Node::init())
        return false;
    setScale(pick(1.0f, 0.925f));
    panel = ImageAt(lobby::addSheet(this), halved(-131.5f, 228), "zd_s_promothumb.png");
    const stage::Rect box = panel->getBoundingBox();
    // Leaves strips at the top and bottom out of the button: of a height of 400, 52 at each end,
    // so 296 can be tapped.
    const float rim = 0.13f * box.size.height;
    button = AddInvisibleBtn(
        this, [this](auto*) { executeDefaultAction(); },
        {box.minX(), box.minY() + rim, box.size.width, box.size.height - 2 * rim}, noSound);
    pages = stage::create<stage::Node>();
    addChild(pages);
    addLights();

    auto* const drag = PanGestureRecognizer::create();
    drag->listenerPriority = -1;
    drag->dragArea = box;
    drag->panCallback = [this](PanGestureRecognizer* moved) { panning(moved); };
    addChild(drag);

    // Must come before refresh, which returns early when there are no campaigns and otherwise
    // expects a current page to fade away.
    setDefaultPromo();
    refresh();
    listeners.emplace_back(
        stage::events().listen("GD_FILE_DOWNLOADED_NOTIFICATION", [this](void* file) {
            fileDownloaded(*static_cast<const ValueMap*>(file));
        }));
    for (const char* event : {"ApplicationWillEnterForeground", "IAP_COMPLETED", "IAP_CHANGED"})
        listeners.emplace_back(stage::events().listen(event, [this](void*) { refresh(); }));
    schedule(
        "ZDCampaignThumb::refresh", [this](float) { refresh(); }, 1);
    return true;
}

void ZDCampaignThumb::addLights()
{
    // The ring is measured on the generic picture, whatever page is shown, so the lights stay put
    // when campaigns change.
    const stage::Rect picture = genericPicture()->getBoundingBox();
    const float gap = halved(2);
    const stage::Rect around{picture.minX() - gap, picture.minY() - gap,
                             picture.size.width + 2 * gap, picture.size.height + 2 * gap};
    addChild(stage::create<MarqueeLights>(
        lobby::addSheet(this), MarqueeLights::Ring{.around = around, .across = 30, .down = 61}));
}

float ZDCampaignThumb::width() const { return panel->getContentSize().width * getScaleX(); }

std::string ZDCampaignThumb::shownCampaign() const
{
    return campaigns.empty() ? "" : campaigns[static_cast<std::size_t>(currentPage)];
}

// --- the pages

void ZDCampaignThumb::fileDownloaded(const ValueMap& file)
{
    if (isTuningFile(file.at("FileName").asString())
        || file.at("TaskDescription").asString() == "promotions")
        refresh();
}

void ZDCampaignThumb::refresh()
{
    std::vector<std::string> ready = CampaignManager::getInstance().activeCampaigns();
    // A campaign whose picture isn't stored yet is left out for now; a later refresh takes it in
    // once the file exists.
    std::erase_if(ready, [](const auto& name) { return !stage::files().exists(artworkOf(name)); });
    // Leaves the page in view and its timer alone when nothing has changed, which matters because
    // this runs every second. Another order counts as a change.
    if (ready == campaigns)
        return;
    removeCampaignNodes();
    campaigns = ready;
    if (campaigns.empty())
        setDefaultPromo();
    for (const std::string& campaign : campaigns) {
        stage::Sprite* const artwork = createSprite(artworkOf(campaign));
        // A file that exists but gives no sprite is replaced by the generic picture, so the page
        // isn't bare.
        createCampaignNodeFor(campaign)->addChild(artwork ? artwork : genericPicture());
    }
    showPage(0);
}

void ZDCampaignThumb::setDefaultPromo()
{
    currentNode = createCampaignNodeFor("");
    currentNode->addChild(genericPicture());
    currentNode->setVisible(true);
}

stage::Node* ZDCampaignThumb::createCampaignNodeFor(const std::string& campaign)
{
    auto* const page = stage::create<stage::Node>();
    page->setVisible(false);
    pages->addChild(page);
    pageNodes.push_back(page);
    // The default page has no campaign to ask for widgets; its caller adds the picture.
    if (campaign.empty())
        return page;

    auto* const content = stage::create<stage::Node>();
    content->setPosition(pick(0.0f, -44.0f), 0);
    // Order 1 keeps the widgets above the artwork, which refresh adds to the page later.
    page->addChild(content, 1);
    auto& manager = CampaignManager::getInstance();
    ValueList widgets;
    map_get(manager.widgetsOf(campaign), "Thumb", widgets);
    for (const Value& widget : widgets) {
        std::string type;
        map_get(widget.asMap(), "Type", type);
        manager.addContentOfType(campaign, type, widget.asMap(), content,
                                 [this](const ValueMap& action) { executeAction(action); });
    }
    return page;
}

void ZDCampaignThumb::removeCampaignNodes()
{
    // The page in view is spared here and removes itself after fading. Until refresh adds new
    // pages the list is empty, so nothing may call showPage in between.
    for (stage::Node* page : std::exchange(pageNodes, {}))
        if (page != currentNode)
            page->removeFromParent();
    fadeAway(std::exchange(currentNode, nullptr), stage::removeSelf());
}

void ZDCampaignThumb::showPage(int page)
{
    stage::Node* const next = pageNodes.at(static_cast<std::size_t>(page));
    // Apart from the old and the new page all are hidden at once, even one still fading from an
    // earlier turn.
    for (stage::Node* node : pageNodes)
        node->setVisible(node == currentNode || node == next);
    if (currentNode)
        fadeAway(currentNode, stage::hide());
    currentNode = next;
    currentPage = page;
    // After a return to the default page, next is also the old current node. This then drops the
    // fade out and hide that were just started on it.
    next->stopAllActions();
    next->setLocalZ(0);
    setOpacityRecursively(next, 0);
    next->runAction(stage::create<RecursiveFadeTo>(fadeSeconds, 255));

    // Starts the wait afresh, so a page reached by a swipe gets its full time too. A single page
    // never turns.
    stopActionsByTag(turnTag);
    if (pageNodes.size() > 1)
        runAction(
            stage::sequence({stage::wait(secondsPerPage), stage::call([this] { turnPage(1); })}))
            ->setTag(turnTag);
}

void ZDCampaignThumb::turnPage(int step)
{
    const auto count = static_cast<int>(pageNodes.size());
    // Adding count keeps the sum from going below zero: from page 0 of 3, a step of -1 gives 2.
    showPage((currentPage + step + count) % count);
}

// Becomes false when the fade in ends, since showPage first stops whatever else the node was
// running.
bool ZDCampaignThumb::changingPage() const { return currentNode->getRunningActionCount() > 0; }

// --- what the player does

void ZDCampaignThumb::panning(PanGestureRecognizer* drag)
{
    // The press ends as soon as the finger drags, so a swipe doesn't also set off the campaign's
    // action.
    if (drag->state == PanGestureRecognizer::Began)
        button->cancelTouch();
    // A finger that has only come down has no speed.
    const bool isSwipe = drag->state >= PanGestureRecognizer::Ended && drag->velocity.x != 0;
    if (isSwipe && campaigns.size() > 1 && !changingPage() && Dialog::openDialogs() == 0)
        turnPage(drag->velocity.x < 0 ? 1 : -1);
}

void ZDCampaignThumb::executeDefaultAction()
{
    if (!campaigns.empty())
        executeAction(CampaignManager::getInstance().actionOf(shownCampaign()));
}

// The action may change the pages, so it waits until the touch is over.
void ZDCampaignThumb::executeAction(const ValueMap& action)
{
    // In the middle of a fade it would be unclear which of the two campaigns was meant.
    if (changingPage())
        return;
    // Action and campaign are copied at the tap, because the page and its widgets may be gone or
    // another page in view when this runs.
    getParent()->runAction(stage::call([this, action, campaign = shownCampaign()] {
        // The gift may have been collected elsewhere.
        CampaignManager& manager = CampaignManager::getInstance();
        if (manager.isOffered(campaign))
            manager.performAction(action, campaign);
        refresh();
    }));
}
