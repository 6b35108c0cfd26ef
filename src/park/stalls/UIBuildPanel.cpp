#include "park/stalls/UIBuildPanel.h"

#include <algorithm>
#include <utility>

#include "engine/draw/Camera.h"
#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "engine/motion/Tween.h"
#include "park/camera/CameraController.h"
#include "park/stalls/BuildManager.h"
#include "ui/screen/IGameScreen.h"
#include "ui/screen/ParkTalk.h"

namespace park {

using engine::Pointer;
using engine::Vec2;

FIELDS(UIBuildPanel, confirmBtn, removeBtn, moveButtons, price, priceText, free)
METHODS(UIBuildPanel, Confirm, Cancel, Remove, NextZone, PreviousZone)

static BusinessBuilding* Placed() {
    BuildManager* manager = BuildManager::Instance();
    return manager ? manager->businessBuilding.Get() : nullptr;
}

// Between which places the player can choose.
static std::vector<BuildZone*> Choice() {
    std::vector<BuildZone*> zones = BuildManager::Instance()->CandidatesFor(*Placed()->item);
    std::ranges::sort(zones, {}, &BuildZone::id);
    return zones;
}

void UIBuildPanel::OpenWindow() {
    if (IsWindowVisible()) {
        return;
    }
    UIBaseWindow::OpenWindow();
    if (ui::IGameScreen* screen = ui::IGameScreen::Find()) {
        screen->HideHUD();
    }
    ui::ShowParkTalk(false);
    carries = false;
    ConfirmSetActive(true);
    if (const BusinessBuilding* placed = Placed()) {
        removeBtn->Object().SetActive(placed->item->IsBuilt());
        moveButtons->SetActive(Choice().size() > 1);
        ShowPrice(*placed->item);
    }
}

// Another window may close it, too: what was being placed mustn't stay without it.
void UIBuildPanel::CloseWindow() {
    if (std::exchange(carries, false)) {
        HoldCamera(false);
    }
    if (Placed()) {
        return BuildManager::Instance()->Cancel();  // and that comes here again
    }
    ui::ShowParkTalk(true);
    UIBaseWindow::CloseWindow();
}

void UIBuildPanel::ShowPrice(const BusinessItem& item) {
    const bool isPaid = !item.IsBought() && item.price > 0;
    price->SetActive(isPaid);
    free->SetActive(!isPaid);
    priceText->SetText(std::to_string(item.price));
}

// --- its buttons

void UIBuildPanel::Confirm() {
    ShowHUD();
    BuildManager::Instance()->ConfirmBuild();
}

void UIBuildPanel::Cancel() {
    const bool wasPlacing = Placed() != nullptr;
    ShowHUD();
    BuildManager::Instance()->Cancel();
    if (wasPlacing) {
        BuildManager::OpenJournal();
    }
}

void UIBuildPanel::Remove() {
    ShowHUD();
    BuildManager::Instance()->Remove();
}

void UIBuildPanel::ShowHUD() {
    if (ui::IGameScreen* screen = ui::IGameScreen::Find()) {
        screen->ShowDefaultPanel();
    }
}

// --- from place to place

void UIBuildPanel::Step(int by) {
    if (BusinessBuilding* placed = Placed()) {
        std::vector<BuildZone*> zones = Choice();
        auto here = std::ranges::find(zones, placed->buildZone.Get()) - zones.begin();
        auto count = std::ssize(zones);
        SelectZone(*zones[static_cast<std::size_t>((here + by + count) % count)], MoveCamera::Yes);
    }
}

void UIBuildPanel::SelectZone(BuildZone& zone, MoveCamera moveCamera) {
    BuildManager::Instance()->SelectZone(zone);
    ConfirmSetActive(true);
    if (moveCamera == MoveCamera::Yes) {
        BuildManager::ShowPlace(zone);
    }
}

// --- with a finger on the park

void UIBuildPanel::EachStep() {
    BusinessBuilding* placed = Placed();
    const engine::Camera* eye = engine::Camera::Main();
    if (!placed || !eye || !BuildManager::Instance()->buildMode) {
        return;
    }
    const Pointer& pointer = engine::Input::Main();
    const Vec2 finger = eye->ToWorld(pointer.place).Flat();
    const Vec2 feet = placed->Object().WorldPosition().Flat();
    if (pointer.phase == Pointer::Phase::Pressed) {
        touchesPark = !engine::InterfaceAt(pointer.place);
        carries = touchesPark && placed->IsAt(finger);
        grip = feet - finger;
        HoldCamera(carries);
    } else if (carries && pointer.IsDown()) {
        Carry(*placed, finger + grip);
    } else if (pointer.phase == Pointer::Phase::Released && carries) {
        PutDown(*placed);
    } else if (pointer.phase == Pointer::Phase::Released && touchesPark && !pointer.drags) {
        Tap(finger);
    }
}

// The place that is nearest waits for it.
void UIBuildPanel::Carry(BusinessBuilding& placed, Vec2 feet) {
    auto distance = [feet](const BuildZone* zone) { return Distance(zone->pos.Flat(), feet); };
    std::vector<BuildZone*> zones = Choice();
    BuildZone* nearest = *std::ranges::min_element(zones, {}, distance);
    if (nearest != placed.buildZone) {
        SelectZone(*nearest, MoveCamera::No);
    }
    placed.MoveTo(feet);
}

void UIBuildPanel::PutDown(BusinessBuilding& placed) {
    carries = false;
    HoldCamera(false);
    // The player may choose another place meanwhile.
    auto move = [&placed, from = placed.Object().WorldPosition().Flat()](float part) {
        if (placed.buildZone) {
            placed.MoveTo(Mix(from, placed.buildZone->pos.Flat(), part));
        }
    };
    engine::Tween::Value(&placed, 0.f, 1.f, 0.15f, move);
}

void UIBuildPanel::Tap(Vec2 place) {
    for (BuildZone* zone : Choice()) {
        if (zone->Holds(place)) {
            return SelectZone(*zone, MoveCamera::No);
        }
    }
}

void UIBuildPanel::HoldCamera(bool held) {
    if (CameraController* camera = CameraController::Instance()) {
        camera->IsFreezed = held;
    }
}

}  // namespace park
