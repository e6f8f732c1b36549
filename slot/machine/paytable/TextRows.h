#pragma once

#include "slot/machine/paytable/ZDPayTablePrizeRow.h"

// The rows that explain something. Their content is centred on their origin, and that lies in the
// middle of their column, or of the page. A text is a key, or one that has been filled in already.

// Pictures beside a text; the operations below arrange them otherwise, after `init` and after any
// change of their scale.
class ZDImageAndTextPayTablePrizeRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    // Pictures that are null are left out.
    bool init(ZDPayTableDialog* dialog, const std::vector<stage::Sprite*>& sprites,
              const std::string& text, int width = textRowWidth);
    bool init(ZDPayTableDialog* dialog, stage::Sprite* sprite, const std::string& text,
              int width = textRowWidth);
    bool init(ZDPayTableDialog* dialog, stage::Sprite* sprite, int copies, const std::string& text,
              int width = textRowWidth);

    float getXOffsetInColumn(ZDPayTableDialog* dialog, int rowIndex, int column) override;
    bool mayShrinkToFit() const override { return true; }

    void layoutSymbolsVertically(float spacing); // the first lowest
    void placeSymbolsNextToText(float spacing, bool symbolsFirst);
    void placeSymbolsOverText(float spacing);
    // Into a gap that opens at a marker of the text, or on a marker's line; one marker may serve
    // both. Without the marker they stay.
    void placeSymbolsOnTextMarker(char marker);
    void placeSymbolsOnTextYMarker(char marker);

    // One more picture, which is added in the gap; without the marker behind the text.
    void addOnTextMarker(stage::Node* picture, char marker);

    stage::Sprite* getImage() const; // the first, or null
    stage::Node* getSymbols() const { return imagesNode; }

    // Children.
    stage::Node* imagesNode = nullptr;
    stage::Label* textLabel = nullptr;

private:
    bool moveIntoGap(stage::Node* picture, char marker);
    bool moveToLine(stage::Node* picture, char marker) const;
    std::string textWithout(const std::string& markers) const;

    std::string markedText; // as it came
    std::string lineMarkers; // those that the label doesn't show any more
};

// The same with the machine's symbols, by their ids.
class ZDSymbolAndTextPayTablePrizeRow: public ZDImageAndTextPayTablePrizeRow {
public:
    using ZDImageAndTextPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, const Symbols& symbols, const std::string& text,
              int width = textRowWidth);
    bool init(ZDPayTableDialog* dialog, std::uint8_t symbol, const std::string& text,
              int width = textRowWidth);
    bool init(ZDPayTableDialog* dialog, std::uint8_t symbol, int copies, const std::string& text,
              int width = textRowWidth);
};

// A symbol, and by how much it multiplies a win.
class MultiplierPayTablePrizeRow: public ZDSymbolAndTextPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, std::uint8_t symbol, int multiplier);
};

class ZDTextOnlyPayTablePrizeRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, const std::string& text);

    float getXOffsetInColumn(ZDPayTableDialog* dialog, int rowIndex, int column) override;
    bool mayShrinkToFit() const override { return true; }

    stage::Label* textLabel = nullptr; // a child
};

// Two rows side by side in the place of one; they become its children.
class ZDMergedPayTablePrizeRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, ZDPayTablePrizeRow* left, ZDPayTablePrizeRow* right,
              float spacing, int width = textRowWidth);

    float getXOffsetInColumn(ZDPayTableDialog* dialog, int rowIndex, int column) override;
    bool mayShrinkToFit() const override { return true; }
};
