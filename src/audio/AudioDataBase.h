#pragma once

#include "assets/AssetBundleAudioClip.h"
#include "assets/AssetDataBase.h"

namespace audio {

// The sounds of one part of the game, each under the name that the part knows it by.
class AudioDataBase : public assets::AssetDataBase<assets::AssetBundleAudioClip> {
    REFLECTED(engine::DataAsset)

    // Null when there is none.
    const assets::AssetBundleAudioClip* GetAudioData(const std::string& name) const;
    const assets::AssetBundleAudioClip* GetRandomAudioData() const;
};

}  // namespace audio
