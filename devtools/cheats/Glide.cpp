/*
 * Turns a distance into an eased movement handed out in steps.
 */
#include "devtools/cheats/Glide.h"

#include "stage/actions/Actions.h"

#include <cmath>
#include <utility>

namespace {

constexpr float thrownSpeed = 250; // points a second, on the whole

}

stage::FiniteTimeAction* glide(float distance, float seconds, std::function<void(float)> moveBy)
{
    const auto goTo = [moveBy = std::move(moveBy), done = 0.0f](float way) mutable {
        // The tween reports the whole way so far: after 30, a report of 50 passes on 20.
        moveBy(way - std::exchange(done, way));
    };
    return stage::easeOut(stage::tween(seconds, 0, distance, goTo), 3);
}

float throwTime(float distance) { return std::abs(distance) / thrownSpeed; }
