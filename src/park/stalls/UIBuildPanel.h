#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/input/Pointer.h"
#include "park/stalls/BuildZone.h"
#include "ui/windows/UIBaseWindow.h"

namespace park {

class BusinessBuilding;

// Where shall the stall stand? The player taps a free place, carries the stall there, or goes
// through them with two buttons.
class UIBuildPanel : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    static constexpr const char* File = "BuildWindow";

    engine::Ref<engine::Button> confirmBtn;
    engine::Ref<engine::Button> removeBtn;
    engine::Ref<engine::SceneObject> moveButtons;
    engine::Ref<engine::SceneObject> price;  // what the confirmation costs
    engine::Ref<engine::Label> priceText;
    engine::Ref<engine::SceneObject> free;  // in place of the price

    void OpenWindow() override;
    void CloseWindow() override;
    void TryCloseWindowByEscapeButton() override { Cancel(); }

    void Confirm();
    void Cancel();
    void Remove();
    void NextZone() { Step(1); }
    void PreviousZone() { Step(-1); }

    enum class MoveCamera { No, Yes };
    void SelectZone(BuildZone& zone, MoveCamera moveCamera);

    void ConfirmSetActive(bool active) { confirmBtn->Object().SetActive(active); }

    void EachStep() override;

private:
    void ShowPrice(const BusinessItem& item);
    void Step(int by);
    void ShowHUD();
    void Carry(BusinessBuilding& placed, engine::Vec2 feet);
    void PutDown(BusinessBuilding& placed);
    void Tap(engine::Vec2 place);
    void HoldCamera(bool held);

    bool touchesPark = false;  // the finger that is down, and nothing of the interface
    bool carries = false;      // ... the stall
    engine::Vec2 grip;         // from the finger to the stall's feet
};

}  // namespace park
