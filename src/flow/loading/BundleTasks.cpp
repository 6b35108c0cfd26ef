/*
 * Runs a set of tasks until each is completed, then their post actions, then one callback. Every
 * bundle event leads to another check of the whole set.
 */
#include "flow/loading/BundleTasks.h"

#include <utility>

#include "assets/bundles/AssetBundlesLoader.h"

namespace flow {

bool BundleTasks::IsLoadingScreenRequeired() {
    for (auto& [name, task] : *this) {
        if (task->IsLoadingScreenRequeired()) {
            return true;
        }
    }
    return false;
}

int BundleTasks::GetBundlesTotalSize() {
    int sum = 0;
    for (auto& [name, task] : *this) {
        sum += task->GetBundleSize();
    }
    return sum;
}

void BundleTasks::DoTasks(std::function<void()> whenCompleted) {
    auto& bundleLoaded = assets::AssetBundlesLoader::Instance()->OnAssetBundleLoad;
    bundleLoaded.RemoveAll(this);
    bundleLoaded.Add(this, &BundleTasks::OnAssetBundleLoad);
    // Null during the first round, so that a check from within Do() can't finish and clear the map
    // under this loop.
    _assetsLoadCallback = nullptr;
    for (auto& [name, task] : *this) {
        task->Do();
    }
    _assetsLoadCallback = std::move(whenCompleted);
    CheckAllTasksCompleted();
}

void BundleTasks::OnAssetBundleLoad(std::string bundleName) {
    std::unique_ptr<assets::BaseBundleAssetTask>* task = Find(bundleName);
    if (task && !(*task)->IsCompleted) {
        (*task)->Do();
    }
    CheckAllTasksCompleted();
}

void BundleTasks::CheckAllTasksCompleted() {
    for (auto& [name, task] : *this) {
        if (!task->IsCompleted) {
            return;
        }
    }
    // Taken out first, so that a post action that leads back here ends at the test below.
    auto tell = std::exchange(_assetsLoadCallback, nullptr);
    if (!tell) {
        return;
    }
    for (auto& [name, task] : *this) {
        task->DoPostAction();
    }
    // Emptied before the callback, which may then fill the set for another load.
    Clear();
    assets::AssetBundlesLoader::Instance()->OnAssetBundleLoad.RemoveAll(this);
    tell();
}

}  // namespace flow
