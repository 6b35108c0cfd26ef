#pragma once

#include <cstdint>
#include <functional>

#include "core/util/ReadyEvent.h"
#include "flow/loading/BundleTasks.h"

namespace flow {

// Loads the bundles that the game needs at a moment: at its start, and when the player goes to
// another scene of the park. One load at a time; a request during another is dropped with its
// callbacks.
class InitialBundlesLoader : public engine::Referable {
public:
    using Callback = std::function<void()>;

    InitialBundlesLoader() { OnLoaded.SetReady(); }
    virtual ~InitialBundlesLoader() = default;

    // No load is running, or the one that is has ended.
    core::ReadyEvent OnLoaded;

    // `startLoad` is called when the player has to wait, `loaded` at the end. Either may be null.
    void LoadInitialBundles(Callback startLoad, Callback loaded);
    void LoadSceneBundle(Callback startLoad, Callback loaded);  // without which it can't be opened
    void UpdateBundles(Callback startLoad, Callback loaded);

    // What only the scene that is being left needs goes with the next load.
    virtual void CreateUnloadSceneTasks();

    bool AllBundlesLoaded() const { return OnLoaded.IsReady(); }
    bool IsBundlesLoading() const { return !OnLoaded.IsReady(); }
    bool HasTasks() const { return !_tasksDict.Empty(); }
    float GetProgressValue();  // 1 without tasks
    int GetBundlesTotalSize() { return _tasksDict.GetBundlesTotalSize(); }

protected:
    virtual void CreateTasks();

    BundleTasks _tasksDict;

private:
    void LoadBundles(void (InitialBundlesLoader::*createTasks)(), Callback startLoad,
                     Callback loaded);
    void CreateSceneBundleTask();
    void UpdateTasks();
    void AddListedTasks();
    void AddSceneTasks();
    void TakeUnloadTasks();
    void ContinueLoadBundles(const Callback& startLoad);
    void SendStartAnalytic();
    void SendEndAnalytic();

    BundleTasks _unloadTasksDict;
    std::int64_t startTime = 0;  // 0: nothing to report at the end
};

}  // namespace flow
