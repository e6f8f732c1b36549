/*
 * Shows the coin cards as a row that a finger drags sideways in front of the lobby's hall.
 * addCards makes the cards in the tuning values' order, places them with CardRow and sets
 * leftmostX, the limit for dragging and scrolling. Once a second followSales compares the coin
 * amounts with shownCoins and rebuilds the row when they differ. The entries of cells are bare
 * pointers to children of scrollNode, so the two must be replaced together.
 */
#include "slot/dialogs/store/ZDBuyDialog.h"

#include "base/Lookup.h"
#include "base/Random.h"
#include "edition/AppInfo.h"
#include "game/Screens.h"
#include "game/ZumoraGame.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "slot/dialogs/store/BuyDialogCell.h"
#include "slot/dialogs/store/CardRow.h"
#include "slot/scenes/Searchlights.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/lobby/LobbyLook.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "stage/Events.h"
#include "stage/actions/Actions.h"
#include "ui/Design.h"
#include "ui/buttons/Buttons.h"
#include "ui/gestures/PanGestureRecognizer.h"
#include "ui/text/FillText.h"

#include <algorithm>
#include <cmath>
#include <utility>

using namespace design;

namespace {

constexpr Length cardGap{.tablet = 35, .phone = 20};
constexpr Length stackRise = halved(116.5f);
constexpr Length scrollSpeed = halved(600);
constexpr float longestScroll = 0.4f;
constexpr float idleSeconds = 7;

// Home leads out of the store, and there is no other store to go to.
class BuyDialogZDTopBar: public ZDTopBar {
public:
    bool init(ZDBuyDialog* dialog)
    {
        store = dialog;
        return ZDTopBar::init(false, pick(1024.0f, 480.0f));
    }
    void homeClicked() override { store->close(); }
    void buyCoins() override {}
    // Without the newcomer's tip about the jackpot: it shows once, and would lie behind the cards.
    void onEntered() override { Node::onEntered(); }

private:
    ZDBuyDialog* store = nullptr;
};

// The cards come one after the other; then each stirs now and then, at a moment of its own.
void bringIn(BuyDialogCell* card, std::size_t place)
{
    // The waits before and after the stir add up to 7 seconds, so each card keeps its own moment
    // in every round: with 2, it waits 2, stirs, and waits 5.
    const float moment = randf(0, idleSeconds);
    const auto idle = [card, moment] {
        card->runAction(stage::repeatForever(
            stage::sequence({stage::wait(moment), stage::call([card] { card->animate(); }),
                             stage::wait(idleSeconds - moment)})));
    };
    card->setOpacity(0);
    // Each card starts 0.075 seconds after the one before it, the fifth at 0.3. The idle loop
    // begins after the entrance, so that the two bounces don't meet.
    card->runAction(stage::sequence(
        {stage::wait(0.075f * static_cast<float>(place)),
         stage::together({stage::fadeIn(0.3f), bounceActionFor(card, true)}), stage::call(idle)}));
}

}

// Index 0 is product number 1.
std::string getPackIdForIx(int index)
{
    return fillText(AppInfo::getInstance().coinsProductIdFormat, {index + 1});
}

ZDBuyDialog::~ZDBuyDialog()
{
    // The callbacks capture the bare dialog and must not be called after it is gone.
    for (const auto& listener : listeners)
        stage::events().remove(listener.get());
}

bool ZDBuyDialog::init()
{
    if (!ZDDialog::init())
        return false;
    // Has to come before addCards, which reads the order of the packs from these values.
    Defaults::getInstance().invalidateCache();
    createDialogBackground();
    addLoyaltyStatus();
    addCards();
    schedule(
        "ZDBuyDialog::followSales", [this](float) { followSales(); }, 1);

    auto* fingers = PanGestureRecognizer::create();
    fingers->dragArea = screenArea();
    fingers->panCallback = [this](PanGestureRecognizer* drag) { panning(drag); };
    addChild(fingers);

    listeners.emplace_back(stage::events().listen("IAP_COMPLETED", [this](void*) { close(); }));
    listeners.emplace_back(
        stage::events().listen("IAP_CHANGED", [this](void*) { refreshCellsState(); }));
    // Comes after the listeners, so that a purchase event it leads to finds them in place.
    ZumoraGame::getInstance().restorePurchases();
    return true;
}

void ZDBuyDialog::createDialogBackground()
{
    if (stage::Node* hall = ZDLobbyScene::addHall(this)) {
        hall->setOpacity(0);
        hall->runAction(stage::fadeIn(0.3f));
    }
    addChild(ZDLobbyScene::createParticles());
    addLightBeams(this, lobby::addSheet(this), lobby::beamColor);

    auto* bar = stage::create<BuyDialogZDTopBar>(this);
    addChild(bar);
    closeButton = bar->homeButton();
}

