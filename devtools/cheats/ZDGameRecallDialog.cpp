/*
 * Lays the recorded plays of the current machine out as one tall list behind a clip and moves that
 * list under the finger. `init` builds it in one go: each matching record becomes a row below the
 * one before, and what reaches below the screen becomes the limit of scrolling. Touches then pass
 * from `onTouchBegan` through the two listener hooks to `scrollToY`, the one place where the list
 * is moved and held between its ends. Rows aren't rebuilt later, so a play recorded after `init`
 * doesn't show.
 */
#include "devtools/cheats/ZDGameRecallDialog.h"

#include "base/Strings.h"
#include "devtools/cheats/Glide.h"
#include "devtools/cheats/ToolLabel.h"
#include "game/ZumoraGame.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "stage/Events.h"
#include "stage/Touch.h"
#include "stage/actions/Actions.h"
#include "stage/device/View.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/DrawNode.h"
#include "ui/Nodes.h"
#include "ui/text/FillText.h"

#include <algorithm>

using design::halved;

namespace {

constexpr float symbolScale = 0.4f;
constexpr Length line = halved(30);

Value entry(const ValueMap& record, const std::string& key)
{
    Value value;
    map_get(record, key, value);
    return value;
}

}

bool ZDGameRecallDialog::init(ZDReelsNode* reelsNode, const ValueList& records)
{
    if (!ZDDialog::init())
        return false;
    reels = reelsNode;
    cell = reels->getSymbolOffset(0) * symbolScale;

    const auto [width, height] = layoutSize();
    addToolLabel(this, "<GAME RECALL>", {width / 2, height - halved(20)}, design::middle);
    addToolLabel(this, "-", {width / 2, height - halved(40)}, design::middle)
        ->setScaleX(halved(200) * stage::view().getContentScaleFactor());
    onTap(addToolLabel(this, "[X]", {width - halved(20), height - halved(20)}, design::right,
                       stage::Color::yellow),
          [this] { close(); });

    list = stage::create<stage::Node>();
    addChild(clippedNode(list, {0, 0, width, height - halved(44)}));
    ZumoraGame& game = ZumoraGame::getInstance();
    const std::string title = game.shortNameForGame(game.currentGame);
    // Marks the middle of the next row's top left symbol and sinks by the height that `addRow`
    // answers. Skipped titles take no number, so the plays shown count 1, 2, 3 without gaps.
    stage::Vec2 cursor{halved(60), height - halved(80)};
    for (int number = 1; const Value& record : records)
        if (entry(record.asMap(), "Game").asString() == title)
            cursor.y -= addRow(record.asMap(), number++, cursor);
    // Heights grow upwards: a cursor that ends at -300 lets the list rise by 300, and one that
    // stays on the screen gives 0.
    maximumScroll = std::max(-cursor.y, 0.0f);

    touchListener->moved = [this](stage::Touch* touch) { onTouchMoved(touch); };
    touchListener->ended = [this](stage::Touch*) { onTouchEnded(); };
    return true;
}

void ZDGameRecallDialog::initDialogBounds()
{
    ZDDialog::initDialogBounds();
    boxRect = {stage::Vec2(), layoutSize()};
}

// With a line of 15, cells 40 high, three rows and five prizes, the symbols ask for 120 + 40 + 30
// = 190 and the texts for 8.5 lines or 127.5, so the row takes 190.
float ZDGameRecallDialog::addRow(const ValueMap& record, int number, stage::Vec2 place)
{
    auto* const row = stage::create<stage::Node>();
    row->setPosition(place);
    list->addChild(row);

    const Window& window = reels->getSlot()->window();
    const stage::Size grid{cell.x * static_cast<float>(window.width()),
                           cell.y * static_cast<float>(window.height())};
    auto* const background = stage::create<stage::ColorBox>(stage::Color::white, 96, grid);
    // Half a cell beyond the middles of the outer symbols: cells of 40 by 40 in a window of 5 by 3
    // put the corner at -20/-100.
    background->setPosition(-cell.x / 2, cell.y / 2 - grid.height);
    row->addChild(background);
    addSymbols(row, entry(record, "Symbols").asString());

    const auto amount
        = [&](const char* key) { return ZumoraGame::fmt_num(entry(record, key).asInt64()); };
    const auto write = [&](const std::string& text, float x, float lines) {
        return addToolLabel(row, text, {grid.width + x, -lines * line}, design::left);
    };
    write(fillText("[%02d] Credits: %s", {number, amount("Credits")}), 0, 0);
    write("Won: " + amount("Won"), 0, 1);
    write("Bet: " + amount("Bet"), 0, 2);
    const float indent = write("Prizes:", 0, 3)->getBoundingBox().size.width + halved(4);
    float prizes = 0;
    for (const Value texts = entry(record, "Prizes"); const Value& text : texts.asList())
        write(text.asString(), indent, 3 + prizes++);
    // As high as its symbols or its texts, whichever need more.
    return std::max(grid.height + cell.y + std::max(prizes - 3, 0.0f) * line,
                    (3.5f + std::max(prizes, 1.0f)) * line);
}

void ZDGameRecallDialog::addSymbols(stage::Node* row, const std::string& symbols) const
{
    const Window& window = reels->getSlot()->window();
    const std::vector<std::string> ids = tokenize(symbols, " ");
    // The ids run down each column in turn: with three rows, number 4 goes to column 1, row 1,
    // counted from 0. Ids beyond the window are dropped.
    for (int i = 0; i < std::min<int>(std::ssize(ids), window.width() * window.height()); ++i) {
        auto* const picture = stage::create<ZDSymbolSprite>(reels);
        picture->setSymbol(static_cast<std::uint8_t>(Value(ids[i]).asInt()));
        picture->setPosition(cell.x * static_cast<float>(i / window.height()),
                             -cell.y * static_cast<float>(i % window.height()));
        picture->setScale(symbolScale);
        row->addChild(picture);
    }
}

// --- scrolling

void ZDGameRecallDialog::scrollToY(float y)
{
    // The limit is never below 0, as `std::clamp` demands.
    list->setPositionY(std::clamp(y, 0.0f, maximumScroll));
}

void ZDGameRecallDialog::scrollY(float dy) { scrollToY(list->getPositionY() - dy); }

bool ZDGameRecallDialog::onTouchBegan(stage::Touch*)
{
    // A glide still under way would pull against the finger.
    list->stopAllActions();
    listYAtTouch = list->getPositionY();
    lastDelta = 0;
    return true;
}

void ZDGameRecallDialog::onTouchMoved(stage::Touch* touch)
{
    const float before = list->getPositionY();
    // Measured from where the touch began, not step by step, so that a finger dragged past an end
    // and back finds the list where it held it.
    scrollToY(listYAtTouch + touch->getLocation().y - touch->getStartLocation().y);
    // Taken after clamping: a list that is stuck at its end gets no flick.
    lastDelta = list->getPositionY() - before;
}

void ZDGameRecallDialog::onTouchEnded()
{
    // Moves shorter than 5 don't count. One of 23 gives 4 and a distance of -160, which `scrollY`
    // turns into 160 upwards; the most is 400 either way.
    const int flick = std::clamp(static_cast<int>(lastDelta / 5), -10, 10);
    const float distance = -40 * static_cast<float>(flick);
    list->runAction(glide(distance, throwTime(distance), [this](float dy) { scrollY(dy); }));
}
