#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "assets/bundles/BundleParams.h"
#include "engine/base/Json.h"

namespace assets {

// Every bundle that the game may load, as the server lists them. The last list that could be read
// is kept in a file, for starts without a connection.
class BundlesStorage {
public:
    // More to load at the start; some hold a scene.
    struct AdditionalBundleParams {
        std::string name;
        std::string sceneName;
        bool scene = false;
    };

    // `destinationPath` is the folder of that file.
    BundlesStorage(std::filesystem::path destinationPath, int bundleVersion)
        : path(std::move(destinationPath)), majorBundleVersion(bundleVersion) {}
    virtual ~BundlesStorage() = default;

    const std::map<std::string, BundleParams>& Bundles() const { return _bundles; }
    const std::vector<AdditionalBundleParams>& AdditionalBundles() const {
        return additionalBundles;
    }

    void AddBundleParams(const BundleParams& bundle);  // of two with one name the first stays
    void RemoveBundleParams(const std::string& name) { _bundles.erase(name); }
    void ExistBundleParams(const std::string& name, bool exist);
    void Clear() { _bundles.clear(); }

    virtual bool IsContainsBundle(const std::string& name) const { return _bundles.contains(name); }
    const BundleParams& GetBundleParams(const std::string& name) const;  // throws without one
    bool EqualHash(const std::string& name, const std::string& hash) const;
    bool IsLoaded() const { return !_bundles.empty(); }

    std::filesystem::path GetFilePath() const;
    bool LoadFromFile();
    // False, with everything left as it was, when the text is no list or names no bundle.
    bool Deserialize(const std::string& text);
    bool SaveToFile(const std::string& text) const;
    std::string Serialize() const;

    int GetFullBundleVersion(int version) const { return version + majorBundleVersion * 100000; }

protected:
    virtual void OnFailLoadFromFile();

private:
    std::map<std::string, BundleParams> ReadBundles(const engine::Json& list) const;
    BundleParams ReadBundle(const std::string& name, const engine::Json& entry) const;

    std::filesystem::path path;
    int majorBundleVersion;
    std::map<std::string, BundleParams> _bundles;
    std::vector<AdditionalBundleParams> additionalBundles;
};

// Names come from a server and become folders and stored preferences: letters, digits, "_" and "-".
bool IsBundleName(const std::string& name);

}  // namespace assets
