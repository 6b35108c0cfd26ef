#pragma once

#include <functional>

#include "flow/loading/BundleTasks.h"

namespace flow {

// A bundle that only has to be there.
class LoadInitialBundleTask : public assets::BaseBundleAssetTask {
public:
    using assets::BaseBundleAssetTask::BaseBundleAssetTask;
    bool IsLoadingScreenRequeired() const override { return !IsCached(); }
    void Do() override { IsCompleted = HasBundle(); }
};

// The one with the windows.
class LoadUIBundleTask : public LoadInitialBundleTask {
public:
    using LoadInitialBundleTask::LoadInitialBundleTask;
    void DoPostAction() override;
};

class LoadSettingsBundleTask : public LoadInitialBundleTask {
public:
    using LoadInitialBundleTask::LoadInitialBundleTask;
    void DoPostAction() override;  // takes in its texts
};

class LoadLanguagesTask : public LoadInitialBundleTask {
public:
    using LoadInitialBundleTask::LoadInitialBundleTask;
    bool IsLoadingScreenRequeired() const override { return true; }

    static void CreateLanguagesTasks(BundleTasks& tasks);
};

// Those of every chapter that the player has reached.
class LoadChapterAssetsBundleTask : public LoadInitialBundleTask {
public:
    using LoadInitialBundleTask::LoadInitialBundleTask;

    static void CreateCharacterTasks(const char* bundleNamePrefix, BundleTasks& tasks);
};

// More bundles of the park's scene.
struct LoadAdditionalSceneBundles {
    static void CreateTasks(BundleTasks& tasks);
    static void CreateUnloadTasks(BundleTasks& tasks);
};

// A bundle with a scene that is opened beside the others.
class LoadAdditionalSceneTask : public LoadInitialBundleTask {
public:
    LoadAdditionalSceneTask(const std::string& bundleName, std::function<void()> callback)
        : LoadInitialBundleTask(bundleName), m_Callback(std::move(callback)) {}
    void Do() override;

private:
    std::function<void()> m_Callback;
};

class UnloadBundleTask : public assets::BaseBundleAssetTask {
public:
    using assets::BaseBundleAssetTask::BaseBundleAssetTask;
    bool IsNeedToDownload() const override { return false; }
    void Do() override;
};

}  // namespace flow
