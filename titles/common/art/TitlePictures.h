#pragma once

#include "stage/Geometry.h"

#include <string>

namespace stage {
class FiniteTimeAction;
class Sprite;
}

class ZDReelsNode;

// A title's own pictures, fonts and sounds, by the short names of declarations: "wild" is
// "%s_s_wild.png" with the title's short code. A name that leaves this pattern is written whole,
// with its extension.
std::string titlePictureName(const ZDReelsNode& title, const std::string& name);
// From the title's sheet and not added. Never null: a picture that the sheet lacks is logged and
// shows nothing.
stage::Sprite* titlePicture(const ZDReelsNode& title, const std::string& name,
                            stage::Vec2 position = {}, stage::Vec2 anchor = {0.5f, 0.5f});
struct FrameRun {
    int first = 1;
    int last = 1;
    float perSecond = 30;

    constexpr float seconds() const { return static_cast<float>(last - first + 1) / perSecond; }
};
// Plays the numbered frames of a whole name ("lh_a_coin_%02d.png") once. Never null either.
stage::FiniteTimeAction* titleAnimation(const ZDReelsNode& title, const std::string& frames,
                                        FrameRun run);
// The file of a bitmap font for this device: "pfont" is "%s_s_pfont.fnt". A char map is written
// whole.
std::string titleFont(const ZDReelsNode& title, const std::string& name);

// A file of the title's own set or a common one, now or as a step. "" is silence.
void playTitleSound(const ZDReelsNode& title, const std::string& file);
stage::FiniteTimeAction* titleSoundAction(const ZDReelsNode& title, const std::string& file);
// Of a feature; `SoundManager::fadeOutBackgroundMusic` ends it.
void fadeInTitleMusic(const ZDReelsNode& title, const std::string& file);
