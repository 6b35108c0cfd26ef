#pragma once

#include "engine/scene/Routine.h"
#include "ui/spare/UIPreset.h"

namespace ui {

// Gives a window one of several looks: each stage of an event its own, say.
class UIPresetManager : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<UIPreset> uiPresets;
    engine::Ref<PresetSettings> presets;

    void SetPreset(const Preset& preset);
    void SetPreset(int index = 0);  // nothing beyond the last
    void SetRandomPreset();
    int GetPresetSize() const { return presets ? static_cast<int>(presets->presets.size()) : 0; }

    void ClearPreset();
    engine::Routine ClearStepByStepCoroutine();
    bool IsReady() const;
};

}  // namespace ui
