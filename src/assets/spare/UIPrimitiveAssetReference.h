#pragma once

#include "assets/AssetBundleObject.h"
#include "assets/BaseAssetReference.h"

namespace assets {

// Brings the line on its object a picture from a bundle.
class UIPrimitiveAssetReference : public BaseAssetReference {
    REFLECTED(BaseAssetReference)
    AssetBundleSprite asset;

    bool NeedLoad() const override { return true; }
    void LoadObject() override;
    void LoadObjectAsync() override { LoadObject(); }
    void Clear() override;
    AssetType GetAssetType() const override { return AssetType::Primitive; }
};

}  // namespace assets
