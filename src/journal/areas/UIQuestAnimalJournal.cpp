#include "journal/areas/UIQuestAnimalJournal.h"

#include "rewards/UIRewardTooltipPopup.h"
#include "story/quests/BaseQuestPack.h"

namespace journal {

FIELDS(UIQuestAnimalJournal, dailyQuestProgress, present)
METHODS(UIQuestAnimalJournal, OnPresentClick)
FIELDS(UIAnimalQuestsContainer)

story::BaseQuestPack* UIQuestAnimalJournal::GetCurrentPack() const {
    return AnimalArea ? AnimalArea->questPack : nullptr;
}

void UIQuestAnimalJournal::UpdateQuests() {
    UIQuestJournal::UpdateQuests();
    story::BaseQuestPack* pack = GetCurrentPack();
    dailyQuestProgress->Object().SetActive(pack != nullptr);
    if (pack) {
        const int done = pack->GetCompletedQuestsCount();
        dailyQuestProgress->ShowAt(pack->GetTotalQuestsCount(), done);
    }
}

void UIQuestAnimalJournal::OnPresentClick() {
    for (auto& [id, group] : GetCurrentPack()->QuestGroups) {
        rewards::UIRewardTooltipPopup::Show(group.GetRewardPack(), *present);
    }
}

std::vector<story::QuestGroup*> UIAnimalQuestsContainer::GetAvailableQuestGroups() const {
    story::BaseQuestPack* pack = Object().FindAbove<UIQuestAnimalJournal>()->GetCurrentPack();
    return pack ? pack->GetAvailableQuestGroups() : std::vector<story::QuestGroup*>();
}

}  // namespace journal
