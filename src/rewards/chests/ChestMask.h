#pragma once

#include <functional>

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"

namespace rewards {

// What lies behind a chest while it is opened: the rest goes dark, and light shines from it. A tap
// anywhere means that the player has seen enough.
//
//     + ChestMask button more, text packed, beams light
//     + TweenAnimation show_chest, ...
class ChestMask : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Button> button;
    engine::Ref<engine::Label> text;
    engine::Ref<engine::SceneObject> mainTarget;  // the chest; its owner says which
    engine::Ref<engine::SceneObject> beams;
    engine::Vec3 beamOffset;          // from the chest
    bool shouldCameraFreeze = false;  // the park stands still behind it

    // Ids of its tweens.
    std::string showChestTweenId = "show_chest";
    std::string hideChestTweenId = "hide_chest";

    void SetTextEnabled(bool shown);
    void SetClickCallback(std::function<void()> callback);  // a chest is shown
    void ResetClickCallback();                              // it is done

    void WhenEnabled() override;
    void WhenDisabled() override;

private:
    void FreezeCamera(bool frozen) const;
};

}  // namespace rewards
