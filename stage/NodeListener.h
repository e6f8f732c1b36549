#pragma once

namespace stage {

class Node;

// For tests that look for leaks: hears of every node when it comes to life, and when it ends. Null
// ends that.
using NodeListener = void (*)(const Node* node, bool lives);
void setNodeListener(NodeListener listener);

}
