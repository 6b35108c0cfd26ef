#include "assets/bundles/AssetBundlesLoader.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOBundles.h"
#include "assets/MaterialAsset.h"
#include "assets/bundles/BundleTrials.h"
#include "core/util/Constants.h"
#include "core/util/Settings.h"
#include "engine/base/Device.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/base/Zip.h"
#include "engine/data/FieldText.h"
#include "engine/draw/Display.h"
#include "engine/scene/Time.h"
#include "engine/text/Font.h"
#include "settings/GeneralSettings.h"

namespace assets {

using core::Constants;
using engine::Content;
using engine::Log;

FIELDS(AssetBundlesLoader)

void AssetBundlesLoader::Init() {
    _variant = CalculateAssetBundleVariant();
    Log::Info("Bundle Variant {0}",
              _variant == AssetBundlesVariant::GraphicsSD ? "GraphicsSD" : "GraphicsHD");
    int version = core::Settings::Get<settings::GeneralSettings>().MajorBundleVersionInt();
    ServerBundlesStorage = std::make_unique<BundlesStorage>(engine::Preferences::Folder(), version);
    cache = std::make_unique<BundleCache>(engine::Preferences::Folder());
    BundleTrials::Instance().Begin(engine::Preferences::Folder(),
                                   [this](auto& bundle) { return cache->Open(bundle); });
    StreamingBundlesStorage =
        std::make_unique<assets::StreamingBundlesStorage>(Content::DefaultRoot(), version);
}

AssetBundlesLoader& AssetBundlesLoader::LoadShippedBundles(const std::filesystem::path& root) {
    Content::Open(root);
    for (const std::string& bundle : Content::Bundles()) {
        engine::Pictures::AddFolder(*Content::FolderOf(bundle));
        engine::SoundLibrary::AddFolder(*Content::FolderOf(bundle));
    }
    if (auto fonts = Content::Find("shared:fonts.txt")) {
        engine::Font::AddList(*fonts);
    }
    AssetBundlesLoader& loader = CreateInstance(true);
    for (const std::string& name : Content::Bundles()) {
        loader.StreamingBundlesStorage->AddBundleParams({.name = name, .isExist = true});
        if (!loader.IsAssetBundleLoaded(name)) {
            loader.Keep(loader.StreamingBundlesStorage->GetBundleParams(name), false);
        }
    }
    return loader;
}

// --- loading

void AssetBundlesLoader::LoadAssetBundle(const std::string& name, Necessary necessary) {
    LoadAssetBundleWithCallback(name, necessary, nullptr);
}

void AssetBundlesLoader::LoadAssetBundleWithCallback(const std::string& name, Necessary necessary,
                                                     std::function<void()> callback) {
    bool isUpToDate = IsBundleUpToDate(name);
    bool isNew = !isUpToDate && _bundlesLoadingWWW.try_emplace(name).second;
    if (!isUpToDate && necessary == Necessary::Yes) {
        _bundlesLoadingWWW[name].isNecessary = true;  // whoever has begun it
    }
    if (isNew) {
        LoadAssetBundleWWW(name).Start();
    }
    if (callback && (isNew || isUpToDate)) {
        WhenLoadEnds(name, [callback](bool isThere) {
            if (isThere) {
                callback();
            }
        });
    }
}

void AssetBundlesLoader::WhenLoadEnds(const std::string& name, LoadEnd tell) {
    auto load = _bundlesLoadingWWW.find(name);
    if (load == _bundlesLoadingWWW.end()) {
        tell(IsBundleUpToDate(name));
    } else {
        load->second.waiting.push_back(std::move(tell));
    }
}

engine::Routine AssetBundlesLoader::LoadAssetBundleWWW(std::string name) {
    co_await engine::NextStep();
    if (!IsServerContainsBundle(name)) {
        Log::Error("Error {0}", name);
        _bundlesLoadingWWW.extract(name).mapped().TellEnd(false);
        co_return;
    }
    BundleParams bundle = GetServerBundleParams(name);
    bool ships = IsShippedCopyWanted(bundle);
    BundleTrials& trials = BundleTrials::Instance();
    bool isThere = ships || OpenFromCache(bundle);
    if (!isThere && !trials.IsPutAside(name)) {
        co_await Download(bundle);
        isThere = OpenFromCache(bundle);
    }
    RequestData load = std::move(_bundlesLoadingWWW.extract(name).mapped());
    if (_bundlesLoadingWWW.empty()) {
        trials.LookThroughNewOnes(isThere);
        assetPaths.clear();
    }
    // Better than no game. The next start asks again for what hasn't come.
    const bool isPutAside = trials.IsPutAside(name);
    const bool mayBeOlder = isPutAside || (load.request && !bundle.forceUpdate);
    if (isThere) {
        engine::Preferences::SetText(name, bundle.hash);
        Keep(bundle, !ships);
    } else if (mayBeOlder && trials.GoBack(name)) {
        isThere = true;
        Keep(bundle, true);
    } else if (load.isNecessary && isPutAside) {
        Keep(bundle, true);  // nothing was before it: the game goes on without
    } else if (load.isNecessary) {
        AskToGoOnline(name);
    }
    load.TellEnd(isThere);
}

bool AssetBundlesLoader::IsShippedCopyWanted(const BundleParams& bundle) const {
    bool forced = core::Settings::Get<settings::GeneralSettings>().ForceStreamingBundles();
    bool ships = IsBundleInStreamingAssets(bundle.name) ||
                 (forced && StreamingBundlesStorage->IsContainsBundle(bundle.name));
    return ships && !bundle.forceUpdate;
}

void AssetBundlesLoader::Keep(const BundleParams& bundle, bool isDownloaded) {
    _bundlesCache[bundle.name] = {bundle.fullVersion, bundle.hash, isDownloaded};
    OnAssetBundleLoad(bundle.name);
}

// --- downloads

engine::Routine AssetBundlesLoader::Download(BundleParams bundle) {
    RequestData& load = _bundlesLoadingWWW[bundle.name];
    load.request = engine::Http::Send({.url = bundle.url});
    load.filesize = bundle.filesize;
    co_await WaitForDownload(bundle.name);
    std::string failure = !load.request               ? "it was given up"
                          : load.request->IsPlaying() ? "nothing more came"
                                                      : load.request->Failure();
    if (!failure.empty()) {
        Log::Error("The bundle {0} can't be downloaded: {1}", bundle.name, failure);
    } else if (cache->Keep(bundle, load.request->Body())) {
        Log::Info("Download from server {0}", bundle.name);
        if (!bundle.hash.empty() && engine::Zip::IsDamaged(load.request->Body())) {
            BundleTrials::Instance().PutAside(bundle, "it is no whole archive");
        }
    }
}

// However long it takes, as long as something comes.
engine::Routine AssetBundlesLoader::WaitForDownload(std::string name) {
    constexpr double CHECK_TIMEOUT_TIME = 30;
    const std::optional<engine::HttpCall>& request = _bundlesLoadingWWW[name].request;
    std::size_t received = 0;
    double lastProgress = engine::Time::RealNow();
    while (request && request->IsPlaying() &&
           engine::Time::RealNow() - lastProgress < CHECK_TIMEOUT_TIME) {
        co_await engine::NextStep();
        if (request && request->Received() != received) {
            received = request->Received();
            lastProgress = engine::Time::RealNow();
        }
    }
}

bool AssetBundlesLoader::OpenFromCache(const BundleParams& bundle) {
    BundleTrials& trials = BundleTrials::Instance();
    const auto folder = trials.IsPutAside(bundle.name) ? std::nullopt : cache->Open(bundle);
    if (folder) {
        trials.Open(bundle, *folder);
        assetPaths.erase(bundle.name);
    }
    return folder.has_value();
}

void AssetBundlesLoader::AskToGoOnline(const std::string& failedBundle) {
    _bundlesLoadFailed.push_back(failedBundle);
    if (TellOffline) {
        TellOffline([this](auto& answer) { TryReloadFailesBundles(answer); });
    }
}

void AssetBundlesLoader::TryReloadFailesBundles(const core::PopupCallbackParameters&) {
    const auto& build = core::Settings::Get<settings::GeneralSettings>();
    analytics::AnalyticsController::Call(
        &analytics::IBundlesHandler::TryAgainBundlesLoading,
        analytics::DTOBundles{.buildVersion = build.version,
                              .environment = engine::NameOf(build.environment),
                              .majorBundleVersion = engine::NameOf(build.majorBundleVersion)});
    for (const std::string& name : std::exchange(_bundlesLoadFailed, {})) {
        LoadAssetBundle(name, Necessary::Yes);
    }
}

void AssetBundlesLoader::AbortAssetBundle(const std::string& name) {
    auto load = _bundlesLoadingWWW.find(name);
    if (load != _bundlesLoadingWWW.end()) {
        load->second.Abort();
    }
}

void AssetBundlesLoader::RequestData::TellEnd(bool isThere) const {
    for (const LoadEnd& tell : waiting) {
        tell(isThere);
    }
}

float AssetBundlesLoader::RequestData::GetProgress() const {
    return request && filesize > 0
               ? std::min(1.f, static_cast<float>(request->Received()) / filesize)
               : 0;
}

float AssetBundlesLoader::GetBundleLoadingProgress(const std::string& name) const {
    auto load = _bundlesLoadingWWW.find(name);
    return load != _bundlesLoadingWWW.end() ? load->second.GetProgress()
           : IsAssetBundleLoaded(name)      ? 1
                                            : 0;
}

// --- unloading

void AssetBundlesLoader::UnloadAssetBundle(const std::string& name, Taken taken) {
    if (_bundlesCache.erase(name) && taken == Taken::Go) {
        engine::Assets::UnloadBundle(name);
    }
    assetPaths.erase(name);
}

// --- the lists

const std::map<std::string, BundleParams>& AssetBundlesLoader::ServerBundles() const {
    bool fromServer = ServerBundlesStorage->IsLoaded() || !StreamingBundlesStorage->IsLoaded();
    return fromServer ? ServerBundlesStorage->Bundles() : StreamingBundlesStorage->Bundles();
}

bool AssetBundlesLoader::IsServerContainsBundle(const std::string& name) const {
    return ServerBundles().contains(name);
}

const BundleParams& AssetBundlesLoader::GetServerBundleParams(const std::string& name) const {
    auto bundle = ServerBundles().find(name);
    if (bundle == ServerBundles().end()) {
        throw std::out_of_range(name);
    }
    return bundle->second;
}

bool AssetBundlesLoader::IsBundleUpToDate(const std::string& name) const {
    auto loaded = _bundlesCache.find(name);
    if (loaded == _bundlesCache.end() || !IsServerContainsBundle(name)) {
        return loaded != _bundlesCache.end();
    }
    const BundleParams& listed = GetServerBundleParams(name);
    return loaded->second.Hash == listed.hash &&
           (loaded->second.isDownloaded || !listed.forceUpdate);
}

bool AssetBundlesLoader::IsBundleCached(const std::string& name) const {
    const BundleParams& bundle = GetServerBundleParams(name);
    return engine::Preferences::GetText(name) == bundle.hash || cache->Has(bundle) ||
           BundleTrials::Instance().IsPutAside(name);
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

std::string AssetBundlesLoader::FindPath(const std::string& bundle, const std::string& name) const {
    auto [known, isNew] = assetPaths.try_emplace(bundle);
    if (isNew) {
        for (const std::string& path : engine::Assets::List(bundle)) {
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
    return IsAssetBundleLoaded(bundle) && number < scenes.size()
               ? std::filesystem::path(scenes[number]).stem().string()
               : "";
}

// --- pictures of two sizes

AssetBundlesVariant AssetBundlesLoader::CalculateAssetBundleVariant() {
    constexpr int MIN_MEMORY_SIZE = 1550;
    constexpr float MIN_RESOLUTION = 900;
    engine::Vec2 screen = engine::Display::Size();
    bool isSmall = engine::Device::Memory() <= MIN_MEMORY_SIZE &&
                   std::min(screen.x, screen.y) <= MIN_RESOLUTION;
    bool isWanted = engine::Preferences::GetWhole(Constants::PLAYER_PREFS_GRAPHICS_SD) == 1;
    return isWanted || isSmall ? AssetBundlesVariant::GraphicsSD : AssetBundlesVariant::GraphicsHD;
}

std::string AssetBundlesLoader::AppendVariantName(const std::string& bundle) const {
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
    return GetBundleAsset<MaterialAsset>(isSmall ? bundle + Constants::BUNDLES_POSTFIX_SD : bundle,
                                         folder + "/" + VariantFolder() + name);
}

}  // namespace assets
