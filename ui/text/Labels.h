#pragma once

#include "base/Formats.h"
#include "stage/Geometry.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/text/TextLine.h"

#include <cstdint>
#include <string>
#include <vector>

namespace stage {
class Label;
class Node;
class Texture;
}

// The labels of every screen. Static texts take a localization key, or a text that is none and
// shows as it is; only the operations with an underscore never translate.

// In a system font, centred, not added to a parent. Sizes are twice the points drawn. With a box
// the text starts at its top and breaks between words.
stage::Label* _getLabel(const std::string& text, const std::string& font, float size,
                        stage::Vec2 position, stage::Vec2 anchor, stage::Color color);
stage::Label* _getLabel(const std::string& text, const std::string& font, float size,
                        stage::Vec2 position, stage::Vec2 anchor, stage::Size box,
                        stage::Color color);
stage::Label* GetLabel(const std::string& key, const std::string& font, float size,
                       stage::Vec2 position, stage::Vec2 anchor, stage::Color color);
stage::Label* GetLabel(const std::string& key, const std::string& font, float size,
                       stage::Vec2 position, stage::Vec2 anchor, stage::Size box,
                       stage::Color color);
// With a number put into the translated text.
stage::Label* GetLabel(const std::string& key, std::int64_t value, const std::string& font,
                       float size, stage::Vec2 position, stage::Vec2 anchor, stage::Color color);
stage::Label* GetLabel(const std::string& key, std::int64_t value, const std::string& font,
                       float size, stage::Vec2 position, stage::Vec2 anchor, stage::Size box,
                       stage::Color color);
stage::Label* GetLabel(const TextLine& line, stage::Vec2 position, stage::Vec2 anchor,
                       stage::Color color);

// In a bitmap font, not added to a parent; null when the font can't be loaded.
stage::Label* _getBMLabel(const std::string& text, const std::string& font, float scale,
                          stage::Vec2 position, stage::Vec2 anchor, stage::Color color);
stage::Label* GetBMLabel(const std::string& key, const std::string& font, float scale,
                         stage::Vec2 position, stage::Vec2 anchor, stage::Color color);
stage::Label* GetBMLabel(const TextLine& line, stage::Vec2 position, stage::Vec2 anchor,
                         stage::Color color);

// In a bitmap font, not translated, added to the parent; null when the font can't be loaded. The
// second form is for texts that come later.
stage::Label* LabelAt(stage::Node* parent, const std::string& text, const std::string& font,
                      stage::Vec2 position, stage::Vec2 anchor, stage::Color color);
stage::Label* LabelAt(stage::Node* parent, const std::string& font, stage::Vec2 position,
                      stage::Vec2 anchor, stage::Color color);
// The fonts of displays hold the pixels of a picture: what to scale them by on this device.
float displayScale(float scale);
// A display whose unlit segments glimmer behind the text: the label returned gets the texts. At
// most 9 digits.
stage::Label* DigitalLabelAt(stage::Node* parent, const std::string& font, stage::Vec2 position,
                             int digits, const Formatter& formatter, stage::Vec2 anchor,
                             stage::Color color, float scale);

// Numbers that follow a selector, added to the parent; null when the picture of their digits can't
// be loaded.
NumericLabelSprite* AddLabel(stage::Node* parent, NumericLabelSprite::Selector selector,
                             const std::string& font, stage::Vec2 position);
// From a character map that starts with "0"; cell sizes in pixels, or ten cells in one row.
NumericLabelSprite* AddAtlasLabel(stage::Node* parent, NumericLabelSprite::Selector selector,
                                  const std::string& charMap, stage::Vec2 position);
NumericLabelSprite* AddAtlasLabel(stage::Node* parent, NumericLabelSprite::Selector selector,
                                  const std::string& charMap, stage::Vec2 position, int cellWidth,
                                  int cellHeight);
NumericLabelSprite* AddAtlasLabel(stage::Node* parent, NumericLabelSprite::Selector selector,
                                  stage::Texture* charMap, stage::Vec2 position, int cellWidth,
                                  int cellHeight);
// The size is that drawn, not twice as large.
NumericLabelSprite* AddSystemFontLabel(stage::Node* parent, NumericLabelSprite::Selector selector,
                                       const std::string& font, float size, stage::Vec2 position);

// One label for each line, centred on its offset; fading the node fades them all.
stage::Node* GetMultiLabel(const std::vector<TextLine>& lines, stage::Color color,
                           stage::Vec2 position, stage::Vec2 anchor);
// The lines of one text; a negative spacing stacks them downwards.
stage::Node* splitToMultiLabel(const std::string& key, const std::string& font, float size,
                               float lineSpacing, stage::Vec2 position, stage::Vec2 anchor,
                               stage::Color color);

// A soft black shadow behind the text.
stage::Label* AddShadow(stage::Label* label);
