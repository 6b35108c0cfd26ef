#include "engine/canvas/Image.h"
#include "game/GameController.h"

namespace match3 {

// The player's lives side by side, and the one that has just been lost in pieces. The pictures lie
// below it.
class HeartsRow : public engine::Component {
    REFLECTED(engine::Component)

    void WhenEnabled() override;
};

FIELDS(HeartsRow)

void HeartsRow::WhenEnabled() {
    game::GameController* game = game::GameController::Instance();
    if (!game) {
        return;
    }
    int number = 0;
    for (auto* heart : Object().FindAll<engine::Image>(engine::Inactive::Include)) {
        heart->Object().SetActive(number < game->MaxHearts());
        heart->picture = number < game->GetHearts()    ? "ui/heart"
                         : number == game->GetHearts() ? "ui/heart-broken"
                                                       : "ui/heart-empty";
        ++number;
    }
}

}  // namespace match3
