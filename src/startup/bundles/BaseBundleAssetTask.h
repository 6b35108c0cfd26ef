#pragma once

#include <memory>
#include <string>
#include <utility>

#include "core/util/OrderedMap.h"

namespace startup {

// One step of a load: a bundle, and what it is for. Do() is called when the load begins and again
// as soon as the bundle is there, until the task is completed.
class BaseBundleAssetTask {
public:
    explicit BaseBundleAssetTask(std::string bundleName) : BundleName(std::move(bundleName)) {}
    virtual ~BaseBundleAssetTask() = default;

    const std::string BundleName;
    bool IsCompleted = false;

    virtual bool IsLoadingScreenRequeired() const { return false; }
    virtual bool IsNeedToDownload() const;
    virtual int GetBundleSize() const;  // in bytes
    virtual void Do() = 0;
    virtual void DoPostAction() {}  // when all tasks of the load are completed

protected:
    bool IsListed() const;
    bool IsCached() const;  // so is one that nobody lists: there is nothing to wait for
    // Whether the bundle is there. If not, it is on its way.
    bool HasBundle() const;
};

// The tasks of a load by their bundles' names, in the order in which they are done.
class BundleTasks : public core::OrderedMap<std::string, std::unique_ptr<BaseBundleAssetTask>> {
public:
    // Of two tasks for one bundle the first counts.
    template <class Task, class... Args>
    void TryAdd(const std::string& name, Args... args) {
        if (!Contains(name)) {
            Add(name, std::make_unique<Task>(name, args...));
        }
    }
};

}  // namespace startup
