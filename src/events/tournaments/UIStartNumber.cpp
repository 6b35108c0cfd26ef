#include <cmath>

#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"

namespace events {

// The player's place, on whoever runs or counts in the picture of a tournament.
class UIStartNumber : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> number;
    engine::Ref<engine::SceneObject> plate;  // there once somebody has a place

    // Places count from 0; between two the player is on the way up.
    void SitAt(float place) {
        number->SetText(std::to_string(static_cast<int>(std::lround(place)) + 1));
        plate->SetActive(true);
    }
};

FIELDS(UIStartNumber, number, plate)
METHODS(UIStartNumber, SitAt)

}  // namespace events
