/*
 * Shows the lives as a row of pictures and draws them anew whenever their number changes. It
 * listens only while enabled, so it draws once on being enabled to catch up.
 */
#include "engine/canvas/Image.h"
#include "game/Lives.h"

namespace levelscreen {

using game::Lives;

// The player's lives side by side, and the one that has just been lost in pieces. The pictures lie
// below it.
class HeartsRow : public engine::Component {
    REFLECTED(engine::Component)

    void WhenEnabled() override;
    void WhenDisabled() override;

private:
    void Show(const Lives& lives);
    void OnHeartsChanged(const core::ValueChangedArgs<int>&) { Show(*Lives::Instance()); }
};

FIELDS(HeartsRow)

void HeartsRow::WhenEnabled() {
    if (Lives* lives = Lives::Instance()) {
        lives->HeartsChanged.Add(this, &HeartsRow::OnHeartsChanged);
        Show(*lives);
    }
}

void HeartsRow::WhenDisabled() {
    if (Lives* lives = Lives::Instance()) {
        lives->HeartsChanged.Remove(this, &HeartsRow::OnHeartsChanged);
    }
}

void HeartsRow::Show(const Lives& lives) {
    int number = 0;
    // Hidden pictures are included, or they could not come back when the maximum grows.
    for (auto* heart : Object().FindAll<engine::Image>(engine::Inactive::Include)) {
        heart->Object().SetActive(number < lives.MaxHearts());
        // With 3 of 5 lives, pictures 0 to 2 are whole, 3 is broken, 4 is empty, and those from 5
        // on are hidden.
        heart->picture = number < lives.GetHearts()    ? "shared:ui/heart"
                         : number == lives.GetHearts() ? "shared:ui/heart-broken"
                                                       : "shared:ui/heart-empty";
        ++number;
    }
}

}  // namespace levelscreen
