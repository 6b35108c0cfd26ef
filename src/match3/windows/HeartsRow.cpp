/*
 * Keeps a row of heart pictures in step with the player's lives while the component is enabled.
 * Enabling subscribes to HeartsChanged and draws once, each change draws the whole row again, and
 * disabling unsubscribes.
 */
#include "engine/canvas/Image.h"
#include "game/GameController.h"

namespace match3 {

using game::GameController;

// The player's lives side by side, and the one that has just been lost in pieces. The pictures lie
// below it.
class HeartsRow : public engine::Component {
    REFLECTED(engine::Component)

    void WhenEnabled() override;
    void WhenDisabled() override;

private:
    void Show(const GameController& game);
    void OnHeartsChanged(const core::ValueChangedArgs<int>&) { Show(*GameController::Instance()); }
};

FIELDS(HeartsRow)

void HeartsRow::WhenEnabled() {
    if (GameController* game = GameController::Instance()) {
        game->HeartsChanged.Add(this, &HeartsRow::OnHeartsChanged);
        // The event tells only of later changes, so the present state is drawn here.
        Show(*game);
    }
}

void HeartsRow::WhenDisabled() {
    if (GameController* game = GameController::Instance()) {
        game->HeartsChanged.Remove(this, &HeartsRow::OnHeartsChanged);
    }
}

void HeartsRow::Show(const GameController& game) {
    int number = 0;
    // Hidden pictures are included, or one switched off could not come back when MaxHearts grows.
    for (auto* heart : Object().FindAll<engine::Image>(engine::Inactive::Include)) {
        heart->Object().SetActive(number < game.MaxHearts());
        // With 3 of 5 hearts, pictures 0 to 2 are whole, 3 is broken and 4 is empty. With 5 of 5
        // the broken one would be number 5, which is hidden.
        heart->picture = number < game.GetHearts()    ? "ui/heart"
                         : number == game.GetHearts() ? "ui/heart-broken"
                                                      : "ui/heart-empty";
        ++number;
    }
}

}  // namespace match3
