#pragma once

#include "stage/Geometry.h"

#include <map>
#include <string>

namespace stage {
class Node;
}

class ZDReelsNode;

// Pictures on a reel's symbol, such as a badge or a word, of which at most one shows. They are
// children of the symbol, made when they are first needed.
class SymbolMarks {
public:
    // By its short name; "" is none.
    void show(const ZDReelsNode& title, stage::Node& symbol, const std::string& name,
              stage::Vec2 share = {0.5f, 0.5f}, stage::Vec2 moved = {});

private:
    std::map<std::string, stage::Node*> marks;
};
