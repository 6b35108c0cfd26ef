/*
 * Decides when records are saved and sent. Elapsed time and scene changes both lead to MakeRound,
 * which finishes the growing packs and sends only while the game server is online. Pausing and
 * quitting lead to Leave, which saves and then waits for the disk.
 */
#include "statistics/packs/PublisherHandler.h"

#include "account/GameServer.h"
#include "analytics/AnalyticsController.h"
#include "engine/base/Preferences.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "game/Place.h"

namespace statistics {

void PublisherHandler::WhenCreated() {
    engine::World::Current().KeepAcrossScenes(Object());
    analytics::AnalyticsController::AddHandler(this);
}

void PublisherHandler::OnStart() {
    Open();
    // Set after Open, because timed rounds and Leave use the storage from here on.
    isStarted = true;
    LogEnable = engine::Preferences::GetWhole(LogsKey) == 1;
    game::Place::Changed.Add(
        this, [this](std::string previous, std::string now) { OnSceneChanged(previous, now); });
}

void PublisherHandler::OnUpdate() {
    m_Time += engine::Time::RealDelta();
    if (isStarted && m_Time >= UpdateTime()) {
        MakeRound();
    }
}

void PublisherHandler::OnSceneChanged(const std::string&, const std::string&) {
    MakeRound();
}

void PublisherHandler::MakeRound() {
    // A scene change also restarts the wait for the next timed round.
    m_Time = 0;
    SaveEvents();
    if (account::GameServer::Instance().IsOnline()) {
        SendEvents();
    }
}

void PublisherHandler::OnPause(bool paused) {
    if (paused) {
        Leave();
    }
}

void PublisherHandler::Leave() {
    if (isStarted) {
        SaveEvents();
        Storage().Finish();
    }
}

}  // namespace statistics
