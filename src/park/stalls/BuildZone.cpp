#include "park/stalls/BuildZone.h"

namespace park {

FIELDS(BuildZone, id, type, mesh, freePicture, chosenPicture)

void BuildZone::WhenCreated() {
    pos = Object().WorldPosition();
    Show(Look::Hidden);
}

void BuildZone::Show(Look look) {
    if (mesh) {
        mesh->picture = look == Look::Chosen ? chosenPicture : freePicture;
        mesh->Object().SetActive(look != Look::Hidden);
    }
}

// A circle on the ground is seen half as high as wide.
bool BuildZone::Holds(engine::Vec2 point) const {
    constexpr float Radius = 150;
    engine::Vec2 from = point - pos.Flat();
    return from.x * from.x + 4 * from.y * from.y <= Radius * Radius;
}

}  // namespace park
