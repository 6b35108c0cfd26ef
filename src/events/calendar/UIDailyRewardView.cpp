#include "events/calendar/UIDailyRewardView.h"

#include "rewards/UIRewardTooltipPopup.h"

namespace events {

using park::Status;

FIELDS(UIDailyRewardView, page, completedObject, availableObject, gift)
METHODS(UIDailyRewardView, ShowTooltip)

void UIDailyRewardView::SetData(game::ProductsPack& pack, Status status) {
    rewards = &pack;
    gift->ShowPack(pack);
    page->SetActive(status != Status::bought);
    completedObject->SetActive(status == Status::bought);
    availableObject->SetActive(status == Status::unlocked);
    Object().SetScale(status == Status::unlocked ? engine::Vec3(1.15f, 1.15f, 1)
                                                 : engine::Vec3(1, 1, 1));
}

void UIDailyRewardView::ShowTooltip() {
    rewards::UIRewardTooltipPopup::Show(rewards, *page);
}

}  // namespace events
