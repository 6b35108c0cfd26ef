#pragma once

#include <functional>

#include "events/BaseEventPart.h"
#include "game/products/ProductsPack.h"
#include "ui/windows/WindowName.h"

namespace events {

class MonthlyRewardItem;

// What a MonthlyRewardItem brings each day, and the UIMonthlyRewardPopup that shows it:
//
//     - ShowRewardPart rewardWindowId BreakfastPopup
//       - 40 products/Coins
class ShowRewardPart : public EventPart {
    REFLECTED(EventPart)

    ui::WindowName rewardWindowId;
    game::ProductsPack productPack;

    // `given` is called as soon as the player has it.
    void ShowReward(const std::function<void()>& given);
    void Report(game::ProductsPack& pack) const;

    int GetBonusesLeft() const;  // days on which something comes, after today
    int GetRewardDay() const;    // days since it was bought

    void OnInit() override;

private:
    const MonthlyRewardItem& Item() const;
};

}  // namespace events
