/*
 * Takes a listed bundle as contained only if it is marked as existing.
 */
#include "startup/bundles/StreamingBundlesStorage.h"

namespace startup {

bool StreamingBundlesStorage::IsContainsBundle(const std::string& name) const {
    return BundlesStorage::IsContainsBundle(name) && GetBundleParams(name).isExist;
}

}  // namespace startup
