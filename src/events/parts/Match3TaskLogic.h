#pragma once

#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/parts/Match3EventData.h"

namespace events {

// Counts the levels that are won on some lines while its event runs.
class Match3TaskLogic : public CoreTaskLogicEventPart, public ISavePart {
    REFLECTED(CoreTaskLogicEventPart)

    std::vector<Match3EventData> match3Data;
    int maxProgress = 0;   // then it stops
    int progressStep = 1;  // for each won level

    int Progress = 0;

    void OnInit() override {}
    bool IsLogicAvailable() const override { return Match3EventData::HavePlayedLevel(match3Data); }
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override;
    void Load(const EventData::SEvent& record) override { Progress = record.progress; }
    void Save(EventData::SEvent& record) const override { record.progress = Progress; }
};

}  // namespace events
