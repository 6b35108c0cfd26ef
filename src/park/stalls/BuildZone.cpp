#include "park/stalls/BuildZone.h"

#include "game/GameController.h"
#include "park/stalls/BuildManager.h"

namespace park {

FIELDS(BuildZone, id, type, mesh, freePicture, chosenPicture)

void BuildZone::WhenCreated() {
    pos = Object().WorldPosition();
    Show(Look::Hidden);
}

void BuildZone::WhenStarted() {
    game::GameController::OnGameReady.Add(this, &BuildZone::Init);
}

void BuildZone::Init() {
    if (BuildManager* manager = BuildManager::Instance()) {
        manager->AddZone(*this);
    }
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
