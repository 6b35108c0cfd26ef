#pragma once

#include <string>
#include <vector>

#include "assets/AssetBundleObject.h"
#include "engine/data/DataAsset.h"
#include "park/paths/WaypointsManager.h"

namespace flow {

// One of the park's scenes: where its data lies and which bundles it needs.
class SceneSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    struct LocationsRange {
        REFLECTED()
        int first = 0;
        int end = 0;  // the one behind the last
    };

    bool defaultScene = false;  // saves don't name it
    std::string sceneName;
    LocationsRange locationsRange;
    std::vector<std::string> chapters;  // of the story, in order
    std::vector<std::string> bundles;   // more of them, where the server has them
    assets::AssetPlace actionsFolder;   // of its action graphs
    // Awaits QuestsDatabase: the reference questsDatabase, and QuestsDatabase(), which reads it.
    engine::Ref<park::WaypointsArraySO> waypoints;  // where people walk
    // Awaits BuildingsSettings: buildingsSettings and the virtual BuildingsSettings(), which
    // SceneSettingsWithABBuildings reads from buildingsSettingsVariant when the player's variant
    // of its scenarioID is 1.

    // Takes the player there from another scene of the park.
    virtual void ChangeScene();
    virtual void LoadScene();
    virtual bool Available() const { return true; }

private:
    void ChangeBehindScreen();
};

// A scene that lies in a bundle of its own.
class BundleSceneSettings : public SceneSettings {
    REFLECTED(SceneSettings)
    assets::AssetBundleScene sceneAsset;

    void LoadScene() override;
    bool Available() const override;
};

}  // namespace flow
