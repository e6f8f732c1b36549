// The lobby's pages: the pictures of the titles, the dots below them, and turning them.

#include "game/ZumoraDovelGame.h"
#include "shell/SoundManager.h"
#include "shell/dialogs/Dialog.h"
#include "slot/scenes/lobby/LobbyLook.h"
#include "slot/scenes/lobby/ZDCampaignThumb.h"
#include "slot/scenes/lobby/ZDGameThumb.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "stage/Events.h"
#include "stage/actions/Actions.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/buttons/Buttons.h"
#include "ui/gestures/PanGestureRecognizer.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/MultipackedTextureManager.h"

#include <algorithm>
#include <cmath>
#include <ranges>

using design::halved;

namespace {

const int slideSnd = SoundManager::newSoundId("Menu", "zk_menu_page_slide.caf");

// The tags let a new turn stop the slide or dot fade of an earlier one, and let panning see that a
// slide still runs.
constexpr int moveTag = 2;
constexpr int dotTag = 3;

// All pictures together would take long to read and a lot of memory. Those near the page in view
// are read one in each frame, and only those of the page in view and the three nearest others.
constexpr int otherPages = 3;
constexpr const char* picturesKey = "ZDLobbyScene::showNextPicture";

// Goes from ids to short names and back, because favouritesGames works with names. A name whose id
// is not below noGame is dropped.
std::vector<int> favouritesWithout(const std::set<int>& others)
{
    ZumoraGame& game = ZumoraGame::getInstance();
    std::set<std::string> names;
    for (const int id : others)
        names.insert(game.shortNameForGame(id));
    std::vector<int> favourites;
    for (const std::string& name : game.favouritesGames(names))
        if (const int id = game.gameForShortName(name); id < ZumoraGame::noGame)
            favourites.push_back(id);
    return favourites;
}

// The favourites go along as a function, not a list, since they depend on which titles are to be
// left out. Without an active promotion that field stays nullopt.
FeaturedGames featuredGames()
{
    auto& game = ZumoraDovelGame::getInstance();
    const PromoGame* const promotion = game.activePromoGame();
    return {.promotion = promotion ? std::optional(promotion->game) : std::nullopt,
            .promoGames = game.promoGames(),
            .newGames = game.newGames(),
            .hotGames = game.hotGames(),
            .favourites = favouritesWithout};
}

}

// Static, so it outlives the scene: a lobby made later lights the dot of the page that was last in
// view.
int ZDLobbyScene::_viewingPage = 0;

void ZDLobbyScene::createGameThumbs(TextureManager* sheet, const stage::Rect& area)
{
    // Made before the grid, because its scaled width is one of the grid's measures.
    campaignThumb = stage::create<ZDCampaignThumb>();
    grid = {.columns = pick(4, 5),
            .cell = halved(210),
            .pageWidth = area.size.width,
            .height = 0.675f * area.size.height,
            .margin = sideMargin(),
            .lift = halved(10),
            .campaignWidth = campaignThumb->width()};
    gridOrigin = {area.minX(), 0.19f * area.size.height};

    auto* const container = stage::create<stage::Node>();
    // The container stays put and the strip slides inside it, so the strip's x is 0 on page 0 and
    // minus one page width on page 1.
    container->setPosition(gridOrigin);
    addChild(container);
    thumbsStrip = stage::create<stage::Node>();
    container->addChild(thumbsStrip);
    // The middle of the stretch from 0 to margin + width + gap. With 20, 200 and 20 that is 120,
    // so the panel spans 20 to 220.
    campaignThumb->setPosition((grid.margin + grid.campaignWidth + grid.columnGap()) / 2,
                               pick(260.0f, 105.0f));
    thumbsStrip->addChild(campaignThumb);

    TextureManager* const pictures
        = MultipackedTextureManager::textureManagerWithAsset("zd_t_moregames%d");
    const std::vector<LobbySlot> slots = lobbyOrder(featuredGames(), grid.columns);
    grid.slots = static_cast<int>(slots.size());
    for (const LobbySlot& slot : slots)
        addThumb(slot, pictures);
    for (int page = 0; page < pageCount(); ++page)
        addPageDot(page, sheet);

    auto* const drag = PanGestureRecognizer::create();
    drag->dragArea = area;
    drag->panCallback = [this](PanGestureRecognizer* moved) { panning(moved); };
    addChild(drag);
    followTitles();
}

// Others fetch and remove titles too, and a title may have two thumbs.
void ZDLobbyScene::followTitles()
{
    const auto show = [this](void* data) {
        const int gameId = static_cast<const ValueMap*>(data)->at("Game").asInt();
        for (ZDGameThumb* thumb : gameThumbs)
            if (thumb->getGameId() == gameId)
                thumb->updateDownloadProgress();
    };
    for (const char* event :
         {"GD_DOWNLOAD_GAME_STARTED_NOTIFICATION", "GD_GAME_REMOVED_NOTIFICATION"})
        listeners.emplace_back(stage::events().listen(event, show));
    // Asks once a second; a thumb redraws itself only if its maintenance state differs from the
    // one it was drawn with.
    schedule(
        "ZDLobbyScene::followMaintenance",
        [this](float) { std::ranges::for_each(gameThumbs, &ZDGameThumb::followMaintenance); }, 1);
}

