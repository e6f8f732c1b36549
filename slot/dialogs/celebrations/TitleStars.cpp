/*
 * Places stars in mirrored pairs around a title and makes sparks blink by endless actions. The
 * caller keeps the returned nodes, to hide, show or stop them.
 */
#include "slot/dialogs/celebrations/TitleStars.h"

#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"

using namespace stage;
using namespace design;

std::vector<Node*> addTitleStars(Node* parent, TextureManager* sheet, Vec2 corner)
{
    constexpr struct {
        const char* frame;
        Vec2 inwards; // a tablet's points
    } pairs[] = {{"zd_s_jtitlestar1.png", {74, 10}},
                 {"zd_s_jtitlestar2.png", {30, 0}},
                 {"zd_s_jtitlestar3.png", {0, 0}}};
    // A strip without height from the corner to its mirror image: with a width of 1000 and a
    // corner at 325 it runs from 325 to 675. The shares -0.5 and 0.5 are its ends, and a first
    // star moved inwards by 74 stands at 399, its partner at 601.
    Builder between(parent, sheet, {corner, {layoutSize().width - 2 * corner.x, 0}});
    std::vector<Node*> stars;
    for (const auto& [frame, inwards] : pairs)
        for (const float side : {-1.0f, 1.0f})
            stars.push_back(between.add(Picture{.frame = frame,
                                                .share = {side / 2, 0},
                                                .at = halved(-side * inwards.x, inwards.y),
                                                .anchor = side < 0 ? bottomRight : bottomLeft,
                                                .mirrored = side > 0}));
    return stars;
}

void twinkleInTurn(const std::vector<Node*>& sparks, float delay)
{
    for (Node* spark : sparks) {
        spark->setScale(0);
        // The first wait is repeated too: a spark with a delay of 0.8 has a round of 3.4 s, the
        // next one 3.5 s.
        spark->runAction(repeatForever(
            sequence({wait(delay), scaleTo(0.3f, 1), wait(0.1f), scaleTo(0.2f, 0), wait(2.0f)})));
        delay += 0.1f;
    }
}
