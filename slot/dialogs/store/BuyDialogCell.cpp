/*
 * Turns a key of the store's order into a card and gives the cards their common parts. A subclass
 * calls initCard first and then adds its own content. addActionButton must run before setPrice and
 * animate, which use the button and the label it makes; the label stays empty until a price is
 * set.
 */
#include "slot/dialogs/store/BuyDialogCell.h"

#include "base/Random.h"
#include "shell/SoundManager.h"
#include "slot/dialogs/store/CoinsBuyDialogCell.h"
#include "stage/actions/Actions.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/buttons/Buttons.h"

#include <charconv>

using namespace design;

namespace {

const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");

constexpr std::string_view coinPackKey = "BuyCoins";
// Indexed by Type, so the order must follow the enum: Hot, Tall, Small.
constexpr const char* cardImages[]
    = {"zd_s_diapcardback3.png", "zd_s_diapcardback1.png", "zd_s_diapcardback2.png"};
constexpr float priceSqueeze = 0.8f;

// Each twinkle has pauses of its own, so that the sparks never fall into step.
void glowSpark(stage::Node* spark)
{
    // The last step calls glowSpark again, which draws new pauses for every round; a plain repeat
    // would keep the first ones.
    spark->runAction(stage::sequence({stage::wait(randf(0, 4)), stage::fadeTo(0.3f, 200),
                                      stage::wait(randf(1, 4)), stage::fadeTo(0.3f, 0),
                                      stage::callWithNode(glowSpark)}));
}

}

BuyDialogCell* BuyDialogCell::createCell(ZDBuyDialog* store, const std::string& key)
{
    if (!key.starts_with(coinPackKey))
        return nullptr;
    const char* const end = key.data() + key.size();
    int number = 0;
    // "BuyCoins3" gives number 3 and so index 2. "BuyCoins3x" stops short of the end; "BuyCoins",
    // "BuyCoins0" and a number too large for an int leave less than 1. All of these give null.
    if (std::from_chars(key.data() + coinPackKey.size(), end, number).ptr != end || number < 1)
        return nullptr;
    return stage::create<CoinsBuyDialogCell>(store, number - 1);
}

bool BuyDialogCell::initCard(Type type)
{
    if (!Node::init())
        return false;
    this->type = type;
    // Lets the fade of the whole card reach its picture, texts and button.
    setCascadeOpacity(true);
    cardImage = builder().add(
        Picture{.frame = cardImages[static_cast<int>(type)], .scale = both(1.25f * contentScale)});
    return cardImage != nullptr;
}

Builder BuyDialogCell::builder()
{
    return {this, TextureManager::textureManagerWithAsset("zd_t_general"), {}, clickSnd};
}

void BuyDialogCell::addActionButton(std::function<void()> action, const Place& at)
{
    priceButton = builder().add(
        Button{.pattern = "zd_b_diapbtngreen_%s.png", .at = at, .clicked = std::move(action)});
    priceButton->setScale(contentScale);
    priceLabel = builder().add(Text{.at = at, .size = halved(72), .font = boldFont});
    priceButton->addDecoration(priceLabel);
}

void BuyDialogCell::setPrice(const std::string& text)
{
    // A bounce still running would go on changing the scale that is set below.
    priceLabel->stopAllActions();
    priceLabel->setString(text);
    // Set anew each time, so that a short price doesn't keep the shrinking of a longer one before
    // it.
    priceLabel->setScale(priceSqueeze, 1);
    shrinkToFit(priceLabel, {0.86f * priceButton->getContentSize().width * contentScale, 0});
}

void BuyDialogCell::addSparks(const std::vector<stage::Vec2>& points)
{
    for (const stage::Vec2 point : points) {
        stage::Sprite* spark
            = builder().add(Picture{.frame = "zr_s_diapspark.png", .at = halved(point.x, point.y)});
        spark->setBlend(stage::Blend::Additive);
        spark->setOpacity(0);
        spark->setLocalZ(1);
        glowSpark(spark);
    }
}

void BuyDialogCell::animate()
{
    constexpr float halfSpeed = 0.5f;
    // At half speed the wait of 0.25 lasts half a second. Button and label get the same actions
    // and so move as one.
    for (stage::Node* node : std::initializer_list<stage::Node*>{priceButton, priceLabel})
        node->runAction(stage::atSpeed(
            stage::sequence({stage::wait(0.5f * halfSpeed), bounceActionFor(node, false)}),
            halfSpeed));
}
