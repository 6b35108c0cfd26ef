#pragma once

#include "assets/spare/TextStyleBase.h"

namespace assets {

using AssetBundleTextAsset = AssetBundleObject<TextStyleBase>;

// The text styles by name.
class TextAssetDataBase : public AssetDataBase<AssetBundleTextAsset> {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "ui_main:TextStyles/TextStylesDataBase";
};

}  // namespace assets
