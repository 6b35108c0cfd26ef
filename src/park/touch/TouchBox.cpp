#include "park/touch/TouchBox.h"

#include <algorithm>

#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"

namespace park {

FIELDS(TouchBox, area)

static bool IsInside(const engine::SceneObject& object, engine::Rect area, engine::Vec3 place) {
    return area.Contains(object.ToWorld().Inverse().Point(place).Flat());
}

engine::TouchTarget::Touched TouchBox::Touch(const engine::Ray& ray) const {
    if (!Covers(ray.origin)) {
        return {};
    }
    return {&Object(), Object().WorldPosition().z};
}

bool TouchBox::Covers(engine::Vec3 place) const {
    if (area.width > 0) {
        return IsInside(Object(), area, place);
    }
    return std::ranges::any_of(Object().FindAll<engine::SpriteRenderer>(), [&](auto* picture) {
        return picture->TakesPart() && IsInside(picture->Object(), picture->Area(), place);
    });
}

}  // namespace park
