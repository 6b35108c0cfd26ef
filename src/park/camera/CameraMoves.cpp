/*
 * Works out, step by step, where the camera stands and how much it shows on the way to a target.
 * The lerp classes start from the current value and keep no progress of their own, while the curve
 * classes blend from a stored start by the time passed since they were made. A target that changes
 * midway therefore bends a curve's way without restarting it. Both kinds stop at the target, as
 * the part of the way is held between 0 and 1.
 */
#include "park/camera/CameraMoves.h"

#include <algorithm>

#include "engine/scene/Time.h"
#include "park/camera/CameraController.h"

namespace park {

using engine::Curve;
using engine::Mix;
using engine::Time;
using engine::Vec2;

// Curves may swing beyond their ends; the camera doesn't.
template <class T>
static T MixWithin(T from, T to, float part) {
    return Mix(from, to, std::clamp(part, 0.f, 1.f));
}

bool ICameraMovement::IsMoving(const CameraController& camera) const {
    return !camera.IsTargetPositionAchieved();
}

// It moves in the very step that it is made in: a park that is let go doesn't stop for a moment.
RunningCurve::RunningCurve(Curve curve, float durationMultiplier)
    : curve(std::move(curve)),
      startTime(Time::Now() - Time::Delta()),
      scale(1 / durationMultiplier) {}

float RunningCurve::Progress() const {
    // Not held at 1, as IsCurveEnded needs to see it pass. With a multiplier of 2 the scale is
    // 0.5, so 1 second gives 0.5.
    return static_cast<float>(Time::Now() - startTime) * scale;
}

Vec2 LerpCameraMovement::Move(Vec2 place, Vec2 targetPosition) {
    // The part is of what is left: with lerpValue 3 and a step of 0.02 seconds it is 0.06, so from
    // 10 units away it moves 0.6.
    return MixWithin(place, targetPosition, lerpValue * Time::Delta());
}

Vec2 AnimCurveCameraMovement::Move(Vec2, Vec2 targetPosition) {
    return MixWithin(startPosition, targetPosition, curve.Now());
}

Vec2 AnimCurveCameraMovementWithFallback::Move(Vec2 place, Vec2 targetPosition) {
    // The fallback goes on from the current place, which the curve itself ignores.
    return IsCurveEnded() ? fallbackMovement->Move(place, targetPosition)
                          : AnimCurveCameraMovement::Move(place, targetPosition);
}

bool QuestCameraMovement::IsMoving(const CameraController& camera) const {
    return camera.IsZooming() || ICameraMovement::IsMoving(camera);
}

std::optional<Vec2> QuestCameraMovement::ShouldUpdateTargetPosition(
    const CameraController& camera) const {
    return camera.IsZooming() ? std::optional(endPosition) : std::nullopt;
}

float LerpCameraZoom::Zoom(float currentZoom, float targetZoom) {
    return MixWithin(currentZoom, targetZoom, lerpValue * Time::Delta());
}

float AnimCurveCameraZoom::Zoom(float, float targetZoom) {
    return MixWithin(startValue, targetZoom, curve.Now());
}

QuestCameraMovementWithZoom::QuestCameraMovementWithZoom(const Way& way)
    : QuestCameraMovement(way.startPosition, way.endPosition, way.moveCurve,
                          way.durationMultiplier),
      zoom(way.startSize, way.zoomCurve, way.durationMultiplier),
      addZoomCurve(way.addZoomCurve, way.durationMultiplier) {
    float room = way.largestSize - std::max(way.startSize, way.endSize);
    float most = Distance(way.startPosition, way.endPosition) * way.distanceMultiplier;
    drawsBack = most > 0 && room <= most ? room : 0;
}

float QuestCameraMovementWithZoom::Zoom(float currentZoom, float targetZoom) {
    // The inner zoom starts from its stored size and not from currentZoom, so what is added in one
    // step doesn't pile up in the next.
    return zoom.Zoom(currentZoom, targetZoom) + addZoomCurve.Now() * drawsBack;
}

}  // namespace park
