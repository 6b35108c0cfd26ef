/*
 * Opens and closes a window built around one main tab. The tab is linked to the window and
 * initialised on the first opening, then opened on each one. The game screen, if there is one,
 * hides its bottom elements meanwhile and gets its default panel back in CloseByButton.
 */
#include "social/profile/UIUserInputWindow.h"
#include "social/teams/windows/UIMainTeamsTab.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIBaseWindow.h"

namespace social {

// The player's blanket, or those on which there is room.
class UITeamWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    engine::Ref<UIMainTeamsTab> mainTeamTab;

    void OpenWindow() override {
        if (!init) {
            init = true;
            mainTeamTab->parentWindow = this;
            mainTeamTab->InitTab();
        }
        mainTeamTab->OpenTab();
        if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
            park->HideBottomElements();
        }
        UIBaseWindow::OpenWindow();
        UIUserInputWindow::AskOnce();
    }
    void TryCloseWindowByEscapeButton() override { CloseByButton(); }
    void CloseByButton() {
        mainTeamTab->IsOpened = false;
        if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
            park->ShowDefaultPanel();
        }
        CloseWindow();
    }

private:
    // Keeps InitTab to one call per window, however often the window is opened.
    bool init = false;
};

FIELDS(UITeamWindow, mainTeamTab)
METHODS(UITeamWindow, CloseByButton)

}  // namespace social
