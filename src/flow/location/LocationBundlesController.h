#pragma once

#include <functional>
#include <optional>
#include <string>

#include "flow/location/LocationTasks.h"

namespace flow {

// The park is drawn in numbered locations. Each has its pictures in two bundles: "loc3def" before
// it is restored and "loc3rep" after. This decides, from where the story stands, which of them the
// scene needs now, which soon, and which no more.
class LocationBundlesController : public engine::Referable {
public:
    // `startLoad` is called when the player has to wait, `loaded` with true at the end. With a
    // chapter, only the restored look of that location comes.
    void LoadAssetsToScene(std::function<void()> startLoad, std::function<void(bool)> loaded,
                           std::optional<int> currentChapter = {});

    std::string GetProgressString();  // "2/5"
    float GetProgressValue();         // 1 when nothing is loaded
    int GetBundlesTotalSize() { return _tasksDict.GetBundlesTotalSize(); }

    static int GetCurrentLocationIndex();  // where the story stands

    // For the start of the game, and for when the scene is left.
    static void CreateTasks(BundleTasks& dictionary);
    static void CreateUnloadTasks(BundleTasks& dictionary);

private:
    enum class Need { None, Soon, Now };
    static Need NeedOf(const std::string& bundleName, std::optional<int> currentChapter);
    void AddTask(const std::string& bundleName, Need need);
    void AddPart(const LocationAssetPart::LocationPart& part, std::optional<int> currentChapter);

    BundleTasks _tasksDict;
};

}  // namespace flow
