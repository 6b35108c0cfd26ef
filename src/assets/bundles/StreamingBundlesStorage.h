#pragma once

#include "assets/bundles/BundlesStorage.h"

namespace assets {

// The bundles that ship with the game. Its list may name more than that.
class StreamingBundlesStorage : public BundlesStorage {
public:
    using BundlesStorage::BundlesStorage;

    bool IsContainsBundle(const std::string& name) const override;

protected:
    void OnFailLoadFromFile() override {}
};

}  // namespace assets
