#include "journal/quests/UIQuestTab.h"

namespace journal {

FIELDS(UIQuestTab, id, questJournals)

void UIQuestTab::UpdateTab() {
    for (UIQuestJournal* page : questJournals) {
        page->UpdateQuests();
    }
}

}  // namespace journal
