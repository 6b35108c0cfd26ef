#include "assets/BaseAssetReference.h"
#include "assets/spare/TextStyleComponent.h"
#include "engine/scene/SceneObject.h"

namespace assets {

// Brings the text on its object its styles from bundles.
class UITextMeshAssetRef : public BaseAssetReference {
    REFLECTED(BaseAssetReference)

    bool NeedLoad() const override { return true; }
    void LoadObject() override {
        for (TextStyleComponent* style : Object().GetAll<TextStyleComponent>()) {
            style->ApplyStyle();
        }
    }
    void LoadObjectAsync() override { LoadObject(); }
    // Fonts stay: all texts share them.
    void Clear() override {
        if (auto* style = Object().Get<TextStyleComponent>()) {
            style->textStyle = nullptr;
        }
    }
    AssetType GetAssetType() const override { return AssetType::TextMesh; }
};

FIELDS(UITextMeshAssetRef)

}  // namespace assets
