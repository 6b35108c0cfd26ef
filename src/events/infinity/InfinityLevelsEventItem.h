#pragma once

#include "events/SpecialEventItem.h"
#include "match3/levels/conditions/LevelCondition.h"

namespace events {

struct SInfinityEvent : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    std::vector<match3::LevelBlock> levelBlocks;
};

// Levels without end. It remembers what was drawn for each line of its InfinityLevelEventParts, and
// whoever has won all other levels is led to its window.
class InfinityLevelsEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    match3::LevelBlock& GetBlock(core::Match3Type type, const std::string& key);

    void Init() override;
    void EndEvent() override;
    void Clear() override;
    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    std::vector<match3::LevelBlock> levelBlocks;
};

}  // namespace events
