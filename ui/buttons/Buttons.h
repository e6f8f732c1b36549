#pragma once

#include "ui/Colors.h"
#include "ui/buttons/ButtonSprite.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/sheets/TextureManager.h"

#include <string>

namespace stage {
class FiniteTimeAction;
}

class InvisibleButton;

// The buttons of every screen, from the frames of a sheet. The pattern ("zd_b_close_%s.png") names
// a frame for each state; the top left corner lies on the position; the sound is the click's. "Get"
// and text buttons are not added to a parent, the others to their sheet's batch node. Null when the
// sheet lacks the normal state's frame.

ButtonSprite* GetButton(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                        const std::string& pattern, stage::Vec2 position,
                        ButtonSprite::Callback clicked, int clickSound);
ButtonSprite* GetButton(TextureManager* manager, stage::Vec2 position, const std::string& pattern,
                        ButtonSprite::Callback clicked, int clickSound);
ButtonSprite* AddButton(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                        const std::string& pattern, stage::Vec2 position,
                        ButtonSprite::Callback clicked, int clickSound);
ButtonSprite* mkButton(TextureManager* manager, stage::Vec2 position, const std::string& pattern,
                       ButtonSprite::Callback clicked, int clickSound);

// With lines of text on it. Where only one colour is given, the text of a disabled button is the
// same colour, dimmed.
TTFButtonSprite* mkTextButton(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                              stage::Vec2 position, const std::string& pattern,
                              ButtonSprite::Callback clicked, int clickSound,
                              const TTFButtonSprite::Lines& lines, stage::Color color,
                              stage::Color disabledColor);
TTFButtonSprite* mkTextButton(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                              stage::Vec2 position, const std::string& pattern,
                              ButtonSprite::Callback clicked, int clickSound,
                              const TTFButtonSprite::Lines& lines, stage::Color color);
TTFButtonSprite* mkTextButton(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                              stage::Vec2 position, const std::string& pattern,
                              ButtonSprite::Callback clicked, int clickSound, const TextLine& line,
                              stage::Color color);
TTFButtonSprite* mkTextButton(TextureManager* manager, stage::Vec2 position,
                              const std::string& pattern, ButtonSprite::Callback clicked,
                              int clickSound, const TTFButtonSprite::Lines& lines,
                              stage::Color color, stage::Color disabledColor);
TTFButtonSprite* mkTextButton(TextureManager* manager, stage::Vec2 position,
                              const std::string& pattern, ButtonSprite::Callback clicked,
                              int clickSound, const TTFButtonSprite::Lines& lines,
                              stage::Color color);
TTFButtonSprite* mkTextButton(TextureManager* manager, stage::Vec2 position,
                              const std::string& pattern, ButtonSprite::Callback clicked,
                              int clickSound, const TextLine& line, stage::Color color);

// Takes taps inside a rectangle of the parent's space and shows nothing.
InvisibleButton* AddInvisibleBtn(stage::Node* parent, ButtonSprite::Callback clicked,
                                 const stage::Rect& rect, int clickSound);

// Swells and shrinks back to the scale that the node has now or, without a node, to the one that
// its target has when it starts.
stage::FiniteTimeAction* bounceActionFor(const stage::Node* node, bool strong);
// The target bounces whenever the button is pressed. It has to live as long as the button.
void addBounceOnClick(ButtonSprite* button, stage::Node* target);
