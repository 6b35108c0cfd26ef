/*
 * Gathers the bundles for the start, for a scene or for an update, and loads them as one set.
 * LoadBundles() takes the three cases through the same path: create the tasks, add pending
 * unloads, check the memory, run them and set OnLoaded ready. CreateUnloadSceneTasks() only notes
 * what may go; the next load carries it out. Only the load at the start sets startTime, so only
 * that one is reported to the statistics.
 */
#include "flow/loading/InitialBundlesLoader.h"

#include "analytics/AnalyticsConstants.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTOBundles.h"
#include "assets/bundles/AssetBundlesLoader.h"
#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/data/FieldText.h"
#include "flow/MemorySizeService.h"
#include "flow/SceneLoader.h"
#include "flow/loading/BundleLoadTasks.h"
#include "flow/location/LocationBundlesController.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ProgressData.h"
#include "settings/GeneralSettings.h"

namespace flow {

using analytics::AnalyticsController;
using core::Constants;
using engine::Log;

// --- the load

void InitialBundlesLoader::LoadInitialBundles(Callback startLoad, Callback loaded) {
    LoadBundles(&InitialBundlesLoader::CreateTasks, std::move(startLoad), std::move(loaded));
}

void InitialBundlesLoader::LoadSceneBundle(Callback startLoad, Callback loaded) {
    LoadBundles(&InitialBundlesLoader::CreateSceneBundleTask, std::move(startLoad),
                std::move(loaded));
}

void InitialBundlesLoader::UpdateBundles(Callback startLoad, Callback loaded) {
    LoadBundles(&InitialBundlesLoader::UpdateTasks, std::move(startLoad), std::move(loaded));
}

void InitialBundlesLoader::LoadBundles(void (InitialBundlesLoader::*createTasks)(),
                                       Callback startLoad, Callback loaded) {
    // A call during a running load is dropped together with both its callbacks.
    if (IsBundlesLoading()) {
        return;
    }
    assets::AssetBundlesLoader::CreateInstance(true);
    // Reset before the listener is added, so that it waits for this load and not for the state the
    // last one left.
    OnLoaded.SetUnready();
    if (loaded) {
        OnLoaded.Add(this, std::move(loaded));
    }
    (this->*createTasks)();
    // Must follow the creation of the tasks: two of the creators clear _tasksDict, and only now is
    // it known which bundles are still wanted.
    TakeUnloadTasks();

    float megabytes = 0;
    for (auto& [name, task] : _tasksDict) {
        // Sizes are in bytes, 1048576 to a megabyte. A bundle of 3145728 bytes to download adds 3;
        // one that needs no download, or is only unloaded, adds 0.
        megabytes += task->IsNeedToDownload() ? task->GetBundleSize() / 1048576.f : 0;
    }
    Log::Info("Required bundle size {0:N1}Mb", megabytes);
    auto goOn = [this, startLoad] { ContinueLoadBundles(startLoad); };
    if (megabytes > 0) {
        MemorySizeService::CheckFreeMemory(megabytes, goOn);
    } else {
        goOn();
    }
}

// If the old scene's bundles are A and B and the new load wants B, only A gets its unload task.
// The one for B is thrown away by Clear(), so B stays loaded.
void InitialBundlesLoader::TakeUnloadTasks() {
    for (auto& [name, task] : _unloadTasksDict) {
        if (!_tasksDict.Contains(name)) {
            _tasksDict.Add(name, std::move(task));
        }
    }
    _unloadTasksDict.Clear();
}

void InitialBundlesLoader::ContinueLoadBundles(const Callback& startLoad) {
    // startLoad is left out when no task asks for a loading screen, whereas OnLoaded becomes ready
    // in either case.
    if (startLoad && _tasksDict.IsLoadingScreenRequeired()) {
        startLoad();
    }
    _tasksDict.DoTasks([this] {
        OnLoaded.SetReady();
        SendEndAnalytic();
    });
}

// --- what is loaded

void InitialBundlesLoader::CreateTasks() {
    // The order matters twice: tasks and post actions run in it, and for a bundle named again
    // later the first task counts. The special tasks for windows and settings therefore come
    // before the general lists.
    _tasksDict.Clear();
    _tasksDict.TryAdd<LoadUIBundleTask>(Constants::UI_MAIN_BUNDLE_NAME);
    _tasksDict.TryAdd<LoadInitialBundleTask>(Constants::COMMON_RESOURCES_BUNDLE_NAME);
    _tasksDict.TryAdd<LoadSettingsBundleTask>(Constants::COMMON_SETTINGS_BUNDLE_NAME);
    for (const char* bundle :
         {Constants::COMMON_UI_BUNDLE_NAME, Constants::CHARACTER_BUNDLE_NAME,
          Constants::AUDIO_BUNDLE_NAME, Constants::LEVEL_SETTINGS_BUNDLE_NAME,
          Constants::COMMON_SETTINGS_FUE_BUNDLE_NAME, Constants::COMMON_SETTINGS_AB_BUNDLE_NAME,
          Constants::PROMO_BUNDLE_NAME}) {
        _tasksDict.TryAdd<LoadInitialBundleTask>(bundle);
    }
    LoadLanguagesTask::CreateLanguagesTasks(_tasksDict);
    LoadChapterAssetsBundleTask::CreateCharacterTasks(Constants::CHARACTER_LOCATIONS_BUNDLE_NAME,
                                                      _tasksDict);
    LoadChapterAssetsBundleTask::CreateCharacterTasks(Constants::COMMON_LOCATIONS_BUNDLE_NAME,
                                                      _tasksDict);
    AddListedTasks();
    LoadAdditionalSceneBundles::CreateTasks(_tasksDict);
    LocationBundlesController::CreateTasks(_tasksDict);
    SendStartAnalytic();
}

// Further ones that the server names, and those that events have asked for.
void InitialBundlesLoader::AddListedTasks() {
    const assets::BundlesStorage& listed =
        *assets::AssetBundlesLoader::Instance()->ServerBundlesStorage;
    // Scene tasks go first. The loop below names the same bundles, and a plain task added earlier
    // would keep out the one that opens the scene.
    AddSceneTasks();
    for (const assets::BundlesStorage::AdditionalBundleParams& bundle :
         listed.AdditionalBundles()) {
        _tasksDict.TryAdd<LoadInitialBundleTask>(bundle.name);
    }
    // Without a local save nothing is added, and names that the server doesn't list are skipped.
    auto save = game::DeviceSaves().GetLocalSaves();
    for (const std::string& bundle : save ? save->progressData.b : std::vector<std::string>()) {
        if (listed.IsContainsBundle(bundle)) {
            _tasksDict.TryAdd<LoadInitialBundleTask>(bundle);
        }
    }
}

void InitialBundlesLoader::AddSceneTasks() {
    const assets::BundlesStorage& listed =
        *assets::AssetBundlesLoader::Instance()->ServerBundlesStorage;
    for (const assets::BundlesStorage::AdditionalBundleParams& bundle :
         listed.AdditionalBundles()) {
        if (bundle.scene) {
            // Such a task may complete a while after its bundle has arrived, with no event to tell
            // of it, so it asks for the check itself.
            _tasksDict.TryAdd<LoadAdditionalSceneTask>(
                bundle.name, [this] { _tasksDict.CheckAllTasksCompleted(); });
        }
    }
}

void InitialBundlesLoader::CreateSceneBundleTask() {
    _tasksDict.Clear();
    // With settings of another kind, or none, no load task is added. An empty set completes at
    // once, so the caller still hears that it is loaded.
    if (auto* scene = dynamic_cast<BundleSceneSettings*>(SceneLoader::MainSceneSettings())) {
        _tasksDict.TryAdd<LoadInitialBundleTask>(scene->sceneAsset.bundle);
    }
}

// Nothing needs clearing here, as BundleTasks empties itself at the end of a load.
void InitialBundlesLoader::UpdateTasks() {
    LoadChapterAssetsBundleTask::CreateCharacterTasks(Constants::CHARACTER_LOCATIONS_BUNDLE_NAME,
                                                      _tasksDict);
    LoadChapterAssetsBundleTask::CreateCharacterTasks(Constants::COMMON_LOCATIONS_BUNDLE_NAME,
                                                      _tasksDict);
    AddSceneTasks();
    LoadAdditionalSceneBundles::CreateTasks(_tasksDict);
}

// Reads the main scene's settings as they are at the call, so it belongs before the change to the
// next scene.
void InitialBundlesLoader::CreateUnloadSceneTasks() {
    _unloadTasksDict.Clear();
    LocationBundlesController::CreateUnloadTasks(_unloadTasksDict);
    LoadAdditionalSceneBundles::CreateUnloadTasks(_unloadTasksDict);
}

// --- how far it is

float InitialBundlesLoader::GetProgressValue() {
    // Each task weighs the same, whatever its size: of four tasks two completed, one at 0.5 and
    // one at 0 give 2.5 / 4 = 0.625. Without tasks the result is 1, which also avoids dividing by
    // zero.
    float sum = 0;
    for (auto& [name, task] : _tasksDict) {
        sum += task->IsCompleted
                   ? 1
                   : assets::AssetBundlesLoader::Instance()->GetBundleLoadingProgress(name);
    }
    return HasTasks() ? sum / static_cast<float>(_tasksDict.Count()) : 1;
}

// --- statistics

static analytics::DTOBundles DescribeLoad(std::int64_t startTime) {
    const auto& build = core::Settings::Get<settings::GeneralSettings>();
    return {.buildVersion = build.version,
            .environment = engine::NameOf(build.environment),
            .majorBundleVersion = engine::NameOf(build.majorBundleVersion),
            .systemLanguage = engine::NameOf(core::Language::CurrentLanguage()),
            .startTime = startTime};
}

// Called while the tasks are created, so the measured time includes the memory check. Without an
// AnalyticsController startTime stays 0, and the end isn't reported either.
void InitialBundlesLoader::SendStartAnalytic() {
    if (AnalyticsController::HasInstance()) {
        startTime = core::DateTimeUtils::GetCurrentTime();
        AnalyticsController::Call(&analytics::IBundlesHandler::StartBundlesLoading,
                                  DescribeLoad(startTime));
        AnalyticsController::Call(
            &analytics::ITutorialHandler::TutorialSequence,
            analytics::AnalyticsConstants::TUTORIAL_STEP_BUNDLE_DOWNLOAD_START);
    }
}

void InitialBundlesLoader::SendEndAnalytic() {
    if (startTime != 0) {
        // Taking startTime back to 0 allows one end for each start. A start at 1000 and an end at
        // 1045 give a duration of 45, in the unit of GetCurrentTime().
        analytics::DTOBundles load = DescribeLoad(std::exchange(startTime, 0));
        load.endTime = core::DateTimeUtils::GetCurrentTime();
        load.duration = load.endTime - load.startTime;
        AnalyticsController::Call(&analytics::IBundlesHandler::EndBundlesLoading, load);
        AnalyticsController::Call(
            &analytics::ITutorialHandler::TutorialSequence,
            analytics::AnalyticsConstants::TUTORIAL_STEP_BUNDLE_DOWNLOAD_FINISH);
    }
}

}  // namespace flow
