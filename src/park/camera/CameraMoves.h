#pragma once

#include <memory>
#include <optional>

#include "engine/base/Vector.h"
#include "engine/motion/Curve.h"

namespace park {

class CameraController;

// How the camera gets to where it shall be: each command to it brings a new one. Places are points
// of the drawing.
class ICameraMovement {
public:
    virtual ~ICameraMovement() = default;

    virtual engine::Vec2 Move(engine::Vec2 place, engine::Vec2 targetPosition) = 0;  // the next one
    virtual bool IsMoving(const CameraController& camera) const;  // until the target is reached
    // A target that goes before that of the controller.
    virtual std::optional<engine::Vec2> ShouldUpdateTargetPosition(const CameraController&) const {
        return std::nullopt;
    }
};

// The same for how much it shows, as half of the view's height.
class ICameraZoom {
public:
    virtual ~ICameraZoom() = default;

    virtual float Zoom(float currentZoom, float targetZoom) = 0;
};

// A curve that has been running since it was made. Twice the duration is half the speed.
class RunningCurve {
public:
    RunningCurve(engine::Curve curve, float durationMultiplier);

    float Progress() const;  // 1 after as many seconds as the multiplier says
    float Now() const { return curve.At(Progress()); }

private:
    engine::Curve curve;
    double startTime;
    float scale;
};

class ImmediateCameraMovement : public ICameraMovement {
public:
    engine::Vec2 Move(engine::Vec2, engine::Vec2 targetPosition) override { return targetPosition; }
};

// Covers a part of the way in each second, so it arrives softly.
class LerpCameraMovement : public ICameraMovement {
public:
    explicit LerpCameraMovement(float lerpValue) : lerpValue(lerpValue) {}
    engine::Vec2 Move(engine::Vec2 place, engine::Vec2 targetPosition) override;

private:
    float lerpValue;
};

class AnimCurveCameraMovement : public ICameraMovement {
public:
    AnimCurveCameraMovement(engine::Vec2 startPosition, engine::Curve curve,
                            float durationMultiplier)
        : startPosition(startPosition), curve(std::move(curve), durationMultiplier) {}
    engine::Vec2 Move(engine::Vec2 place, engine::Vec2 targetPosition) override;
    bool IsCurveEnded() const { return curve.Progress() > 1; }

private:
    engine::Vec2 startPosition;
    RunningCurve curve;
};

// For a target that walks on: once the curve has ended, another movement keeps up with it.
class AnimCurveCameraMovementWithFallback : public AnimCurveCameraMovement {
public:
    AnimCurveCameraMovementWithFallback(engine::Vec2 startPosition, engine::Curve curve,
                                        std::unique_ptr<ICameraMovement> fallbackMovement,
                                        float durationMultiplier)
        : AnimCurveCameraMovement(startPosition, std::move(curve), durationMultiplier),
          fallbackMovement(std::move(fallbackMovement)) {}
    engine::Vec2 Move(engine::Vec2 place, engine::Vec2 targetPosition) override;

private:
    std::unique_ptr<ICameraMovement> fallbackMovement;
};

// In a scene: it isn't over before the zoom is, and until then nothing draws its target away.
class QuestCameraMovement : public AnimCurveCameraMovement {
public:
    QuestCameraMovement(engine::Vec2 startPosition, engine::Vec2 endPosition, engine::Curve curve,
                        float durationMultiplier)
        : AnimCurveCameraMovement(startPosition, std::move(curve), durationMultiplier),
          endPosition(endPosition) {}
    bool IsMoving(const CameraController& camera) const override;
    std::optional<engine::Vec2> ShouldUpdateTargetPosition(
        const CameraController& camera) const override;

private:
    engine::Vec2 endPosition;
};

class ImmediateCameraZoom : public ICameraZoom {
public:
    float Zoom(float, float targetZoom) override { return targetZoom; }
};

class LerpCameraZoom : public ICameraZoom {
public:
    explicit LerpCameraZoom(float lerpValue) : lerpValue(lerpValue) {}
    float Zoom(float currentZoom, float targetZoom) override;

private:
    float lerpValue;
};

class AnimCurveCameraZoom : public ICameraZoom {
public:
    AnimCurveCameraZoom(float startValue, engine::Curve curve, float durationMultiplier)
        : startValue(startValue), curve(std::move(curve), durationMultiplier) {}
    float Zoom(float currentZoom, float targetZoom) override;

private:
    float startValue;
    RunningCurve curve;
};

// Moves and zooms together. On a long way it draws back in between, so that one sees where it goes.
class QuestCameraMovementWithZoom : public QuestCameraMovement, public ICameraZoom {
public:
    struct Way {
        engine::Vec2 startPosition;
        engine::Vec2 endPosition;
        engine::Curve moveCurve;
        float startSize = 0;
        float endSize = 0;
        engine::Curve zoomCurve;
        engine::Curve addZoomCurve;    // how far it has drawn back, from 0 to 1
        float largestSize = 0;         // that it may draw back to
        float distanceMultiplier = 0;  // but no further than this much of the way's length
        float durationMultiplier = 1;
    };
    explicit QuestCameraMovementWithZoom(const Way& way);
    float Zoom(float currentZoom, float targetZoom) override;

private:
    AnimCurveCameraZoom zoom;
    RunningCurve addZoomCurve;
    float drawsBack = 0;
};

}  // namespace park
