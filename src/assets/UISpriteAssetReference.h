#pragma once

#include "assets/AssetBundleObject.h"
#include "assets/BaseAssetReference.h"
#include "engine/canvas/Image.h"

namespace assets {

// Brings the image on its object a picture from a bundle.
class UISpriteAssetReference : public BaseAssetReference {
    REFLECTED(BaseAssetReference)
    AssetBundleSprite asset;

    engine::Image* Image();  // null when the object has none

    bool NeedLoad() const override { return true; }
    void LoadObject() override;
    void LoadObjectAsync() override;
    void Clear() override;
    AssetType GetAssetType() const override { return AssetType::Sprite; }

private:
    engine::Ref<engine::Image> m_Image;
};

}  // namespace assets
