#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "assets/bundles/BundleCache.h"
#include "assets/bundles/StreamingBundlesStorage.h"
#include "core/types/PopupCallbackParameters.h"
#include "core/util/FindAsset.h"
#include "core/util/MonoSingleton.h"
#include "engine/base/Event.h"
#include "engine/data/Content.h"
#include "engine/net/Http.h"
#include "engine/scene/Routine.h"

namespace assets {

class MaterialAsset;

// Small screens with little memory get smaller pictures.
enum class AssetBundlesVariant { GraphicsHD, GraphicsSD };

enum class Necessary { No, Yes };  // the game can't go on without the bundle

// Bundles, the folders of content/, are loaded here, and their assets are reached through here: one
// that isn't loaded has none. Paths begin at the bundle's folder and have no ending. Where the
// server's list has another version than what ships with the game, that one is downloaded.
class AssetBundlesLoader : public core::MonoSingleton<AssetBundlesLoader> {
    REFLECTED(core::MonoSingleton<AssetBundlesLoader>)

    // All that ship with the game, with their pictures, sounds and fonts, inside this call: for
    // tests, for tools, and for the game itself.
    static AssetBundlesLoader& LoadShippedBundles(
        const std::filesystem::path& root = engine::Content::DefaultRoot());

    // The server's list, and that of the bundles that ship with the game.
    std::unique_ptr<BundlesStorage> ServerBundlesStorage;
    std::unique_ptr<assets::StreamingBundlesStorage> StreamingBundlesStorage;

    engine::Event<std::string> OnAssetBundleLoad;

    // Tells the player that he is offline, and when he has answered. Whoever has windows sets it.
    static inline std::function<void(core::PopupCallback answered)> TellOffline;

    void Init() override;

    // Loading goes on over the next steps. `callback` is called when the bundle is there; while
    // somebody else's request is under way it is dropped: use WhenLoadEnds. When a necessary one
    // fails, the player is asked to go online; another one fails without a word.
    void LoadAssetBundle(const std::string& name, Necessary necessary);
    void LoadAssetBundleWithCallback(const std::string& name, Necessary necessary,
                                     std::function<void()> callback);
    // Tells how the load that is under way ends, whoever has asked for it; without one, at once. An
    // aborted one has failed.
    using LoadEnd = std::function<void(bool isThere)>;
    void WhenLoadEnds(const std::string& name, LoadEnd tell);
    void AbortAssetBundle(const std::string& name);
    void TryReloadFailesBundles(const core::PopupCallbackParameters& answer);

    // Objects that were taken from it stay, or go with it.
    enum class Taken { Stay, Go };
    void UnloadAssetBundle(const std::string& name, Taken taken);

    bool IsAssetBundleLoaded(const std::string& name) const { return _bundlesCache.contains(name); }
    // The same for somebody who wants an asset of it: the log says so when it isn't.
    bool IsOpen(const std::string& bundle, const std::string& path) const;
    // Loaded, and no other version is listed.
    bool IsBundleUpToDate(const std::string& name) const;
    float GetBundleLoadingProgress(const std::string& name) const;

    // Of the server's list, or of the shipped one when there is no other. Those that tell something
    // of one bundle throw when the list doesn't have it.
    bool IsServerContainsBundle(const std::string& name) const;
    const BundleParams& GetServerBundleParams(const std::string& name) const;
    int GetBundleSize(const std::string& name) const {
        return GetServerBundleParams(name).filesize;
    }
    std::string GetBundleHash(const std::string& name) const {
        return GetServerBundleParams(name).hash;
    }
    bool IsBundleCached(const std::string& name) const;  // no download is needed
    bool IsBundleInStreamingAssets(const std::string& name) const;

    // --- assets: null when there is none, or when it is of another kind

    template <class T>
    auto GetBundleAsset(const std::string& bundle, const std::string& path) const {
        return IsOpen(bundle, path) ? core::FindAsset<T>(path, bundle) : nullptr;
    }
    // The folder may be empty.
    template <class T>
    auto GetSettingsAsset(const std::string& bundle, const std::string& folder,
                          const std::string& name) const {
        return GetBundleAsset<T>(bundle, folder.empty() ? name : folder + "/" + name);
    }
    template <class T>
    auto GetResourceAsset(const std::string& bundle, const std::string& folder,
                          const std::string& name) const {
        return GetSettingsAsset<T>(bundle, folder, name);
    }
    // In whatever folder of the bundle it lies.
    template <class T>
    auto GetBundleAssetByName(const std::string& bundle, const std::string& name) const {
        return GetBundleAsset<T>(
            bundle, std::derived_from<T, engine::DataAsset> ? FindPath(bundle, name) : name);
    }
    template <class T>
    std::vector<T*> GetAllBundleAssets(const std::string& bundle) const;

    // A file as it is: "quests.xml".
    std::optional<std::string> GetBundleText(const std::string& bundle,
                                             const std::string& file) const;
    // Of the scene at that place in the bundle; empty when there is none.
    std::string GetSceneFromBundle(const std::string& bundle, std::size_t number) const;

    // --- pictures of two sizes

    AssetBundlesVariant GetAssetBundleVariant() const { return _variant; }
    static AssetBundlesVariant CalculateAssetBundleVariant();
    std::string AppendVariantName(const std::string& bundle) const;

    template <class T>
    auto GetLocationAtlasAsset(const std::string& bundle, const std::string& name) const {
        return GetBundleAsset<T>(bundle, VariantFolder() + name);
    }
    MaterialAsset* GetLocationAsset(const std::string& bundle, const std::string& name,
                                    const std::string& folder) const;

private:
    struct AssetBundleCached {
        int Version = 0;
        std::string Hash;
        bool isDownloaded = false;
    };

    // One that is being loaded.
    struct RequestData {
        std::optional<engine::HttpCall> request;  // its download
        int filesize = 0;
        bool isNecessary = false;  // for one at least of those who wait
        std::vector<LoadEnd> waiting;

        void TellEnd(bool isThere) const;
        float GetProgress() const;
        void Abort() { request.reset(); }
    };

    const std::map<std::string, BundleParams>& ServerBundles() const;
    engine::Routine LoadAssetBundleWWW(std::string name);
    engine::Routine Download(BundleParams bundle);
    engine::Routine WaitForDownload(std::string name);
    bool IsShippedCopyWanted(const BundleParams& bundle) const;
    bool OpenFromCache(const BundleParams& bundle);
    void Keep(const BundleParams& bundle, bool isDownloaded);
    void AskToGoOnline(const std::string& failedBundle);
    std::string FindPath(const std::string& bundle, const std::string& name) const;
    std::string VariantFolder() const;

    std::map<std::string, AssetBundleCached> _bundlesCache;
    std::map<std::string, RequestData> _bundlesLoadingWWW;
    std::vector<std::string> _bundlesLoadFailed;  // to be tried again
    std::unique_ptr<BundleCache> cache;
    // Of assets, by bundle and name; made when somebody first asks for one by its name.
    mutable std::map<std::string, std::map<std::string, std::string>> assetPaths;
    AssetBundlesVariant _variant = AssetBundlesVariant::GraphicsHD;
};

template <class T>
std::vector<T*> AssetBundlesLoader::GetAllBundleAssets(const std::string& bundle) const {
    std::vector<T*> all;
    for (const std::string& path : engine::Assets::List(bundle)) {
        T* asset = dynamic_cast<T*>(GetBundleAsset<engine::DataAsset>(bundle, path));
        if (asset) {
            all.push_back(asset);
        }
    }
    return all;
}

}  // namespace assets
