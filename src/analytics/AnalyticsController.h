#pragma once

#include <type_traits>
#include <vector>

#include "analytics/Handlers.h"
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

    // Adding one twice has no effect, removing one who isn't there neither.
    static void AddHandler(IAnalyticsHandler* handler);
    static void RemoveHandler(IAnalyticsHandler* handler);

    // Calls every handler that is a T, in the order in which they were added; those who join
    // meanwhile too. T may also be the class of a handler, to ask it for something. An exception
    // ends the round: handlers keep their failures to themselves.
    template <class T, class Action>
    static void Call(Action action);

    template <class T, class... Takes>
    static void Call(void (T::*operation)(Takes...), std::type_identity_t<Takes>... values) {
        Call<T>([&](T& handler) { (handler.*operation)(values...); });
    }

    void Init() override;
    void WhenStarted() override { Call(&IBaseAnalyticsHandler::OnStart); }
    void EachStep() override { Call(&IBaseAnalyticsHandler::OnUpdate); }
    void WhenPaused(bool paused) override { Call(&IBaseAnalyticsHandler::OnPause, paused); }
    void WhenQuitting() override;

private:
    std::vector<engine::Ref<IAnalyticsHandler>> handlers;  // null: one who has left
};

template <class T, class Action>
void AnalyticsController::Call(Action action) {
    AnalyticsController* hub = Instance();
    for (std::size_t i = 0; hub && !hub->Disable && i < hub->handlers.size(); ++i) {
        if (T* handler = dynamic_cast<T*>(hub->handlers[i].Get())) {
            action(*handler);
        }
    }
}

}  // namespace analytics
