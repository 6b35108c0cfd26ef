#include "startup/audio/AudioDataBase.h"

#include <algorithm>

#include "engine/base/Random.h"

namespace startup {

FIELDS(AudioDataBase, assetDatas)

const AssetBundleAudioClip* AudioDataBase::GetAudioData(const std::string& name) const {
    auto clip = std::ranges::find(assetDatas, name, &AssetBundleAudioClip::name);
    return clip == assetDatas.end() ? nullptr : &*clip;
}

const AssetBundleAudioClip* AudioDataBase::GetRandomAudioData() const {
    return assetDatas.empty() ? nullptr : &engine::Random::Decoration().Pick(assetDatas);
}

}  // namespace startup
