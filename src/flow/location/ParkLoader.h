#pragma once

#include "engine/scene/Component.h"
#include "flow/location/LocationBundlesController.h"

namespace flow {

// Fills the park with its pictures and buildings, and opens the view on it. The story waits
// meanwhile.
class ParkLoader : public engine::Component {
    REFLECTED(engine::Component)

    static ParkLoader* Instance() { return instance; }
    LocationBundlesController& Locations() { return locations; }

    void LoadLocationAssets();  // after a level everything is still there
    void LoadLocationAssets(int chapter);

    void WhenCreated() override;

private:
    void Load(std::optional<int> chapter);
    void OnAssetsLoad();
    void OnChapterSwitch();
    void OnSceneChanged(std::string previous, std::string next);
    static void ShowLoadingScreen();
    static void HideLoadingScreen();

    static inline engine::Ref<ParkLoader> instance;
    LocationBundlesController locations;
    bool _inited = false;
};

}  // namespace flow
