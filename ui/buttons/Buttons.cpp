#include "ui/buttons/Buttons.h"

#include "stage/actions/Actions.h"
#include "ui/buttons/InvisibleButton.h"

namespace {

template<class Button>
Button* prepare(Button* button, stage::Vec2 position, ButtonSprite::Callback clicked,
                int clickSound)
{
    if (!button)
        return nullptr;
    button->setPosition(position);
    button->setAnchorPoint({0, 1});
    button->clickCallback = std::move(clicked);
    button->clickSound = clickSound;
    return button;
}

}

ButtonSprite* GetButton(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                        const std::string& pattern, stage::Vec2 position,
                        ButtonSprite::Callback clicked, int clickSound)
{
    return prepare(stage::create<ButtonSprite>(pattern, reader, batchNode), position,
                   std::move(clicked), clickSound);
}

ButtonSprite* GetButton(TextureManager* manager, stage::Vec2 position, const std::string& pattern,
                        ButtonSprite::Callback clicked, int clickSound)
{
    return GetButton(manager->getManagerFor(pattern), manager->getReaderFor(pattern), pattern,
                     position, std::move(clicked), clickSound);
}

ButtonSprite* AddButton(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                        const std::string& pattern, stage::Vec2 position,
                        ButtonSprite::Callback clicked, int clickSound)
{
    auto* const button
        = GetButton(batchNode, reader, pattern, position, std::move(clicked), clickSound);
    if (button)
        batchNode->addChild(button);
    return button;
}

ButtonSprite* mkButton(TextureManager* manager, stage::Vec2 position, const std::string& pattern,
                       ButtonSprite::Callback clicked, int clickSound)
{
    return AddButton(manager->getBatchNode(), manager->getReader(), pattern, position,
                     std::move(clicked), clickSound);
}

TTFButtonSprite* mkTextButton(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                              stage::Vec2 position, const std::string& pattern,
                              ButtonSprite::Callback clicked, int clickSound,
                              const TTFButtonSprite::Lines& lines, stage::Color color,
                              stage::Color disabledColor)
{
    return prepare(
        stage::create<TTFButtonSprite>(pattern, reader, batchNode, lines, color, disabledColor),
        position, std::move(clicked), clickSound);
}

TTFButtonSprite* mkTextButton(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                              stage::Vec2 position, const std::string& pattern,
                              ButtonSprite::Callback clicked, int clickSound,
                              const TTFButtonSprite::Lines& lines, stage::Color color)
{
    return mkTextButton(batchNode, reader, position, pattern, std::move(clicked), clickSound, lines,
                        color, dimmedColor(color));
}

TTFButtonSprite* mkTextButton(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                              stage::Vec2 position, const std::string& pattern,
                              ButtonSprite::Callback clicked, int clickSound, const TextLine& line,
                              stage::Color color)
{
    return mkTextButton(batchNode, reader, position, pattern, std::move(clicked), clickSound,
                        TTFButtonSprite::Lines{line}, color);
}

TTFButtonSprite* mkTextButton(TextureManager* manager, stage::Vec2 position,
                              const std::string& pattern, ButtonSprite::Callback clicked,
                              int clickSound, const TTFButtonSprite::Lines& lines,
                              stage::Color color, stage::Color disabledColor)
{
    return mkTextButton(manager->getBatchNode(), manager->getReader(), position, pattern,
                        std::move(clicked), clickSound, lines, color, disabledColor);
}

TTFButtonSprite* mkTextButton(TextureManager* manager, stage::Vec2 position,
                              const std::string& pattern, ButtonSprite::Callback clicked,
                              int clickSound, const TTFButtonSprite::Lines& lines,
                              stage::Color color)
{
    return mkTextButton(manager, position, pattern, std::move(clicked), clickSound, lines, color,
                        dimmedColor(color));
}

TTFButtonSprite* mkTextButton(TextureManager* manager, stage::Vec2 position,
                              const std::string& pattern, ButtonSprite::Callback clicked,
                              int clickSound, const TextLine& line, stage::Color color)
{
    return mkTextButton(manager, position, pattern, std::move(clicked), clickSound,
                        TTFButtonSprite::Lines{line}, color);
}

InvisibleButton* AddInvisibleBtn(stage::Node* parent, ButtonSprite::Callback clicked,
                                 const stage::Rect& rect, int clickSound)
{
    auto* const button = stage::create<InvisibleButton>(std::move(clicked), rect);
    if (!button)
        return nullptr;
    button->clickSound = clickSound;
    parent->addChild(button);
    return button;
}

namespace {

struct BounceStep {
    float scale; // of the scale at rest
    float seconds;
};
constexpr BounceStep strongBounce[] = {{1.15f, 0.25f}, {0.85f, 0.25f}, {1, 0.2f}};
constexpr BounceStep weakBounce[] = {{0.9f, 0.15f}, {1.2f, 0.1f}, {1, 0.1f}};

}

stage::FiniteTimeAction* bounceActionFor(const stage::Node* node, bool strong)
{
    stage::ActionList steps;
    float before = 1;
    for (const auto [scale, seconds] : strong ? strongBounce : weakBounce) {
        stage::FiniteTimeAction* const step = node
            ? stage::scaleTo(seconds, scale * node->getScaleX(), scale * node->getScaleY())
            : stage::scaleBy(seconds, scale / before);
        before = scale;
        if (!strong)
            steps.push_back(step);
        else
            steps.push_back(steps.empty() ? stage::easeOut(step, 2) : stage::easeInOut(step, 2));
    }
    return stage::sequence(steps);
}

void addBounceOnClick(ButtonSprite* button, stage::Node* target)
{
    button->setClickEffect(bounceActionFor(nullptr, false), target);
}
