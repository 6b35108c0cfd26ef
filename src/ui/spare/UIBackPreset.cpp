/*
 * Puts a background sprite and its decorations into a window from preset data.
 */
#include "ui/spare/UIPreset.h"

namespace ui {

using assets::UISpriteAssetReference;
using engine::Ref;

// A background and what lies on it.
class UIBackPreset : public UIPreset {
    REFLECTED(UIPreset)
    Ref<UISpriteAssetReference> backAssetReference;
    Ref<UISpriteAssetReference> decorItemTemplate;

    void Set(const PresetData& data) override {
        // Data of another kind makes this cast throw std::bad_cast.
        auto& look = dynamic_cast<const BackPresetData&>(data);
        if (backAssetReference) {
            look.back.Show(*backAssetReference);
        }
        // Unlike the background, the template is not optional here.
        AddDecorations(*decorItemTemplate, look.decorItems);
    }
    void Clear() override { ClearDecorations(); }
};

FIELDS(UIBackPreset, backAssetReference, decorItemTemplate)

}  // namespace ui
