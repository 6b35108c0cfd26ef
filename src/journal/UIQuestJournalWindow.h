#pragma once

#include "core/localization/Language.h"
#include "journal/UIBaseJournalHelper.h"
#include "journal/UIBaseJournalWindow.h"
#include "ui/toolkit/TabGroup.h"

namespace journal {

// The player's book: what there is to do, and what else the park has. Each page is an ITab in a
// file of its own: a component on the root of parts/JournalNAME.scene, named below "pages" of the
// window's file, with its JournalTab at the same place of the row "tabs".
class UIQuestJournalWindow : public UIBaseJournalWindow, public core::ILocalize {
    REFLECTED(UIBaseJournalWindow)
    static constexpr const char* File = "Journal";

    engine::Ref<ui::TabGroup> tabGroup;
    engine::Refs<UIBaseJournalHelper> _questsHelpers;

    ui::TabGroup& TabGroup() const { return *tabGroup; }

    void OpenWindow() override;
    void OnLanguageSwitch() override;

    // A tap on the tab of a page that can't be opened yet says when it will be.
    void OpenComingSoonPopup(const std::string& tabId);

    void ShowHints();  // on a page that has changed

protected:
    void CreateWindow() override;

private:
    void TurnToAvailablePage();

    bool init = false;
};

}  // namespace journal
