#pragma once

#include <vector>

#include "ui/presets/PresetSettings.h"

namespace ui {

// A group of a window's elements whose look comes from a preset.
class UIPreset : public engine::Component {
    REFLECTED(engine::Component)
    int id = 0;                             // of the data that it takes
    engine::Ref<engine::SceneObject> root;  // of the elements that it makes

    // Adds to what was there, unless it is cleared before. Throws when the data is of another kind.
    virtual void Set(const PresetData& data) = 0;
    // Takes away what it has made, perhaps over some steps: then IsReady() is false.
    virtual void Clear() = 0;
    virtual bool IsReady() const { return true; }

protected:
    void AddDecorations(assets::UISpriteAssetReference& original,
                        const std::vector<SpriteObjectData>& items);
    void ClearDecorations();

private:
    std::vector<engine::Ref<assets::UISpriteAssetReference>> decorItems;
};

}  // namespace ui