void ZDLobbyScene::addThumb(const LobbySlot& slot, TextureManager* sheet)
{
    auto* const thumb = stage::create<ZDGameThumb>(
        slot.game, stage::Vec2(), [this](int gameId) { thumbClicked(gameId); }, sheet, slot.label);
    // The number of thumbs so far is the new one's place in the grid, so they must be added in the
    // order of the slots.
    const auto place = static_cast<int>(gameThumbs.size());
    thumb->page = grid.pageOf(place);
    gameThumbs.push_back(thumb);

    // The thumb itself sits at the origin of its holder, which carries the place and the scale.
    // thumbPosOnPage therefore asks the parent for the position.
    auto* const holder = stage::create<stage::Node>();
    holder->setPosition(grid.placeOf(place));
    holder->setScale(0.95f);
    holder->addChild(thumb);
    thumbsStrip->addChild(holder);
}

// The lit dot is a button over the dark one; it shows only for the page in view.
void ZDLobbyScene::addPageDot(int page, TextureManager* sheet)
{
    // Steps from the middle of the row: -1, 0 and 1 for three pages, -0.5 and 0.5 for two.
    const float fromMiddle = static_cast<float>(2 * page - (pageCount() - 1)) / 2;
    const stage::Vec2 place{layoutSize().width / 2 + fromMiddle * halved(24), pick(122.0f, 55.0f)};
    ImageAt(sheet, place, "zd_b_page_u.png")->setAnchorPoint({0.5f, 0});
    ButtonSprite* const lit = GetButton(
        sheet, place, "zd_b_page_d.png", [this, page](auto*) { changePage(page, 0.4f); }, noSound);
    lit->setAnchorPoint({0.5f, 0});
    // Hidden by opacity, not by visibility, so that changePage can fade it in and out.
    lit->setOpacity(page == _viewingPage ? 255 : 0);
    lit->enlargeClickableAreaBy(halved(3), halved(8));
    addChild(lit);
    // pageBtn uses the page as an index here, so dots must be added in page order.
    pageButtons.push_back(lit);
}

// --- where things are

ButtonSprite* ZDLobbyScene::pageBtn(int page) const
{
    return pageButtons.at(static_cast<std::size_t>(page));
}

ZDGameThumb* ZDLobbyScene::thumbOf(int gameId) const
{
    // Searches from the end, so of two thumbs for one title the later one is found. The result is
    // null for a title that has none.
    for (ZDGameThumb* thumb : gameThumbs | std::views::reverse)
        if (thumb->getGameId() == gameId)
            return thumb;
    return nullptr;
}

int ZDLobbyScene::thumbPage(int gameId) const
{
    const ZDGameThumb* const thumb = thumbOf(gameId);
    return thumb ? thumb->page : 0;
}

stage::Vec2 ZDLobbyScene::thumbPosOnPage(int gameId) const
{
    const ZDGameThumb* const thumb = thumbOf(gameId);
    const stage::Vec2 onStrip = thumb ? thumb->getParent()->getPosition() : stage::Vec2();
    // The remainder takes off the pages before it: with pages 1000 wide, x = 2300 on the strip
    // becomes 300 on page 2. A title without a thumb yields gridOrigin.
    return gridOrigin + stage::Vec2(std::fmod(onStrip.x, grid.pageWidth), onStrip.y);
}

// --- turning the pages

