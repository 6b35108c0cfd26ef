#pragma once

#include "engine/motion/Curve.h"
#include "engine/scene/Routine.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// When a flight begins. Files keep the numbers.
enum class FlyActivate { OnEnable, OnCall };

// Flies its object to another one, which may move, in a time that is told. The curves run from 0 at
// the start to 1 at the target.
class FlyToTargetCurveAnim : public engine::Component {
    REFLECTED(engine::Component)

    struct Events {
        REFLECTED()
        engine::Event<> OnEnabled;
        engine::Event<> OnCreated;
        engine::Event<> OnComplete;
        engine::Event<> OnFlyRun;
    };

    engine::Ref<engine::SceneObject> FlyTargetTransform;
    engine::Vec3 Offset;  // from there, in units of the canvas

    float FlyingTime = 2;  // seconds
    float Delay = 0;
    FlyActivate ActivationCase = FlyActivate::OnEnable;
    bool RecalculateTransformations = false;  // starts from where it is, not from its first place
    bool SelfDeactivate = false;              // when it arrives

    engine::Curve PositionCurve{{0, 0}, {1, 1}};
    engine::Curve ScaleCurve{{0, 1}, {1, 1}};

    // Swings to the left of the way: by the distance divided by ShiftMult, or by so many units.
    bool UseShift = false;
    engine::Curve ShiftCurve{{0, 0}, {0.3f, 1}, {0.7f, -1}, {1, 0}};
    bool UseDistanceMult = true;
    float ShiftMult = 5;

    Events EventsManager;
    engine::Event<> OnComplete;
    engine::Event<engine::Vec3, engine::Vec3> OnUpdate;  // from where to where, in each step

    void StartItemFly();
    // Starts whatever the case, anew when it flies already.
    void CalculateTransformations();

    engine::Vec3 EndPosition() const;
    engine::Vec3 GetPosition(float progress) const;

    void WhenCreated() override;
    void WhenEnabled() override;

private:
    void ResetTransformations();
    void CalculateDirections();
    engine::Routine Fly();

    engine::Vec3 firstPlace;  // as its parent has it
    engine::Vec3 StartPosition;
    engine::Vec3 StartScale;
    engine::Vec3 RotatedDirection;  // to the left of the way, of length 1
    float Distance = 0;
    engine::RoutineHandle flight;
};

}  // namespace ui
