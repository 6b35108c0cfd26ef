#include "events/kinds/CollectEventItem.h"

#include <utility>

#include "events/parts/RewardPart.h"

namespace events {

FIELDS(CollectEventItem, match3Data)

void CollectEventItem::SetProgress(int progress) {
    m_LastProgress = std::exchange(m_Progress, progress);
    onItsWay = 0;
    if (Ended()) {
        PayOut();  // a level that was begun in time is won
    }
}

void CollectEventItem::EndEvent() {
    SpecialEventItem::EndEvent();
    PayOut();
}

void CollectEventItem::PayOut() const {
    if (auto* gifts = GetPart<RewardPart>()) {
        gifts->PayOut(m_Progress);
    }
}

bool CollectEventItem::IsActive() const {
    auto* gifts = GetPart<RewardPart>();
    return (match3Data.empty() || Match3EventData::HavePlayedLevel(match3Data)) && gifts &&
           !gifts->IsAllRewardsReceived();
}

void CollectEventItem::Load(const EventData::SEvent& record) {
    SpecialEventItem::Load(record);
    m_Progress = m_LastProgress = record.progress;
}

void CollectEventItem::Save(EventData::SEvent& record) const {
    SpecialEventItem::Save(record);
    record.progress = m_Progress + onItsWay;
}

}  // namespace events
