/*
 * Fills a dialog with the rows of a slot's prizes and lets the player turn its pages. init first
 * collects the rows in rows and then places them: in order, over several pages where one is too
 * small, and shrunk where they stick out and allow it. pages and pagesContainer are filled only
 * with several pages; otherwise the rows are children of the dialog. From then on strip.current
 * records the page in view: a drag or a dot changes it, and changePage moves the container and
 * lights the dot to match.
 */
#include "slot/machine/paytable/ZDPayTableDialog.h"

#include "shell/SoundManager.h"
#include "slot/engine/PayTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/paytable/PrizeRows.h"
#include "slot/machine/paytable/TextRows.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "ui/Design.h"
#include "ui/Nodes.h"
#include "ui/Sounds.h"
#include "ui/buttons/Buttons.h"
#include "ui/gestures/PanGestureRecognizer.h"
#include "ui/pictures/Images.h"

#include <algorithm>
#include <cmath>
#include <ranges>

using namespace stage;
using design::middle;
using Row = ZDPayTableDialog::Row;

namespace {

const int pageSnd = SoundManager::newSoundId("Menu", "zk_menu_page_slide.caf");

constexpr Length frameWidth{.tablet = 9, .phone = 5.04f};
constexpr Length frameWithMargin{.tablet = 26, .phone = 15};
constexpr float longestPageTurn = 0.9f;

}

bool ZDPayTableDialog::init(ZDReelsNode* reelsNode)
{
    if (!init())
        return false;
    setName("Paytable");
    this->reelsNode = reelsNode;
    generalSheet = TextureManager::textureManagerWithAsset("zd_t_general");
    addChild(generalSheet->getBatchNode());
    createDialogBase(generalSheet.get(), false, true);
    // The box has to be known before rows are placed: keepInside, the dividers and the pages all
    // measure by it.
    boxRect = {boxCenterX - boxWidth / 2, boxCenterY - boxHeight / 2, boxWidth, boxHeight};
    strip.pageWidth = boxWidth;
    createPayTableRows();
    placePayTableRows();
    return true;
}

Sprite* ZDPayTableDialog::createSymbolSprite(int symbolIndex)
{
    // Takes an index from 0, one less than a symbol's id. An empty rectangle gives null, and
    // callers have to allow for it.
    const Rect rect = reelsNode->symbolImgsRectForIx(symbolIndex, false);
    Sprite* sprite = rect.isEmpty() ? nullptr : create<Sprite>(reelsNode->gameTexture(), rect);
    if (sprite)
        sprite->setScale(pick(0.35f, 0.434f));
    return sprite;
}

bool ZDPayTableDialog::isWildSymbol(std::uint8_t symbol)
{
    return reelsNode->symbolName(symbol).starts_with('W');
}

void ZDPayTableDialog::addRow(Row* row)
{
    if (row)
        rows.push_back(row);
}

void ZDPayTableDialog::addRow(Row* row, int index)
{
    // Only rows added earlier count for the place: 0 puts this row before them, but a later row
    // that asks for 0 too goes ahead of it.
    if (row)
        row->requestedIndex = index;
    addRow(row);
}

// --- making the rows

void ZDPayTableDialog::createPayTableRows()
{
    Multipliers multipliers;
    for (const PrizePattern* pattern : patternsOf(*reelsNode->getSlot())) {
        // Backwards, so the row for a pattern's last prize is made first.
        for (const auto& [count, action] : pattern->actions() | std::views::reverse)
            addRow(createPayTableRowForPrize(pattern, count, action.get()));
        multipliers.insert(pattern->multipliers().begin(), pattern->multipliers().end());
    }
    createPayTableMultiplierRows(multipliers);
}

