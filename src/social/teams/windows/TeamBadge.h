#pragma once

#include "engine/canvas/Image.h"

namespace social {

// Shows a team's badge: parts/TeamBadge.scene.
class TeamBadge : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> shield;
    engine::Ref<engine::Image> symbol;

    void Show(int badge);
    void ShowNone();  // the player has no team
    void ShowMine();  // whichever it is
};

}  // namespace social
