/*
 * Reads and writes single entries of a title's saved game state, taking the whole state and
 * putting it back for a write.
 */
#include "titles/common/StoredState.h"

#include "slot/machine/ZDReelsNode.h"

Value storedValue(const ZDReelsNode& title, const std::string& key)
{
    Value value;
    map_get(title.getGameState().asMap(), key, value);
    return value;
}

void storeValue(ZDReelsNode& title, const std::string& key, Value value)
{
    Value state = title.getGameState();
    state.editMap()[key] = std::move(value);
    title.setGameState(state);
}
