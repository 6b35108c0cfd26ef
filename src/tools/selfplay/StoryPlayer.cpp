#include "tools/selfplay/StoryPlayer.h"

#include "core/util/Settings.h"
#include "game/Purse.h"
#include "journal/quests/UIQuestTab.h"
#include "settings/GameSettings.h"
#include "story/quests/QuestSystem.h"

namespace tools {

using story::Quest;

static bool CanBeHad(const Quest& quest) {
    if (quest.Id == core::Settings::Get<settings::GameSettings>().maxQuest) {
        return false;
    }
    return quest.IsReady() || (quest.Status == Quest::State::Available &&
                               quest.PriceStars <= game::Purse::Instance()->GetStars());
}

bool StoryPlayer::HasQuest() {
    for (const Quest* quest : story::QuestSystem::Instance()->AllQuests()) {
        if (CanBeHad(*quest)) {
            return true;
        }
    }
    return false;
}

bool StoryPlayer::PressQuest(journal::UIQuestJournalWindow& window) {
    auto* tab = dynamic_cast<journal::UIQuestTab*>(window.TabGroup().GetTab("Quests"));
    if (!tab) {
        return false;
    }
    for (journal::UIQuestJournal* page : tab->questJournals) {
        for (auto* group : journal::UIQuestsContainer::GetCurrentDayQuestGroups()) {
            auto* row = page->questsContainer->GetQuestElement(group->Id);
            if (row && CanBeHad(*row->Origin())) {
                row->OnZeroButtonClick();
                return true;
            }
        }
    }
    return false;
}

}  // namespace tools
