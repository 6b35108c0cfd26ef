#pragma once

#include "startup/text/TextStyleBase.h"

namespace startup {

using AssetBundleTextAsset = AssetBundleObject<TextStyleBase>;

// The text styles by name.
class TextAssetDataBase : public AssetDataBase<AssetBundleTextAsset> {
    REFLECTED(engine::DataAsset)
};

}  // namespace startup
