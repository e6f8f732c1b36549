#pragma once

#include "stage/Counted.h"
#include "stage/Geometry.h"
#include "ui/Sounds.h"

#include <array>
#include <string>

namespace stage {
class FiniteTimeAction;
class Particles;
class Sprite;
}

class TextureManager;
class ZDReelsNode;

// Two banners that fly across the reels when a change of the bet has made a prize larger or
// smaller. The newer one cuts the other short.
class BetBanners {
public:
    enum Kind { Raised, Lowered };
    struct Design {
        stage::Vec2 position; // at rest, in the reels' points
        std::string raiseImage;
        std::string lowerImage;
        // Pictures that fly in ahead of the banner and out after it.
        std::string raiseFlyer{};
        std::string lowerFlyer{};
        int sound = noSound;
        TextureManager* sheet = nullptr; // the title's own unless another is named
    };

    explicit BetBanners(ZDReelsNode& reels);
    ~BetBanners();

    void buildBanner(const Design& design);
    // Nothing where none was built, or while it shows already.
    void show(Kind kind);
    bool isShown(Kind kind) const;

private:
    struct Banner {
        int tag;
        // Children of the scene.
        stage::Sprite* flyer = nullptr;
        stage::Sprite* image = nullptr;
        stage::Particles* trail = nullptr;
        stage::Particles* burst = nullptr;
        stage::Ref<stage::FiniteTimeAction> action{};
    };

    stage::Particles* bannerParticles(stage::Size size, stage::ColorF color) const;
    stage::FiniteTimeAction* mkBannerAction(const Banner& banner, int sound) const;
    void hideBanner(const Banner& banner);

    ZDReelsNode& reels;
    std::array<Banner, 2> banners;
    stage::Vec2 entry;
    stage::Vec2 exit;
};