void ZDBuyDialog::addLoyaltyStatus()
{
    const std::string status = getCurrentStatusName();
    // The line reaches 0.7 of the side margin past the layout at both ends, hence the start at
    // -outwards and twice that in the width.
    const float outwards = 0.7f * sideMargin();
    builder()
        .in({-outwards, halved(40), layoutSize().width + 2 * outwards, 0})
        .add({
            Picture{.frame = "zd_s_diapbottombadgezr" + status + ".png",
                    .share = {-0.5f, 0},
                    .at = halved(60, 0),
                    .anchor = right},
            Picture{.frame = "zd_s_diaptxtbenefitswith" + status + ".png",
                    .share = {-0.5f, 0},
                    .at = halved(68, 0),
                    .anchor = left},
            Button{.pattern = "zd_b_diapbtnhelp_u.png",
                   .share = {0.5f, 0},
                   .at = halved(-40, 0),
                   .clicked = screens::showZRDialog},
        });
}

void ZDBuyDialog::addCards()
{
    const float scale = BuyDialogCell::contentScale;
    shownCoins = ZumoraGame::getInstance().iapZRCredits();
    std::vector<CardRow::Card> sizes;
    // A copy: a card asks for tuning values, which may read them anew.
    for (const std::string& key : std::vector(Defaults::getInstance().iapPacksOrder())) {
        if (BuyDialogCell* card = BuyDialogCell::createCell(this, key)) {
            cells.push_back(card);
            // cellWidth knows nothing of the scale that the card gets below. Widths, gap and rise
            // are all scaled here, so that the row is measured as it is shown.
            sizes.push_back({scale * card->cellWidth(), card->allowsStack()});
        }
    }
    const CardRow row(sizes, screenArea().minX(), scale * cardGap, scale * stackRise);
    // The row's place when its end meets the screen's right edge: a row that ends at 1500 on a
    // screen from 0 to 1024 gives -476.
    leftmostX = screenArea().maxX() - row.end;

    scrollNode = stage::create<stage::Node>();
    addChild(scrollNode, 0, "scrollable");
    for (std::size_t place = 0; place < cells.size(); ++place) {
        cells[place]->setScale(scale);
        cells[place]->setPosition(row.centers[place] + stage::Vec2{0, boxCenterY - halved(10)});
        // A badge reaches over the next card.
        scrollNode->addChild(cells[place], -static_cast<int>(place));
        bringIn(cells[place], place);
    }
    // New cards have no price yet, and no event need follow if the prices are known already.
    refreshCellsState();
}

void ZDBuyDialog::followSales()
{
    if (ZumoraGame::getInstance().iapZRCredits() == shownCoins)
        return;
    // Read before the node goes, to put the new row back where the player had left the old one.
    const float x = scrollNode->getPositionX();
    scrollNode->removeFromParent();
    // The old cards went with their node, and addCards appends to the list.
    cells.clear();
    addCards();
    // The new row may be shorter than the old. When it fits the screen, leftmostX is above 0; the
    // min keeps the lower bound from passing the upper, which clamp requires.
    scrollNode->setPositionX(std::clamp(x, std::min(leftmostX, 0.0f), 0.0f));
}

void ZDBuyDialog::refreshCellsState()
{
    for (BuyDialogCell* card : cells)
        card->refreshState();
}

void ZDBuyDialog::buy(int index)
{
    // Hands over the amount the card shows, not one that may have changed since the last look.
    ZumoraGame::getInstance().buyProduct(getPackIdForIx(index),
                                         entryOr(shownCoins, index, std::int64_t{0}));
}

void ZDBuyDialog::close()
{
    // Asked before the base class closes the dialog, so that closing one that isn't open tells
    // nothing.
    if (isOpen())
        CampaignManager::getInstance().tellNextFrame("BUY_DIALOG_MANUALLY_CLOSED");
    ZDDialog::close();
}

// A finger that comes down stops the row where it is.
void ZDBuyDialog::panning(PanGestureRecognizer* drag)
{
    scrollNode->stopAllActions();
    const float x = scrollNode->getPositionX();
    // Old and new state together tell the start of a drag, its course and its release. A touch
    // that isn't a drag has neither and just stops the row.
    const bool wasDragging = std::exchange(dragging, drag->isDragging());
    if (dragging) {
        if (!wasDragging) {
            dragStartX = x;
            // Whoever drags a card by its button doesn't mean to buy it.
            for (BuyDialogCell* card : cells)
                card->actionButton()->cancelTouch();
        }
        // Reckoned from the start of the drag each time, as the translation is the whole way since
        // then.
        scrollNode->setPositionX(withResistance(dragStartX + drag->translation.x, leftmostX, 0));
    } else if (wasDragging) {
        const float fling = drag->inertiaDirection().x;
        // The fling is squared but keeps its sign. From -100 a fling of -2 aims at -500, which a
        // leftmostX of -476 cuts to -476. On a tablet those 376 would take 0.63 seconds, so the
        // limit of 0.4 applies. A row let go at 30 returns to 0.
        const float target = std::max(std::min(x + fling * std::abs(fling) * 100, 0.0f), leftmostX);
        scrollToPosition(target, std::min(std::abs(x - target) / scrollSpeed, longestScroll));
    }
}

// Doesn't stop an earlier scroll; panning has done so before it calls this.
void ZDBuyDialog::scrollToPosition(float x, float duration)
{
    scrollNode->runAction(stage::easeQuinticOut(stage::moveTo(duration, {x, 0})));
}
