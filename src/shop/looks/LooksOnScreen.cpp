/*
 * Opens the two windows for looks in the park. Both ways hide the HUD first, pass the answer on to
 * the caller and then ask for the HUD back, which comes once the scene is over.
 */
#include "park/shop/ILooksScreen.h"
#include "shop/looks/UICustomizeBuildingShopWindow.h"
#include "shop/looks/UICustomizeBuildingWindow.h"
#include "story/graph/ActionManager.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace shop {

// On the park's screen. Looks are seen where they stand: nothing else stays there, until the scene
// is over that they belong to.
class LooksOnScreen : public engine::Component, public park::ILooksScreen {
    REFLECTED(engine::Component)

    void OpenCustomizeBuildingWindow(park::Building& building, core::PopupCallback closed,
                                     Free free) override {
        ui::IGameScreen::Find()->HideHUD();
        ui::Window<UICustomizeBuildingWindow>()->OpenCustomizeBuildingWindow(
            building,
            [closed](const core::PopupCallbackParameters& answer) {
                // The caller may have passed no callback. The HUD is asked for in either case.
                if (closed) {
                    closed(answer);
                }
                ShowHUDAfterwards();
            },
            free);
    }

    void OpenCustomizeShopBuildingWindow(std::function<void(core::PopupCallbackType)> answered,
                                         const std::string& popupName) override {
        ui::IGameScreen::Find()->HideHUD();
        // The window is found by name and only opened here: its item has to be set elsewhere. Of
        // the answer just the type is passed on, and answered must hold a function, as it is
        // called without a test.
        ui::UIMainController::FindWindow<UICustomizeBuildingShopWindow>(popupName)->OpenPopup(
            [answered](const core::PopupCallbackParameters& answer) {
                answered(answer.CallbackType);
                ShowHUDAfterwards();
            });
    }

private:
    static void ShowHUDAfterwards() {
        story::ActionManager::Afterwards([] {
            // The screen is looked up only when the scene is over, since it may be gone by then.
            if (ui::IGameScreen* screen = ui::IGameScreen::Find()) {
                screen->ShowDefaultPanel();
            }
        });
    }
};

FIELDS(LooksOnScreen)

}  // namespace shop
