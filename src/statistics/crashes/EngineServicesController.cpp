#include "analytics/AnalyticsController.h"
#include "engine/base/Log.h"
#include "engine/scene/Component.h"
#include "statistics/crashes/EngineServices.h"

namespace statistics {

// Whose crash it was, for the phone's own reports.
class EngineServicesController : public engine::Component, public analytics::IEnterHandler {
    REFLECTED(engine::Component)
    static constexpr const char* USER_ID_KEY = "userid";

    void WhenCreated() override { analytics::AnalyticsController::AddHandler(this); }
    void SetUserID(const std::string& userID) override {
        engine::Log::Info("EngineServicesController: SetUserID");
        if (EngineServices::SetUserMetadata) {
            EngineServices::SetUserMetadata(USER_ID_KEY, userID);
        }
    }
};

FIELDS(EngineServicesController)

}  // namespace statistics
