#pragma once

#include "stage/Node.h"
#include "stage/text/TextHolder.h"

#include <string>
#include <vector>

// One text that several labels show at once, such as a letter and its glow.
class MultiLabel: public stage::Node, public stage::TextHolder {
public:
    using Node::init;
    // They become its children.
    bool init(std::vector<stage::TextHolder*> labels);

    void setString(const std::string& text) override;
    const std::string& getString() const override; // the first label's

private:
    std::vector<stage::TextHolder*> labels;
};