Row* ZDPayTableDialog::createPayTableRowForPrize(const PrizePattern* pattern, int count,
                                                 const PrizeAction* action)
{
    const std::int64_t value = action->value(*reelsNode->getSlot());
    const bool scattered = pattern->kind() == PrizePattern::Scatter
        || pattern->kind() == PrizePattern::ScatterInLine;
    Symbols shown = pattern->symbols();
    // Wild symbols are left out, so a pattern of one symbol and a wild gets a row for a single
    // symbol. A pattern of wilds alone shows them after all, and one without symbols gets no row.
    std::erase_if(shown, [this](std::uint8_t symbol) { return isWildSymbol(symbol); });
    if (shown.empty())
        shown = pattern->symbols();
    if (shown.empty())
        return nullptr;

    // What the prize does goes before how many symbols it has: free spins and a bonus are handed
    // the last symbol only, and the choice between a single and an Any row is left to the other
    // prizes.
    if (action->kind() == PrizeAction::FreeSpins)
        return createPayTableRowForFreeSpin(shown.back(), value, count, scattered);
    if (const auto* bonus = dynamic_cast<const GoToBonusAction*>(action))
        return createPayTableRowForBonus(shown.back(), bonus->args(), count, scattered);
    if (shown.size() == 1)
        return createPayTableRowForSingle(shown.front(), value, count, scattered);
    return createPayTableRowForAny(shown, value, count);
}

Row* ZDPayTableDialog::createPayTableRowForFreeSpin(std::uint8_t, std::int64_t, int, bool)
{
    // The null makes addRow leave the prize out; the same holds for a bonus below.
    return nullptr;
}

Row* ZDPayTableDialog::createPayTableRowForBonus(std::uint8_t, const std::vector<int>&, int, bool)
{
    return nullptr;
}

Row* ZDPayTableDialog::createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value,
                                                  int count, bool scattered)
{
    return create<SinglePayTablePrizeRow>(this, symbol, value, count, scattered);
}

Row* ZDPayTableDialog::createPayTableRowForAny(const Symbols& symbols, std::int64_t value,
                                               int count)
{
    return create<AnyPayTablePrizeRow>(this, symbols, value, count, true);
}

Row* ZDPayTableDialog::createPayTableRowForMultiplier(std::uint8_t symbol, int multiplier)
{
    return create<MultiplierPayTablePrizeRow>(this, symbol, multiplier);
}

void ZDPayTableDialog::createPayTableMultiplierRows(const Multipliers& multipliers)
{
    for (const auto& [symbol, multiplier] : multipliers)
        addRow(createPayTableRowForMultiplier(symbol, multiplier));
}

// --- placing them

void ZDPayTableDialog::placePayTableRows()
{
    std::vector<int> places;
    for (const Ref<Row>& row : rows)
        places.push_back(row->requestedIndex);
    Rows ordered;
    for (const std::size_t index : orderOfRows(places))
        ordered.push_back(rows[index]);

    // With one page the rows go straight into the dialog and pages stays empty, which putRows
    // takes as the sign for the looser spacing. With more, the pages must be built before they are
    // filled.
    const int count = numberOfPages();
    if (count <= 1)
        return putRows(this, ordered, 0);
    buildPages(count);
    fillPages(ordered);
}

void ZDPayTableDialog::fillPages(const Rows& ordered)
{
    auto next = ordered.begin();
    for (int page = 0; page < static_cast<int>(pages.size()); ++page) {
        // Stops at the last row: 20 rows with 14 to a page give 14 and 6.
        const auto end = std::ranges::next(next, rowsForPage(page), ordered.end());
        putRows(pages[page], Rows(next, end), page);
        next = end;
    }
}

void ZDPayTableDialog::putRows(Node* parent, const Rows& pageRows, int page)
{
    std::vector<Size> sizes;
    for (const Ref<Row>& row : pageRows)
        sizes.push_back(row->rowContentsSize());
    const int count = static_cast<int>(pageRows.size());
    const int perColumn = rowsPerColumn(count, page);
    const std::vector<RowPlace> places = layOutPage(sizes,
                                                    {.rowsPerColumn = perColumn,
                                                     .gapX = rowGapX(perColumn),
                                                     .gapY = rowGapY(perColumn),
                                                     .paged = !pages.empty()});
    for (int index = 0; index < count; ++index) {
        Row* row = pageRows[index].get();
        const RowPlace& place = places[index];
        parent->addChild(row);
        // A divider too near the lower edge is left out. A row that has none in a later column is
        // the first there, so the upright line is drawn once for that column.
        if (place.dividerAbove && place.dividerAbove->y > boxRect.minY() + frameWithMargin)
            addRowDivider(row, *place.dividerAbove, parent);
        else if (!place.dividerAbove && place.column > 0)
            addColDivider(boxCenterX, parent);
        row->setAnchorPoint(middle);
        row->setPosition(place.position
                         + Vec2(row->getXOffsetInColumn(this, index, place.column), 0));
        if (row->mayShrinkToFit())
            keepInside(row, place.column, perColumn < count);
    }
}

