#pragma once

#include "core/localization/TextKey.h"
#include "core/types/BoosterType.h"
#include "engine/canvas/Label.h"
#include "ui/windows/UIBaseWindow.h"

namespace ui {

// Says that something comes later, and goes by itself:
//
//     UIComingSoonPopup::Find()->SetDataComingSoon().OpenWindow();
class UIComingSoonPopup : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    float timeToClose = 2;  // seconds
    engine::Ref<engine::Label> _textElement;
    core::SheetName _textSheetTitle = "Common";
    // Keys of texts; {0} is the booster or the tab.
    core::TextKey _boosterTextKey = "ComingSoon.{0}";
    core::TextKey _comingSoonTextKey = "ComingSoon";
    core::TextKey _journalTabTextKey = "ComingSoon.Journal.{0}";

    static UIComingSoonPopup* Find();  // null where there is none

    UIComingSoonPopup& SetData(const std::string& text);
    UIComingSoonPopup& ShowText(const std::string& key);
    UIComingSoonPopup& SetData(core::BoosterType booster);
    UIComingSoonPopup& SetDataComingSoon();
    UIComingSoonPopup& SetDataJournalTab(const std::string& tabName);

    void OpenWindow() override;

private:
    engine::Routine CloseInTime();

    engine::RoutineHandle closing;
};

}  // namespace ui
