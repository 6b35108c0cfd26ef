#pragma once

#include "core/localization/TextKey.h"
#include "core/types/BoosterType.h"
#include "engine/canvas/Label.h"
#include "engine/scene/Routine.h"
#include "ui/windows/UIBaseWindow.h"
#include "ui/windows/UIMainController.h"

namespace ui {

// Says that something comes later, and goes by itself:
//
//     ui::Window<UIComingSoonPopup>()->SetDataComingSoon().OpenWindow();
class UIComingSoonPopup : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    static constexpr const char* File = "ComingSoonPopup";

    float timeToClose = 2;  // seconds
    engine::Ref<engine::Label> _textElement;
    core::SheetName _textSheetTitle = "Common";
    // Keys of texts; {0} is the booster or the tab.
    core::TextKey _boosterTextKey = "ComingSoon.{0}";
    core::TextKey _comingSoonTextKey = "ComingSoon";
    core::TextKey _journalTabTextKey = "ComingSoon.Journal.{0}";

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