void ZDLobbyScene::changePage(int page, float speed)
{
    page = std::clamp(page, 0, pageCount() - 1);
    // Shows whatever the strip passes and one page more at each side: from 1 to 3 that is 0 to 4.
    // On arrival this narrows to 2 to 4.
    showThumbsForRange(std::min(_viewingPage, page) - 1, std::max(_viewingPage, page) + 1);
    // Going back to the same page keeps the last direction, which decides whose pictures are read
    // first.
    if (page != _viewingPage)
        turningBack = page < _viewingPage;
    _viewingPage = page;
    // A jump has no slide to hide bare tiles, so the page gets its pictures at once. The others
    // follow one per frame.
    if (speed == 0)
        showPicturesOn(page);
    schedule(
        picturesKey, [this](float) { showNextPicture(); }, 0);

    const stage::Vec2 goal{-static_cast<float>(page) * grid.pageWidth, 0};
    // Measured from where the strip is now, which may be halfway through a drag or an earlier
    // slide.
    const float distance = std::abs(goal.x - thumbsStrip->getPositionX());
    stage::FiniteTimeAction* move = nullptr;
    if (speed == 0) {
        thumbsStrip->setPosition(goal);
    } else if (std::abs(speed) > halved(2000) || distance > halved(260)) {
        // The time grows with the distance, one second for halved(1200), but stops at 0.9 seconds.
        move = stage::easeQuinticOut(stage::moveTo(std::min(distance / halved(1200), 0.9f), goal));
        SoundManager::getInstance().play(slideSnd);
    } else {
        move = stage::moveTo(0.1f, goal);
    }
    const auto arrive = [this, page] { showThumbsForRange(page - 1, page + 1); };
    // This also drops the old slide's arrive call, which would otherwise hide thumbs around the
    // new page.
    thumbsStrip->stopActionsByTag(moveTag);
    if (move)
        thumbsStrip->runAction(stage::sequence({move, stage::call(arrive)}))->setTag(moveTag);
    else
        arrive();

    for (ButtonSprite* dot : pageButtons) {
        dot->stopActionsByTag(dotTag);
        dot->runAction(stage::fadeTo(0.3f, dot == pageBtn(page) ? 255 : 0))->setTag(dotTag);
    }
}

void ZDLobbyScene::moveToNextPage() { changePage(_viewingPage + 1, 0.9f); }

void ZDLobbyScene::moveToPrevPage() { changePage(_viewingPage - 1, 0.9f); }

void ZDLobbyScene::showThumbsForRange(int first, int last)
{
    // The campaign panel belongs to page 0, so it shows whenever the range reaches that far down.
    campaignThumb->setVisible(first <= 0);
    for (ZDGameThumb* thumb : gameThumbs)
        thumb->setVisible(first <= thumb->page && thumb->page <= last);
}

void ZDLobbyScene::showPicturesOn(int page)
{
    for (ZDGameThumb* thumb : gameThumbs)
        if (thumb->page == page)
            thumb->showPicture();
}

void ZDLobbyScene::showNextPicture()
{
    // 0 for the page in view, 1 for the next, 2 for the one before it, 3 for that after the next.
    const auto farness = [this](const ZDGameThumb* thumb) {
        // Moving forward on page 2, page 3 gives 1, page 1 gives 2, page 4 gives 3, and page 0
        // gives 4, which is too far. Turning back flips the sign, so page 1 comes first.
        const int ahead = (thumb->page - _viewingPage) * (turningBack ? -1 : 1);
        return ahead > 0 ? 2 * ahead - 1 : -2 * ahead;
    };
    auto missing = gameThumbs | std::views::filter([&](const ZDGameThumb* thumb) {
                       return !thumb->showsPicture() && farness(thumb) <= otherPages;
                   });
    // Ends the work of each frame once nothing near is missing; the next changePage schedules it
    // again.
    if (missing.empty())
        return unschedule(picturesKey);
    std::ranges::min(missing, {}, farness)->showPicture();
}

void ZDLobbyScene::panning(PanGestureRecognizer* drag)
{
    // Keeps the former state while storing the new one, which tells the first step of a drag from
    // later ones and a real release from other calls.
    const bool wasDragging = std::exchange(dragging, drag->state < PanGestureRecognizer::Ended);
    const float velocity = drag->velocity.x;
    if (!dragging) {
        // A finger that comes down, or a dialog that has come up, puts the page in its place.
        const bool counts = wasDragging && Dialog::openDialogs() == 0;
        const int page = grid.pageAfterDrag(_viewingPage, thumbsStrip->getPositionX(), velocity);
        return counts ? changePage(page, -velocity / 2) : changePage(_viewingPage, 0);
    }
    // A slide under way keeps the strip to itself; moving it here would fight with the action.
    if (Dialog::openDialogs() > 0 || thumbsStrip->getActionByTag(moveTag))
        return;
    if (!wasDragging) {
        // Once a drag begins, the touch no longer counts as a tap, so letting go doesn't open a
        // title or turn to a dot's page.
        std::ranges::for_each(gameThumbs, &ZDGameThumb::cancelTouch);
        std::ranges::for_each(pageButtons, &ButtonSprite::cancelTouch);
    }
    thumbsStrip->setPositionX(grid.draggedStripX(_viewingPage, drag->translation.x));
    // The root tames fast swipes: speeds of 100 and 400 give factors of 10 and 20. The sign is put
    // back afterwards, since the root is taken of the size.
    backgroundParticles->settings.gravity.x
        = std::copysign(halved(2) * std::sqrt(std::abs(velocity)), velocity);
}

void ZDLobbyScene::thumbClicked(int gameId)
{
    ZumoraDovelGame::getInstance().changeToGame(gameId);
    // A title that can't be played leaves the player here, with the music.
    if (stage::scenes().getTop() != this)
        SoundManager::getInstance().pauseBackgroundMusic();
}
