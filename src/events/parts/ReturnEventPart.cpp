#include "events/parts/ReturnEventPart.h"

#include <algorithm>

#include "account/GameServer.h"
#include "account/ReliableTimeUtility.h"
#include "core/util/InvokeHelper.h"
#include "core/util/Settings.h"
#include "core/util/Whereabouts.h"
#include "engine/base/IfAlive.h"
#include "events/CompositeEventItem.h"
#include "events/Days.h"
#include "events/parts/RewardPart.h"
#include "settings/GameSettings.h"

namespace events {

FIELDS(ReturnEventPart)

int ReturnEventPart::GetCurrentEventDay() const {
    const auto& settings = core::Settings::Get<settings::GameSettings>();
    const bool knowsTime = settings.IsTest() || account::ReliableTimeUtility::CheckRelevantTime(
                                                    settings.serverRelevantTimeForRewardDays);
    return knowsTime ? std::max(Days::OfReturnWindow(EventItem->StartDate()), 0) : 0;
}

std::int64_t ReturnEventPart::GetSecondsToDay(int day) const {
    return Days::StartOfReturnWindow(EventItem->StartDate(), day) - EventItem::GetCurrentTime();
}

void ReturnEventPart::OnInit() {
    account::GameServer::Instance().OnSignOfLife.Add(this, &ReturnEventPart::Offer);
    Offer();
}

void ReturnEventPart::OnDisable() {
    account::GameServer::Instance().OnSignOfLife.RemoveAll(this);
}

// Once on each day that brings something, and at each start while something waits.
void ReturnEventPart::Offer() {
    const auto* gifts = EventItem->GetPart<RewardPart>();
    if (!gifts || !core::Whereabouts::IsInPark() || !EventItem->IsAvailable()) {
        return;
    }
    lastDay = std::max(lastDay, GetCurrentEventDay());
    if (offeredDay < lastDay && gifts->FindDue(lastDay) >= 0) {
        offeredDay = lastDay;
        // All parts are ready by then.
        core::InvokeHelper::Invoke(engine::IfAlive(EventItem.Get(), &CompositeEventItem::ShowPopup),
                                   0.1f);
    }
}

// What the player has found there is his, also when he left it for later. Who wasn't there at all
// has found nothing.
void ReturnEventPart::EndEvent() {
    auto* gifts = EventItem->GetPart<RewardPart>();
    if (gifts && EventItem->IsStarted()) {
        gifts->PayOut(lastDay);
    }
}

}  // namespace events
