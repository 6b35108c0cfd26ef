#pragma once

#include "events/chests/ChestEventItem.h"

namespace events {

// A chest that counts the levels won since its event began, and is opened once.
class ConditionalChestPart : public ChestPart {
    REFLECTED(ChestPart)

    std::vector<Match3EventData> additionalMatch3Data;  // more lines that count

    int CurrentLevel() const override { return _currentLevel; }
    void IncrementLevel();
    bool IsRewardReceived() const;
    void FinishEvent();

    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    int _currentLevel = 0;
};

// An event that asks for some won levels within a time of its own. An EventStarter sets it off:
//
//     - RunnerPart launchEventDuration 604800, launchEvent LostProperty.LaunchEvent
class ConditionalChestEventItem : public ChestEventItem {
    REFLECTED(ChestEventItem)

    std::int64_t eventDuration = 0;  // seconds

    void LaunchEvent();

    bool IsAvailable() override;
    bool IsRewardReceived() const;
    ChestPart* GetActiveChestPart(core::Match3Type type, const std::string& key) const override;
};

}  // namespace events
