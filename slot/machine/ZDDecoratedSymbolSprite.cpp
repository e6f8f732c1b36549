/*
 * Badges come from the sheet of the title's sharp symbols.
 */
#include "slot/machine/ZDDecoratedSymbolSprite.h"

#include "slot/machine/ZDReelsNode.h"

stage::Texture* ZDDecoratedSymbolSprite::badgeSheet() { return reelsNode->gameTexture(); }
