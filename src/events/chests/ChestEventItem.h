#pragma once

#include "events/SpecialEventItem.h"
#include "events/chests/ChestPart.h"

namespace events {

// An event whose chests fill with won levels: a ChestPart for each line of them.
class ChestEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    // That which the levels of a line fill; null when there is none.
    virtual ChestPart* GetActiveChestPart(core::Match3Type type, const std::string& key) const;
    ChestPart* GetPlayedChestPart() const;  // by the level that is played
    virtual void SetChestState(core::Match3Type type, const std::string& key);

    void ShowNotificationItem() override;  // it may have no icon
    std::string Badge() const override;    // how many are full
    void UpdateEvent() override;
    void EndEvent() override;
    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
};

}  // namespace events
