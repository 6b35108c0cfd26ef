/*
 * Adds a volume scale, 1 by default, to a bundle's sound reference.
 */
#pragma once

#include "startup/assets/AssetBundleObject.h"

namespace startup {

class AssetBundleAudioClip : public AssetBundleObject<engine::Sound> {
    REFLECTED(AssetBundleObject<engine::Sound>)
    float volumeScale = 1;
};

}  // namespace startup
