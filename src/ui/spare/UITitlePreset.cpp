/*
 * Prepares a title for display: text assets that are not loaded yet are loaded first, then the
 * decorations of the look are added from one template. Clearing removes only the decorations.
 */
#include "ui/spare/UIPreset.h"

namespace ui {

using assets::BaseAssetReference;
using engine::Ref;

// The letters of a title and what surrounds them.
class UITitlePreset : public UIPreset {
    REFLECTED(UIPreset)
    engine::Refs<BaseAssetReference> textAssetReferences;
    Ref<assets::UISpriteAssetReference> decorItemReferenceTemplate;

    void Set(const PresetData& data) override {
        // Casting to a reference throws std::bad_cast for any other kind of preset data, before
        // anything is changed.
        auto& look = dynamic_cast<const TitlePresetData&>(data);
        for (BaseAssetReference* text : textAssetReferences) {
            if (text->NeedLoad()) {
                text->LoadObject();
            }
        }
        AddDecorations(*decorItemReferenceTemplate, look.decorItems);
    }
    void Clear() override { ClearDecorations(); }
};

FIELDS(UITitlePreset, textAssetReferences, decorItemReferenceTemplate)

}  // namespace ui
