#include "events/calendar/DailyRewardEventPart.h"

#include <algorithm>

#include "account/GameServer.h"
#include "account/ReliableTimeUtility.h"
#include "core/util/InvokeHelper.h"
#include "core/util/Settings.h"
#include "core/util/Whereabouts.h"
#include "engine/base/Clock.h"
#include "engine/base/IfAlive.h"
#include "events/CompositeEventItem.h"
#include "events/Days.h"
#include "events/HandOut.h"
#include "events/parts/EndlessRewardPart.h"
#include "game/products/Present.h"
#include "game/save/StorageController.h"
#include "rewards/ProductViews.h"
#include "settings/GameSettings.h"
#include "social/RequestsManager.h"

namespace events {

FIELDS(DailyRewardEventPart, cycleDays)

EndlessRewardPart& DailyRewardEventPart::Gifts() const {
    return *EventItem->GetPart<EndlessRewardPart>();
}

// --- when there is a page

// Before the server has told the time at the start, too: else the first page came today, and when
// the time is known, the second.
bool DailyRewardEventPart::KnowsTime() {
    const auto& settings = core::Settings::Get<settings::GameSettings>();
    return settings.IsTest() || account::ReliableTimeUtility::CheckRelevantTime(
                                    settings.serverRelevantTimeForRewardDays);
}

// West of Greenwich an event may begin on the evening before its date.
int DailyRewardEventPart::GetCurrentEventDay() const {
    return std::max(Days::OfCalendar(EventItem->StartDate()), 0);
}

int DailyRewardEventPart::GetAvailableReward() const {
    const int today = GetCurrentEventDay();
    const int last = Gifts().LastSavedReward();
    // Not on another day, but on a later one: who travels westwards has the same day twice.
    const bool isNext = IsReceived(0) && today > lastRewardDay;
    const int next = isNext ? last + 1 : last;
    const bool isTest = core::Settings::Get<settings::GameSettings>().IsTest();
    return isTest ? next : std::min(next, std::max(today, last));  // testers needn't wait
}

bool DailyRewardEventPart::HasPage() const {
    return !IsReceived(GetAvailableReward());
}

bool DailyRewardEventPart::IsWaiting() const {
    return KnowsTime() && HasPage();
}

bool DailyRewardEventPart::NeedsConnection() const {
    return !KnowsTime() && HasPage();
}

std::int64_t DailyRewardEventPart::GetSecondsToNextReward() const {
    return IsWaiting() ? 0 : Days::LeftOfCalendar();
}

std::int64_t DailyRewardEventPart::MostPages() const {
    const std::int64_t today = GetAvailableReward() + 1;
    const std::int64_t afterMidnight = EventItem->GetSecondsLeft() - Days::LeftOfCalendar();
    return afterMidnight < 0 ? today : today + 1 + afterMidnight / engine::Clock::Day;
}

// --- it is shown by itself, once a day

void DailyRewardEventPart::OnInit() {
    account::GameServer::Instance().OnSignOfLife.Add(this, &DailyRewardEventPart::Offer);
    Offer();
}

void DailyRewardEventPart::OnDisable() {
    account::GameServer::Instance().OnSignOfLife.RemoveAll(this);
}

void DailyRewardEventPart::Offer() {
    const int today = GetCurrentEventDay();
    if (offeredDay != today && core::Whereabouts::IsInPark() && EventItem->IsAvailable() &&
        IsWaiting()) {
        offeredDay = today;
        // All parts are ready by then.
        core::InvokeHelper::Invoke(engine::IfAlive(EventItem.Get(), &CompositeEventItem::ShowPopup),
                                   0.1f);
    }
}

// --- what it brings

bool DailyRewardEventPart::IsReceived(int page) const {
    return Gifts().IsReceived(page);
}

game::ProductsPack& DailyRewardEventPart::PackOf(int page) const {
    std::vector<RewardEventData>& pages = Gifts().rewards;
    const int last = static_cast<int>(pages.size()) - 1;
    if (page >= last) {
        const int inRow = page % cycleDays;
        page = inRow == cycleDays - 1 ? last : last - cycleDays + inRow;
    }
    return pages[page].pack;
}

std::function<void()> DailyRewardEventPart::Mark() {
    return [this, page = GetAvailableReward()] {
        lastRewardDay = GetCurrentEventDay();
        Gifts().ReceivedReward(page);
    };
}

void DailyRewardEventPart::TakeFrom(engine::SceneObject& place) {
    if (!HasPage()) {
        return;
    }
    game::ProductsPack& pack = PackOf(GetAvailableReward());
    Mark()();
    for (game::Product& product : game::Present::Of(pack.Products())) {
        if (!social::RequestsManager::Keep(product)) {
            rewards::ProductViews::Give(product, rewards::ProductViews::Make(product, place));
        }
    }
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

void DailyRewardEventPart::SetTaken(int pages, int lastDay) {
    Gifts().SetReceived(pages);
    lastRewardDay = lastDay;
    EventItem->OnUpdateEvent();
}

// The player was there in time, and may be looking at it.
void DailyRewardEventPart::EndEvent() {
    if (offeredDay >= 0 && IsWaiting()) {
        HandOut::Give(PackOf(GetAvailableReward()), Mark(), {});
    }
}

}  // namespace events
