/*
 * Keeps the progress of an event in step with the prices of what the player has bought, and lets
 * it end early once everything is bought and all gifts are taken. The first start notes the
 * player's level and takes over what is already owned; later purchases arrive from
 * ShopEventPart::OnBuy through SetProgress. The level is saved in an SShopEvent, which
 * CreateNewSaveData makes and Load and Save look for.
 */
#include "events/shops/ShopEventItem.h"

#include "events/parts/RewardPart.h"
#include "events/shops/ShopEventPart.h"
#include "game/LevelLines.h"

namespace events {

FIELDS(SShopEvent, ls)
FIELDS(ShopEventItem)

// Who has all that it sells needs no shop.
bool ShopEventItem::IsAvailable() {
    // A started event stays available with everything bought, so that gifts still due can be
    // taken.
    return (IsStarted() || !IsAllItemsBought()) && CollectEventItem::IsAvailable();
}

void ShopEventItem::StartEvent() {
    // Asked before the event is started below. A repeated start keeps the old level and marks no
    // gifts.
    const bool isFirst = !IsStarted();
    InitOnce();
    if (isFirst) {
        levelOnEventStart = game::LevelLines::Instance()->GetMatch3Level();
        RestoreProgress();
    }
    CollectEventItem::StartEvent();
}

// What the player has from elsewhere counts as bought, but brings no gifts.
void ShopEventItem::RestoreProgress() {
    const auto* sells = GetPart<ShopEventPart>();
    auto* gifts = GetPart<RewardPart>();
    if (sells && gifts) {
        SetProgress(sells->Progress());
        // Each pass marks one due gift as received, so that FindDue can move on to the next. A
        // negative index ends the loop.
        for (int due; (due = gifts->FindDue(Progress())) >= 0;) {
            gifts->ReceivedReward(due);
        }
    }
}

int ShopEventItem::LevelsSinceStart() const {
    return game::LevelLines::Instance()->GetMatch3Level() - levelOnEventStart;
}

bool ShopEventItem::IsAllItemsBought() const {
    const auto* sells = GetPart<ShopEventPart>();
    return sells && sells->IsCompleted();
}

bool ShopEventItem::IsEventEnd() const {
    return CollectEventItem::IsEventEnd() || (IsAllItemsBought() && HasAllGifts());
}

std::unique_ptr<EventData::SEvent> ShopEventItem::CreateNewSaveData() const {
    return std::make_unique<SShopEvent>();
}

void ShopEventItem::Load(const EventData::SEvent& record) {
    CollectEventItem::Load(record);
    if (auto* own = dynamic_cast<const SShopEvent*>(&record)) {
        levelOnEventStart = own->ls;
    }
}

void ShopEventItem::Save(EventData::SEvent& record) const {
    CollectEventItem::Save(record);
    if (auto* own = dynamic_cast<SShopEvent*>(&record)) {
        own->ls = levelOnEventStart;
    }
}

}  // namespace events
