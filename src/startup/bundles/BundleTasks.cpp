/*
 * Runs the tasks of a load and reports once when all are completed. DoTasks does each task, a
 * bundle that arrives later has its unfinished task done again, and CheckAllTasksCompleted ends
 * the load.
 */
#include "startup/bundles/BundleTasks.h"

#include <utility>

#include "startup/bundles/AssetBundlesLoader.h"

namespace startup {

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
    auto& bundleLoaded = AssetBundlesLoader::Instance()->OnAssetBundleLoad;
    bundleLoaded.RemoveAll(this);
    bundleLoaded.Add(this, &BundleTasks::OnAssetBundleLoad);
    // While the loop runs there is no callback to tell, so a bundle that arrives inside Do() can't
    // end the load and clear the map under the loop.
    _assetsLoadCallback = nullptr;
    for (auto& [name, task] : *this) {
        task->Do();
    }
    _assetsLoadCallback = std::move(whenCompleted);
    // Needed for tasks that were completed at once, and for a load without tasks.
    CheckAllTasksCompleted();
}

void BundleTasks::OnAssetBundleLoad(std::string bundleName) {
    std::unique_ptr<BaseBundleAssetTask>* task = Find(bundleName);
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
    // Taken out first, so that a post action that leads back here can't end the load twice.
    auto tell = std::exchange(_assetsLoadCallback, nullptr);
    if (!tell) {
        return;
    }
    for (auto& [name, task] : *this) {
        task->DoPostAction();
    }
    Clear();
    AssetBundlesLoader::Instance()->OnAssetBundleLoad.RemoveAll(this);
    // Comes last, when the map is empty, so the callback can begin another load.
    tell();
}

}  // namespace startup
