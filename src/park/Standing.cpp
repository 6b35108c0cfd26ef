#include "park/Standing.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"

namespace park {

FIELDS(Standing, feet)

void Standing::WhenCreated() {
    auto* sprite = Object().Get<engine::SpriteRenderer>();
    if (sprite && sprite->Size().y > 0) {
        sprite->origin.y = feet / (sprite->Size().y * sprite->unit);
    }
    Sort();
}

void Standing::Sort() {
    engine::Vec3 place = Object().Position();
    Object().SetPosition({place.x, place.y, place.y});
}

}  // namespace park
