/*
 * Keeps track of which asset bundles are loaded and finds assets, texts and scenes in them.
 * LoadShippedBundles opens the content, creates the loader and keeps each bundle found there.
 * Later requests go through LoadAssetBundleWithCallback, whose routine checks the lists before it
 * calls Keep. Keep fills _bundlesCache and fires OnAssetBundleLoad, and UnloadAssetBundle takes
 * the entry out again. Init builds the two lists and picks the variant that decides between SD and
 * HD names.
 */
#include "startup/bundles/AssetBundlesLoader.h"

#include "core/settings/ResourceManager.h"
#include "core/util/Constants.h"
#include "engine/base/Device.h"
#include "engine/base/Preferences.h"
#include "engine/draw/Display.h"
#include "engine/text/Font.h"

namespace startup {

using core::Constants;
using engine::Content;
using engine::Log;

FIELDS(AssetBundlesLoader)

void AssetBundlesLoader::Init() {
    _variant = CalculateAssetBundleVariant();
    Log::Info("Bundle Variant {0}",
              _variant == AssetBundlesVariant::GraphicsSD ? "GraphicsSD" : "GraphicsHD");
    int version = core::ResourceManager::GetGeneralSettings().MajorBundleVersionInt();
    ServerBundlesStorage = std::make_unique<BundlesStorage>(engine::Preferences::Folder(), version);
    // The type is written with its namespace because a member of the same name hides it here.
    StreamingBundlesStorage =
        std::make_unique<startup::StreamingBundlesStorage>(Content::DefaultRoot(), version);
}

AssetBundlesLoader& AssetBundlesLoader::LoadShippedBundles(const std::filesystem::path& root) {
    // Content is opened first: the loader's streaming storage is built on its default root, and
    // the loop below takes the bundle names from it.
    Content::Open(root);
    engine::Pictures::AddFolder(root);
    engine::SoundLibrary::AddFolder(root);
    if (auto fonts = Content::Find("shared:fonts.txt")) {
        engine::Font::AddList(*fonts);
    }
    AssetBundlesLoader& loader = CreateInstance(true);
    for (const std::string& name : Content::Bundles()) {
        // Without isExist the bundle would be listed, yet
        // StreamingBundlesStorage::IsContainsBundle would still deny it.
        loader.StreamingBundlesStorage->AddBundleParams({.name = name, .isExist = true});
        // Skips a bundle that is loaded already, so that its listeners aren't told again.
        if (!loader.IsAssetBundleLoaded(name)) {
            loader.Keep(loader.StreamingBundlesStorage->GetBundleParams(name));
        }
    }
    return loader;
}

// --- loading

void AssetBundlesLoader::LoadAssetBundle(const std::string& name, Necessary necessary) {
    LoadAssetBundleWithCallback(name, necessary, nullptr);
}

// For a loaded bundle the callback runs before this returns. Otherwise it is handed to a routine,
// which runs it after a successful load.
void AssetBundlesLoader::LoadAssetBundleWithCallback(const std::string& name, Necessary necessary,
                                                     std::function<void()> callback) {
    if (!IsAssetBundleLoaded(name)) {
        // The set keeps a second routine from starting for a name while the first is under way.
        if (loading.insert(name).second) {
            LoadAssetBundleWWW(name, necessary, std::move(callback)).Start();
        }
    } else if (callback) {
        callback();
    }
}

// The name is taken by value, since the routine goes on after the caller's string may be gone.
engine::Routine AssetBundlesLoader::LoadAssetBundleWWW(std::string name, Necessary /*necessary*/,
                                                       std::function<void()> callback) {
    co_await engine::NextStep();
    // Taken off before the outcome is known, so that a bundle that failed can be asked for again.
    loading.erase(name);
    if (!IsServerContainsBundle(name)) {
        Log::Error("Error {0}", name);
        co_return;
    }
    BundleParams bundle = GetServerBundleParams(name);
    bool forced = core::ResourceManager::GetGeneralSettings().ForceStreamingBundles();
    // Normally the shipped copy has to match the hash of the listed one. With
    // ForceStreamingBundles on, it is enough that the copy is there.
    bool ships = IsBundleInStreamingAssets(name) ||
                 (forced && StreamingBundlesStorage->IsContainsBundle(name));
    if (!ships || bundle.forceUpdate) {
        // Awaits BundleCache: fetch the server's copy and open its folder in place of the shipped
        // one. When a necessary one fails, the player is asked for a better connection.
        Log::Error("The bundle {0} doesn't ship with the game", name);
        co_return;
    }
    // Stored under the bundle's name, where IsBundleCached compares it with the listed hash.
    engine::Preferences::SetText(name, bundle.hash);
    Keep(bundle);
    // Runs after Keep, so the listeners of OnAssetBundleLoad hear of the bundle before this caller
    // does.
    if (callback) {
        callback();
    }
}

void AssetBundlesLoader::Keep(const BundleParams& bundle) {
    // The entry goes in before the event, so that a listener already finds the bundle in the
    // cache.
    _bundlesCache[bundle.name] = {bundle.fullVersion, bundle.hash};
    OnAssetBundleLoad(bundle.name);
}

void AssetBundlesLoader::UnloadAssetBundle(const std::string& name, Taken taken) {
    // Assets are unloaded only with Taken::Go, and only if the bundle was in the cache. With
    // Taken::Stay the loader just forgets it.
    if (_bundlesCache.erase(name) && taken == Taken::Go) {
        engine::Assets::UnloadBundle(name);
    }
    // Makes FindPath list the bundle anew if it is asked about it again.
    assetPaths.erase(name);
}

float AssetBundlesLoader::GetBundleLoadingProgress(const std::string& name) const {
    // Awaits BundleCache: how far its download has come.
    return IsAssetBundleLoaded(name) ? 1 : 0;
}

// --- the lists

const std::map<std::string, BundleParams>& AssetBundlesLoader::ServerBundles() const {
    // The shipped list answers only while it alone is loaded. If neither is loaded, the server's
    // storage answers.
    bool fromServer = ServerBundlesStorage->IsLoaded() || !StreamingBundlesStorage->IsLoaded();
    return fromServer ? ServerBundlesStorage->Bundles() : StreamingBundlesStorage->Bundles();
}

bool AssetBundlesLoader::IsServerContainsBundle(const std::string& name) const {
    return ServerBundles().contains(name);
}

const BundleParams& AssetBundlesLoader::GetServerBundleParams(const std::string& name) const {
    auto bundle = ServerBundles().find(name);
    if (bundle == ServerBundles().end()) {
        // An unlisted name throws, so check IsServerContainsBundle first, as LoadAssetBundleWWW
        // does.
        throw std::out_of_range(name);
    }
    return bundle->second;
}

bool AssetBundlesLoader::IsBundleCached(const std::string& name) const {
    // Awaits BundleCache: or that one has it.
    return engine::Preferences::GetText(name) == GetBundleHash(name);
}

bool AssetBundlesLoader::IsBundleInStreamingAssets(const std::string& name) const {
    return StreamingBundlesStorage->EqualHash(name, GetBundleHash(name));
}

// --- assets

bool AssetBundlesLoader::IsOpen(const std::string& bundle, const std::string& path) const {
    if (!IsAssetBundleLoaded(bundle)) {
        Log::Error("{0} {1}\nthe bundle isn't loaded", path, bundle);
        return false;
    }
    return true;
}

// Turns a bare file name into its path in the bundle. The bundle is listed on the first question,
// and the result is kept until UnloadAssetBundle. A name that isn't found comes back unchanged,
// which lets a full path through.
std::string AssetBundlesLoader::FindPath(const std::string& bundle, const std::string& name) const {
    auto [known, isNew] = assetPaths.try_emplace(bundle);
    if (isNew) {
        for (const std::string& path : engine::Assets::List(bundle)) {
            // "icons/a" gets the key "a". Without a slash, rfind gives npos, adding 1 wraps to 0
            // and the whole path is the key. Of two paths with the same ending the first listed
            // stays.
            known->second.try_emplace(path.substr(path.rfind('/') + 1), path);
        }
    }
    auto found = known->second.find(name);
    return found == known->second.end() ? name : found->second;
}

std::optional<std::string> AssetBundlesLoader::GetBundleText(const std::string& bundle,
                                                             const std::string& file) const {
    return IsOpen(bundle, file) ? Content::Read(bundle + ":" + file) : std::nullopt;
}

std::string AssetBundlesLoader::GetSceneFromBundle(const std::string& bundle,
                                                   std::size_t number) const {
    std::vector<std::string> scenes = Content::List(".scene", bundle);
    std::erase_if(scenes, [](const std::string& file) { return !file.starts_with("scenes/"); });
    // The number counts from 0 among the files under scenes/, and "scenes/park.scene" gives
    // "park". An unloaded bundle or a number past the end gives an empty string.
    return IsAssetBundleLoaded(bundle) && number < scenes.size()
               ? std::filesystem::path(scenes[number]).stem().string()
               : "";
}

// --- pictures of two sizes

AssetBundlesVariant AssetBundlesLoader::CalculateAssetBundleVariant() {
    constexpr int MIN_MEMORY_SIZE = 1550;
    constexpr float MIN_RESOLUTION = 900;
    engine::Vec2 screen = engine::Display::Size();
    // Both limits must be met. With a memory of 1500, a 720 by 1280 screen counts as small, but a
    // 1080 by 1920 one doesn't, as its shorter side is over 900.
    bool isSmall = engine::Device::Memory() <= MIN_MEMORY_SIZE &&
                   std::min(screen.x, screen.y) <= MIN_RESOLUTION;
    bool isWanted = engine::Preferences::GetWhole(Constants::PLAYER_PREFS_GRAPHICS_SD) == 1;
    // The preference is enough by itself, whatever the device.
    return isWanted || isSmall ? AssetBundlesVariant::GraphicsSD : AssetBundlesVariant::GraphicsHD;
}

std::string AssetBundlesLoader::AppendVariantName(const std::string& bundle) const {
    // Location bundles get no postfix here, because GetLocationAsset adds it itself.
    bool hasVariants = bundle.find("location_") == bundle.npos;
    return hasVariants && _variant == AssetBundlesVariant::GraphicsSD
               ? bundle + Constants::BUNDLES_POSTFIX_SD
               : bundle;
}

std::string AssetBundlesLoader::VariantFolder() const {
    return _variant == AssetBundlesVariant::GraphicsSD ? "SD/" : "";
}

MaterialAsset* AssetBundlesLoader::GetLocationAsset(const std::string& bundle,
                                                    const std::string& name,
                                                    const std::string& folder) const {
    bool isSmall = _variant == AssetBundlesVariant::GraphicsSD;
    // SD changes both parts: the bundle gets the postfix and the path becomes folder/SD/name. In
    // HD the path is folder/name in the bundle as given.
    return GetBundleAsset<MaterialAsset>(isSmall ? bundle + Constants::BUNDLES_POSTFIX_SD : bundle,
                                         folder + "/" + VariantFolder() + name);
}

}  // namespace startup
