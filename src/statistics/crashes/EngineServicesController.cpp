/*
 * Passes two pieces of analytics on to the phone's own reports: the user's id as metadata, and a
 * good answer to the question for a rating as an event. It hears of them only after it has added
 * itself as a handler. Both targets are functions that a build may leave unset, and then the news
 * goes no further.
 */
#include "analytics/AnalyticsController.h"
#include "analytics/AnalyticsWords.h"
#include "analytics/DTORateApp.h"
#include "engine/base/Log.h"
#include "engine/scene/Component.h"
#include "statistics/crashes/EngineServices.h"

namespace statistics {

// Tells the phone's own reports whose crash it was, and who was asked to rate the game and did.
class EngineServicesController : public engine::Component,
                                 public analytics::IEnterHandler,
                                 public analytics::ISocialHandler {
    REFLECTED(engine::Component)
    static constexpr const char* USER_ID_KEY = "userid";

    void WhenCreated() override { analytics::AnalyticsController::AddHandler(this); }
    void SetUserID(const std::string& userID) override {
        engine::Log::Info("EngineServicesController: SetUserID");
        // An empty std::function throws when it is called, so both are tested before use.
        if (EngineServices::SetUserMetadata) {
            EngineServices::SetUserMetadata(USER_ID_KEY, userID);
        }
    }
    void RateApp(const analytics::DTORateApp& rating) override {
        using analytics::AnalyticsWords;
        const bool wasAsked = rating.screenSource == AnalyticsWords::RATE_US_SCREEN_SOURCE;
        // A value of 1 from another screen is not reported, nor is another value from this one.
        if (wasAsked && rating.value == 1 && EngineServices::LogEvent) {
            EngineServices::LogEvent(AnalyticsWords::RATE_US_POSITIVE);
        }
    }
};

FIELDS(EngineServicesController)

}  // namespace statistics
