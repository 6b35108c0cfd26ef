#include "rewards/chests/ChestMask.h"

#include <utility>

#include "engine/motion/Tween.h"
#include "park/camera/CameraController.h"
#include "ui/toolkit/IfThere.h"

namespace rewards {

FIELDS(ChestMask, button, text, mainTarget, beams, beamOffset, shouldCameraFreeze, showChestTweenId,
       hideChestTweenId)

void ChestMask::SetTextEnabled(bool shown) {
    if (text) {
        text->Object().SetActive(shown);
    }
}

void ChestMask::SetClickCallback(std::function<void()> callback) {
    engine::Tween::RestartAll(this, showChestTweenId);
    SetTextEnabled(true);
    if (button) {
        button->clicked.RemoveAll(this);
        button->clicked.Add(this, std::move(callback));
    }
    if (beams && mainTarget) {
        beams->SetWorldPosition(mainTarget->WorldPosition() + beamOffset);
        beams->SetActive(true);
    }
}

void ChestMask::ResetClickCallback() {
    engine::Tween::RestartAll(this, hideChestTweenId);
    SetTextEnabled(false);
    if (button) {
        button->clicked.RemoveAll(this);
    }
    ui::SetActiveIfThere(beams, false);
}

void ChestMask::WhenEnabled() {
    FreezeCamera(true);
}

void ChestMask::WhenDisabled() {
    FreezeCamera(false);
}

void ChestMask::FreezeCamera(bool frozen) const {
    auto* camera = park::CameraController::Instance();
    if (shouldCameraFreeze && camera) {
        camera->IsFreezed = frozen;
    }
}

}  // namespace rewards
