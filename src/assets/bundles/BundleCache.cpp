#include "assets/bundles/BundleCache.h"

#include "assets/bundles/BundleTrials.h"
#include "assets/bundles/BundlesStorage.h"
#include "engine/base/Crypto.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Zip.h"

namespace assets {

namespace fs = std::filesystem;

// Older lists tell no hash.
static bool HasListedHash(const BundleParams& bundle, const std::string& bytes) {
    return bundle.hash.empty() || engine::Crypto::Hex(engine::Crypto::Md5(bytes)) == bundle.hash;
}

BundleCache::BundleCache(const fs::path& dataFolder)
    : folder(dataFolder.empty() ? fs::path() : dataFolder / "bundles") {}

// bundles/park/<hash>: the file ends in .bundle, beside it lies the folder with what was in it.
fs::path BundleCache::PlaceOf(const BundleParams& bundle) const {
    bool hasHash = IsBundleName(bundle.hash);
    return folder / bundle.name /
           (hasHash ? bundle.hash : engine::Format("v{0}", bundle.fullVersion));
}

static fs::path BundleFile(fs::path place) {
    return place += ".bundle";
}

bool BundleCache::Has(const BundleParams& bundle) const {
    return !folder.empty() && IsBundleName(bundle.name) && fs::exists(BundleFile(PlaceOf(bundle)));
}

// All but the last one that went well: the game may have to go back to it.
static void RemoveOthers(const fs::path& file) {
    const std::string bundle = file.parent_path().filename();
    std::error_code error;
    std::error_code ignored;
    for (fs::directory_iterator at(file.parent_path(), error), end; !error && at != end;
         at.increment(error)) {
        const std::string version = bundle + "/" + at->path().stem().native();
        if (at->path() != file && !BundleTrials::Instance().HasPassed(version)) {
            fs::remove_all(at->path(), ignored);
        }
    }
}

// The others go once it is there: a full disk mustn't cost the player the one that he has.
bool BundleCache::Keep(const BundleParams& bundle, const std::string& bytes) {
    if (folder.empty() || !IsBundleName(bundle.name)) {
        engine::Log::Error("There is no place for the bundle {0}", bundle.name);
        return false;
    }
    if (!HasListedHash(bundle, bytes)) {
        engine::Log::Error("The bundle {0} isn't the one that the list tells of", bundle.name);
        return false;
    }
    const fs::path place = PlaceOf(bundle);
    if (!engine::Files::Write(BundleFile(place), bytes)) {
        return false;
    }
    RemoveOthers(BundleFile(place));
    unpacked.erase(place);
    return true;
}

std::optional<fs::path> BundleCache::Open(const BundleParams& bundle) {
    if (!Has(bundle)) {
        return std::nullopt;
    }
    fs::path place = PlaceOf(bundle);
    fs::path files = place / bundle.name;
    if (unpacked.contains(place)) {
        return files;
    }
    std::error_code error;
    fs::remove_all(place, error);
    std::string bytes = engine::Files::Read(BundleFile(place)).value_or("");
    const bool isWhole = HasListedHash(bundle, bytes);
    if (!isWhole || !engine::Zip::Unpack(bytes, files)) {
        // With the hash of the list it lacks nothing but room: the next start may have some.
        const bool lacksRoom = isWhole && !bundle.hash.empty();
        engine::Log::Error("The bundle {0} {1}", bundle.name,
                           lacksRoom ? "can't be unpacked" : "is damaged");
        fs::remove_all(place, error);
        if (!lacksRoom) {
            fs::remove(BundleFile(place), error);
        }
        return std::nullopt;
    }
    unpacked.insert(place);
    return files;
}

void BundleCache::Clear() {
    std::error_code error;
    if (!folder.empty()) {
        fs::remove_all(folder, error);
    }
}

}  // namespace assets
