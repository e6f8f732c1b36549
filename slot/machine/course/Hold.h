#pragma once

#include <memory>
#include <vector>

// Whoever has something pending at a machine keeps one of these, from `ZDReelsNode::hold`. As long
// as one is kept there is no new play, no change of the bet and no leaving.
//
// Copies are the same hold. It ends when one of them is released or the last one is gone.
class Hold {
public:
    Hold() = default; // holds nothing

    void release() const;
    explicit operator bool() const { return kept && *kept; }

private:
    friend class Holds;
    std::shared_ptr<bool> kept;
};

// All holds on one machine.
class Holds {
public:
    Hold add();
    bool any() const;

private:
    std::vector<std::weak_ptr<bool>> given;
};
