#include "events/chests/ConditionalChestEventItem.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOSpecialEventProgress.h"
#include "analytics/Handlers.h"
#include "events/EventController.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "levelscreen/tasks/StandardTaskLogic.h"

namespace events {

FIELDS(ConditionalChestPart, additionalMatch3Data)
FIELDS(ConditionalChestEventItem, eventDuration)
METHODS(ConditionalChestEventItem, LaunchEvent)

// --- the chest

// More than it takes would begin another one.
void ConditionalChestPart::IncrementLevel() {
    _currentLevel = std::min(_currentLevel + 1, match3Data.step);
    SetChestState();
}

bool ConditionalChestPart::IsRewardReceived() const {
    return _currentLevel >= match3Data.step && !CanGetReward();
}

void ConditionalChestPart::FinishEvent() {
    EventController::Instance()->EndNow(*EventItem);
}

void ConditionalChestPart::Load(const EventData::SEvent& record) {
    ChestPart::Load(record);
    _currentLevel = record.progress;
}

void ConditionalChestPart::Save(EventData::SEvent& record) const {
    ChestPart::Save(record);
    record.progress = _currentLevel;
}

// --- its event

void ConditionalChestEventItem::LaunchEvent() {
    if (auto* events = EventController::Instance()) {
        events->StartLocally(id, eventDuration, 0);
    }
}

bool ConditionalChestEventItem::IsRewardReceived() const {
    const auto* part = GetPart<ConditionalChestPart>();
    return part && part->IsRewardReceived();
}

bool ConditionalChestEventItem::IsAvailable() {
    return ChestEventItem::IsAvailable() && !IsRewardReceived();
}

ChestPart* ConditionalChestEventItem::GetActiveChestPart(core::Match3Type type,
                                                         const std::string& key) const {
    return GetPart<ConditionalChestPart>([&](const ConditionalChestPart& part) {
        auto isPlayed = [&](const Match3EventData& line) {
            return line.type == type && line.key == key;
        };
        return isPlayed(part.match3Data) ||
               std::ranges::any_of(part.additionalMatch3Data, isPlayed);
    });
}

// --- in levels

// A won level counts before it shows what it pays, so that a game that ends there has saved it.
class ConditionalChestMatch3TaskLogic : public CoreTaskLogicEventPart {
    REFLECTED(CoreTaskLogicEventPart)

    ConditionalChestMatch3TaskLogic() { SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR + 1); }

    void OnInit() override {
        _chestItem = dynamic_cast<ConditionalChestEventItem*>(EventItem.Get());
    }
    bool IsLogicAvailable() const override {
        return _chestItem && _chestItem->GetPlayedChestPart();
    }

    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override {
        CoreTaskLogicEventPart::SendRewardsBeforeConvert(rewards);
        auto* part = _chestItem->GetPart<ConditionalChestPart>();
        part->IncrementLevel();
        analytics::AnalyticsController::Call(
            &analytics::ISpecialEventHandler::SpecialEventProgress,
            analytics::DTOSpecialEventProgress{.progress = part->CurrentLevel()});
    }

private:
    engine::Ref<ConditionalChestEventItem> _chestItem;
};

FIELDS(ConditionalChestMatch3TaskLogic)

}  // namespace events
