#include "events/kinds/OneShootEventItem.h"

#include "events/parts/RewardPart.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(OneShootEventItem)

bool OneShootEventItem::IsAvailable() {
    auto* gifts = GetPart<RewardPart>();
    return gifts && !gifts->IsAllRewardsReceived();
}

// Also called when the list of events comes late: the window may be open by then.
void OneShootEventItem::StartEvent() {
    SpecialEventItem::StartEvent();
    UIEventWindow* popup = IsAvailable() ? GetSpecialEventPopup() : nullptr;
    if (popup && popup->CurrentState != ui::WindowState::Open &&
        !ui::UIMainController::Instance()->IsInQueue(*popup)) {
        ShowPopup();
    }
}

void OneShootEventItem::ReceiveRewards() {
    auto* gifts = GetPart<RewardPart>();
    for (int i = 0; gifts && i < std::ssize(gifts->rewards); ++i) {
        gifts->ReceivedReward(i);
    }
}

}  // namespace events
