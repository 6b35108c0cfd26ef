#pragma once

#include <functional>
#include <memory>
#include <string>

#include "assets/bundles/BaseBundleAssetTask.h"
#include "core/util/OrderedMap.h"
#include "engine/base/Ref.h"

namespace flow {

// The tasks of a load by their bundles' names, in the order in which they are done.
class BundleTasks
    : public core::OrderedMap<std::string, std::unique_ptr<assets::BaseBundleAssetTask>>,
      public engine::Referable {
public:
    // Of two tasks for one bundle the first counts.
    template <class Task, class... Args>
    void TryAdd(const std::string& name, Args... args) {
        if (!Contains(name)) {
            Add(name, std::make_unique<Task>(name, args...));
        }
    }

    bool IsLoadingScreenRequeired();
    int GetBundlesTotalSize();  // in bytes

    // Does each, and again when its bundle is there. As soon as all are completed their post
    // actions follow, and `whenCompleted`; by then there are no tasks any more.
    void DoTasks(std::function<void()> whenCompleted);
    // For a task that is completed by something else than its bundle.
    void CheckAllTasksCompleted();

private:
    void OnAssetBundleLoad(std::string bundleName);

    std::function<void()> _assetsLoadCallback;  // null while none of them runs
};

}  // namespace flow
