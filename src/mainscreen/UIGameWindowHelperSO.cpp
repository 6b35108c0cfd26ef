/*
 * Forwards calls without arguments from scenes to the park window and keeps no state of its own.
 * Each forwarder hands Call a pointer to the UIGameWindow method of the same name, and Call looks
 * the window up and invokes it there. The METHODS list at the end registers the forwarders, so it
 * has to match the class.
 */
#include "engine/data/DataAsset.h"
#include "mainscreen/UIGameWindow.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

// Lets scenes call the park's main window: "clicked ParkWindow.HideHUD".
class UIGameWindowHelperSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    void OpenJournal() { Call(&UIGameWindow::OpenJournal); }
    void OnCoinsButtonClick() { Call(&UIGameWindow::OnCoinsButtonClick); }
    void OnSettingsButtonClick() { Call(&UIGameWindow::OnSettingsButtonClick); }
    void OpenTournamentCupPopup() { Call(&UIGameWindow::OpenTournamentCupPopup); }
    void ForceOpenJournal() { Call(&UIGameWindow::ForceOpenJournal); }
    void HideBottomElements() { Call(&UIGameWindow::HideBottomElements); }
    void ShowBottomElements() { Call(&UIGameWindow::ShowBottomElements); }
    void HideClouds() { Call(&UIGameWindow::HideClouds); }
    void ShowClouds() { Call(&UIGameWindow::ShowClouds); }
    void HideHUD() { Call(&UIGameWindow::HideHUD); }
    void ShowHUD() { Call(&UIGameWindow::ShowHUD); }
    void HideHUDElements() { Call(&UIGameWindow::HideHUDElements); }
    void ShowHUDElements() { Call(&UIGameWindow::ShowHUDElements); }
    void UpdateElements() { Call(&UIGameWindow::UpdateElements); }
    void UpdateMatch3Button() { Call(&UIGameWindow::UpdateMatch3Button); }
    void OpenWindow() { Call(&UIGameWindow::OpenWindow); }
    void OpenWindowInQueue() { Call(&UIGameWindow::OpenWindowInQueue); }
    void HideWindowImmediately() { Call(&UIGameWindow::HideWindowImmediately); }
    void SwitchWindow() { Call(&UIGameWindow::SwitchWindow); }

private:
    // The window is looked up at call time, and a null result drops the call silently, with no
    // error and no later retry. The parameter type fixes the signature: a method with arguments or
    // a return value can't be passed, and among overloads the one that takes nothing is picked. A
    // virtual method still runs the override of the actual window.
    static void Call(void (UIGameWindow::*method)()) {
        if (auto* park = ui::MadeWindow<UIGameWindow>()) {
            (park->*method)();
        }
    }
};

// A new forwarder needs an entry in the list below as well as its method above.
FIELDS(UIGameWindowHelperSO)
METHODS(UIGameWindowHelperSO, OpenJournal, OnCoinsButtonClick, OnSettingsButtonClick,
        OpenTournamentCupPopup, ForceOpenJournal, HideBottomElements, ShowBottomElements,
        HideClouds, ShowClouds, HideHUD, ShowHUD, HideHUDElements, ShowHUDElements, UpdateElements,
        UpdateMatch3Button, OpenWindow, OpenWindowInQueue, HideWindowImmediately, SwitchWindow)

}  // namespace mainscreen
