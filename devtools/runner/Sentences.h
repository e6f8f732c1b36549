#pragma once

#include "devtools/runner/ATResult.h"
#include "devtools/runner/AutomaticTest.h"

#include <functional>
#include <memory>
#include <string>

// The steps of which tests are written, each held for this frame. Points are the layout's, as
// `midPoint` answers them; seconds are the game's, which `at_timeScale` makes shorter.

// A real touch, a tenth of a second after the sentence's start and before its end.
stage::Action* at_tap(stage::Vec2 point);
stage::Action* at_hold(stage::Vec2 point, float seconds);

// Asks once in every frame, without any limit; the objects live as long as the sentence.
stage::Action* at_wait(std::function<bool()> condition,
                       const std::vector<stage::Counted*>& objects = {});
// `scaled`: real seconds at the speed that the game has now.
stage::Action* at_delay(float seconds, bool scaled = false);
stage::Action* at_timeScale(float scale);

// The sentence, or one that does nothing.
stage::Action* at_cond(bool flag, stage::Action* sentence);
stage::Action* at_func(std::function<void()> function);
// Makes sentences when its turn has come; they go to the end of the block.
stage::Action* at_push(std::function<Sentences()> generator);

// These end the test: the first one when the condition doesn't hold.
stage::Action* at_assert(std::function<bool()> condition, const std::string& text);
stage::Action* at_result(std::shared_ptr<const ATResult> result);

// The running scene as "NAME.png" in the game's folder, or "NAME 2023-03-03 at 14.5.9.png". The
// test fails when that can't be written.
stage::Action* at_screenshot(const std::string& name, bool stamped);

// A green dot on the running scene that fades after so many seconds; null without its picture.
stage::Node* addTapIndicator(stage::Vec2 point, float seconds);
