#pragma once

namespace stage {
class FiniteTimeAction;
class Node;
}

// Another background and other borders that lie unseen over a machine's own; either may be missing.
struct BonusLook {
    stage::Node* background = nullptr;
    stage::Node* borders = nullptr;

    stage::FiniteTimeAction* fadeAction(bool in, float seconds) const;
};
