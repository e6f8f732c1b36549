/*
 * Plays a short show when the bet changes: a picture slides in from the left, the banner rests for
 * a while, and the picture leaves to the right, with sparks and a sound. buildBanner prepares a
 * complete action for each kind that has an image, and show runs that same action again each time.
 * It runs on the reels under the banner's own tag, and this tag is the only record of whether a
 * banner is showing.
 */
#include "slot/machine/features/BetBanners.h"

#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Particles.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"
#include "ui/actions/EffectActions.h"
#include "ui/pictures/Images.h"

using namespace stage;

namespace {

constexpr float slideTime = 0.2f;
constexpr float holdTime = 2.6f;
constexpr Length outside{.tablet = 100, .phone = 50};
constexpr PerLayout<Rect> shownArea{.tablet = {78, 0, 868, 568}, .phone = {77, 0, 412, 230}};

constexpr ColorF trailColors[] = {{0, 1, 0, 0.8f}, {0.2f, 0.2f, 1, 0.8f}};
constexpr ColorF burstColors[] = {{0.4f, 1, 0.4f, 0.8f}, {0.4f, 0.4f, 1, 0.8f}};

Sprite* hiddenPicture(TextureManager* sheet, const std::string& frame, Vec2 position)
{
    Sprite* const picture = frame.empty() ? nullptr : GetImage(sheet, position, frame);
    if (picture) {
        picture->setAnchorPoint({0.5f, 0.5f});
        picture->setVisible(false);
    }
    return picture;
}

}

// The order follows Kind: Raised runs under tag 21 and Lowered under 22, so one can be stopped
// without the other.
BetBanners::BetBanners(ZDReelsNode& reels): reels(reels), banners{{{.tag = 21}, {.tag = 22}}} {}

BetBanners::~BetBanners() = default;

void BetBanners::buildBanner(const Design& design)
{
    TextureManager* const sheet = design.sheet ? design.sheet : reels.gameAtlas();
    const Vec2 origin = reels.getPosition();
    // Both ends must be known before the loop, as the sparks and the actions built there copy
    // them. On a tablet they lie 100 points left of the reels' origin and 100 points more than the
    // layout's width to the right of it.
    entry = origin + Vec2(-outside.get(), design.position.y);
    exit = origin + Vec2(outside + layoutSize().width, design.position.y);

    auto* const clip = create<RectClip>(shownArea.get());
    reels.mainScene()->contentNode()->addChild(clip);
    for (const Kind kind : {Raised, Lowered}) {
        Banner& banner = banners[kind];
        banner.image = hiddenPicture(sheet, kind == Raised ? design.raiseImage : design.lowerImage,
                                     origin + design.position);
        // Without an image this kind keeps a null action, which show takes as nothing to play.
        if (!banner.image)
            continue;
        banner.flyer
            = hiddenPicture(sheet, kind == Raised ? design.raiseFlyer : design.lowerFlyer, entry);
        const Size size = banner.image->getBoundingBox().size;
        banner.trail = bannerParticles(size, trailColors[kind]);
        banner.burst = bannerParticles(size, burstColors[kind]);
        banner.action = mkBannerAction(banner, design.sound);
        clip->addChild(banner.trail, -1);
        clip->addChild(banner.flyer);
        clip->addChild(banner.image);
        clip->addChild(banner.burst, 1);
    }
}

Particles* BetBanners::bannerParticles(Size size, ColorF color) const
{
    const float scale = pick(1.0f, 0.5f);
    const ColorF variance{0.2f, 0.2f, 0.2f, 0.1f};
    auto* const sparks = create<Particles>(600);
    // The variance is half the picture's size to either side, so sparks start all over it: a
    // picture of 200 by 60 gives 100 and 30.
    sparks->settings = {.emissionRate = 160,
                        .life = {0.5f, 0.1f},
                        .angle = {180, 180},
                        .positionVariance = {size.width / 2, size.height / 2},
                        .startSize = {32 * scale, 20 * scale},
                        .startColor = color,
                        .startColorVariance = variance,
                        .endColor = {1, 1, 1, 0.2f},
                        .endColorVariance = variance,
                        .speed = {4 * scale, 2 * scale}};
    sparks->setTexture(textures().get("zk_s_ball.png"));
    sparks->setBlend(Blend::Additive);
    sparks->setPosition(entry);
    // Idle until the banner's action restarts it.
    sparks->stop();
    return sparks;
}

FiniteTimeAction* BetBanners::mkBannerAction(const Banner& banner, int sound) const
{
    // Read while the image still stands where buildBanner put it; without a flyer the action
    // itself moves the image later.
    const Vec2 rest = banner.image->getPosition();
    const auto flight = [](Node* node, Vec2 from, Vec2 to) {
        return on(node, sequence({place(from), stage::show(), moveTo(slideTime, to)}));
    };
    Node* const flying = banner.flyer ? banner.flyer : banner.image;
    // Without a flyer, flying and the image are one node, hidden and shown again between the
    // steps. Each flight begins with place, so a run that was cut short leaves nothing behind for
    // the next.
    FiniteTimeAction* const picture
        = sequence({flight(flying, entry, rest), on(flying, hide()),
                    on(banner.image, sequence({stage::show(), wait(holdTime), hide()})),
                    flight(flying, rest, exit), on(flying, hide())});
    const auto sparkle = [&](Particles* sparks, float seconds) {
        sparks->settings.duration = seconds;
        return sequence({call([sparks] { sparks->restart(); }), flight(sparks, entry, rest)});
    };
    // The trail lasts as long as the picture, 0.2 + 2.6 + 0.2 = 3 seconds, while the burst ends
    // after 2.6 / 4 + 0.2 = 0.85.
    FiniteTimeAction* const all = together(
        {picture, sparkle(banner.trail, 2 * slideTime + holdTime),
         sparkle(banner.burst, holdTime / 4 + slideTime), create<PlaySoundAction>(sound, false)});
    all->setTag(banner.tag);
    return all;
}

void BetBanners::show(Kind kind)
{
    hideBanner(banners[kind == Raised ? Lowered : Raised]);
    // The kept action is a single object, so it isn't started again while it still runs.
    if (banners[kind].action && !isShown(kind))
        reels.runAction(banners[kind].action.get());
}

bool BetBanners::isShown(Kind kind) const { return reels.getActionByTag(banners[kind].tag); }

void BetBanners::hideBanner(const Banner& banner)
{
    // A stopped action never reaches its own hide steps, so the pictures are hidden by hand.
    reels.stopActionsByTag(banner.tag);
    for (Sprite* picture : {banner.image, banner.flyer})
        if (picture)
            picture->setVisible(false);
}