void ZDPayTableDialog::keepInside(Row* row, int column, bool severalColumns) const
{
    // Rows have their positions within their page, and on each page the box lies as it does in the
    // dialog, so boxRect holds for all of them.
    float left = boxRect.minX() + frameWithMargin;
    float right = boxRect.maxX() - frameWithMargin;
    if (severalColumns && !row->centredOnPage && column == 0)
        right = boxCenterX - frameWidth;
    else if (severalColumns && !row->centredOnPage)
        left = boxCenterX + frameWidth;

    const Vec2 origin = row->getPosition();
    const Rect content = row->getBoundingBoxOfAll();
    // A row shrinks about its origin, so each side is measured from there and the tightest
    // decides: content that reaches 300 to the left with room for 240 gives 0.8. A side without
    // room is passed over, which keeps the scale above zero. The top isn't considered.
    float share = 1;
    for (const auto& [room, needed] :
         {std::pair(origin.x - left, origin.x - content.minX()),
          std::pair(right - origin.x, content.maxX() - origin.x),
          std::pair(origin.y - boxRect.minY() - 2 * frameWidth, origin.y - content.minY())})
        if (room > 0 && needed > room)
            share = std::min(share, room / needed);
    row->setScale(row->getScale() * share);
}

float ZDPayTableDialog::rowGapY(int rowsInColumn)
{
    const auto count = static_cast<float>(rowsInColumn);
    // Allows 80 for a row and shares the rest among the gaps, of which there is one more than
    // rows: four rows on a tablet get (520 - 320) / 5 = 40. Seven get -5 and so move closer
    // together.
    return (pick(520.0f, 450.0f) - 80 * count) / (count + 1);
}

float ZDPayTableDialog::rowGapX(int) { return pick(420.0f, 390.0f); }
int ZDPayTableDialog::rowsPerColumn(int rowCount, int) { return rowsPerColumn(rowCount); }

int ZDPayTableDialog::rowsPerColumn(int rowCount)
{
    // Up to six rows stay in one column; seven are split into four and three.
    return rowCount < 7 ? rowCount : (rowCount + 1) / 2;
}

int ZDPayTableDialog::rowsForPage(int) { return 14; }

int ZDPayTableDialog::numberOfPages()
{
    const int perPage = std::max(rowsForPage(0), 1);
    // Rounds up: with 14 to a page, 14 rows need one page and 15 need two. Page 0 stands for all
    // pages here.
    return (getRowCount() + perPage - 1) / perPage;
}

// --- dividers

Sprite* ZDPayTableDialog::getSprite(const std::string& name, Vec2 position, Node* parent)
{
    Sprite* sprite = GetImage(generalSheet.get(), position, name);
    if (sprite)
        sprite->setAnchorPoint(middle);
    if (parent)
        parent->addChild(sprite);
    return sprite;
}

Sprite* ZDPayTableDialog::getDivider(Vec2 position)
{
    Sprite* divider = getSprite("zd_s_drowivider.png", position, nullptr);
    divider->setScaleY(2);
    return divider;
}

void ZDPayTableDialog::addRowDivider(Row*, Vec2 position, Node* page)
{
    addRowDivider(position, page);
}

void ZDPayTableDialog::addRowDivider(Vec2 position, Node* page)
{
    page->addChild(getDivider(position));
}

void ZDPayTableDialog::addColDivider(float x, Node* page)
{
    addUprightDivider({x, boxCenterY}, middle, {1.5f, 2}, page);
}

void ZDPayTableDialog::addUprightDivider(Vec2 position, Vec2 anchor, Vec2 scale, Node* page)
{
    Sprite* divider = getDivider(position);
    divider->setAnchorPoint(anchor);
    // The picture lies flat until it is turned, so scale.x stretches the length of the line and
    // scale.y its thickness.
    divider->setScale(scale.x, scale.y);
    divider->setRotation(90);
    page->addChild(divider);
}

// --- pages

