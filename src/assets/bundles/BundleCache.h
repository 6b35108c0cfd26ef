#pragma once

#include <filesystem>
#include <optional>
#include <set>
#include <string>

#include "assets/bundles/BundleParams.h"

namespace assets {

// The bundles that were fetched from the server, one version of each. They are kept as they came,
// so that their hash tells at every start whether they are still whole.
class BundleCache {
public:
    // It has a folder of its own in that one. Without any, nothing is kept.
    explicit BundleCache(const std::filesystem::path& dataFolder);

    bool Has(const BundleParams& bundle) const;

    // In place of its other versions. False when it isn't what the list tells of.
    bool Keep(const BundleParams& bundle, const std::string& bytes);

    // The folder with its files. Null when it isn't there; a damaged one is removed.
    std::optional<std::filesystem::path> Open(const BundleParams& bundle);

    void Clear();

private:
    std::filesystem::path PlaceOf(const BundleParams& bundle) const;

    std::filesystem::path folder;
    std::set<std::filesystem::path> unpacked;  // since the game began
};

}  // namespace assets
