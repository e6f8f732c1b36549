#include "stage/CharMapLabel.h"
#include "stage/Label.h"
#include "stage/Scenes.h"
#include "tests/support/DrawnStage.h"

namespace {

using namespace stage;

constexpr const char* boldFont = "RobotoCondensed-Bold.ttf";

class Labels: public DrawnStage {
protected:
    Labels()
    {
        setDesign({568, 320}, 2);
        packContent();
    }

    Label* add(Label* label, Vec2 position)
    {
        label->setPosition(position);
        scene->addChild(label);
        return label;
    }
    Label* text(const std::string& text, float size, Vec2 position, Size box = {})
    {
        return add(create<Label>(text, boldFont, size, box), position);
    }
};

TEST_F(Labels, EveryKindShows)
{
    text("Zumora Dovel", 24, {110, 295});
    text("Ein größerer Gewinn", 12, {110, 270})->setColor(Color::yellow);
    text("Большой выигрыш · Nagy nyeremény", 12, {110, 250});
    text("幸运转盘 恭喜你赢了", 14, {110, 230});
    text("ラッキースピン おめでとう！", 14, {110, 210});
    text("축하합니다! 큰 승리", 14, {110, 190});
    text("tiny text of eight points, as in a foot note", 8, {110, 170});
    Label* soft = text("Soft shadow", 24, {110, 140});
    soft->setShadow(Color::red, 255, {0, 0}, 2);
    Label* hard = text("Hard shadow", 24, {110, 110});
    hard->setShadow(Color::blue, 255, {2, -2}, 0);

    Label* box = text("A longer text breaks between its words and stands in the middle of its box", 14,
                      {320, 260}, {150, 80});
    box->setAlignment(TextAlign::Center, TextVAlign::Center);
    Label* squeezed = text("This text is much too long for its box and gets smaller", 20, {480, 260},
                           {100, 40});
    squeezed->setShrinksToFit(true);

    auto* digital = create<Label>();
    ASSERT_TRUE(digital->setBitmapFont("zd_f_digital50.fnt"));
    digital->setString("1,234,567");
    add(digital, {400, 180});
    auto* title = create<Label>();
    ASSERT_TRUE(title->setBitmapFont("dialogtitles.fnt"));
    title->setString("Title\nTwo lines");
    title->setAlignment(TextAlign::Center);
    title->setScale(0.5f);
    add(title, {400, 80});
    keepPicture(picture(), "labels");
}

}
