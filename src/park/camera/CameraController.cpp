/*
 * Moves and zooms the park's camera towards a goal, target and targetSize, by way of exchangeable
 * movement and zoom objects. Commands set the goal and the way to it; the late step reads the
 * fingers, then changes the size, then the place. While a hold exists, it overrules the movement
 * and keeps one point of the ground under a point of the screen. WhenCreated has to run first,
 * since the steps use movement, zoom and bounds without asking whether they exist.
 */
#include "park/camera/CameraController.h"

#include <algorithm>
#include <cmath>
#include <span>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/draw/Display.h"
#include "engine/input/Grip.h"
#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "engine/scene/Time.h"
#include "game/GameSteps.h"
#include "park/Ground.h"

namespace park {

using engine::Input;
using engine::Pointer;
using engine::Vec2;
using engine::Vec3;

FIELDS(CameraController, inputController, defaultLerpValue, zoomLerpValue, zoomSpeed,
       initialOrthographicSize, minOrthographicSize, maxOrthographicSize, minOrthographicSizeTouch,
       maxOrthographicSizeTouch, reduceMaxOrthographicSizeOnSD, defaultOrthographicSize,
       defaultZoomOrthographicSize, cameraVisibleRect, maxToleranceForCameraMovement, epsilon,
       slideCoefficient, slideCurve, questCurve, defaultQuestMovementDurationMultiplier, zoomCurve,
       defaultQuestZoomDurationMultiplier, addZoomCurve, distanceMultiplier, offset)

static const game::ParkStep enableCamera(game::ParkEntry::EnableCamera, [] {
    // Outside of the park there is no instance, and the step does nothing.
    if (CameraController* camera = CameraController::Instance()) {
        camera->Enable();
    }
});
static const game::LevelStep disableCamera(game::LevelEntry::DisableCamera, [] {
    if (CameraController* camera = CameraController::Instance()) {
        camera->Disable();
    }
});

void CameraController::WhenCreated() {
    instance = this;
    if (!inputController) {
        inputController = Object().Get<BaseInputController>();
    }
    // The bounds and the ways of moving exist before Restore is subscribed, because it ends in
    // GoTo, which clamps with them.
    bounds = std::make_unique<RectCameraConstraints>();
    softZoom = std::make_shared<LerpCameraZoom>(zoomLerpValue);
    // Both pointers share one object; zoom may be exchanged for a while, softZoom is what it
    // returns to.
    zoom = softZoom;
    movement = std::make_shared<LerpCameraMovement>(defaultLerpValue);
    game::UserData::OnUpdate.Add(this, &CameraController::Keep);
    game::UserData::OnApply.Add(this, &CameraController::Restore);
    target = Place();
    // Size and goal start out equal, so nothing is zooming in the first step.
    MainCamera().halfHeight = targetSize = ClampCameraOrtographicZoom(initialOrthographicSize);
}

// Keep stores the goal and not the present state, so a save made in the middle of a move comes
// back at that move's end.
void CameraController::Restore(const game::UserData& data) {
    constexpr float AtOnce = 1000;
    if (data.cameraPosition.z > 0) {  // older saves don't know it
        // The size comes before the place, because clamping the place depends on how much is seen.
        MainCamera().halfHeight = targetSize = ClampCameraOrtographicZoom(data.cameraPosition.z);
    }
    if (data.cameraPosition != Vec3()) {
        MoveCameraToPosition(data.cameraPosition.Flat(), AtOnce);
    }
}

// Whatever moves has moved by now.
void CameraController::EachLateStep() {
    // The order matters: input sets the hold and the wanted size, and StepPlace needs the size
    // that StepZoom has just set to keep the held ground under the fingers.
    TakeInput();
    StepZoom();
    StepPlace();
}

// --- how it is

bool CameraController::IsZooming() const {
    return std::abs(targetSize - MainCamera().halfHeight) > epsilon;
}

float CameraController::GetDistanceToTargetPosition() const {
    return Distance(Place(), target);
}

Vec2 CameraController::HalfView() const {
    Vec2 screen = engine::Display::Size();
    float size = MainCamera().halfHeight;
    // On a screen of 1920 by 1080 a size of 540 gives 960 by 540.
    return {size * screen.x / screen.y, size};
}

Vec2 CameraController::GetPointOnCameraPlane(Vec3 targetPosition) const {
    return Ground::ToPoints(targetPosition + offset);
}

// --- going somewhere

void CameraController::GoTo(Vec2 position, std::shared_ptr<ICameraMovement> newMovement) {
    target = position;
    movement = std::move(newMovement);
    // A hold left in place would overwrite target in the next step. It also has to go before the
    // clamping, which grants the tolerance as long as Drag is true. The followed object is left
    // alone here, as Follow relies on that.
    hold.reset();
    ClampTargetPosition();
}

void CameraController::MoveCameraByTargetPosition(Vec3 targetPosition, float lerpValue,
                                                  CommandPriority priority) {
    // MoveCameraToPosition asks again, but a refused command must not end the following either.
    if (IsCommandValid(priority)) {
        // StepPlace would otherwise set target back to the followed object.
        ResetTargetTransform();
        MoveCameraToPosition(GetPointOnCameraPlane(targetPosition), lerpValue, priority);
    }
}

void CameraController::MoveCameraByTargetPositionImmediately(Vec3 targetPosition,
                                                             CommandPriority priority) {
    if (IsCommandValid(priority)) {
        GoTo(GetPointOnCameraPlane(targetPosition), std::make_shared<ImmediateCameraMovement>());
    }
}

void CameraController::MoveCameraByQuestTargetPosition(Vec3 targetPosition,
                                                       float durationMultiplier,
                                                       CommandPriority priority) {
    if (IsCommandValid(priority)) {
        ResetTargetTransform();
        Vec2 end = GetPointOnCameraPlane(targetPosition);
        float duration =
            durationMultiplier > 0 ? durationMultiplier : defaultQuestMovementDurationMultiplier;
        GoTo(end, std::make_shared<QuestCameraMovement>(Place(), end, questCurve, duration));
    }
}

void CameraController::QuestMoveWithZoom(Vec3 targetPosition, float value, float width) {
    // There is no priority to pass here, so the command counts as Default and runs only while
    // MinCommandPriority is Default too.
    if (MinCommandPriority >= CommandPriority::FUE) {
        return;
    }
    ResetTargetTransform();
    Vec2 end = GetPointOnCameraPlane(targetPosition);
    // An upright screen that shows so much across shows more above it: below the park ends.
    const float sizeForWidth = width / 2 * HalfView().y / HalfView().x;
    // A value below 1 is not divided by, it means defaultOrthographicSize. With the default sizes,
    // a value of 2 gives 270, which is raised to 300.
    const float wanted = value >= 1
                             ? ClampCameraOrtographicZoom(defaultZoomOrthographicSize / value)
                             : defaultOrthographicSize;
    // On a screen of 1080 by 1920, a width of 560 needs 280 * 16 / 9, about 498. That beats a
    // wanted size of 300, and end.y rises by 198, so the lower edge of the view lies where it
    // would have been at 300.
    targetSize = std::max(wanted, ClampCameraOrtographicZoom(sizeForWidth));
    end.y += targetSize - wanted;
    auto both = std::make_shared<QuestCameraMovementWithZoom>(QuestCameraMovementWithZoom::Way{
        .startPosition = Place(),
        .endPosition = end,
        .moveCurve = questCurve,
        .startSize = MainCamera().halfHeight,
        .endSize = targetSize,
        .zoomCurve = zoomCurve,
        .addZoomCurve = addZoomCurve,
        .largestSize = ClampCameraOrtographicZoom(maxOrthographicSize),
        .distanceMultiplier = distanceMultiplier,
        .durationMultiplier = defaultQuestZoomDurationMultiplier});
    // One object serves as zoom and as movement, so both follow the same way. GoTo sets the
    // movement alone.
    zoom = both;
    GoTo(end, both);
}

void CameraController::MoveCameraToPosition(Vec2 position, float lerpValue,
                                            CommandPriority priority) {
    if (IsCommandValid(priority)) {
        // A zoom with a way of its own ends here; what is left up to targetSize goes on softly.
        zoom = softZoom;
        GoTo(position, std::make_shared<LerpCameraMovement>(lerpValue));
    }
}

void CameraController::MoveCameraToPositionByAnimCurve(Vec2 position, CommandPriority priority) {
    if (IsCommandValid(priority)) {
        // Unlike MoveCameraToPosition this leaves the zoom as it is.
        GoTo(position, std::make_shared<AnimCurveCameraMovement>(Place(), slideCurve, 1));
    }
}

void CameraController::SetTargetTransform(engine::SceneObject& object, float lerpValue,
                                          CommandPriority priority) {
    if (IsCommandValid(priority)) {
        Follow(object, std::make_shared<LerpCameraMovement>(lerpValue));
        zoom = softZoom;
    }
}

void CameraController::SetTargetTransformByQuest(engine::SceneObject& object, float lerpValue,
                                                 float durationMultiplier,
                                                 CommandPriority priority) {
    if (IsCommandValid(priority)) {
        float duration =
            durationMultiplier > 0 ? durationMultiplier : defaultQuestMovementDurationMultiplier;
        // The duration belongs to the curve, lerpValue to the movement it falls back on.
        Follow(object,
               std::make_shared<AnimCurveCameraMovementWithFallback>(
                   Place(), questCurve, std::make_unique<LerpCameraMovement>(lerpValue), duration));
    }
}

void CameraController::Follow(engine::SceneObject& object,
                              std::shared_ptr<ICameraMovement> newMovement) {
    // Set before GoTo, which keeps it; from then on StepPlace takes target anew from the object in
    // each step.
    followed = &object;
    GoTo(PlaceShowing(object), std::move(newMovement));
}

void CameraController::ShowWhole(Vec2 feet, float height) {
    constexpr float Below = 0.3f;  // of the view's height: a row of looks, or words
    constexpr float Above = 0.04f;
    // Of the view's height 0.66 is left for the thing itself: a height of 660 needs a size of 500,
    // which shows 1000. A larger targetSize stays, so this doesn't zoom in.
    const float size = std::max(targetSize, height / 2 / (1 - Below - Above));
    ResetTargetTransform();
    ZoomTo(size, softZoom);
    // With a size of 500 the middle lies 200 above the feet and the lower edge 300 below them,
    // which is 0.3 of the 1000 seen.
    GoTo(feet + Vec2(0, size * (1 - 2 * Below)),
         std::make_shared<LerpCameraMovement>(defaultLerpValue));
}

// Scenes are drawn in points already.
Vec2 CameraController::PlaceShowing(const engine::SceneObject& object) const {
    return object.WorldPosition().Flat() + Ground::ToPoints(offset);
}

void CameraController::SetMovement(std::shared_ptr<ICameraMovement> newMovement,
                                   CommandPriority priority) {
    if (IsCommandValid(priority)) {
        // While something is held, StepPlace would replace the new movement at once.
        hold.reset();
        movement = std::move(newMovement);
    }
}

void CameraController::SetZoom(std::shared_ptr<ICameraZoom> newZoom, CommandPriority priority) {
    if (IsCommandValid(priority)) {
        // targetSize stays as it was. If that is already reached, StepZoom puts softZoom back in
        // the next step, unless ForceZoom is set.
        zoom = std::move(newZoom);
    }
}

// --- zooming

void CameraController::ZoomTo(float size, std::shared_ptr<ICameraZoom> newZoom) {
    hold.reset();
    // Because the goal is clamped here, callers may pass a size beyond the limits: ZoomCamera(2)
    // asks for 270 and gets 300 with the defaults.
    targetSize = ClampCameraOrtographicZoom(size);
    zoom = std::move(newZoom);
}

void CameraController::ZoomCamera(float value) {
    ZoomTo(defaultOrthographicSize / value, softZoom);
}

void CameraController::ZoomCameraImmediately(float value) {
    ZoomTo(defaultOrthographicSize / value, softZoom);
    // This has to follow ZoomTo, which clamps targetSize. Size and goal are then equal, and no
    // zooming is left to do.
    MainCamera().halfHeight = targetSize;
}

void CameraController::ZoomCameraByQuest(float value) {
    // The curve begins at the size seen now, so a zoom that is interrupted goes on without a jump.
    ZoomTo(defaultZoomOrthographicSize / value,
           std::make_shared<AnimCurveCameraZoom>(MainCamera().halfHeight, zoomCurve,
                                                 defaultQuestZoomDurationMultiplier));
}

float CameraController::ClampCameraOrtographicZoom(float size) const {
    return Within(size, minOrthographicSize, maxOrthographicSize);
}

float CameraController::Within(float size, float min, float max) const {
    auto* loader = assets::AssetBundlesLoader::Instance();
    if (loader && loader->GetAssetBundleVariant() == assets::AssetBundlesVariant::GraphicsSD) {
        // With the defaults, 740 becomes 592 for the small pictures.
        max *= reduceMaxOrthographicSizeOnSD;
    }
    // The upper limits win over min: if the park fits a smaller size than min, that smaller size
    // is taken.
    return std::min({std::max(size, min), max, SizeOfPark()});
}

// However wide the window is, it shows no more than there is.
float CameraController::SizeOfPark() const {
    Vec2 screen = engine::Display::Size();
    Vec2 park = cameraVisibleRect.Size() / 2;
    // With the default rectangle the halves are 1920 and 810. A screen three times as wide as high
    // allows 640, one of 16 to 9 allows 810. Without bounds, infinity drops out of the minimum in
    // Within.
    return isBounded ? std::min(park.y, park.x * screen.y / screen.x) : INFINITY;
}

// --- fingers

void CameraController::TakeInput() {
    std::vector<Pointer> pointers = PointersOnPark();
    // Pointers are compared by number and order. When they change, this step only takes hold anew.
    // If a command has dropped the hold meanwhile, the same fingers move nothing until one is
    // lifted or added.
    if (!std::ranges::equal(pointers, hands, {}, &Pointer::id)) {
        Take(pointers);
    } else if (hold && pointers.size() == 1) {
        DragCamera(pointers[0]);
    } else if (hold && pointers.size() == 2) {
        Pinch(pointers[0], pointers[1]);
    } else if (pointers.empty() && TakesTouches()) {
        TurnWheel();
    }
}

bool CameraController::TakesTouches() const {
    // Drag ranks above Default and FUE, so of the priorities only High as the minimum shuts the
    // fingers out.
    return !IsFreezed && MainCamera().TakesPart() && IsCommandValid(CommandPriority::Drag);
}

// The fingers, or else the mouse, as long as one of them went down on the park itself: the second
// one of a pinch may lie on a button.
std::vector<Pointer> CameraController::PointersOnPark() {
    const std::vector<Pointer>& fingers = Input::Fingers();
    std::vector<Pointer> down;
    for (const Pointer& pointer : fingers.empty() ? std::span(&Input::Main(), 1) : fingers) {
        if (pointer.IsDown()) {
            down.push_back(pointer);
        }
        // Only the moment of pressing counts: a finger that slides from a button onto the park
        // doesn't take hold of it.
        if (pointer.phase == Pointer::Phase::Pressed && !engine::InterfaceAt(pointer.place)) {
            pressedOnPark.push_back(pointer.id);
        }
    }
    // Numbers are also forgotten while touches aren't taken, so a finger that stays down through
    // such a time has to be pressed again.
    std::erase_if(pressedOnPark, [&](int id) {
        return !TakesTouches() || std::ranges::find(down, id, &Pointer::id) == down.end();
    });
    return pressedOnPark.empty() ? std::vector<Pointer>() : down;
}

// Other fingers than before: what lies under them now is held from here on.
void CameraController::Take(const std::vector<Pointer>& pointers) {
    // No speed means that this isn't a drag being let go. The hold outlives the fingers here, and
    // TurnWheel drops it once the zoom is done.
    if (hold && pointers.empty() && IsZooming() && speed == Vec2() && TakesTouches()) {
        // The rest of a quick pinch goes on around the ground that the fingers have held.
        return hands.clear();
    }
    if (hold && pointers.empty()) {
        // The speed is used before it is cleared below. A speed of zero makes the camera stop
        // where it is.
        LetGo(TakesTouches() ? speed : Vec2());
    }
    hands.clear();
    std::ranges::transform(pointers, std::back_inserter(hands), &Pointer::id);
    speed = {};
    if (pointers.empty() || pointers.size() > 2) {
        hold.reset();
        return;
    }
    // With one finger, front and back are the same pointer, so the middle is its own place and the
    // pinch distance is 0.
    Vec2 middle = (pointers.front().place + pointers.back().place) / 2;
    // Taking hold anew when a second finger comes or goes keeps the park from jumping to the new
    // middle.
    hold = Hold{MainCamera().ToWorld(middle).Flat(), middle};
    pinchedSize = MainCamera().halfHeight;
    pinchDistance = Distance(pointers.front().place, pointers.back().place);
}

void CameraController::DragCamera(const Pointer& pointer) {
    hold->screen = pointer.place;
    // The last step alone says little: fingers are seen less often than the park moves.
    constexpr float Newest = 0.35f;
    // A finger that moves 20 pixels in a step of 0.02 seconds has 1000 pixels a second; from rest,
    // speed becomes 350 and then 577.5. Resting on the spot lets it fade in the same way.
    speed = Mix(speed, pointer.motion / engine::Time::StepSeconds, Newest);
    // A tap isn't quite still, and shall not push the park away.
    if (Distance(pointer.place, pointer.pressedPlace) <= engine::Grip::DragDistance()) {
        speed = {};
    }
}

void CameraController::Pinch(const Pointer& one, const Pointer& other) {
    hold->screen = (one.place + other.place) / 2;
    float distance = Distance(one.place, other.place);
    // Without a distance to divide by, the size stays as it was when the pinch began.
    float factor = distance > 0 && pinchDistance > 0 ? pinchDistance / distance : 1;
    // The factor counts twice, so the view changes faster than the fingers spread: from 200 to 250
    // pixels it is 0.8, and 540 becomes 345.6. Reckoning from the first size keeps errors from
    // adding up.
    targetSize =
        Within(pinchedSize * factor * factor, minOrthographicSizeTouch, maxOrthographicSizeTouch);
}

void CameraController::LetGo(Vec2 speed) {
    float unitsPerPixel = 2 * MainCamera().halfHeight / engine::Display::Size().y;
    hold.reset();
    // The camera goes against the finger, as the ground goes with it. At one unit per pixel, 900
    // pixels a second give a way of 300. slideCurve begins with a slope of 3, which makes that 900
    // a second again, so the glide takes over without a jerk.
    MoveCameraToPositionByAnimCurve(Place() - speed * (slideCoefficient * unitsPerPixel),
                                    CommandPriority::Drag);
}

void CameraController::TurnWheel() {
    Vec2 place = Input::Main().place;
    int turned = inputController ? inputController->ZoomIn - inputController->ZoomOut : 0;
    if (turned != 0 && !engine::InterfaceAt(place)) {
        // Counting from the goal instead of the present size lets quick turns add up. With the
        // default speed, one ZoomIn takes 70 off.
        targetSize = ClampCameraOrtographicZoom(targetSize + zoomSpeed * turned);
        zoom = softZoom;
        // The ground under the mouse stays there during the zoom. No hands are involved, so Drag
        // is false and no tolerance applies.
        hold = Hold{MainCamera().ToWorld(place).Flat(), place};
    } else if (!IsZooming()) {
        // This also ends the hold that Take leaves behind after a quick pinch.
        hold.reset();
    }
}

// --- step by step

void CameraController::StepZoom() {
    float& size = MainCamera().halfHeight;
    // Pinch has already applied the wider touch limits; the branch below would narrow them while
    // the fingers are still down.
    if (hold && hands.size() == 2) {
        size = softZoom->Zoom(size, targetSize);
    } else if (IsZooming() || ForceZoom) {
        targetSize = ClampCameraOrtographicZoom(targetSize);
        size = zoom->Zoom(size, targetSize);
    } else {
        // A special zoom serves for one way and is given back when its goal is reached.
        zoom = softZoom;
    }
    // The window may have changed its shape, and a zoom may pass its goal on the way, so the size
    // itself is capped too.
    size = std::min(size, SizeOfPark());
}

void CameraController::StepPlace() {
    if (followed) {
        // A hold, just below, comes later and therefore wins over the followed object.
        target = PlaceShowing(*followed);
    }
    if (hold) {
        // If the held ground is at x 100 and the finger now lies over 130, the camera moves by
        // -30, which brings 100 under the finger.
        target = Place() + hold->ground - MainCamera().ToWorld(hold->screen).Flat();
        // The old movement is replaced, so that it doesn't resume when the hold ends.
        movement = std::make_shared<ImmediateCameraMovement>();
    }
    if (std::optional<Vec2> other = movement->ShouldUpdateTargetPosition(*this)) {
        target = *other;
    }
    ClampTargetPosition();
    // Held ground follows at once, even if the movement says that it has nothing to do.
    Vec2 place = hold ? target : Place();
    if (IsMovingToTarget()) {
        place = movement->Move(Place(), target);
    }
    if (isBounded) {
        // The tolerance applies here without a drag too. A view let go outside thus glides back to
        // target, which is clamped without it, instead of jumping to the edge.
        place = bounds->Clamp(*this, place, maxToleranceForCameraMovement);
    }
    // Only x and y move; the depth stays the object's own.
    Object().SetPosition({place.x, place.y, Object().Position().z});
}

void CameraController::ClampTargetPosition() {
    // After LockCameraRect(false) a target may lie anywhere.
    if (isBounded) {
        target = bounds->ClampTargetPosition(*this, target);
    }
}

}  // namespace park
