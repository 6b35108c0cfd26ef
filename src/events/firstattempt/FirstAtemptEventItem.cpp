#include "events/firstattempt/FirstAtemptEventItem.h"

#include <algorithm>
#include <utility>

#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/parts/RewardPart.h"
#include "levelscreen/tasks/StandardTaskLogic.h"

namespace events {

FIELDS(SFirstAtemptEvent, lv)
FIELDS(FirstAtemptEventItem)

int FirstAtemptEventItem::EndOf(int box) const {
    const auto& gifts = GetPart<RewardPart>()->rewards;
    return box < 0 ? 0 : gifts[std::min<std::size_t>(box, gifts.size() - 1)].level;
}

int FirstAtemptEventItem::CurrentBox() const {
    return static_cast<int>(std::ranges::count_if(
        GetPart<RewardPart>()->rewards,
        [this](const RewardEventData& gift) { return gift.level <= Progress(); }));
}

int FirstAtemptEventItem::CurrentCount() const {
    return Progress() - EndOf(CurrentBox() - 1);
}

int FirstAtemptEventItem::GetCurrentCountByBox() const {
    return EndOf(CurrentBox()) - EndOf(CurrentBox() - 1);
}

void FirstAtemptEventItem::AddBonus(int bonus) {
    AddProgress(std::min(bonus, GetCurrentCountByBox() - CurrentCount()));
}

std::unique_ptr<EventData::SEvent> FirstAtemptEventItem::CreateNewSaveData() const {
    return std::make_unique<SFirstAtemptEvent>();
}

void FirstAtemptEventItem::Load(const EventData::SEvent& record) {
    CollectEventItem::Load(record);
    if (auto* own = dynamic_cast<const SFirstAtemptEvent*>(&record)) {
        LosingValue = own->lv;
    }
    if (Match3EventData::CountInterruptedLevel(match3Data)) {
        LosingValue = 1;
    }
}

void FirstAtemptEventItem::Save(EventData::SEvent& record) const {
    CollectEventItem::Save(record);
    dynamic_cast<SFirstAtemptEvent&>(record).lv = LosingValue;
}

// Counts the levels for it.
class FirstAtemptMatch3Logic : public CoreTaskLogicEventPart,
                               public match3::ILooseLevelEventHandler {
    REFLECTED(CoreTaskLogicEventPart)

    int firstAtemptBonus = 0;
    int nextAtemptBonus = 0;

    FirstAtemptMatch3Logic() { SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR + 1); }

    int GetBonus() const { return boxes->LosingValue != 0 ? nextAtemptBonus : firstAtemptBonus; }

    void OnInit() override { boxes = dynamic_cast<FirstAtemptEventItem*>(EventItem.Get()); }
    bool IsLogicAvailable() const override { return boxes && boxes->IsActive(); }
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override {
        CoreTaskLogicEventPart::SendRewardsBeforeConvert(rewards);
        boxes->AddBonus(GetBonus());
        boxes->LosingValue = 0;
    }
    void LooseLevel() override { boxes->LosingValue = 1; }

private:
    engine::Ref<FirstAtemptEventItem> boxes;
};

FIELDS(FirstAtemptMatch3Logic, firstAtemptBonus, nextAtemptBonus)

}  // namespace events
