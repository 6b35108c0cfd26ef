/*
 * Runs three tutorial lessons about helpers, whose button handlers METHODS makes known by name.
 * The first leads from a click on the pet through the shop to a free helper and then into the
 * level. The other two turn the popup to the next helper and cover the score within a level. The
 * handlers call the popups' own methods, so a lesson does what an ordinary tap would do.
 */
#include "events/pets/PetsEventPopup.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "tutorials/UIFUEObject.h"
#include "ui/windows/UIMainController.h"

namespace events {

// The first helper is a present, and goes along into the next level.
class UIFUEObjectHelperStart : public tutorials::UIFUEObject {
    REFLECTED(tutorials::UIFUEObject)

    void OnPetClick() {
        auto* pets = ui::MadeWindow<PetsEventPopup>();
        shop = ui::Window<PetsShopPopup>();
        if (!pets || !shop) {
            return CloseFue();
        }
        // The next stage waits until the shop is ready, because it asks for a click inside that
        // window.
        Hold(*shop);
        pets->OpenShop();
        WhenReady(*shop, [this] { SwitchStage(1); });
    }
    void OnFreeClick() {
        // Hidden before the click is passed on, since the shop closes itself once the present is
        // taken. Stage 2 comes from WhenClosed, when that window is completely gone.
        HideStage();
        shop->OnFueButtonClick();
        WhenClosed().Start();
    }
    void OnPlayClick() {
        CloseFue();
        if (auto* goals = levelscreen::UIMatch3TaskWindow::Find()) {
            goals->StartLevel();
        }
    }

private:
    engine::Routine WhenClosed() {
        co_await engine::Until([this] { return shop->IsWindowCompletelyClosed(); });
        SwitchStage(2);
    }

    // Set in OnPetClick. The later steps use it without a test, so that click has to come first.
    engine::Ref<PetsShopPopup> shop;
};

FIELDS(UIFUEObjectHelperStart)
METHODS(UIFUEObjectHelperStart, OnPetClick, OnFreeClick, OnPlayClick)

// There is more than one of them.
class UIFUEObjectHelperSwitch : public tutorials::UIFUEObject {
    REFLECTED(tutorials::UIFUEObject)

    void OnSwitchRightClick() {
        if (auto* pets = ui::MadeWindow<PetsEventPopup>()) {
            pets->SwitchRight();
        }
        SwitchStage(1);
    }
};

FIELDS(UIFUEObjectHelperSwitch)
METHODS(UIFUEObjectHelperSwitch, OnSwitchRightClick)

// In a level, where the keeper looks on: she can't also explain.
class UIFUEObjectHelperScore : public tutorials::UIFUEObject {
    REFLECTED(tutorials::UIFUEObject)

    void OnOpen(const std::string& key, tutorials::UIGameFUEWindow& window) override {
        levelscreen::HUDController::ShowKeeper(false);
        UIFUEObject::OnOpen(key, window);
    }
    void OnClose() override {
        // The reverse of OnOpen: the keeper comes back after the base has closed, so she and the
        // lesson don't overlap.
        UIFUEObject::OnClose();
        levelscreen::HUDController::ShowKeeper(true);
    }
};

FIELDS(UIFUEObjectHelperScore)

}  // namespace events
