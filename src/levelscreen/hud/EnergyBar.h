#pragma once

#include "engine/canvas/Image.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Particles.h"
#include "engine/scene/Routine.h"

namespace levelscreen {

// The level's energy as the HUD shows it, with the rainbow that a full bottle gives. All of its
// parts but the liquid may be missing.
class EnergyBar : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> liquidImage;
    engine::Ref<engine::SceneObject> rainbow;
    engine::Ref<engine::ClipPlayer> rainbowAnimation;
    engine::Ref<engine::SceneObject> rainbowBacklight;
    engine::Ref<engine::SceneObject> flyEnergyTarget;  // where energy flies to
    engine::Ref<engine::Particles> rainbowPS;
    engine::Ref<engine::ClipPlayer> baseAnimation;

    void SetFilled(float value);  // 0 to 1
    void GetNewEnergy();

    void PlayFilledAnim();
    void StopFilledAnim();
    // The next rainbow comes to the bar.
    engine::Routine PlayRefreshAnim();
    void Refresh() { PlayRefreshAnim().Start(); }
    void HideRainbow() { SetRainbow(false); }
    void ShowRainbow() { SetRainbow(true); }

    // Both in the world of the board.
    engine::Vec3 GetChipBornPos() const { return PlaceOf(rainbow); }
    engine::Vec3 GetFlyTarget() const { return PlaceOf(flyEnergyTarget); }

private:
    void SetRainbow(bool shown);
    engine::Vec3 PlaceOf(const engine::Ref<engine::SceneObject>& part) const;
};

}  // namespace levelscreen
