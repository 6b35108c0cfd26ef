#pragma once

#include "startup/assets/AssetBundleAudioClip.h"
#include "startup/assets/AssetDataBase.h"

namespace startup {

// The sounds of one part of the game, each under the name that the part knows it by.
class AudioDataBase : public AssetDataBase<AssetBundleAudioClip> {
    REFLECTED(engine::DataAsset)

    // Null when there is none.
    const AssetBundleAudioClip* GetAudioData(const std::string& name) const;
    const AssetBundleAudioClip* GetRandomAudioData() const;
};

}  // namespace startup
