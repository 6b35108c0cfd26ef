#include "analytics/AnalyticsConstants.h"
#include "analytics/AnalyticsController.h"
#include "analytics/Handlers.h"
#include "engine/scene/Component.h"

namespace flow {

// Tells statistics that the player sees the first picture.
class TutorialStepActions : public engine::Component {
    REFLECTED(engine::Component)

    void SendAnalytics() {
        for (const char* step : {analytics::AnalyticsConstants::TUTORIAL_STEP_TUTORIAL_START,
                                 analytics::AnalyticsConstants::TUTORIAL_STEP_KORVANE_LOGO}) {
            analytics::AnalyticsController::Call(&analytics::ITutorialHandler::TutorialSequence,
                                                 step);
        }
    }
};

FIELDS(TutorialStepActions)
METHODS(TutorialStepActions, SendAnalytics)

}  // namespace flow
