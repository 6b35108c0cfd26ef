#include "events/kinds/CollectEventItem.h"

#include <utility>

#include "core/util/Whereabouts.h"
#include "events/parts/RewardPart.h"

namespace events {

FIELDS(CollectEventItem, match3Data, rewardPopupName)

void CollectEventItem::SetProgress(int progress) {
    m_LastProgress = std::exchange(m_Progress, progress);
    onItsWay = 0;
    if (Ended()) {
        HandOut();  // a level that was begun in time is won
    }
}

void CollectEventItem::UpdateEvent() {
    SpecialEventItem::UpdateEvent();
    if (IsDue()) {
        Afterwards([this] { ShowAndHandOut(); });
    }
}

bool CollectEventItem::IsDue() const {
    const auto* gifts = GetPart<RewardPart>();
    return gifts && gifts->FindDue(m_Progress) >= 0;
}

// First its window shows how far the player has come.
void CollectEventItem::ShowAndHandOut() {
    if (IsDue() && core::Whereabouts::IsInPark()) {
        ShowPopupInQueue();
        HandOut();
        OnUpdateEvent();  // with the last gift it may be over, and its window says goodbye
    }
}

void CollectEventItem::EndEvent() {
    SpecialEventItem::EndEvent();
    HandOut();
}

void CollectEventItem::HandOut() const {
    if (auto* gifts = GetPart<RewardPart>()) {
        gifts->PayOut(m_Progress, rewardPopupName);
    }
}

bool CollectEventItem::HasAllGifts() const {
    const auto* gifts = GetPart<RewardPart>();
    return !gifts || gifts->IsAllRewardsReceived();
}

int CollectEventItem::LastGift() const {
    const auto* gifts = GetPart<RewardPart>();
    return gifts ? gifts->LastLevel() : 0;
}

bool CollectEventItem::IsActive() const {
    return Match3EventData::CountPlayedLevel(match3Data) && !HasAllGifts();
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
