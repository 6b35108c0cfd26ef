#include "events/windows/UIGift.h"

#include "events/parts/RewardPart.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(UIGift, gameObject, level, received)

void UIGift::Show(const std::vector<UIGift>& gifts, const RewardPart* rewards) {
    for (int i = 0; i < std::ssize(gifts); ++i) {
        const bool isThere = rewards && i < std::ssize(rewards->rewards);
        const bool isReceived = isThere && rewards->IsReceived(i);
        ui::SetActiveIfThere(gifts[i].gameObject, isThere && !isReceived);
        ui::SetActiveIfThere(gifts[i].received, isReceived);
        if (gifts[i].level && isThere) {
            gifts[i].level->SetText(std::to_string(rewards->rewards[i].level));
        }
    }
}

}  // namespace events
