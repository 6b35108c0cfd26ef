#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/draw/Camera.h"
#include "engine/input/Pointer.h"
#include "engine/scene/SceneObject.h"
#include "game/save/UserData.h"
#include "park/camera/BaseInputController.h"
#include "park/camera/CameraBounds.h"
#include "park/camera/CameraMoves.h"

namespace park {

// The eye over the park. The player drags the ground and pinches it; scenes and windows send the
// camera where something happens:
//
//     CameraController::Instance()->MoveCameraByTargetPosition(Ground::FromPoints(place));
//
// Whatever is called targetPosition here is a place in the park, as Ground has them. Where the
// camera itself stands is told in points of the drawing, and how much it sees as half the height
// of that, its size.
class CameraController : public engine::Component {
    REFLECTED(engine::Component)
    // Signs that hang over things of the park look where it stands.
    static constexpr engine::StepMoment Moment = engine::StepMoment::Clips;

    // Who talks and who listens are both seen, also on an upright screen.
    static constexpr float WidthForTwo = 560;

    // Commands below MinCommandPriority are ignored.
    enum class CommandPriority { Default, FUE, Drag, High };

    engine::Ref<BaseInputController> inputController;  // whose wheel zooms; none: its object's own
    float defaultLerpValue = 4;                        // what part of its way it covers in a second
    float zoomLerpValue = 12;                          // ... when it zooms
    float zoomSpeed = -70;                             // of the wheel; below 0, up is nearer

    float initialOrthographicSize = 540;
    float minOrthographicSize = 300;
    float maxOrthographicSize = 740;
    float minOrthographicSizeTouch = 260;  // two fingers may go a little further, and it comes back
    float maxOrthographicSizeTouch = 780;
    float reduceMaxOrthographicSizeOnSD = 0.8f;  // small pictures aren't made to show so much
    float defaultOrthographicSize = 540;         // a zoom of 1
    float defaultZoomOrthographicSize = 540;     // ... in scenes

    engine::Rect cameraVisibleRect{-1920, -810, 3840, 1620};  // of the drawing; nothing beyond
    float maxToleranceForCameraMovement = 0;  // how far fingers may pull the view out of that
    float epsilon = 0.5f;                     // so near is there

    float slideCoefficient = 1 / 3.f;  // seconds of the last motion that a let go park glides on
    engine::Curve slideCurve{{0, 0, 3, 3}, {1, 1}};  // begins as fast as the finger was
    engine::Curve questCurve{{0, 0}, {1, 1}};
    float defaultQuestMovementDurationMultiplier = 1;  // seconds
    engine::Curve zoomCurve{{0, 0}, {1, 1}};
    float defaultQuestZoomDurationMultiplier = 1;
    engine::Curve addZoomCurve{{0, 0}, {0.5f, 1}, {1, 0}};
    float distanceMultiplier = 0.1f;  // see QuestCameraMovementWithZoom

    engine::Vec3 offset{0, -1, 0};  // what is shown stands this much above the middle

    bool IsFreezed = false;  // the player can't move it
    bool ForceZoom = false;  // the zoom goes on though its size is reached
    CommandPriority MinCommandPriority = CommandPriority::Default;

    // Null outside of the park. Below a level it rests.
    static CameraController* Instance() { return instance; }

    engine::Camera& MainCamera() const { return Object().Need<engine::Camera>(); }

    void Enable() { MainCamera().SetEnabled(true); }
    void Disable() { MainCamera().SetEnabled(false); }

    // --- how it is

    bool Drag() const { return hold && !hands.empty(); }  // the player has it in their fingers
    bool IsMovingToTarget() const { return movement->IsMoving(*this); }
    bool IsZooming() const;
    float GetDistanceToTargetPosition() const;
    bool IsTargetPositionAchieved() const { return GetDistanceToTargetPosition() <= epsilon; }
    bool IsCommandValid(CommandPriority priority) const { return priority >= MinCommandPriority; }
    engine::Vec2 Place() const { return Object().Position().Flat(); }
    engine::Vec3 GetPosition() const { return target; }  // where it is going
    engine::Vec2 HalfView() const;
    float Scale() const { return MainCamera().halfHeight / initialOrthographicSize; }
    float GetCurrentZoomValue() const {
        return defaultZoomOrthographicSize / MainCamera().halfHeight;
    }
    // Where it has to stand to show a place.
    engine::Vec2 GetPointOnCameraPlane(engine::Vec3 targetPosition) const;

    // --- going somewhere

