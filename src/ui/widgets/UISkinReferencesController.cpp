#include "ui/widgets/UISkinReferencesController.h"

#include "engine/scene/SceneObject.h"

namespace ui {

using engine::Ref;

FIELDS(UISkinReferencesController, _skin, References)

void UISkinReferencesController::WhenCreated() {
    if (References.empty()) {
        FillData();
    }
}

void UISkinReferencesController::FillData() {
    std::vector<UISkinReference*> all =
        Object().FindAll<UISkinReference>(engine::Inactive::Include);
    References.assign(all.begin(), all.end());
}

void UISkinReferencesController::SetSkin(UISkinSO* skin) {
    if (skin != _skin) {
        Clear();
        _skin = skin;
        LoadAssets();
    }
}

void UISkinReferencesController::LoadAssets() {
    if (!_skin) {
        return;
    }
    for (Ref<UISkinReference>& reference : References) {
        if (const assets::AssetBundleSprite* asset = _skin->GetAsset(reference->Key)) {
            reference->SetReference(asset->GetSource());
        }
    }
}

void UISkinReferencesController::Clear() {
    _skin = nullptr;
    for (Ref<UISkinReference>& reference : References) {
        reference->SetReference(nullptr);
    }
}

}  // namespace ui
