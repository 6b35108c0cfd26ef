/*
 * Decides which bundles a load needs and what happens once they are there. The static creators
 * fill a BundleTasks from the main scene's settings, the current chapter and the language;
 * BundleTasks then calls Do() and, when the whole set is completed, DoPostAction().
 */
#include "flow/loading/BundleLoadTasks.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/InvokeHelper.h"
#include "flow/SceneLoader.h"
#include "flow/Scenes.h"
#include "ui/windows/UIMainController.h"

namespace flow {

using core::Constants;
using core::Language;

void LoadUIBundleTask::DoPostAction() {
    ui::UIMainController* windows = ui::UIMainController::Instance();
    auto* database =
        assets::AssetBundlesLoader::Instance()->GetBundleAssetByName<ui::PopupDatabase>(
            BundleName, ui::PopupDatabase::NAME);
    // If the bundle has no database, the windows keep the one they have.
    if (windows && database) {
        windows->popupDatabase = database;
    }
}

void LoadSettingsBundleTask::DoPostAction() {
    // The language stays the same; switching to it again reads its texts anew. As a post action
    // this runs when the language bundles of the same load are there too.
    Language::SwitchLanguage(Language::CurrentLanguage(), true);
}

void LoadLanguagesTask::CreateLanguagesTasks(BundleTasks& tasks) {
    auto& withOwnFonts = Constants::ADDITIVE_LANGUAGES;
    if (std::ranges::find(withOwnFonts, Language::CurrentLanguage()) != withOwnFonts.end()) {
        tasks.TryAdd<LoadLanguagesTask>(Constants::ADDITIVE_LANGUAGES_BUNDLE_NAME);
    }
    tasks.TryAdd<LoadLanguagesTask>(Constants::COMMON_SETTINGS_LANGUAGE_BUNDLE_NAME);
}

void LoadChapterAssetsBundleTask::CreateCharacterTasks(const char* bundleNamePrefix,
                                                       BundleTasks& tasks) {
    const SceneSettings* scene = SceneLoader::MainSceneSettings();
    const std::string current = SceneLoader::CurrentChapter();
    // Chapters count up to and including the current one: with A, B, C, D and C as the current, D
    // is left out. If the current one isn't in the list, all are taken.
    for (const std::string& chapter : scene ? scene->chapters : std::vector<std::string>()) {
        std::string bundle = engine::Format(bundleNamePrefix, chapter);
        if (assets::AssetBundlesLoader::Instance()->IsServerContainsBundle(bundle)) {
            tasks.TryAdd<LoadChapterAssetsBundleTask>(bundle);
        }
        if (chapter == current) {
            break;
        }
    }
}

void LoadAdditionalSceneBundles::CreateTasks(BundleTasks& tasks) {
    const SceneSettings* scene = SceneLoader::MainSceneSettings();
    for (const std::string& bundle : scene ? scene->bundles : std::vector<std::string>()) {
        // A task is completed only when its bundle is there, and one open task holds up the whole
        // load, so bundles unknown to the server get none.
        if (assets::AssetBundlesLoader::Instance()->IsServerContainsBundle(bundle)) {
            tasks.TryAdd<LoadInitialBundleTask>(bundle);
        }
    }
}

void LoadAdditionalSceneBundles::CreateUnloadTasks(BundleTasks& tasks) {
    const SceneSettings* scene = SceneLoader::MainSceneSettings();
    for (const std::string& bundle : scene ? scene->bundles : std::vector<std::string>()) {
        tasks.TryAdd<UnloadBundleTask>(bundle);
    }
}

// Without its bundle the task stays open and is done again when the bundle arrives. A scene that
// isn't open yet is only started here; the task counts as completed without waiting for it.
void LoadAdditionalSceneTask::Do() {
    if (!HasBundle()) {
        return;
    }
    std::string scene = assets::AssetBundlesLoader::Instance()->GetSceneFromBundle(BundleName, 0);
    if (scene.empty() || !Scenes::IsLoaded(scene)) {
        if (!scene.empty()) {
            Scenes::Load(scene, LoadSceneMode::Beside);
        }
        IsCompleted = true;
        return;
    }
    // The task lives until the load has ended, which waits for this.
    core::InvokeHelper::Invoke(
        [this] {
            // Set before the callback, which checks whether all tasks are completed. No bundle
            // event would bring about that check at this point.
            IsCompleted = true;
            m_Callback();
        },
        1);
}

void UnloadBundleTask::Do() {
    assets::AssetBundlesLoader& loader = *assets::AssetBundlesLoader::Instance();
    if (loader.IsAssetBundleLoaded(BundleName)) {
        engine::Log::Info("Unload {0} Bundle", BundleName);
        loader.UnloadAssetBundle(BundleName, assets::AssetBundlesLoader::Taken::Go);
    }
    // A bundle that wasn't loaded counts as done too, or it would hold up the others.
    IsCompleted = true;
}

}  // namespace flow
