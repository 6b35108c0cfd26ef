#include "assets/bundles/StreamingBundlesStorage.h"

namespace assets {

bool StreamingBundlesStorage::IsContainsBundle(const std::string& name) const {
    return BundlesStorage::IsContainsBundle(name) && GetBundleParams(name).isExist;
}

}  // namespace assets