    void MoveCameraByTargetPosition(engine::Vec3 targetPosition,
                                    CommandPriority priority = CommandPriority::Default) {
        MoveCameraByTargetPosition(targetPosition, defaultLerpValue, priority);
    }
    void MoveCameraByTargetPosition(engine::Vec3 targetPosition, float lerpValue,
                                    CommandPriority priority = CommandPriority::Default);
    void MoveCameraByTargetPositionImmediately(engine::Vec3 targetPosition,
                                               CommandPriority priority = CommandPriority::Default);
    // As scenes do. A multiplier of 0 is the default.
    void MoveCameraByQuestTargetPosition(engine::Vec3 targetPosition, float durationMultiplier = 0,
                                         CommandPriority priority = CommandPriority::Default);
    void QuestMoveWithZoom(engine::Vec3 targetPosition, float value, float width = WidthForTwo);

    // To a place of its own, in points.
    void MoveCameraToPosition(engine::Vec2 position, float lerpValue,
                              CommandPriority priority = CommandPriority::Default);
    void MoveCameraToPositionByAnimCurve(engine::Vec2 position,
                                         CommandPriority priority = CommandPriority::Default);

    // All of something that stands there and is so high, above whatever lies at the screen's lower
    // edge. It draws back if it has to.
    void ShowWhole(engine::Vec2 feet, float height);

    // Stays with something that moves, until it is sent elsewhere or this is reset.
    void SetTargetTransform(engine::SceneObject& followed, float lerpValue,
                            CommandPriority priority = CommandPriority::Default);
    void SetTargetTransformByQuest(engine::SceneObject& followed, float lerpValue,
                                   float durationMultiplier = 0,
                                   CommandPriority priority = CommandPriority::Default);
    void ResetTargetTransform() { followed = nullptr; }

    // --- zooming: 2 shows everything twice as large as 1

    void ZoomCamera(float value);
    void ZoomCameraImmediately(float value);
    void ZoomCameraByQuest(float value);  // as scenes do

    // --- ways of moving that others have made

    void SetMovement(std::shared_ptr<ICameraMovement> newMovement,
                     CommandPriority priority = CommandPriority::Default);
    void SetZoom(std::shared_ptr<ICameraZoom> newZoom,
                 CommandPriority priority = CommandPriority::Default);
    template <class Both>
    void SetMoveWithZoom(std::shared_ptr<Both> both,
                         CommandPriority priority = CommandPriority::Default) {
        SetMovement(both, priority);
        SetZoom(both, priority);
    }
    void ResetSpeed() { zoom = softZoom; }

    // False: it may look beyond the park.
    void LockCameraRect(bool value) { isBounded = value; }

    // The save keeps where the player looked.
    void Keep(game::UserData& data) { data.cameraPosition = {target.x, target.y, targetSize}; }
    void Restore(const game::UserData& data);

    void WhenCreated() override;
    void EachLateStep() override;

private:
    // A point of the ground that is to lie at a place of the screen.
    struct Hold {
        engine::Vec2 ground;
        engine::Vec2 screen;
    };

    void TakeInput();
    bool TakesTouches() const;
    std::vector<engine::Pointer> PointersOnPark();
    void Take(const std::vector<engine::Pointer>& pointers);
    void DragCamera(const engine::Pointer& pointer);
    void Pinch(const engine::Pointer& one, const engine::Pointer& other);
    void LetGo(engine::Vec2 speed);
    void TurnWheel();

    void ZoomTo(float size, std::shared_ptr<ICameraZoom> newZoom);
    void StepZoom();
    void StepPlace();
    engine::Vec2 PlaceShowing(const engine::SceneObject& object) const;
    void Follow(engine::SceneObject& object, std::shared_ptr<ICameraMovement> newMovement);
    void GoTo(engine::Vec2 position, std::shared_ptr<ICameraMovement> newMovement);
    void ClampTargetPosition();
    float ClampCameraOrtographicZoom(float size) const;
    float Within(float size, float min, float max) const;
    float SizeOfPark() const;

    static inline engine::Ref<CameraController> instance;

    engine::Vec2 target;
    float targetSize = 0;
    std::shared_ptr<ICameraMovement> movement;
    std::shared_ptr<ICameraZoom> zoom;
    std::shared_ptr<ICameraZoom> softZoom;
    std::unique_ptr<ICameraConstraints> bounds;
    bool isBounded = true;
    engine::Ref<engine::SceneObject> followed;

    std::vector<int> pressedOnPark;  // pointers that are down, by their numbers
    std::vector<int> hands;          // those that hold the park
    std::optional<Hold> hold;
    engine::Vec2 speed;     // of the finger that drags, in pixels a second
    float pinchedSize = 0;  // when the pinch began
    float pinchDistance = 0;
};

}  // namespace park
