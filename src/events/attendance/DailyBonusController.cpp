#include "events/attendance/DailyBonusController.h"

#include "account/GameServer.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTODailyBonus.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "core/util/Whereabouts.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Log.h"
#include "engine/data/FieldText.h"
#include "events/Days.h"
#include "events/attendance/UIDailyBonusPopup.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "game/save/StorageController.h"
#include "settings/DailyBonusSettings.h"
#include "settings/GameSettings.h"
#include "settings/GeneralSettings.h"
#include "story/graph/ActionManagerExtention.h"
#include "ui/windows/UIMainController.h"

namespace events {

using account::GameServer;
using story::ActionManager;

FIELDS(DailyBonusController)

static const game::StartStep createDailyBonus(game::GameStart::CreateDailyBonus, [](game::Start) {
    DailyBonusController::CreateInstance(true);
});

static const game::ParkShownStep refreshDailyBonus(game::ParkShown::RefreshDailyBonus, [] {
    if (DailyBonusController::Settings().newDailyBonus) {
        DailyBonusController::Instance()->Follow();
    }
});

const settings::DailyBonusSettings& DailyBonusController::Settings() {
    return core::Settings::Get<settings::DailyBonusSettings>();
}

UIDailyBonusPopup* DailyBonusController::Popup() {
    return ui::Window<UIDailyBonusPopup>();
}

// --- when to look

void DailyBonusController::Follow() {
    GameServer::Instance().OnSignOfLife.RemoveAll(this);
    GameServer::Instance().OnSignOfLife.Add(this, &DailyBonusController::LookAgain);
    if (!ActionManager::Plays()) {
        RefreshBonusSystem();
    }
}

void DailyBonusController::LookAgain() {
    if (!IsDue() && core::Whereabouts::IsInPark() && !game::Place::IsAway() &&
        !ActionManager::Plays()) {
        RefreshBonusSystem();
    }
}

// --- what day it is

bool DailyBonusController::CheckServer(std::int64_t& serverTime) {
    using enum net::GameServerTimerStatus;
    const net::GameServerTimerResult told = GameServer::Instance().GetServerTime();
    serverTime = told.value;
    if (told.status != Reliable && core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
        engine::Log::Info("GameServerTimerStatus: {0}",
                          told.status == NotConnected ? "NotConnected" : "NotReliable");
    }
    return told.status == Reliable;
}

bool DailyBonusController::IsLocalSystemActivated() {
    return Settings().activateLocalBonusSystem &&
           core::Settings::Get<settings::GameSettings>().IsTest();
}

bool DailyBonusController::RefreshBonusSystem() {
    if (game::LevelLines::Instance()->GetMatch3Level() < Settings().minimalLevel) {
        return false;
    }
    std::int64_t now = 0;
    const bool isTold = CheckServer(now);
    if (IsLocalSystemActivated()) {
        now = core::DateTimeUtils::GetCurrentTime();
    }
    m_now = now;
    m_newTime = events::Days::LocalMidnight(now);
    // Not by a clock that may be wrong: one that is a year ahead would cost a year of gifts.
    if (lastTime == 0 && isTold) {
        lastTime = m_newTime;
        game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    }
    Days = lastTime == 0 ? 0 : events::Days::SinceVisit(lastTime, now);
    if (!isTold) {
        return false;
    }
    if (Days < 1) {
        Received.reset();
        return true;
    }
    if (day > Settings().circleSize || (HasMissedADay() && day != 0)) {
        RestartCircle();
    }
    ReceiveBonus();
    return true;
}

// By the calendar of where he is now, a traveller may have been there yesterday.
bool DailyBonusController::HasMissedADay() const {
    return Days > 1 && events::Days::SinceVisit(events::Days::LocalMidnight(takenAt), m_now) > 1;
}

void DailyBonusController::RestartCircle() {
    day = 1;
    index.clear();
}

// --- the gift

void DailyBonusController::ReceiveBonus() {
    if (day == 0) {
        TryShowCutscene();
        return;
    }
    Received = false;
    UIDailyBonusPopup* popup = Popup();
    if (popup && popup->IsWindowCompletelyClosed()) {
        popup->OpenWindowInQueue();
    }
}

// The scene opens the window.
bool DailyBonusController::TryShowCutscene() {
    ActionManager* scenes = ActionManager::Instance();
    if (!scenes ||
        !story::ActionManagerExtention::ReadFromScriptableObject(
            *scenes, Settings().cutsceneName, nullptr, ActionManager::Clear::No) ||
        !scenes->DoStart()) {
        return false;
    }
    day = 1;
    Received = false;
    return true;
}

void DailyBonusController::ApplyReward(int drawn) {
    if (!IsDue()) {
        return;
    }
    analytics::AnalyticsController::Call(
        &analytics::IEnterHandler::DailyBonus,
        {.day = day, .levelId = game::LevelLines::Instance()->GetMatch3Level()});
    index.push_back(drawn);
    lastTime = m_newTime;
    takenAt = m_now;
    ++day;
    Received = true;
    onBonusReceived();
}

}  // namespace events
