/*
 * Builds a coin pack's card from one of three layouts and a table of pictures, both chosen by the
 * pack's index. The coins, the bonus and the loyalty points are read once in init, so a change in
 * them needs a new card; refreshState asks for the price alone. packIndex has to be set before
 * addBonus and addBadge, which read it.
 */
#include "slot/dialogs/store/CoinsBuyDialogCell.h"

#include "base/Lookup.h"
#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "game/loyalty/Rewards.h"
#include "remote/Defaults.h"
#include "slot/dialogs/store/ZDBuyDialog.h"
#include "stage/actions/Actions.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/buttons/Buttons.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

using namespace design;

// Measures are a tablet's; the phone's are half.
struct CoinsBuyDialogCell::Look {
    // A layout names what differs from these defaults. The type and the pill's picture have none
    // and must be given; a null divider means that no divider is drawn.
    Type type;
    const char* divider = nullptr;
    float coinsY = 32;
    float coinsSize = 90;
    stage::Color coinsColor = stage::Color::white;
    const char* pill;
    float pillY = -78;
    float textSize = 52; // on the pill, and the places of its two texts from its middle
    stage::Vec2 bonus{-44, 26};
    stage::Vec2 points{0, -26};
    float bonusRoom = 134;
    float pointsRoom = 100;
    float buttonY = -184;
};

namespace {

// In the order of the packs. The sparks' points count from the card's middle, as y does, and not
// from the picture: whoever moves a picture must move its sparks too.
const struct {
    const char* frame;
    float y;
    std::vector<stage::Vec2> sparks;
} packArt[] = {
    {"zd_s_diapcoinspile3.png", 88, {{-2, 92}}},
    {"zd_s_diapcoinspile2.png", 94, {{-10, 90}}},
    {"zd_s_diapcoinspile1.png", 140, {{-56, 138}, {6, 192}, {48, 134}}},
    {"zd_s_diapcoinsbag.png", 160, {{-76, 86}, {22, 214}, {46, 126}}},
    {"zd_s_diapcoinsbarrel.png", 160, {{-10, 204}, {42, 136}}},
    {"zd_s_diapcoinschest.png", 148, {{-66, 94}, {-28, 152}, {42, 146}, {64, 78}}},
    {"zd_s_diapcoinspile3.png", 130, {}},
    {"zd_s_diapvault1.png", 160, {{-50, 200}, {20, 166}, {6, 110}}},
    {"zd_s_diapcrown.png", 160, {{-52, 188}, {-50, 94}, {66, 102}}},
    {"zd_s_diapvault2.png",
     160,
     {{-58, 190}, {-2, 150}, {-48, 102}, {40, 118}, {24, 210}, {0, 176}, {50, 176}}},
};

// These are indexes, one less than the number in the key: 0 and 1 are small, 2 to 5 tall, 6 and
// above hot. The most popular pack is thus "BuyCoins4", the best deal "BuyCoins6".
constexpr int firstTallPack = 2;
constexpr int firstHotPack = 6;
constexpr int mostPopularPack = 3;
constexpr int bestDealPack = 5;

}

bool CoinsBuyDialogCell::init(ZDBuyDialog* store, int index)
{
    static constexpr Look small{.type = Type::Small,
                                .coinsY = 50,
                                .coinsSize = 60,
                                .pill = "zd_s_diappillblue2.png",
                                .pillY = 4,
                                .textSize = 40,
                                .bonus = {-80, 0},
                                .points = {70, 0},
                                .bonusRoom = 98,
                                .pointsRoom = 66,
                                .buttonY = -64};
    static constexpr Look tall{.type = Type::Tall,
                               .divider = "zd_s_diapdividerblue.png",
                               .pill = "zd_s_diappillblue1.png"};
    static constexpr Look hot{.type = Type::Hot,
                              .divider = "zd_s_diapdividerorange.png",
                              .coinsColor = {255, 217, 0},
                              .pill = "zd_s_diappillred1.png"};

    const Look& look = index < firstTallPack ? small : index < firstHotPack ? tall : hot;
    // An index without an entry counts as 0 coins, and the card is refused below.
    const std::int64_t coins
        = entryOr(ZumoraGame::getInstance().iapZRCredits(), index, std::int64_t{0});
    // initCard comes last in the condition, so a pack that can't be sold gets no picture.
    if (AppInfo::getInstance().priceValue(getPackIdForIx(index)) <= 0 || coins <= 0
        || !initCard(look.type))
        return false;
    packIndex = index;

    // Packs past the end of the table share its last picture: index 12 takes entry 9. The index
    // must not be negative, which createCell ensures by refusing numbers below 1.
    const auto& art = packArt[std::min<std::size_t>(index, std::size(packArt) - 1)];
    Builder card = builder();
    if (look.divider)
        card.add(Picture{.frame = look.divider, .at = halved(0, -6), .scale = contentScale});
    card.add(Picture{.frame = art.frame, .at = halved(0, art.y), .scale = contentScale});
    addSparks(art.sparks);
    addBonus(look);
    coinsLabel = card.add(Text{.key = ZumoraGame::fmt_num(coins),
                               .at = halved(0, look.coinsY),
                               .size = halved(look.coinsSize),
                               .color = look.coinsColor,
                               .shadow = true,
                               .room = {{225, 0}, {112, 0}}});
    // The action holds the bare store. The card is a descendant of the store and must not outlive
    // it.
    addActionButton([store, index] { store->buy(index); }, halved(0, look.buttonY));
    addBadge();
    return true;
}

