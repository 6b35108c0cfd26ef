#pragma once

#include <string>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Files.h"
#include "engine/scene/World.h"
#include "tests/TemporaryFolder.h"

// A world whose bundles a test writes itself: Write("settings/GameSettings.asset", "...").
class GameBundles {
protected:
    void Write(const std::string& file, const std::string& text) {
        engine::Files::Write(folder.path / file, text);
    }

    // Everything written so far.
    assets::AssetBundlesLoader& LoadBundles() {
        return assets::AssetBundlesLoader::LoadShippedBundles(folder.path);
    }

    TemporaryFolder folder;
    engine::World world;
};
