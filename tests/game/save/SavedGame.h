#pragma once

#include <gmock/gmock.h>

#include <memory>
#include <string>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/World.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ProgressData.h"
#include "game/save/StorageController.h"
#include "tests/FreshStart.h"

namespace game {

// A game with small settings and a data folder. Each one made on the same folder is another start.
class SavedGame {
public:
    explicit SavedGame(const std::filesystem::path& folder) {
        Write(folder / "content/shared/DeploymentSettings.asset",
              "DeploymentSettings\n"
              "  serverKey key, savePassPhrase ab1cd2ef3gh4ij5k, saveVector 0123456789abcdef\n");
        Write(folder / "content/settings/GameSettings.asset", "GameSettings\n  maxHearts 5\n");
        Write(folder / "content/shared/GeneralSettings.asset",
              "GeneralSettings\n  androidVersionCode 57\n");
        Write(folder / "content/shared/Match3Settings.asset",
              "Match3Settings\n  match3List\n    - type Training, key dogs, level 3\n");
        Write(folder / "content/ui_main/CurrencySettings.asset",
              "CurrencySettings\n  availableCurrency\n"
              "    - type Stars\n    - type Coins, startValue 7\n    - type Food, startValue 4\n");
        engine::Preferences::Open(folder / "data");
        assets::AssetBundlesLoader::LoadShippedBundles(folder / "content");
        GlobalStorageController::Instance().SetLocalStorage(std::make_unique<LocalStorage>());
        controller->ReadAll();
    }
    ~SavedGame() {
        Storage().FinishWriting();
        FreshStart();
    }

    static LocalStorage& Storage() { return GlobalStorageController::Instance().LocalStorage(); }
    ProgressData& Progress() { return controller->Progress(); }

    engine::World world;
    engine::Ref<StorageController> controller = &StorageController::CreateInstance(true);

private:
    static void Write(const std::filesystem::path& file, const std::string& text) {
        if (!std::filesystem::exists(file)) {
            engine::Files::Write(file, text);
        }
    }
};

}  // namespace game
