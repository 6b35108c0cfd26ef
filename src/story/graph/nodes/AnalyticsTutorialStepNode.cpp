#include "analytics/AnalyticsController.h"
#include "story/graph/ActionNode.h"

namespace story {

using analytics::AnalyticsController;
using analytics::ITutorialHandler;

// Tells the statistics that the player has come this far, also by skipping.
class AnalyticsTutorialStepNode : public InstantNode {
    REFLECTED(InstantNode)

    std::string TutorialStepID;

    void Apply() override { SendAnalytics(); }

protected:
    virtual void SendAnalytics() const {
        AnalyticsController::Call(&ITutorialHandler::TutorialSequence, TutorialStepID);
    }
};

// For statistics that count steps by numbers.
class AnalyticsTutorialStepIntNode : public AnalyticsTutorialStepNode {
    REFLECTED(AnalyticsTutorialStepNode)

protected:
    void SendAnalytics() const override {
        AnalyticsController::Call(&ITutorialHandler::TutorialSequenceInt, TutorialStepID);
    }
};

FIELDS(AnalyticsTutorialStepNode, TutorialStepID)
FIELDS(AnalyticsTutorialStepIntNode)

}  // namespace story
