#include "events/kinds/MonthlyRewardItem.h"

#include "engine/base/Clock.h"
#include "events/Days.h"
#include "events/parts/ShowRewardPart.h"
#include "shop/purchases/IapController.h"

namespace events {

FIELDS(MonthlyRewardData, rewardProgress)
FIELDS(MonthlyRewardItem, iapProductKey)

std::int64_t MonthlyRewardItem::EndDate() const {
    return (Days::UtcAt(EventStarter::EndDate()) + 1) * engine::Clock::Day - 1;
}

int MonthlyRewardItem::GetRewardsLeft() const {
    return static_cast<int>(Days::UtcAt(EndDate()) - Days::UtcAt(StartDate())) - rewardProgress;
}

void MonthlyRewardItem::StartEvent() {
    const bool isNew = !IsStarted();
    EventStarter::StartEvent();
    auto* purchases = shop::IapController::Instance();
    const shop::IAPProduct* bought =
        isNew && purchases ? purchases->ProductsStorage.GetItemByProductKey(iapProductKey)
                           : nullptr;
    const auto* part = GetPart<ShowRewardPart>();
    if (bought && part) {
        part->Report(*bought->ProductsPack);
    }
}

std::unique_ptr<EventData::SEvent> MonthlyRewardItem::CreateNewSaveData() const {
    return std::make_unique<MonthlyRewardData>();
}

void MonthlyRewardItem::Load(const EventData::SEvent& record) {
    EventStarter::Load(record);
    if (auto* own = dynamic_cast<const MonthlyRewardData*>(&record)) {
        rewardProgress = own->rewardProgress;
    }
}

void MonthlyRewardItem::Save(EventData::SEvent& record) const {
    EventStarter::Save(record);
    dynamic_cast<MonthlyRewardData&>(record).rewardProgress = rewardProgress;
}

}  // namespace events
