#include "flow/location/LocationBundlesController.h"

#include <algorithm>
#include <utility>

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/util/Constants.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "flow/SceneLoader.h"
#include "flow/loading/BundleLoadTasks.h"
#include "flow/location/LocationAssetManager.h"
#include "story/quests/QuestSystem.h"

namespace flow {

using core::Constants;

int LocationBundlesController::GetCurrentLocationIndex() {
    story::QuestSystem* quests = story::QuestSystem::Instance();
    story::Chapter* chapter = quests ? quests->GetCurrentChapter() : nullptr;
    return chapter ? chapter->LocationIndex : 1;
}

// The number in a bundle's name; -1 when it has another one.
static int LocationOf(const std::string& bundleName, const engine::Regex& pattern) {
    auto match = pattern.Search(bundleName);
    return match ? engine::ParseNumber<int>(match->groups[1]).value_or(-1) : -1;
}

LocationBundlesController::Need LocationBundlesController::NeedOf(
    const std::string& bundleName, std::optional<int> currentChapter) {
    static const engine::Regex beforePattern("loc([0-9]*)def");
    static const engine::Regex restoredPattern("loc([0-9]*)rep");
    const int before = LocationOf(bundleName, beforePattern);
    const int restored = LocationOf(bundleName, restoredPattern);
    const int here = GetCurrentLocationIndex();
    if (currentChapter) {
        return restored >= 0 && restored == *currentChapter ? Need::Now : Need::None;
    }
    if ((before >= 0 && before < here) || restored > here + 1) {
        return Need::None;
    }
    return restored == here + 1 ? Need::Soon : Need::Now;
}

// --- the scene's own load

void LocationBundlesController::AddTask(const std::string& bundleName, Need need) {
    switch (need) {
        case Need::None:
            return _tasksDict.TryAdd<EmptyLocationAssetTask>(bundleName);
        case Need::Soon:
            return _tasksDict.TryAdd<PreloadLocationAssetTask>(bundleName);
        case Need::Now:
            return _tasksDict.TryAdd<LoadLocationAssetsTask>(bundleName);
    }
}

void LocationBundlesController::AddPart(const LocationAssetPart::LocationPart& part,
                                        std::optional<int> currentChapter) {
    assets::AssetBundlesLoader& loader = *assets::AssetBundlesLoader::Instance();
    const std::string companion = part.bundleName + Constants::BUNDLES_POSTFIX_COMMON;
    if (loader.IsServerContainsBundle(companion)) {
        AddTask(companion, NeedOf(companion, {}));
    }
    const std::string bundle = loader.AppendVariantName(part.bundleName);
    AddTask(bundle, NeedOf(part.bundleName, currentChapter));
    dynamic_cast<BaseLocationBundleAssetTask&>(**_tasksDict.Find(bundle)).AddLocationAsset(part);
}

void LocationBundlesController::LoadAssetsToScene(std::function<void()> startLoad,
                                                  std::function<void(bool)> loaded,
                                                  std::optional<int> currentChapter) {
    assets::AssetBundlesLoader::CreateInstance(true);
    _tasksDict.Clear();
    if (LocationAssetManager* manager = LocationAssetManager::Instance()) {
        for (LocationAssetPart* registered : manager->subParts) {
            for (const auto& part : registered ? registered->locationParts
                                               : std::vector<LocationAssetPart::LocationPart>()) {
                AddPart(part, currentChapter);
            }
        }
    }
    if (startLoad && _tasksDict.IsLoadingScreenRequeired()) {
        startLoad();
    }
    _tasksDict.DoTasks([loaded] {
        if (loaded) {
            loaded(true);
        }
    });
}

// --- how far it is

std::string LocationBundlesController::GetProgressString() {
    int done = 0, all = 0;
    for (auto& [name, task] : _tasksDict) {
        if (dynamic_cast<LoadLocationAssetsTask*>(task.get())) {
            ++all;
            done += task->IsCompleted;
        }
    }
    return engine::Format("{0}/{1}", done, all);
}

float LocationBundlesController::GetProgressValue() {
    float sum = 0;
    int all = 0;
    for (auto& [name, task] : _tasksDict) {
        if (dynamic_cast<LoadLocationAssetsTask*>(task.get())) {
            ++all;
            sum += assets::AssetBundlesLoader::Instance()->GetBundleLoadingProgress(name);
        }
    }
    return all == 0 ? 1 : sum / static_cast<float>(all);
}

// --- for other loads

template <class Task>
static void AddIfListed(BundleTasks& tasks, const char* format, int location) {
    assets::AssetBundlesLoader& loader = *assets::AssetBundlesLoader::Instance();
    std::string bundle = loader.AppendVariantName(engine::Format(format, location));
    if (loader.IsServerContainsBundle(bundle)) {
        tasks.TryAdd<Task>(bundle);
    }
}

void LocationBundlesController::CreateTasks(BundleTasks& dictionary) {
    constexpr const char* Before = "loc{0}def";
    constexpr const char* Restored = "loc{0}rep";
    const SceneSettings* scene = SceneLoader::MainSceneSettings();
    auto chapter = std::ranges::find(Constants::CHAPTERS, SceneLoader::CurrentChapter());
    int here = chapter == Constants::CHAPTERS.end()
                   ? 1
                   : static_cast<int>(chapter - Constants::CHAPTERS.begin()) + 1;
    auto range = scene ? scene->locationsRange : SceneSettings::LocationsRange();
    for (int location = range.first; location < range.end; ++location) {
        if (location >= here) {
            AddIfListed<LoadLocationAssetsTask>(dictionary, Before, location);
        }
        if (location <= here) {
            AddIfListed<LoadLocationAssetsTask>(dictionary, Restored, location);
        }
        if (location == here + 1) {
            AddIfListed<PreloadLocationAssetTask>(dictionary, Restored, location);
        }
    }
}

void LocationBundlesController::CreateUnloadTasks(BundleTasks& dictionary) {
    if (LocationAssetManager* manager = LocationAssetManager::Instance()) {
        for (LocationAssetPart* registered : manager->subParts) {
            for (const auto& part : registered ? registered->locationParts
                                               : std::vector<LocationAssetPart::LocationPart>()) {
                dictionary.TryAdd<UnloadBundleTask>(
                    assets::AssetBundlesLoader::Instance()->AppendVariantName(part.bundleName));
            }
        }
    }
}

}  // namespace flow
