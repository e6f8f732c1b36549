/*
 * Runs a timed action along a bent time: a wrapper takes the duration of the action it holds and
 * hands it the curve's value in place of the plain progress. Start, update and stop pass through
 * the wrapper to the inner action. The named easings differ only in the formula they give to the
 * one maker.
 */
#include "stage/actions/Actions.h"

#include <cmath>
#include <numbers>

namespace stage {
namespace {

constexpr float pi = std::numbers::pi_v<float>;

class Eased: public IntervalAction {
public:
    bool init(FiniteTimeAction* action, std::function<float(float)> curve)
    {
        inner = action;
        this->curve = std::move(curve);
        // A null action fails here, before its duration is asked for.
        return action && IntervalAction::init(action->getDuration());
    }
    void startWithTarget(Node* target) override
    {
        IntervalAction::startWithTarget(target);
        inner->startWithTarget(target);
        duration = inner->getDuration(); // it may have changed since the last run
    }
    // Both ends are exact, whatever the curve.
    void update(float t) override { inner->update(t <= 0 ? 0 : t >= 1 ? 1 : curve(t)); }
    void stop() override
    {
        if (target)
            inner->stop();
        IntervalAction::stop();
    }
    Action* clone() const override
    {
        return copyOf(*this, static_cast<FiniteTimeAction*>(inner->clone()), curve);
    }

private:
    Ref<FiniteTimeAction> inner;
    std::function<float(float)> curve;
};

}

FiniteTimeAction* eased(FiniteTimeAction* action, std::function<float(float)> curve)
{
    return create<Eased>(action, std::move(curve));
}

FiniteTimeAction* easeIn(FiniteTimeAction* action, float rate)
{
    return eased(action, [rate](float t) { return std::pow(t, rate); });
}

// The inverse exponent is fast first: with rate 2, a quarter of the time gives 0.25^0.5 = 0.5.
FiniteTimeAction* easeOut(FiniteTimeAction* action, float rate) { return easeIn(action, 1 / rate); }

FiniteTimeAction* easeInOut(FiniteTimeAction* action, float rate)
{
    return eased(action, [rate](float t) {
        // With rate 2, 0.25 gives 0.5^2 / 2 = 0.125 and 0.75 gives 0.875; the halves meet at 0.5.
        return t < 0.5f ? std::pow(2 * t, rate) / 2 : 1 - std::pow(2 - 2 * t, rate) / 2;
    });
}

FiniteTimeAction* easeQuinticOut(FiniteTimeAction* action)
{
    return eased(action, [](float t) { return 1 - std::pow(1 - t, 5.0f); });
}

FiniteTimeAction* easeBackOut(FiniteTimeAction* action)
{
    constexpr float overshoot = 1.70158f;
    return eased(action, [](float t) {
        const float left = t - 1;
        // Goes past the end and comes back: halfway, `left` is -0.5 and the result about 1.088.
        return left * left * ((overshoot + 1) * left + overshoot) + 1;
    });
}

FiniteTimeAction* easeElasticOut(FiniteTimeAction* action, float period)
{
    return eased(action, [period](float t) {
        // At 0 the sine is -1, which gives 0; at 1 the swing has shrunk to less than a thousandth.
        return std::exp2(-10 * t) * std::sin((t - period / 4) * 2 * pi / period) + 1;
    });
}

FiniteTimeAction* easeElasticInOut(FiniteTimeAction* action, float period)
{
    return eased(action, [period](float t) {
        const float past = 2 * t - 1; // the middle
        const float swing = std::sin((past - period / 4) * 2 * pi / period) / 2;
        return past < 0 ? -std::exp2(10 * past) * swing : std::exp2(-10 * past) * swing + 1;
    });
}

}
