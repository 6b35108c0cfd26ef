#include "events/parts/ShowRewardPart.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOMonthlyOfferGetReward.h"
#include "events/CompositeEventItem.h"
#include "events/Days.h"
#include "events/EventSource.h"
#include "events/HandOut.h"
#include "events/kinds/MonthlyRewardItem.h"
#include "events/windows/UIMonthlyRewardPopup.h"
#include "ui/windows/UIMainController.h"

namespace events {

using analytics::AnalyticsController;

FIELDS(ShowRewardPart, rewardWindowId, productPack)

void ShowRewardPart::OnInit() {
    EventItem->Adopt(productPack);
}

const MonthlyRewardItem& ShowRewardPart::Item() const {
    return dynamic_cast<const MonthlyRewardItem&>(*EventItem);
}

int ShowRewardPart::GetBonusesLeft() const {
    const int days = static_cast<int>(Days::UtcAt(Item().EndDate()) - Days::Utc());
    return std::min(days, Item().GetRewardsLeft());
}

int ShowRewardPart::GetRewardDay() const {
    return Days::OfMonth(Item().StartDate());
}

void ShowRewardPart::ShowReward(const std::function<void()>& given) {
    if (auto* popup = ui::UIMainController::FindWindow<UIMonthlyRewardPopup>(rewardWindowId)) {
        popup->Bonusesleft = GetBonusesLeft();
    }
    HandOut::Give(productPack,
                  [&] {
                      given();
                      Report(productPack);
                  },
                  {.popup = rewardWindowId});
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