void ZDPayTableDialog::buildPages(int count)
{
    strip.count = std::max(count, 1);
    pagesContainer = create<Node>();
    pagesContainer->setPositionY(pick(4.0f, 2.0f));
    addChild(clippedNode(pagesContainer,
                         {boxRect.minX() + frameWidth, boxRect.minY() + frameWidth,
                          boxWidth - 2 * frameWidth, boxHeight - 2 * frameWidth}));
    for (int page = 0; page < strip.count; ++page) {
        pages.push_back(create<Node>());
        // Matches restingX: page 2 lies at twice the width, and the container at minus that brings
        // it into view.
        pages.back()->setPositionX(static_cast<float>(page) * strip.pageWidth);
        pagesContainer->addChild(pages.back());
        // The dots belong to the dialog and not to the container, so they stay in place when the
        // pages move.
        addPageDot(page);
    }
    PanGestureRecognizer* swipe = PanGestureRecognizer::create();
    swipe->dragArea = boxRect;
    swipe->panCallback = [this](PanGestureRecognizer* recognizer) { panning(recognizer); };
    addChild(swipe);
}

void ZDPayTableDialog::addPageDot(int page)
{
    // Dots stand 31 apart, the first 17 left of the centre: -17, 14, 45, each times 0.56 on a
    // phone.
    const Vec2 place{boxCenterX + static_cast<float>(31 * page - 17) * pick(1.0f, 0.56f),
                     pick(130.0f, 32.0f)};
    getSprite("zd_b_dpage_u.png", place, this)->setAnchorPoint({0.5f, 0});
    // The lit picture shares its place with the unlit one, and only its opacity changes. It has to
    // be stored in page order, as changePage finds it by the page's number.
    Node* lit = GetButton(
        generalSheet.get(), place, "zd_b_dpage_o.png",
        [this, page](ButtonSprite*) { dotClicked(page); }, noSound);
    lit->setAnchorPoint({0.5f, 0});
    lit->setOpacity(page == strip.current ? 255 : 0);
    addChild(lit);
    pageDots.push_back(lit);
}

void ZDPayTableDialog::panning(PanGestureRecognizer* recognizer)
{
    if (recognizer->state == PanGestureRecognizer::Began
        || recognizer->state == PanGestureRecognizer::Changed) {
        dragging = true;
        // While a page is still sliding the finger doesn't move the strip, or both would set its
        // x. The translation is added to the place at rest, not to the present one, so it has to
        // be the whole way of the drag.
        if (pagesContainer->getRunningActionCount() == 0)
            pagesContainer->setPositionX(strip.draggedX(recognizer->translation.x));
        return;
    }
    // A finger that only comes down is reported too, and must not turn a sliding page back.
    if (!std::exchange(dragging, false))
        return;
    const float x = pagesContainer->getPositionX();
    const float speed = recognizer->velocity.x;
    // Has to come before the distance, which is measured to the new page's place. However hard the
    // throw, the strip goes one page at most.
    strip.stepTowards(strip.pageThrownTo(x, speed));
    const float distance = std::abs(strip.restingX() - x);
    // A quick or long way gets the elastic turn with its sound, the rest a short slide. On a
    // tablet 400 points take 0.5 seconds, and changePage cuts longer turns to 0.9.
    changePage(std::abs(speed) > pick(2000.0f, 1000.0f) || distance > pick(260.0f, 130.0f),
               distance / pick(800.0f, 400.0f));
}

void ZDPayTableDialog::dotClicked(int page)
{
    if (!pagesContainer)
        return;
    // A dot further away also turns just one page: from page 0 the dot of page 3 leads to page 1.
    strip.stepTowards(page);
    changePage(true, longestPageTurn);
}

void ZDPayTableDialog::changePage(bool animated, float duration)
{
    const Vec2 rest{strip.restingX(), pagesContainer->getPositionY()};
    // An unfinished turn would go on pulling x towards its old goal beside the new one.
    pagesContainer->stopAllActions();
    pagesContainer->runAction(
        animated ? easeElasticOut(moveTo(std::min(duration, longestPageTurn), rest), 0.6f)
                 : moveTo(0.1f, rest));
    if (animated)
        playSound(pageSnd);
    // Goes over all dots and not just the two that change, so a fade that was cut short still ends
    // fully lit or dark.
    for (int page = 0; page < strip.count; ++page) {
        pageDots[page]->stopAllActions();
        pageDots[page]->runAction(fadeTo(0.1f, page == strip.current ? 255 : 0));
    }
}
