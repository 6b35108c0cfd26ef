#include "analytics/AnalyticsController.h"

#include <algorithm>

#include "game/settings/ResourceManager.h"

namespace analytics {

FIELDS(AnalyticsController)

void AnalyticsController::Init() {
    engine::World::Current().KeepAcrossScenes(Object());
    Disable = game::ResourceManager::GetAnalyticsSettings().Disable();
}

void AnalyticsController::AddHandler(IAnalyticsHandler* handler) {
    std::vector<engine::Ref<IAnalyticsHandler>>& handlers = CreateInstance(true).handlers;
    if (std::find(handlers.begin(), handlers.end(), handler) == handlers.end()) {
        handlers.emplace_back(handler);
    }
}

// The others keep their places: one of them may be called right now.
void AnalyticsController::RemoveHandler(IAnalyticsHandler* handler) {
    for (std::size_t i = 0; HasInstance() && i < Instance()->handlers.size(); ++i) {
        if (Instance()->handlers[i] == handler) {
            Instance()->handlers[i] = nullptr;
        }
    }
}

void AnalyticsController::WhenQuitting() {
    Call(&IBaseAnalyticsHandler::OnQuit);
    MonoSingleton::WhenQuitting();
}

}  // namespace analytics
