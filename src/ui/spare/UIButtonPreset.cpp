/*
 * Shows a button's sprite from preset data and clears it again; without a sprite reference both do
 * nothing.
 */
#include "ui/spare/UIPreset.h"

namespace ui {

// The picture of a button.
class UIButtonPreset : public UIPreset {
    REFLECTED(UIPreset)
    engine::Ref<assets::UISpriteAssetReference> spriteReference;

    void Set(const PresetData& data) override {
        // Throws std::bad_cast for data that isn't ButtonPresetData.
        auto& look = dynamic_cast<const ButtonPresetData&>(data);
        if (spriteReference) {
            look.data.Show(*spriteReference);
        }
    }
    void Clear() override {
        if (spriteReference) {
            spriteReference->Clear();
        }
    }
};

FIELDS(UIButtonPreset, spriteReference)

}  // namespace ui
