#include "audio/AudioDataBase.h"

#include "engine/base/FindIn.h"
#include "engine/base/Random.h"

namespace audio {

FIELDS(AudioDataBase, assetDatas)

const assets::AssetBundleAudioClip* AudioDataBase::GetAudioData(const std::string& name) const {
    return engine::FindIn(assetDatas, name, &assets::AssetBundleAudioClip::name);
}

const assets::AssetBundleAudioClip* AudioDataBase::GetRandomAudioData() const {
    return assetDatas.empty() ? nullptr : &engine::Random::Decoration().Pick(assetDatas);
}

}  // namespace audio
