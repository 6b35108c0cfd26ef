#include "events/parts/ShowRewardPart.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOMonthlyOfferGetReward.h"
#include "events/EventSource.h"
#include "events/kinds/MonthlyRewardItem.h"
#include "events/windows/UIMonthlyRewardPopup.h"
#include "game/save/StorageController.h"
#include "ui/windows/UIMainController.h"

namespace events {

using analytics::AnalyticsController;

FIELDS(ShowRewardPart, rewardWindowId, productPack)

void ShowRewardPart::OnInit() {
    productPack.WhenRead();  // products know their pack, and this is a copy
}

const MonthlyRewardItem& ShowRewardPart::Item() const {
    return dynamic_cast<const MonthlyRewardItem&>(*EventItem);
}

int ShowRewardPart::GetBonusesLeft() const {
    return static_cast<int>(MonthlyRewardItem::DayOf(Item().EndDate()) -
                            MonthlyRewardItem::DayOf(EventItem::GetCurrentTime()));
}

int ShowRewardPart::GetRewardDay() const {
    return static_cast<int>(MonthlyRewardItem::DayOf(EventItem::GetCurrentTime()) -
                            MonthlyRewardItem::DayOf(Item().StartDate()));
}

void ShowRewardPart::ShowReward(const std::function<void()>& given) {
    auto* popup = ui::UIMainController::FindWindow<UIMonthlyRewardPopup>(rewardWindowId);
    if (!popup) {
        return;
    }
    given();
    Report(productPack);
    popup->Bonusesleft = GetBonusesLeft();
    popup->SetGiftsPack(&productPack);
    auto save = [](auto&) { game::StorageController::Instance()->SaveAll(game::FromMatch3::No); };
    popup->OpenPopup(save, ui::UIPopupWindow::Queue::Yes);
}

void ShowRewardPart::Report(game::ProductsPack& pack) const {
    for (const game::Product& product : pack.Products()) {
        if (!dynamic_cast<const EventSource*>(product.Source())) {
            AnalyticsController::Call(
                &analytics::IMonthlyOffer::MonthlyOfferGetReward,
                analytics::DTOMonthlyOfferGetReward{.reward = product.Count(),
                                                    .rewardType = product.Source()->ProductName(),
                                                    .progress = Item().rewardProgress,
                                                    .rewardDay = GetRewardDay()});
        }
    }
}

}  // namespace events
