#include "game/save/TrackerData.h"

#include <algorithm>
#include <utility>

#include "analytics/AnalyticsController.h"
#include "analytics/Handlers.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/Clock.h"
#include "engine/scene/Time.h"
#include "game/GameSteps.h"
#include "game/save/SavePart.h"

namespace game {

using analytics::AnalyticsController;
using core::DateTimeUtils;

FIELDS(TrackerClientDTO, i, v, n, a, ua)
FIELDS(STracker, ip, adsWatched, firstEntryTime, days, sessionsCount, purchases, logins, pci)
FIELDS(TrackerData, lastSessionData, adjustStats, events)

static const SavePart<TrackerData> adjustData("adjustData");

bool TrackerData::IsEventTracked(const std::string& key) const {
    return std::ranges::find(events, key) != events.end();
}

void TrackerData::AddEvent(const std::string& key) {
    core::InvokeHelper::Invoke(
        [key] {
            if (auto& data = Saved<TrackerData>(); !data.IsEventTracked(key)) {
                data.events.push_back(key);
            }
        },
        0);
}

void TrackerData::AddSession() {
    ++adjustStats.sessionsCount;
    adjustStats.days = static_cast<int>(
        (DateTimeUtils::GetCurrentTime() - adjustStats.firstEntryTime) / engine::Clock::Day);
}

void TrackerData::Apply() {
    if (adjustStats.firstEntryTime == 0) {
        adjustStats.firstEntryTime = DateTimeUtils::GetCurrentTime();
    }
    AnalyticsController::Call(&analytics::ITrackerDataHandler::SetData, adjustStats);
}

// --- how long the player was there

static const PauseStep storeSessionLength(GamePause::StoreSessionLength, [] {
    Saved<TrackerData>().lastSessionData = static_cast<int>(engine::Time::Now());
});

static const StartStep reportLastSession(GameStart::ReportLastSession, [](Start why) {
    const int seconds = std::exchange(Saved<TrackerData>().lastSessionData, 0);
    if (why == Start::First && seconds != 0) {
        AnalyticsController::Call(&analytics::ISessionHandler::SessionTime, seconds);
    }
});

}  // namespace game
