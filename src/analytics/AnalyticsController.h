#pragma once

#include <type_traits>

#include "analytics/Handlers.h"
#include "core/util/HandlerList.h"
#include "core/util/MonoSingleton.h"

namespace analytics {

// Hands on what the player does to whoever keeps account of it. Features never know who does:
//
//     AnalyticsController::Call(&ILevelHandler::LevelOpened, level);
//
// What is reported while nobody listens is lost.
class AnalyticsController : public core::MonoSingleton<AnalyticsController> {
    REFLECTED(core::MonoSingleton<AnalyticsController>)

    bool Disable = false;  // as the settings said when the first handler came
    // What is done meanwhile isn't the player's, so it isn't reported.
    static inline bool (*isSilent)() = [] { return false; };

    static void AddHandler(IAnalyticsHandler* handler);
    static void RemoveHandler(IAnalyticsHandler* handler);

    // T may also be the class of a handler, to ask it for something. What a handler throws is said
    // in the log, and the others are called: accounts mustn't disturb the game.
    template <class T, class Action>
    static void Call(Action action);

    template <class T, class... Takes>
    static void Call(void (T::*operation)(Takes...), std::type_identity_t<Takes>... values) {
        constexpr bool IsReport = !std::is_same_v<T, IBaseAnalyticsHandler>;
        if (!IsReport || !isSilent()) {
            Call<T>([&](T& handler) { (handler.*operation)(values...); });
        }
    }

    void Init() override;
    void WhenStarted() override { Call(&IBaseAnalyticsHandler::OnStart); }
    void EachStep() override { Call(&IBaseAnalyticsHandler::OnUpdate); }
    void WhenPaused(bool paused) override { Call(&IBaseAnalyticsHandler::OnPause, paused); }
    void WhenQuitting() override;

private:
    core::HandlerList<IAnalyticsHandler> handlers;
};

template <class T, class Action>
void AnalyticsController::Call(Action action) {
    if (HasInstance() && !Instance()->Disable) {
        Instance()->handlers.template Call<T>([&action](T& handler) {
            try {
                action(handler);
            } catch (...) {
                engine::ReportFaultOfListener(dynamic_cast<const engine::Referable*>(&handler));
            }
        });
    }
}

}  // namespace analytics
