#pragma once

#include "stage/Node.h"
#include "ui/Layout.h"

#include <functional>
#include <string>
#include <vector>

class ButtonSprite;
class ZDBuyDialog;

namespace design {
class Builder;
}

namespace stage {
class Label;
}

// A card of the coin store, with its middle at (0, 0): a picture, sparks, and a button that tells
// the price.
class BuyDialogCell: public stage::Node {
public:
    enum class Type { Hot, Tall, Small };
    // The phone's cards are drawn at 0.56 of the tablet's; at this scale they are half.
    static constexpr Length contentScale{.tablet = 1, .phone = 25.0f / 28};

    // For a key of the tuning values' order, "BuyCoins3"; null when it names nothing that is sold.
    static BuyDialogCell* createCell(ZDBuyDialog* store, const std::string& key);

    float cellWidth() const { return cardImage->getBoundingBox().size.width; }
    bool allowsStack() const { return type == Type::Small; }
    ButtonSprite* actionButton() const { return priceButton; }

    // Shows the price, once the platform's store has told it.
    virtual void refreshState() = 0;
    // Draws the eye to the card for a moment.
    virtual void animate();

protected:
    bool initCard(Type type);
    design::Builder builder();
    void addActionButton(std::function<void()> action, const Place& at);
    void setPrice(const std::string& text);
    // At a tablet's points.
    void addSparks(const std::vector<stage::Vec2>& points);

private:
    Type type = Type::Tall;
    stage::Node* cardImage = nullptr; // these are children
    ButtonSprite* priceButton = nullptr;
    stage::Label* priceLabel = nullptr;
};
