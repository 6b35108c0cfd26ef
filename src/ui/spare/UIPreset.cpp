/*
 * Decorations are clones of one original, put under root and shown with the data of their own
 * item; decorItems remembers them, so that clearing destroys just these.
 */
#include "ui/spare/UIPreset.h"

#include <utility>

#include "core/util/InstantiateExtension.h"

namespace ui {

using assets::UISpriteAssetReference;

FIELDS(UIPreset, id, root)

void UIPreset::AddDecorations(UISpriteAssetReference& original,
                              const std::vector<SpriteObjectData>& items) {
    for (const SpriteObjectData& item : items) {
        UISpriteAssetReference& made = core::InstantiateExtension::InstantiateClone(
            original, *root, core::Sibling::SetAsLastSibling, core::CopyIs::On);
        item.Show(made);
        decorItems.emplace_back(&made);
    }
}

void UIPreset::ClearDecorations() {
    // The list is emptied before the first object is destroyed, and a reference that has become
    // null is skipped.
    for (UISpriteAssetReference* made : std::exchange(decorItems, {})) {
        if (made) {
            made->Object().DestroyNow();
        }
    }
}

}  // namespace ui
