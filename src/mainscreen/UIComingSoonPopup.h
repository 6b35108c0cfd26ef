#pragma once

#include "engine/canvas/Label.h"
#include "match3/boosters/BoosterType.h"
#include "ui/windows/UIBaseWindow.h"

namespace mainscreen {

// Says that something comes later, and goes by itself:
//
//     popup->SetDataComingSoon().OpenWindow();
class UIComingSoonPopup : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    float timeToClose = 2;  // seconds
    engine::Ref<engine::Label> _textElement;
    std::string _textSheetTitle = "Common";
    // Keys of texts; {0} is the booster or the tab.
    std::string _boosterTextKey = "ComingSoon.{0}";
    std::string _comingSoonTextKey = "ComingSoon";
    std::string _journalTabTextKey = "ComingSoon.Journal.{0}";

    UIComingSoonPopup& SetData(const std::string& text);
    UIComingSoonPopup& SetData(match3::BoosterType booster);
    UIComingSoonPopup& SetDataComingSoon();
    UIComingSoonPopup& SetDataJournalTab(const std::string& tabName);

    void OpenWindow() override;

private:
    UIComingSoonPopup& ShowText(const std::string& key);
    engine::Routine CloseInTime();
};

}  // namespace mainscreen
