#include "park/touch/CustomizeInteract.h"

#include "audio/AudioManager.h"
#include "core/util/Constants.h"
#include "engine/scene/SceneObject.h"
#include "park/buildings/icons/UIBuildingIconsContainer.h"
#include "park/stalls/BuildManager.h"
#include "story/graph/ActionManager.h"

namespace park {

using engine::Pointer;

FIELDS(CustomizeInteract, arrowIconAttachPoint)

// Neither a scene nor a stall that is being placed is interrupted.
static bool IsSomethingGoingOn() {
    const BuildManager* stalls = BuildManager::Instance();
    return (stalls && stalls->businessBuilding) || story::ActionManager::Plays();
}

void CustomizeInteract::OnPress(const Pointer& pointer, float pressDuration) {
    constexpr float ArrowAfter = 0.25f;
    constexpr float BeginsAfter = 1.15f;
    constexpr float Jerk = 10;  // pixels in one step
    if (isDone || IsSomethingGoingOn()) {
        return;
    }
    if (pointer.drags || pointer.motion.Length() > Jerk) {
        HideArrow();
        isDone = true;
    } else if (pressDuration > BeginsAfter) {
        HideArrow();
        isDone = true;
        StartCustomize();
    } else if (pressDuration > ArrowAfter) {
        ShowArrow();
    }
}

void CustomizeInteract::OnBreakPress(const Pointer&) {
    isDone = false;
    HideArrow();
}

void CustomizeInteract::ShowArrow() {
    if (showsArrow) {
        return;
    }
    showsArrow = true;
    if (UIBuildingIconsContainer* icons = UIBuildingIconsContainer::Find()) {
        icons->ShowPressArrow(*this);
    }
    audio::AudioManager::PlayUISound(core::Constants::UI_AUDIO_CLIP_NAME_PRESS_CUSTOMIZE);
}

void CustomizeInteract::HideArrow() {
    UIBuildingIconsContainer* icons = showsArrow ? UIBuildingIconsContainer::Find() : nullptr;
    showsArrow = false;
    if (icons) {
        icons->HidePressArrow();
    }
}

}  // namespace park
