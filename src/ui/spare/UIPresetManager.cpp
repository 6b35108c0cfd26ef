/*
 * Data and groups are matched by id: data goes to each group that has its id, and a group without
 * any stays as it is. Clearing works at once or group after group, where the next waits until the
 * last is ready.
 */
#include "ui/spare/UIPresetManager.h"

#include <algorithm>

#include "engine/base/Random.h"

namespace ui {

using engine::Random;

FIELDS(UIPresetManager, uiPresets, presets)
METHODS(UIPresetManager, SetRandomPreset, ClearPreset, ClearStepByStepCoroutine)

void UIPresetManager::SetPreset(const Preset& preset) {
    for (const std::unique_ptr<PresetData>& data : preset.data) {
        for (UIPreset* group : uiPresets) {
            if (group->id == data->id) {
                group->Set(*data);
            }
        }
    }
}

void UIPresetManager::SetPreset(int index) {
    if (index < GetPresetSize()) {
        SetPreset(presets->presets[index]);
    }
}

// The last one never comes: it is left for who asks for it.
void UIPresetManager::SetRandomPreset() {
    // The lower bound of 1 keeps the range from being empty when there is one preset or none.
    SetPreset(Random::Decoration().Range(0, std::max(GetPresetSize() - 1, 1)));
}

void UIPresetManager::ClearPreset() {
    for (UIPreset* group : uiPresets) {
        group->Clear();
    }
}

engine::Routine UIPresetManager::ClearStepByStepCoroutine() {
    for (std::size_t i = 0; i < uiPresets.size(); ++i) {
        uiPresets[i]->Clear();
        if (!uiPresets[i]->IsReady()) {
            // A group that is gone by now counts as ready, or the wait would never end.
            co_await engine::Until([group = uiPresets[i]] { return !group || group->IsReady(); });
        }
    }
}

bool UIPresetManager::IsReady() const {
    return std::ranges::all_of(uiPresets, [](const UIPreset* group) { return group->IsReady(); });
}

}  // namespace ui
