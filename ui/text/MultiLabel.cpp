/*
 * Passes each text on to a group of labels, so that they change together.
 */
#include "ui/text/MultiLabel.h"

bool MultiLabel::init(std::vector<stage::TextHolder*> labels)
{
    this->labels = std::move(labels);
    // A holder that is no node still gets the texts but isn't added as a child.
    for (stage::TextHolder* label : this->labels)
        if (auto* node = dynamic_cast<stage::Node*>(label))
            addChild(node);
    return Node::init();
}

void MultiLabel::setString(const std::string& text)
{
    for (stage::TextHolder* label : labels)
        label->setString(text);
}

const std::string& MultiLabel::getString() const
{
    static const std::string nothing;
    return labels.empty() ? nothing : labels.front()->getString();
}
