#pragma once

#include <string>

#include "engine/data/Assets.h"
#include "engine/scene/Template.h"
#include "story/graph/ActionManager.h"
#include "story/graph/ActionManagerExtention.h"
#include "tests/GameBundles.h"

namespace park {

// A park whose paths and people a test writes itself. What they do lies in the bundle "park", too.
class WrittenPark : protected GameBundles {
protected:
    ~WrittenPark() { story::ActionManagerExtention::Folder = nullptr; }

    // Those of "Meadow": WritePaths("west 0 0, to east\neast 500 0\n").
    void WritePaths(const std::string& places) {
        Write("park/paths/Meadow.paths", places);
        Write("park/Paths.asset", "WaypointsArraySO\n  array paths/Meadow\n");
    }

    // Who may come, and the file of each: WritePeople("    - Ada park people/Ada\n").
    void WritePeople(const std::string& people) {
        Write("park/People.asset",
              "CharacterAssetDataBase\n  waypointsDataBase Paths\n  assetDatas\n" + people);
    }

    // With everything written so far, and with what these lines say below it.
    engine::SceneObject& Open(const std::string& below = "") {
        Write("park/scenes/Park.scene", "park: Characters People\n" + below);
        LoadBundles();
        engine::SceneObject& park =
            engine::Assets::Get<engine::Template>("park:scenes/Park")->Make();
        story::ActionManager::CreateInstance(true);
        story::ActionManagerExtention::Folder = [] { return assets::AssetPlace{"", "park", ""}; };
        return park;
    }
};

}  // namespace park
