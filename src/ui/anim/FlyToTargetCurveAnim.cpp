/*
 * Runs a flight as a routine that places and scales its object step by step until the progress
 * reaches 1. WhenEnabled and StartItemFly both lead to CalculateTransformations, which stops the
 * old flight, sets up the start and begins anew. The target's place is read in each step, so a
 * moving target is still met, while the start and the direction of the sideways swing are fixed
 * when the flight begins.
 */
#include "ui/anim/FlyToTargetCurveAnim.h"

#include "engine/base/Maths.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/PlaceProperty.h"
#include "engine/scene/Time.h"
#include "ui/anim/CanvasUnit.h"

namespace ui {

using engine::Clamp01;
using engine::PlaceProperty;
using engine::Time;
using engine::Vec3;

NAMES(FlyActivate, OnEnable, OnCall)
FIELDS(FlyToTargetCurveAnim::Events, OnEnabled, OnCreated, OnComplete, OnFlyRun)
FIELDS(FlyToTargetCurveAnim, FlyTargetTransform, Offset, FlyingTime, Delay, ActivationCase,
       RecalculateTransformations, SelfDeactivate, PositionCurve, ScaleCurve, UseShift, ShiftCurve,
       UseDistanceMult, ShiftMult, EventsManager)
METHODS(FlyToTargetCurveAnim, StartItemFly)

void FlyToTargetCurveAnim::WhenCreated() {
    firstPlace = PlaceProperty::Position.get(Object());
    StartScale = Object().Scale();
    Object().GetOrAdd<engine::CanvasGroup>();
    EventsManager.OnCreated();
}

void FlyToTargetCurveAnim::WhenEnabled() {
    EventsManager.OnEnabled();
    if (ActivationCase == FlyActivate::OnEnable) {
        CalculateTransformations();
    }
}

void FlyToTargetCurveAnim::StartItemFly() {
    if (ActivationCase == FlyActivate::OnCall) {
        CalculateTransformations();
    }
}

void FlyToTargetCurveAnim::CalculateTransformations() {
    flight.Stop();
    EventsManager.OnFlyRun();
    ResetTransformations();
    flight = Fly().Start();
}

void FlyToTargetCurveAnim::ResetTransformations() {
    if (RecalculateTransformations) {
        StartScale = Object().Scale();
    } else {
        // Put back before StartPosition is read below, or a repeated flight would start where the
        // last one ended.
        PlaceProperty::Position.set(Object(), firstPlace);
        Object().SetScale(StartScale);
    }
    StartPosition = Object().WorldPosition();
    if (UseShift) {
        CalculateDirections();
    }
}

void FlyToTargetCurveAnim::CalculateDirections() {
    Vec3 way = EndPosition() - StartPosition;
    Distance = way.Length();
    // A quarter turn to the left in x and y: the way (3, 4, 0) gives (-4, 3, 0) / 5 = (-0.8, 0.6,
    // 0). A way of no length gets no direction, which avoids a division by zero.
    RotatedDirection = Distance > 0 ? Vec3(-way.y, way.x, way.z) / Distance : Vec3();
}

Vec3 FlyToTargetCurveAnim::EndPosition() const {
    return FlyTargetTransform->WorldPosition() + Offset * CanvasUnit(*FlyTargetTransform);
}

Vec3 FlyToTargetCurveAnim::GetPosition(float progress) const {
    Vec3 place = Mix(StartPosition, EndPosition(), Clamp01(PositionCurve.At(progress)));
    if (UseShift) {
        // With a distance of 10 and a ShiftMult of 5, a curve value of 1 swings 2 world units
        // aside. Without UseDistanceMult it would be 5 canvas units, however long the way.
        float most = UseDistanceMult ? Distance / ShiftMult : ShiftMult * CanvasUnit(Object());
        place += RotatedDirection * (ShiftCurve.At(progress) * most);
    }
    return place;
}

// A target that goes meanwhile ends the flight, so that whoever waits for it isn't stuck.
engine::Routine FlyToTargetCurveAnim::Fly() {
    co_await engine::Seconds(Delay);
    for (float progress = 0; progress < 1 && FlyTargetTransform;) {
        // A FlyingTime of 0 arrives in one step. Otherwise the last step may overshoot, as 0.99 +
        // 0.02 = 1.01, so the curves can be asked for a little more than 1.
        progress = FlyingTime > 0 ? progress + Time::Delta() / FlyingTime : 1;
        Vec3 before = Object().WorldPosition();
        Vec3 place = GetPosition(progress);
        Object().SetWorldPosition(place);
        OnUpdate(before, place);
        // The curve gains weight as the flight goes on: halfway, a curve value of 2 gives 1.5
        // times the start size, and only at the end does it count in full.
        Object().SetScale(Mix(StartScale, StartScale * ScaleCurve.At(progress), Clamp01(progress)));
        co_await engine::NextStep();
    }
    // Comes before the events, so that their listeners find the object switched off already.
    if (SelfDeactivate) {
        Object().SetActive(false);
    }
    EventsManager.OnComplete();
    OnComplete();
}

}  // namespace ui
