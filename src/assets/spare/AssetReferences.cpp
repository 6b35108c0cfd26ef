#include "assets/MaterialAsset.h"
#include "assets/UISpriteAssetReference.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/RawImage.h"
#include "engine/scene/SceneObject.h"

// References that only files use: to nothing, textures, materials, the pictures of lines, the
// states of buttons, groups.

namespace assets {

using engine::Log;

class UINoneAssetReference : public BaseAssetReference {
    REFLECTED(BaseAssetReference)
    bool NeedLoad() const override { return false; }
    void LoadObject() override {}
    void LoadObjectAsync() override {}
    void Clear() override {}
    AssetType GetAssetType() const override { return AssetType::None; }
};

// Doesn't wait for its window.
class UISelfSpriteAssetReference : public UISpriteAssetReference {
    REFLECTED(UISpriteAssetReference)
    void WhenEnabled() override { LoadObject(); }
};

class UIRawImageAssetReference : public BaseAssetReference {
    REFLECTED(BaseAssetReference)
    AssetBundleTexture asset;

    bool NeedLoad() const override { return true; }
    void LoadObject() override {
        auto* image = Object().Get<engine::RawImage>();
        if (!image) {
            return Log::Error("{0}: image component is null", Object().Path());
        }
        const engine::Picture* texture = asset.GetSource();
        if (!texture) {
            return Log::Error("{0}: texture is null", Object().Path());
        }
        image->picture = texture->name;
    }
    void LoadObjectAsync() override { LoadObject(); }
    void Clear() override {
        if (auto* image = Object().Get<engine::RawImage>()) {
            image->picture.clear();
        }
    }
    AssetType GetAssetType() const override { return AssetType::Sprite; }
};

class UIMaterialAssetReference : public BaseAssetReference {
    REFLECTED(BaseAssetReference)
    AssetBundleMaterial asset;

    bool NeedLoad() const override { return true; }
    void LoadObject() override {
        auto* graphic = Object().Get<engine::Graphic>();
        MaterialAsset* material = asset.GetSource();
        if (!material || !graphic) {
            return Log::Error("{0}: material is null", Object().Path());
        }
        graphic->material = material->material;
    }
    void LoadObjectAsync() override { LoadObject(); }
    void Clear() override {
        if (auto* graphic = Object().Get<engine::Graphic>()) {
            graphic->material = {};
        }
    }
    AssetType GetAssetType() const override { return AssetType::Material; }
};

// How a button looks under the pointer, while it is pressed, and while it can't be.
class UIButtonAssetReference : public BaseAssetReference {
    REFLECTED(BaseAssetReference)
    AssetBundleSprite highLightedAsset;
    AssetBundleSprite pressedAsset;
    AssetBundleSprite disabledAsset;

    bool NeedLoad() const override { return true; }
    void LoadObject() override {
        auto* button = Object().Get<engine::Button>();
        if (!button) {
            return Log::Error("{0}: button component is null", Object().Path());
        }
        if (const engine::Picture* highlighted = highLightedAsset.GetSource()) {
            button->highlightedPicture = highlighted->name;
        }
        if (const engine::Picture* pressed = pressedAsset.GetSource()) {
            button->pressedPicture = pressed->name;
        }
        if (const engine::Picture* disabled = disabledAsset.GetSource()) {
            button->disabledPicture = disabled->name;
        }
    }
    void LoadObjectAsync() override { LoadObject(); }
    void Clear() override {
        if (auto* button = Object().Get<engine::Button>()) {
            button->highlightedPicture.clear();
            button->pressedPicture.clear();
            button->disabledPicture.clear();
        }
    }
    AssetType GetAssetType() const override { return AssetType::Button; }
};

class UIGroupAssetReference : public BaseAssetReference {
    REFLECTED(BaseAssetReference)
    engine::Refs<BaseAssetReference> references;

    bool NeedLoad() const override { return true; }
    void LoadObject() override { Each(&BaseAssetReference::LoadObject); }
    void LoadObjectAsync() override { Each(&BaseAssetReference::LoadObjectAsync); }
    void Clear() override { Each(&BaseAssetReference::Clear); }
    AssetType GetAssetType() const override { return AssetType::Group; }

private:
    void Each(void (BaseAssetReference::*call)()) {
        for (BaseAssetReference* reference : references) {
            (reference->*call)();
        }
    }
};

FIELDS(UINoneAssetReference)
FIELDS(UISelfSpriteAssetReference)
FIELDS(UIRawImageAssetReference, asset)
FIELDS(UIMaterialAssetReference, asset)
FIELDS(UIButtonAssetReference, highLightedAsset, pressedAsset, disabledAsset)
FIELDS(UIGroupAssetReference, references)

}  // namespace assets
