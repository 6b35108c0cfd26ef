#include "assets/AssetBundleAudioClip.h"

namespace assets {

FIELDS(AssetBundleAudioClip, volumeScale)

}  // namespace assets
