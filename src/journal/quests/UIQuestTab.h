#pragma once

#include "journal/quests/UIQuestJournal.h"
#include "ui/toolkit/ITab.h"

namespace journal {

// The journal's page of what there is to do today.
class UIQuestTab : public engine::Component, public ui::ITab {
    REFLECTED(engine::Component)

    engine::Refs<UIQuestJournal> questJournals;

    void OpenTab() override { Object().SetActive(true); }
    void CloseTab() override { Object().SetActive(false); }
    void UpdateTab() override;
};

}  // namespace journal
