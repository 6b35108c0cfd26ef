#pragma once

#include "analytics/DTOLevel.h"
#include "analytics/Handlers.h"
#include "statistics/steps/PlayerStep.h"

namespace statistics {

// Whoever tells somebody outside of the steps in his settings. Other occasions than these two he
// looks out for himself.
class StepTeller : public analytics::IEnterHandler,
                   public analytics::ILevelHandler,
                   public analytics::IIAPHandler {
public:
    void Login() override {
        TrackEvents({PlayerStep::Occasion::Start});
        TrackEvents({PlayerStep::Occasion::NewDay});
    }
    void LevelComplete(const analytics::DTOLevel& level) override {
        if (level.completed) {
            TrackEvents({PlayerStep::Occasion::LevelWon});
        }
    }

protected:
    virtual void TrackEvents(const PlayerStep::Moment& now) = 0;
};

}  // namespace statistics
