#include "analytics/AnalyticsController.h"

#include "settings/ResourceManager.h"

namespace analytics {

FIELDS(AnalyticsController)

void AnalyticsController::Init() {
    engine::World::Current().KeepAcrossScenes(Object());
    Disable = settings::ResourceManager::GetAnalyticsSettings().Disable();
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
    Call(&IBaseAnalyticsHandler::OnQuit);
    MonoSingleton::WhenQuitting();
}

}  // namespace analytics
