#pragma once

#include <vector>

#include "core/types/BoosterType.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "ui/windows/UIUpdater.h"

namespace levelscreen {

// One of the boosters that can be chosen before a level: how many there are, whether it is chosen,
// and how long it costs nothing.
class UIBoosterElement : public engine::Component {
    REFLECTED(engine::Component)

    core::BoosterType boosterType = core::BoosterType::Lightning;
    engine::Ref<engine::Label> countTextElement;
    engine::Ref<engine::Label> timerTextElement;
    engine::Ref<ui::UIUpdater> timerUpdater;
    engine::Refs<engine::Image> forLock;      // grey while it is locked
    engine::Ref<engine::SceneObject> goLock;  // covers it meanwhile
    engine::Ref<engine::Label> nameText;      // or from which level on there is one
    engine::Ref<engine::SceneObject> goCounterBack;
    engine::Ref<engine::SceneObject> timerUnlimBooster;
    engine::Ref<engine::SceneObject> goPlus;
    engine::Ref<engine::SceneObject> goCounter;
    engine::Ref<engine::SceneObject> goMark;
    engine::Ref<engine::SceneObject> goMarkUnlimBooster;
    engine::Material blackAndWhite;
    float UnlockAnimationDuration = 1;  // seconds

    // As the player's state is now.
    void UpdateElement();
    void UpdateTimerText();
    void Unlock();  // its colours come back

    static std::string TimeText(int seconds);  // 01:30, 26:00:00
};

}  // namespace levelscreen
