#include <algorithm>
#include <cmath>

#include "engine/motion/Animator.h"
#include "engine/motion/Curve.h"
#include "engine/scene/Time.h"
#include "park/characters/CharacterAnimatorController.h"

namespace park {

// Moves one of the animator's numbers along a curve, once for each time that the state's clip
// plays.
class MovingState : public engine::StateBehaviour {
    REFLECTED(engine::StateBehaviour)
    std::string _parameter;
    engine::Curve _curve;

    void WhenEntered(engine::Animator&) override { played = 0; }
    void EachStep(engine::Animator& animator) override {
        const float length = animator.StateLength();
        played += engine::Time::Delta() * animator.StateSpeed();
        animator.SetFloat(_parameter,
                          _curve.At(length > 0 ? std::fmod(played, length) / length : 0));
    }

private:
    float played = 0;  // seconds
};

// Whoever walks faster than this moves faster, too.
class SpeedUpBehaviour : public engine::StateBehaviour {
    REFLECTED(engine::StateBehaviour)
    float baseSpeed = 3;

    void EachStep(engine::Animator& animator) override {
        const float speed = animator.GetFloat(CharacterAnimatorController::FORWARD);
        animator.speed = std::max(speed, baseSpeed) / baseSpeed;
    }
    void WhenLeft(engine::Animator& animator) override { animator.speed = 1; }
};

FIELDS(MovingState, _parameter, _curve)
FIELDS(SpeedUpBehaviour, baseSpeed)

}  // namespace park
