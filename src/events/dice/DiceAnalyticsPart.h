#pragma once

#include "events/dice/DiceEventPart.h"

namespace events {

// Tells statistics how rolls go. What letterboxes hold the products themselves report.
class DiceAnalyticsPart : public EventPart {
    REFLECTED(EventPart)

    void OnInit() override {}
    void SendSpendRollAnalytics(const DiceBet& paid) const;
    // At each start that he passes, and where he stops.
    void SendAfterRollAnalyticsData(const RollData& roll) const;

private:
    void SendPoints(const char* forWhat, int points) const;
    void SendStage(const RollData& roll, int stage, int loop, int points) const;
};

}  // namespace events
