/*
 * Registers volumeScale, the clip's own field, for reflection.
 */
#include "startup/assets/AssetBundleAudioClip.h"

namespace startup {

FIELDS(AssetBundleAudioClip, volumeScale)

}  // namespace startup
