#include "events/streak/UIStreakItem.h"

#include "events/streak/StreakEventItem.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(UIStreakItem, picture, gifts, glow, reached, ahead)

void UIStreakItem::Show(StreakEventItem& streak, int step) {
    const int current = streak.CurrentLevel();
    ui::SetActiveIfThere(glow, current == step);
    ui::SetActiveIfThere(reached, current >= step);
    ui::SetActiveIfThere(ahead, current < step);
    if (picture) {
        picture->picture = streak.PictureOf(step);
    }
    auto* pack = streak.GetReward(step);
    if (gifts && pack) {
        gifts->ShowPack(*pack);
    }
}

void UIStreakItem::ShowCurrent(StreakEventItem& streak) {
    Show(streak, streak.CurrentLevel());
}

}  // namespace events
