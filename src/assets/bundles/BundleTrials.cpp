#include "assets/bundles/BundleTrials.h"

#include <algorithm>
#include <utility>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/FaultCount.h"
#include "engine/base/Files.h"
#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/base/Text.h"
#include "engine/data/Content.h"
#include "engine/data/DataCheck.h"
#include "engine/data/RecordJson.h"
#include "engine/scene/Time.h"

namespace assets {

using engine::Content;
using engine::Log;
using Version = BundleTrials::Version;
using Versions = BundleTrials::Versions;

FIELDS(BundleTrials::Failure, versions, times)
FIELDS(BundleTrials::State, now, passed, failures)

static constexpr int Chances = 2;

// --- versions

static Version VersionOf(const BundleParams& bundle) {
    return bundle.name + "/" +
           (bundle.hash.empty() ? "v" + std::to_string(bundle.fullVersion) : bundle.hash);
}

static BundleParams Describe(const Version& version) {
    const std::size_t slash = version.find('/');
    const std::string last = version.substr(slash + 1);
    const std::optional<int> number =
        last.starts_with('v') ? engine::ParseNumber<int>(last.substr(1)) : std::nullopt;
    return {.name = version.substr(0, slash),
            .hash = number ? "" : last,
            .fullVersion = number.value_or(0)};
}

static bool IsAmong(const Versions& versions, const Version& version) {
    return std::ranges::find(versions, version) != versions.end();
}

static std::string BundleOf(const Version& version) {
    return version.substr(0, version.find('/'));
}

static const Version* FindOf(const std::string& bundle, const Versions& versions) {
    return engine::FindIn(versions, bundle, &BundleOf);
}

static bool IsListed(const Version& version) {
    const AssetBundlesLoader& loader = *AssetBundlesLoader::Instance();
    const std::string name = BundleOf(version);
    return loader.IsServerContainsBundle(name) &&
           VersionOf(loader.GetServerBundleParams(name)) == version;
}

// The list is content with what ships: this one was withdrawn, or is older than the game.
static bool IsLeftBehind(const Version& version) {
    const AssetBundlesLoader& loader = *AssetBundlesLoader::Instance();
    const std::string name = BundleOf(version);
    return loader.IsServerContainsBundle(name) && !IsListed(version) &&
           loader.IsBundleInStreamingAssets(name);
}

// --- trials

static std::optional<BundleTrials>& Trials() {
    static std::optional<BundleTrials> trials;
    return trials;
}
static const engine::BeginAnew noTrials([] { Trials().reset(); });

BundleTrials& BundleTrials::Instance() {
    return Trials() ? *Trials() : Trials().emplace();
}

void BundleTrials::Begin(const Folder& dataFolder, OpenKept open) {
    *this = {};
    openKept = std::move(open);
    if (dataFolder.empty()) {
        return;
    }
    file = dataFolder / "bundle_trials.json";
    const std::string text = engine::Files::Read(file).value_or("");
    engine::ReadRecord(state, engine::Json::Parse(text).value_or(engine::Json()));
    if (!state.now.empty()) {
        Log::Warning("The last game has ended early with new bundles: {0}",
                     engine::Join(state.now, ", "));
        resting = std::exchange(state.now, {});
        Fail(resting, 1);
    }
}

bool BundleTrials::HasPassed(const Version& version) const {
    return IsAmong(state.passed, version);
}

bool BundleTrials::IsPutAside(const std::string& name) const {
    const AssetBundlesLoader& loader = *AssetBundlesLoader::Instance();
    if (!loader.IsServerContainsBundle(name)) {
        return false;
    }
    const Version version = VersionOf(loader.GetServerBundleParams(name));
    return IsAmong(resting, version) ||
           std::ranges::any_of(state.failures, [&](const Failure& one) {
               return one.times >= Chances && IsAmong(one.versions, version) &&
                      std::ranges::all_of(one.versions, &IsListed);
           });
}

void BundleTrials::PutAside(const BundleParams& bundle, const std::string& why) {
    Log::Warning("The new bundle {0} {1} can't be read: {2}", bundle.name, bundle.version, why);
    std::erase(state.now, VersionOf(bundle));
    Fail({VersionOf(bundle)}, Chances);
}

void BundleTrials::Fail(const Versions& versions, int times) {
    Failure* known = engine::FindIn(state.failures, versions, &Failure::versions);
    (known ? *known : state.failures.emplace_back(versions, 0)).times += times;
    Write();
}

void BundleTrials::Write() {
    if (!file.empty()) {
        engine::Files::Write(file, engine::WriteRecord(state));
    }
}

// --- what the game reads

static void Use(const std::filesystem::path& folder) {
    Content::AddBundle(folder);
    engine::Assets::Renew(folder.filename());
    engine::Pictures::AddFolder(folder);
    engine::SoundLibrary::AddFolder(folder);
}

void BundleTrials::Open(const BundleParams& bundle, const Folder& folder) {
    const std::optional<Folder> before = Content::FolderOf(bundle.name);
    if (before == folder) {
        return;
    }
    if (before) {
        shipped.try_emplace(bundle.name, *before);
    }
    if (const Version version = VersionOf(bundle); !HasPassed(version)) {
        state.now.push_back(version);
        std::ranges::sort(state.now);  // however they come, they are the same ones
        Write();
        unread.push_back(bundle.name);
    }
    Use(folder);
}

bool BundleTrials::HasOlder(const std::string& name) const {
    return shipped.contains(name) || FindOf(name, state.passed);
}

bool BundleTrials::GoBack(const std::string& name) {
    hasGoneBack = true;
    const Version* last = FindOf(name, state.passed);
    const std::optional<Folder> kept = last ? openKept(Describe(*last)) : std::nullopt;
    const auto ships = shipped.find(name);
    if (kept || ships != shipped.end()) {
        Use(kept ? *kept : ships->second);
    } else if (!Content::FolderOf(name)) {
        return false;
    }
    Log::Warning("The game goes on with an older bundle {0}", name);
    return true;
}

// One that misses what hasn't come is tried again by the next game.
void BundleTrials::LookThroughNewOnes(bool hasLast) {
    hasGoneBack = hasGoneBack || !hasLast;
    for (auto name = unread.begin(); name != unread.end();) {
        const std::string fault = HasOlder(*name) ? FaultOf(*name) : "";
        if (fault.empty()) {
            ++name;
            continue;
        }
        const BundleParams& bundle = AssetBundlesLoader::Instance()->GetServerBundleParams(*name);
        resting.push_back(VersionOf(bundle));
        if (!hasGoneBack) {
            PutAside(bundle, fault);
        }
        GoBack(*name);
        unread.erase(name);
        name = unread.begin();  // the others may have named what was in it
    }
    unread.clear();
    readAt = engine::Time::RealNow();
}

// Code asks for the files that it ships with. Pictures are named by files, which miss them.
std::string BundleTrials::FaultOf(const std::string& name) const {
    const auto ships = shipped.find(name);
    const Folder folder = ships == shipped.end() ? "" : ships->second;
    for (const Folder& each : engine::Files::List(folder, "")) {
        const std::string path = std::filesystem::relative(each, folder);
        const bool isPicture = path.ends_with(".svg") || path.ends_with(".png");
        if (!isPicture && !Content::FindIn(name, path)) {
            return path + " is missing";
        }
    }
    const int faults = engine::LookThrough(name);
    return faults > 0 ? engine::Format("it has {0} faults", faults) : "";
}

// --- how it goes

// Only the disk forgets what is on trial, and only until he is back.
void BundleTrials::PauseStart(bool paused) {
    constexpr double Long = 20;
    const bool hasWaited = unread.empty() && engine::Time::RealNow() > readAt + Long;
    if (wasSeen || state.now.empty() || (paused && hasWaited)) {
        return;
    }
    const Versions now = state.now;
    if (paused) {
        state.now.clear();
    }
    Write();
    state.now = now;
}

void BundleTrials::SeePark() {
    if (std::exchange(wasSeen, true)) {
        Pass();
    } else {
        Judge();
    }
}

// An exception ends no more than the call that threw it, so a park may come of half a game. Some
// saves bring theirs to each start.
void BundleTrials::Judge() {
    constexpr const char* UsualFaults = "FaultsOfStart";
    if (std::erase_if(state.passed, &IsLeftBehind) > 0) {
        Write();
    }
    const int faults = engine::CountFaults();
    if (state.now.empty()) {
        engine::Preferences::SetWhole(UsualFaults, faults);
    }
    isTrusted = faults <= engine::Preferences::GetWhole(UsualFaults) &&
                std::ranges::none_of(state.now, [](const Version& version) {
                    return engine::CountDataProblems(BundleOf(version)) > 0;
                });
    // Only now there is somebody to report it.
    if (!isTrusted) {
        Log::Error("New bundles bring faults: {0}", engine::Join(state.now, ", "));
    }
    const auto isOut = [this](const Version& version) {  // for now, or for good
        return IsListed(version) && IsPutAside(BundleOf(version));
    };
    for (const Failure& one : state.failures) {
        if (std::ranges::all_of(one.versions, isOut)) {
            Log::Error("Bundles are put aside: {0}", engine::Join(one.versions, ", "));
        }
    }
}

void BundleTrials::Pass() {
    if (!isTrusted || state.now.empty()) {
        return;
    }
    for (const Version& version : std::exchange(state.now, {})) {
        const std::string bundle = BundleOf(version);
        std::erase_if(state.passed, [&](const Version& one) { return BundleOf(one) == bundle; });
        std::erase_if(state.failures,
                      [&](const Failure& one) { return FindOf(bundle, one.versions); });
        state.passed.push_back(version);
    }
    Write();
}

}  // namespace assets
