/*
 * Keeps the middle of the camera's view inside the park's rectangle, for x and y separately. A
 * target gets the tolerance only while the player drags.
 */
#include "park/camera/CameraBounds.h"

#include <algorithm>

#include "park/camera/CameraController.h"

namespace park {

using engine::Vec2;

Vec2 ICameraConstraints::ClampTargetPosition(const CameraController& camera, Vec2 position) const {
    return Clamp(camera, position, camera.Drag() ? camera.maxToleranceForCameraMovement : 0);
}

static float ClampAlong(float place, float from, float to, float halfView, float tolerance) {
    float low = from + halfView;
    float high = to - halfView;
    // From -1920 to 1920 with a halfView of 960, place 1200 becomes 960, or 1010 with a tolerance
    // of 50. With a halfView of 2000, low is 80 and high -80; std::clamp must not get such a pair,
    // so the middle, 0, is taken.
    return low > high ? (low + high) / 2 : std::clamp(place, low - tolerance, high + tolerance);
}

Vec2 RectCameraConstraints::Clamp(const CameraController& camera, Vec2 position,
                                  float tolerance) const {
    engine::Rect seen = camera.cameraVisibleRect;
    Vec2 halfView = camera.HalfView();
    return {ClampAlong(position.x, seen.x, seen.Max().x, halfView.x, tolerance),
            ClampAlong(position.y, seen.y, seen.Max().y, halfView.y, tolerance)};
}

}  // namespace park
