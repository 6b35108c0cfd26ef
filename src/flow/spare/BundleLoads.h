#pragma once

#include "flow/loading/InitialBundlesLoader.h"
#include "flow/location/LocationTasks.h"

namespace flow {

// Loads the windows alone.
class MinimalBundleLoader : public InitialBundlesLoader {
protected:
    void CreateTasks() override;
};

// Takes the pictures of a bundle away from the parts, and unloads it.
class UnloadLocationAssetTask : public BaseLocationBundleAssetTask {
public:
    using BaseLocationBundleAssetTask::BaseLocationBundleAssetTask;
    void Do() override;
};

// Loads a bundle anew.
class ReloadBundleAssetTask : public BaseLocationBundleAssetTask {
public:
    explicit ReloadBundleAssetTask(const std::string& bundleName);
    void Do() override { IsCompleted = HasBundle(); }
};

}  // namespace flow
