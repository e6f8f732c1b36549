#include "ui/HotTip.h"

#include "stage/DrawNode.h"
#include "stage/Scenes.h"
#include "stage/View.h"
#include "tests/support/DrawnStage.h"
#include "ui/AssetNames.h"
#include "ui/Labels.h"

namespace {

using namespace stage;

class Tip: public HotTip {
public:
    using HotTip::contentRect;

protected:
    void initializeResources() override
    {
        HotTip::initializeResources();
        textureManager = TextureManager::textureManagerWithImage(Sname("zd_t_hottip.png"),
                                                                 Sname("zd_t_hottip.plist"));
        bubbleImage = "zd_s_hottip.png";
        arrowImage = "zd_s_hottiparrow.png";
        defaultWidth = 157;
        defaultHeight = 90.5f;
        arrowOffset = {-7.25f, -7.25f};
        titleOffset = {0, 4};
        capSize = {13.75f, 15};
    }
};

class HotTips: public DrawnStage {
protected:
    HotTips()
    {
        setDesign({568, 320}, 2);
        packContent();
    }
    ~HotTips() override { AtlasTextureReader::forgetAll(); }

    Tip* add(ArrowPosition arrow, Vec2 position, float width = -1, float height = -1)
    {
        auto* tip = create<Tip>("[hottip] Test", arrow, width, Rect(), height);
        tip->setPosition(position);
        scene->addChild(tip);
        return tip;
    }
    void run(float seconds)
    {
        for (int i = 0; i < static_cast<int>(seconds * 20 + 0.5f); ++i)
            step(0.05f);
    }
};

TEST_F(HotTips, ShowABubbleAtEachArrowPosition)
{
    auto* background = create<ColorBox>(Color{30, 60, 120}, 255, Size{568, 320});
    scene->addChild(background);
    for (int arrow = 0; arrow < 12; ++arrow) {
        const Vec2 point{80.0f + 136.0f * static_cast<float>(arrow % 4),
                         270.0f - 106.0f * static_cast<float>(arrow / 4)};
        Tip* tip = add(static_cast<ArrowPosition>(arrow), point, 90, 50);
        tip->addTitle(
            GetLabel(std::to_string(arrow), "RobotoCondensed-Bold.ttf", 30, {}, {}, Color::white));
        tip->addContent({GetLabel("content", "RobotoCondensed-Bold.ttf", 24, {0, 10}, {0.5f, 0},
                                  Color::white)});
        tip->show(0);
        auto* dot = create<DrawNode>();
        dot->drawDot(point, 2, Color::red);
        scene->addChild(dot, 1);
    }
    run(0.5f);
    keepPicture(picture(), "hottips");
}

}
