#include "engine/draw/Camera.h"

#include "engine/draw/Display.h"
#include "engine/scene/World.h"

namespace engine {

FIELDS(Camera, halfHeight, order, cullingMask)

Camera* Camera::Main() {
    Camera* first = nullptr;
    for (Camera* camera : World::Current().All<Camera>()) {
        if (!camera->TakesPart()) {
            continue;
        }
        if (camera->Object().tag == "MainCamera") {
            return camera;
        }
        first = first ? first : camera;
    }
    return first;
}

Matrix Camera::ToScreen() const {
    Vec2 size = Display::Size();
    float scale = size.y / (2 * halfHeight);
    Matrix toPixels{.x = {scale, 0, 0}, .y = {0, scale, 0}, .origin = size / 2};
    return toPixels * Object().ToWorld().Inverse();
}

Vec3 Camera::ToWorld(Vec2 screen) const {
    Vec2 size = Display::Size();
    Vec2 seen = (screen - size / 2) * (2 * halfHeight / size.y);
    return Vec3(Object().ToWorld().Point(seen).Flat());
}

}  // namespace engine
