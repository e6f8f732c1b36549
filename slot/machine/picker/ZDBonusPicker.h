#pragma once

#include "game/coins/OwedCoins.h"
#include "slot/engine/Cells.h"
#include "slot/machine/picker/PickerConfig.h"
#include "stage/Node.h"

#include <string>
#include <vector>

class TextureManager;
class WithPicker;
class ZDPickerItem;
class ZDReelsNode;

// A bonus of closed items over the reels, which the player picks one by one. A title derives from
// it for the items' look (`createItem`); its `WithPicker` opens it and holds the machine meanwhile.
//
// What a pick wins is owed from the tap on (`decide`), comes to the win label when the item has
// opened (`payCredits` and its like), and is credited once, by `closeBonus`.
class ZDBonusPicker: public stage::Node {
public:
    using Node::init;
    virtual bool init(WithPicker* companion);

    virtual void open();
    virtual void close();
    // The player may pick, or he has to wait. With nothing left to pick the bonus ends.
    virtual void enableButtons();
    virtual void disableButtons();

    // -- For the items, in the order of a pick.
    virtual void clicked(ZDPickerItem* item);
    virtual void payCredits(ZDPickerItem* item);
    virtual void payJackpot(ZDPickerItem* item);
    virtual void payAllCredits(ZDPickerItem* item);
    virtual void restart(ZDPickerItem* item, int level);
    virtual void end(ZDPickerItem* item); // null when the items have run out

    std::int64_t wonCredits() const { return won; } // as far as the player has seen
    int getPicks() const { return picks; } // since the start or the last restart
    const std::vector<ZDPickerItem*>& getItems() const { return items; }
    std::vector<ZDPickerItem*> closedItems() const;
    ZDReelsNode& getReelsNode() const;
    TextureManager* getPickerTexture() const;

protected:
    // Fills `prizes` and `actions`: here with the companion's, each list mixed by itself.
    virtual void readConfig();
    // Here nine, over rows 3, 2 and 1 of three reels.
    virtual void initItems();
    virtual ZDPickerItem* createItem(TextureManager* sheet, ZDPickerItemKind kind,
                                     std::int64_t value)
        = 0;
    virtual stage::Vec2 getItemPosition(int column, int row, int rowHeight);
    static std::vector<Cell> usualCells();
    // Puts it over the cell, and cuts it to the cell's size.
    void addItem(ZDPickerItem* item, Cell cell);

    virtual void choose(ZDPickerItem* item);
    virtual void cantChoose(ZDPickerItem*) {}
    // Owes what this tap has won: here the item's worth. A pot is taken here, into `owed`.
    virtual void decide(ZDPickerItem* item);
    void owe(std::int64_t more);
    // For `cantChoose`: another item takes this one's place and opens there. When no other may be
    // chosen, this one opens after all.
    void chooseAnotherInPlaceOf(ZDPickerItem* item);
    ZDPickerItem* getChoosableItem(const ZDPickerItem* besides) const; // null for none
    void swapItems(ZDPickerItem* one, ZDPickerItem* other);

    void showWon(std::int64_t more);
    void showAllWon(); // all that is owed
    virtual void updateWinLabel(float seconds);
    // The closed items open ever more slowly; answers the time that this takes.
    float openAllItems(float step);
    void closeAllItems();
    // Credits the win now, and closes after so many seconds.
    void closeBonus(float delay);
    void bonusPickerClosed();
    void after(float seconds, std::function<void()> step);

    std::string promptKey = "BONUS_PICKER_PICK_AN_ITEM";
    std::vector<std::int64_t> prizes; // in credits
    std::vector<ZDPickerItemKind> actions;
    std::vector<ZDPickerItem*> items; // children
    OwedCoins owed;

private:
    int rowHeight() const;

    WithPicker* companion = nullptr;
    std::int64_t won = 0;
    int picks = 0;
    bool takesPick = false;
};
