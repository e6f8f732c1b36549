#pragma once

#include "shell/dialogs/ZDDialog.h"
#include "slot/machine/paytable/PayTableLayout.h"
#include "slot/machine/paytable/ZDPayTablePrizeRow.h"
#include "ui/sheets/TextureManager.h"

#include <cstdint>
#include <map>
#include <vector>

class PanGestureRecognizer;
class PrizeAction;
class PrizePattern;
class ZDReelsNode;

// What a machine pays at the current bet: a row for each prize and each multiplier, in one or two
// columns, on pages that are swiped where one isn't enough.
//
// `init` first makes the rows, then places them; a title changes either step by the virtual
// operations. Most titles only declare what they change: see
// titles/common/paytable/PayTableDesign.h.
class ZDPayTableDialog: public ZDDialog {
public:
    using Row = ZDPayTablePrizeRow;
    using Rows = std::vector<stage::Ref<Row>>;
    using Symbols = Row::Symbols;
    using Multipliers = std::map<std::uint8_t, int>;

    using ZDDialog::init;
    bool init(ZDReelsNode* reelsNode);
    const char* dialogName() const override { return "ZDPayTableDialog"; }

    // -- For rows.
    ZDReelsNode* getReelsNode() const { return reelsNode; }
    // Small, by its middle, and by the symbol's id minus one; null where there is no picture.
    virtual stage::Sprite* createSymbolSprite(int symbolIndex);
    // Wilds stand in for others and don't show in those prizes' rows. Here: its name starts with W.
    virtual bool isWildSymbol(std::uint8_t symbol);

    // Null adds nothing. With an index the row goes to that place among those added before it, or
    // behind them where there is no such place.
    void addRow(Row* row);
    void addRow(Row* row, int index);
    int getRowCount() const { return static_cast<int>(rows.size()); }
    const Rows& getRows() const { return rows; } // as they were added
    const stage::Rect& getBox() const { return boxRect; }

    int currentPage() const { return strip.current; }
    int pageCount() const { return strip.count; }
    // One page towards this one.
    void dotClicked(int page);

protected:
    // -- Making the rows. Whoever answers null leaves the prize out.
    // Every prize from the highest count down, then the multipliers.
    virtual void createPayTableRows();
    // Chooses among the four below.
    virtual Row* createPayTableRowForPrize(const PrizePattern* pattern, int count,
                                           const PrizeAction* action);
    virtual Row* createPayTableRowForFreeSpin(std::uint8_t symbol, std::int64_t spins, int count,
                                              bool scattered); // none here
    virtual Row* createPayTableRowForBonus(std::uint8_t symbol, const std::vector<int>& args,
                                           int count, bool scattered); // none here
    // One symbol, with wilds or without; or one wild alone.
    virtual Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                            bool scattered);
    // Several symbols, without their wilds; or several wilds alone.
    virtual Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count);
    virtual Row* createPayTableRowForMultiplier(std::uint8_t symbol, int multiplier);
    virtual void createPayTableMultiplierRows(const Multipliers& multipliers);

    // -- Placing them. Gaps are in points of a tablet, places in those of the device.
    virtual void placePayTableRows();
    virtual void addRowDivider(Row* below, stage::Vec2 position, stage::Node* page);
    virtual void addRowDivider(stage::Vec2 position, stage::Node* page);
    virtual void addColDivider(float x, stage::Node* page);
    virtual float rowGapY(int rowsInColumn);
    virtual float rowGapX(int rowsInColumn);
    virtual int rowsPerColumn(int rowCount, int page);
    virtual int rowsPerColumn(int rowCount);
    virtual int rowsForPage(int page);
    virtual int numberOfPages();

    // For an own `placePayTableRows`: so many pages, and these rows over them in their order.
    void buildPages(int count);
    void fillPages(const Rows& ordered);
    void putRows(stage::Node* parent, const Rows& pageRows, int page);
    // A frame of the common sheet by its middle, added to the parent.
    stage::Sprite* getSprite(const std::string& name, stage::Vec2 position, stage::Node* parent);
    // The line between two rows, not added.
    stage::Sprite* getDivider(stage::Vec2 position);
    // The same line upright, added; anchor and scale are those of the lying picture.
    void addUprightDivider(stage::Vec2 position, stage::Vec2 anchor, stage::Vec2 scale,
                           stage::Node* page);

    ZDReelsNode* reelsNode = nullptr; // the dialog opens on its scene
    Rows rows;

private:
    void keepInside(Row* row, int column, bool severalColumns) const;
    void addPageDot(int page);
    void panning(PanGestureRecognizer* recognizer);
    void changePage(bool animated, float duration);

    stage::Ref<TextureManager> generalSheet;
    stage::Node* pagesContainer = nullptr; // null where all rows stand on the dialog itself
    std::vector<stage::Node*> pages;
    std::vector<stage::Node*> pageDots; // the lit ones
    PageStrip strip;
    bool dragging = false;
};
