/*
 * Shows the level's energy as the filled part of an image and plays the clips and particles around
 * it. Only a rise of the level starts a clip by itself; the effects of a full bar begin and end
 * with calls of their own.
 */
#include "levelscreen/hud/EnergyBar.h"

#include "engine/scene/Routine.h"
#include "engine/scene/SceneObject.h"
#include "ui/toolkit/IfThere.h"

namespace levelscreen {

FIELDS(EnergyBar, liquidImage, rainbow, rainbowAnimation, rainbowBacklight, flyEnergyTarget,
       rainbowPS, baseAnimation)

static void Play(const engine::Ref<engine::ClipPlayer>& player, const char* clip) {
    if (player) {
        player->Play(clip);
    }
}

void EnergyBar::SetFilled(float value) {
    // The image still holds the old level here: 0.4 to 0.5 plays the clip, an equal or lower value
    // only sets the fill.
    if (liquidImage->filled < value) {
        GetNewEnergy();
    }
    liquidImage->filled = value;
}

void EnergyBar::GetNewEnergy() {
    if (baseAnimation) {
        baseAnimation->FadeTo("Rainbow_energy_fly_in_bar");
    }
}

void EnergyBar::PlayFilledAnim() {
    Play(rainbowAnimation, "Flashing");
    Play(baseAnimation, "RainbowOrange_anim");
    if (rainbowPS) {
        rainbowPS->Play();
    }
}

void EnergyBar::StopFilledAnim() {
    if (rainbowAnimation) {
        rainbowAnimation->Stop();
    }
    if (rainbowPS) {
        rainbowPS->Stop();
    }
}

engine::Routine EnergyBar::PlayRefreshAnim() {
    if (rainbowAnimation) {
        // Play returns how long the clip lasts, so the idle clip waits until the first one is
        // over.
        co_await engine::Seconds(rainbowAnimation->Play("ChipBorn"));
        rainbowAnimation->Play("RainbowOnBarIdle");
    }
}

void EnergyBar::SetRainbow(bool shown) {
    for (const auto& part : {rainbow, rainbowBacklight}) {
        ui::SetActiveIfThere(part, shown);
    }
}

engine::Vec3 EnergyBar::PlaceOf(const engine::Ref<engine::SceneObject>& part) const {
    // Without the part, the bar's own object gives the place.
    engine::Vec3 place = (part ? *part : Object()).WorldPosition();
    place.z = 0;
    return place;
}

}  // namespace levelscreen
