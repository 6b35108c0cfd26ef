/*
 * Keeps one controller across scenes and registers the handlers that reports go to. Adding a
 * handler may create the controller; removing one doesn't.
 */
#include "analytics/AnalyticsController.h"

#include "core/util/Settings.h"
#include "engine/scene/World.h"
#include "settings/AnalyticsSettings.h"

namespace analytics {

FIELDS(AnalyticsController)

void AnalyticsController::Init() {
    engine::World::Current().KeepAcrossScenes(Object());
    Disable = core::Settings::Get<settings::AnalyticsSettings>().Disable();
}

void AnalyticsController::AddHandler(IAnalyticsHandler* handler) {
    CreateInstance(true).handlers.Add(handler);
}

void AnalyticsController::RemoveHandler(IAnalyticsHandler* handler) {
    if (HasInstance()) {
        Instance()->handlers.Remove(handler);
    }
}

void AnalyticsController::WhenQuitting() {
    // Call() needs the instance, so handlers are told before the base class quits.
    Call(&IBaseAnalyticsHandler::OnQuit);
    MonoSingleton::WhenQuitting();
}

}  // namespace analytics
