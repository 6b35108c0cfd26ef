#pragma once

#include <string>
#include <utility>

namespace assets {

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

}  // namespace assets
