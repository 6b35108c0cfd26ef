/*
 * Finds a sound by its name or picks one at random from the same list.
 */
#include "startup/audio/AudioDataBase.h"

#include "engine/base/FindIn.h"
#include "engine/base/Random.h"

namespace startup {

FIELDS(AudioDataBase, assetDatas)

const AssetBundleAudioClip* AudioDataBase::GetAudioData(const std::string& name) const {
    return engine::FindIn(assetDatas, name, &AssetBundleAudioClip::name);
}

// The pointer leads into assetDatas, so it holds only while that list is unchanged.
const AssetBundleAudioClip* AudioDataBase::GetRandomAudioData() const {
    return assetDatas.empty() ? nullptr : &engine::Random::Decoration().Pick(assetDatas);
}

}  // namespace startup
