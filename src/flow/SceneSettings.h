#pragma once

#include <string>
#include <vector>

#include "assets/AssetBundleObject.h"
#include "engine/data/DataAsset.h"
#include "park/buildings/BuildingsSettings.h"
#include "park/paths/WaypointsManager.h"
#include "story/quests/QuestsDatabase.h"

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
    std::vector<std::string> chapters;                  // of the story, in order
    std::vector<std::string> bundles;                   // more of them, where the server has them
    assets::AssetPlace actionsFolder;                   // of its action graphs
    engine::Ref<story::QuestsDatabase> questsDatabase;  // what its quests change in it
    engine::Ref<park::WaypointsArraySO> waypoints;      // where people walk
    engine::Ref<park::BuildingsSettings> buildingsSettings;
    virtual park::BuildingsSettings* BuildingsSettings() const { return buildingsSettings; }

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
