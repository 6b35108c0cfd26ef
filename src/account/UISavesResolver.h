#pragma once

#include <functional>

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "game/save/SaveUserData.h"
#include "ui/windows/UIPopupWindow.h"

namespace account {

// Asks whether the player is sure, and shows the chosen save once more.
class UIAskForSavesResolvePopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    engine::Ref<engine::Button> selectButton;
    engine::Ref<engine::SceneObject> SavePanelServer;
    engine::Ref<engine::SceneObject> SavePanelLocal;
    engine::Ref<engine::Label> localLevelText;
    engine::Ref<engine::Label> localCoinsText;
    engine::Ref<engine::Label> serverLevelText;
    engine::Ref<engine::Label> serverCoinsText;

    void ActivateSavePanelLocal(bool shown, const std::string& coins, const std::string& level);
    void ActivateSavePanelServer(bool shown, const std::string& coins, const std::string& level);

    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;
};

// Lets the player choose between the game on this device and the one on the server.
class UISavesResolver : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "SavesResolverWindow";

    engine::Ref<engine::Label> currentLevelText;
    engine::Ref<engine::Label> currentCoinsText;
    engine::Ref<engine::Label> currentQuestsText;
    engine::Ref<engine::Label> currentTimeText;
    engine::Ref<engine::Label> serverLevelText;
    engine::Ref<engine::Label> serverCoinsText;
    engine::Ref<engine::Label> serverQuestsText;
    engine::Ref<engine::Label> serverTimeText;
    engine::Ref<engine::SceneObject> data;  // both of them
    engine::Ref<UIAskForSavesResolvePopup> askForSavesResolvePopup;

    std::function<void(bool current)> SelectCallBack;
    // Another window or scene has taken the place of this one before the player has chosen.
    std::function<void()> closedUnanswered;

    void SetSaves(game::SaveUserData& current, game::SaveUserData& server);
    void SelectCurrentGame() { Ask(true); }
    void SelectServerSaves() { Ask(false); }

    using UIPopupWindow::CloseWindow;
    void OpenWindow() override;
    void CloseWindow() override;
    void TryCloseWindowByEscapeButton() override {}  // the game waits for the choice

private:
    void Ask(bool current);

    int levelIdOld = 0;
    int currencyOld = 0;
};

}  // namespace account
