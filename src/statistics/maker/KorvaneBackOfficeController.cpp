/*
 * Events pass through here on their way to the SDK. Send hands each one to WhenKnown, which runs
 * it at once if the player is known and nothing is waiting, and otherwise queues it for OnUpdate
 * to send in order. The log gets its text straight away, even for an event that still waits.
 */
#include "statistics/maker/KorvaneBackOfficeController.h"

#include "analytics/AnalyticsController.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/scene/World.h"
#include "sdk/core/CoreInteractor.h"
#include "sdk/core/CoreSDK.h"

namespace statistics {

FIELDS(KorvaneBackOfficeController)

void KorvaneBackOfficeController::WhenCreated() {
    engine::World::Current().KeepAcrossScenes(Object());
    analytics::AnalyticsController::AddHandler(this);
    // Read once, so a change of the preference counts only when the component is next created.
    LogEnable = engine::Preferences::GetWhole(LogsKey) == 1;
}

void KorvaneBackOfficeController::Send(const MakerEvent& event) {
    WhenKnown([event] { sdk::CoreSDK::SendEvent(event.name, event.params); });
    LogParams(event.name, event.params);
}

// Nor is he while he changes his account.
static bool IsPlayerKnown() {
    return !sdk::CoreSDK::GetCurrentToken().empty() && !sdk::CoreInteractor::IsEventsBlocked();
}

void KorvaneBackOfficeController::WhenKnown(std::function<void()> send) {
    constexpr std::size_t Most = 1000;  // of a player who never has a connection
    // While older events wait, a new one goes behind them even if the player is known by now,
    // which keeps the order.
    if (waiting.empty() && IsPlayerKnown()) {
        send();
        return;
    }
    waiting.push_back(std::move(send));
    // The 1001st pushes out the oldest.
    if (waiting.size() > Most) {
        waiting.pop_front();
    }
}

void KorvaneBackOfficeController::OnUpdate() {
    if (!waiting.empty() && IsPlayerKnown()) {
        // The queue is emptied before the first call, so a send that queues something new doesn't
        // change the list being walked.
        for (const std::function<void()>& send : std::exchange(waiting, {})) {
            send();
        }
    }
}

void KorvaneBackOfficeController::LogParams(const std::string& name,
                                            const sdk::CustomParams& params) const {
    if (!LogEnable) {
        return;
    }
    std::string text;
    const auto add = [&text](const auto& map) {
        for (const auto& [key, value] : map) {
            text += engine::Format("{0}:{1}\n", key, value);
        }
    };
    add(params.MapLong());
    add(params.MapDouble());
    add(params.MapString());
    engine::Log::Info("[BackOffice] {0}:\n{1}", name, text);
}

}  // namespace statistics
