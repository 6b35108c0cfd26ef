#include <cmath>

#include "engine/canvas/Label.h"

namespace events {

// The player's place, on whoever runs or counts in the picture of a tournament.
class UIStartNumber : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> number;

    // Places count from 0; between two the player is on the way up.
    void SitAt(float place) {
        number->SetText(std::to_string(static_cast<int>(std::lround(place)) + 1));
    }
};

FIELDS(UIStartNumber, number)
METHODS(UIStartNumber, SitAt)

}  // namespace events
