/*
 * Keeps pictures by name and shows one at a time. The pointers belong to one symbol's children, so
 * each symbol node needs a `SymbolMarks` of its own.
 */
#include "titles/common/symbols/SymbolMarks.h"

#include "stage/nodes/Sprite.h"
#include "titles/common/art/Placing.h"
#include "titles/common/art/TitlePictures.h"

void SymbolMarks::show(const ZDReelsNode& title, stage::Node& symbol, const std::string& name,
                       stage::Vec2 share, stage::Vec2 moved)
{
    for (const auto& [each, mark] : marks)
        mark->setVisible(each == name);
    if (name.empty())
        return;
    stage::Node*& mark = marks[name];
    if (!mark)
        symbol.addChild(mark = titlePicture(title, name));
    // Placed on every call, as the symbol's size may have changed.
    mark->setPosition(pointOf(symbol.getContentSize(), share) + moved);
}
