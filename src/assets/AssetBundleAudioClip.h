#pragma once

#include "assets/AssetBundleObject.h"

namespace assets {

class AssetBundleAudioClip : public AssetBundleObject<engine::Sound> {
    REFLECTED(AssetBundleObject<engine::Sound>)
    float volumeScale = 1;
};

}  // namespace assets
