#include "events/chests/ChestEventItem.h"

#include <algorithm>

#include "events/parts/CoreTaskLogicEventPart.h"
#include "levelscreen/tasks/StandardTaskLogic.h"
#include "match3/levels/choice/LevelLoadController.h"

namespace events {

FIELDS(ChestEventItem)

ChestPart* ChestEventItem::GetActiveChestPart(core::Match3Type type, const std::string& key) const {
    return GetPart<ChestPart>([&](const ChestPart& part) {
        return part.match3Data.type == type && part.match3Data.key == key;
    });
}

ChestPart* ChestEventItem::GetPlayedChestPart() const {
    return GetActiveChestPart(match3::LevelLoadController::Match3Type,
                              match3::LevelLoadController::LevelKey);
}

void ChestEventItem::SetChestState(core::Match3Type type, const std::string& key) {
    if (ChestPart* part = GetActiveChestPart(type, key)) {
        part->SetChestState();
    }
}

void ChestEventItem::ShowNotificationItem() {
    if (notificationObject) {
        SpecialEventItem::ShowNotificationItem();
    }
}

std::string ChestEventItem::Badge() const {
    const auto full = std::ranges::count_if(
        GetParts<ChestPart>(), [](const ChestPart* part) { return part->CanGetReward(); });
    return full > 0 ? std::to_string(full) : "";
}

// The game may have ended before the level that filled it had told so.
void ChestEventItem::UpdateEvent() {
    SpecialEventItem::UpdateEvent();
    for (ChestPart* part : GetParts<ChestPart>()) {
        part->SetChestState();
        if (part->CanGetReward()) {
            part->PlayCutscene();
        }
    }
}

// A full one is the player's, also when he hasn't opened it. Where the event never began, nothing
// says which won levels would have counted.
void ChestEventItem::EndEvent() {
    SpecialEventItem::EndEvent();
    if (!IsStarted()) {
        return;
    }
    for (ChestPart* part : GetParts<ChestPart>()) {
        for (part->SetChestState(); part->CanGetReward();) {
            part->ShowReward();
        }
    }
}

std::unique_ptr<EventData::SEvent> ChestEventItem::CreateNewSaveData() const {
    return std::make_unique<SChestEvent>();
}

// --- in levels

// Tells the chest of its line that a level was won. The level's own rules, which come first, have
// counted it by then.
class ChestMatch3TaskLogic : public CoreTaskLogicEventPart {
    REFLECTED(CoreTaskLogicEventPart)

    ChestMatch3TaskLogic() { SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR + 1); }

    void OnInit() override { m_ChestItem = dynamic_cast<ChestEventItem*>(EventItem.Get()); }
    bool IsLogicAvailable() const override {
        return m_ChestItem && m_ChestItem->GetPlayedChestPart();
    }
    void CompleteLevel() override {
        CoreTaskLogicEventPart::CompleteLevel();
        m_ChestItem->SetChestState(match3::LevelLoadController::Match3Type,
                                   match3::LevelLoadController::LevelKey);
    }

private:
    engine::Ref<ChestEventItem> m_ChestItem;
};

FIELDS(ChestMatch3TaskLogic)

}  // namespace events
