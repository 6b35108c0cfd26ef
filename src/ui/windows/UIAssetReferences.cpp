#include "ui/windows/UIAssetReferences.h"

#include "engine/scene/SceneObject.h"

namespace ui {

using assets::BaseAssetReference;

FIELDS(UIAssetReferences, references)

void UIAssetReferences::FillData() {
    references.clear();
    for (auto* reference : Object().FindAll<BaseAssetReference>(engine::Inactive::Include)) {
        if (reference->NeedLoad()) {
            references.push_back(reference);
        }
    }
}

void UIAssetReferences::LoadAssets() {
    if (m_loaded) {
        return;
    }
    m_loaded = true;
    if (references.empty()) {
        FillData();
    }
    for (const engine::Ref<BaseAssetReference>& reference : references) {
        reference->LoadObject();
    }
}

void UIAssetReferences::Clear() {
    m_loaded = false;
    for (const engine::Ref<BaseAssetReference>& reference : references) {
        reference->Clear();
    }
}

}  // namespace ui