// Two texts on a pill, each with its sign in front of it.
void CoinsBuyDialogCell::addBonus(const Look& look)
{
    ZumoraGame& game = ZumoraGame::getInstance();
    // No entry means 0 percent, and then the bonus line is left out.
    const int percent = entryOr(Defaults::getInstance().iapPercentFree(), packIndex, 0);
    Builder pill = builder().in({halved(0, look.pillY), {}});
    // The text begins at the given point and the sign ends 2 before it on a tablet, so the two
    // stay together however long the text is.
    const auto addLine
        = [&](const std::string& text, const std::string& icon, stage::Vec2 at, float room) {
              pill.add({
                  Text{.key = text,
                       .at = halved(at.x, at.y),
                       .anchor = left,
                       .size = halved(look.textSize),
                       .room = {{room, 0}, {room / 2, 0}}},
                  Picture{.frame = icon, .at = halved(at.x - 2, at.y), .anchor = right},
              });
          };
    pill.add(Picture{.frame = look.pill, .scale = contentScale});
    // Without a bonus the points move midway between the two places: to (-22, 0) on a tall or hot
    // card, to (-5, 0) on a small one.
    stage::Vec2 pointsAt = look.points;
    if (percent > 0)
        addLine(fillText(LocalizedString("%d%% FREE"), {percent}), "zd_s_diapiconsale.png",
                look.bonus, look.bonusRoom);
    else
        pointsAt = (look.bonus + look.points) / 2;
    // The status name is part of the picture's name, so each status needs a picture of its own.
    addLine("+"
                + ZumoraGame::fmt_num(packPoints(Defaults::getInstance().zumoraRewardsIAPPoints(),
                                                 packIndex, game.zrMultiplier())),
            "zd_s_diapzr" + ZumoraGame::zrStatusName(game.zrStatus()) + ".png", pointsAt,
            look.pointsRoom);
}

void CoinsBuyDialogCell::addBadge()
{
    if (packIndex != bestDealPack && packIndex != mostPopularPack)
        return;
    stage::Node* badge = builder().add(Picture{.frame = packIndex == bestDealPack
                                                   ? "zd_s_diapflashbestdeal.png"
                                                   : "zd_s_diapflashmostpopular.png",
                                               .at = halved(40, 186),
                                               .anchor = left,
                                               .scale = contentScale});
    badge->setOpacity(0);
    // Runs beside the endless nudge below: the badge is moving already while it is still
    // invisible.
    badge->runAction(stage::sequence({stage::wait(0.75f), stage::fadeIn(0.3f)}));
    const stage::Vec2 nudge = halved(20, 0);
    // The two moves cancel out, so the badge swings 20 to the right and back every half second on
    // a tablet and doesn't drift.
    badge->runAction(
        stage::repeatForever(stage::sequence({stage::easeIn(stage::moveBy(0.25f, nudge), 2),
                                              stage::easeOut(stage::moveBy(0.25f, -nudge), 2)})));
}

void CoinsBuyDialogCell::refreshState()
{
    const std::string price
        = ZumoraGame::getInstance().formattedPriceForProductId(getPackIdForIx(packIndex));
    // An empty price means that none is known yet. The button keeps its text, and the next refresh
    // asks again.
    if (!price.empty())
        setPrice(price);
}

void CoinsBuyDialogCell::animate()
{
    // The coins bounce at once; the button and its price follow half a second later.
    coinsLabel->runAction(stage::atSpeed(bounceActionFor(coinsLabel, false), 0.6f));
    BuyDialogCell::animate();
}
