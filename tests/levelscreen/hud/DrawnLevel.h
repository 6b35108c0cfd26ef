#pragma once

#include <gtest/gtest.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/localization/Language.h"
#include "engine/base/Clock.h"
#include "engine/base/Preferences.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "game/GameController.h"
#include "game/products/PendingGrant.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ProgressData.h"
#include "levelscreen/hud/BoosterButton.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/lessons/FUEController.h"
#include "match3/moves/SessionAssistant.h"
#include "tests/TemporaryFolder.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

namespace levelscreen {

// The first level as the game shows it, played by somebody who has come far.
class DrawnLevel : public testing::Test {
protected:
    DrawnLevel() {
        engine::Clock::UseVirtual(1809950400);
        engine::Preferences::Open(folder.path);
        assets::AssetBundlesLoader::LoadShippedBundles();
        game::GlobalStorageController::Instance().SetLocalStorage(
            std::make_unique<game::LocalStorage>());
        game::GameController::CreateInstance(true);
        engine::Assets::Get<engine::Template>("scenes/UIRoot")->Make();
        core::Language::Init(std::make_unique<core::LanguageLoader>());
        engine::Assets::Get<engine::Template>("match3:scenes/Match3")->Make();
        Wait(0.1f);
        FUEController::Skip();
        Game().GetProgress().Match3Level = 30;
        HUDController::HideTaskPanel();  // the player has read the goals
        HUDController::ShowHUD();
        Wait(1);
    }
    ~DrawnLevel() override {
        game::PendingGrant::SettleAll();  // the next test's player gets none of it
        game::LocalStorage& storage = game::GlobalStorageController::Instance().LocalStorage();
        storage.FinishWriting();
        world.Step();  // what is to be saved is
        storage.FinishWriting();
        engine::Assets::UnloadAll();
        engine::Content::Close();
        engine::Preferences::Open("");
        engine::Clock::UseMachine();
    }

    void Wait(float seconds) {
        for (auto steps = engine::Time::StepsFor(seconds); steps > 0; --steps) {
            world.Step();
        }
    }

    static game::GameController& Game() { return *game::GameController::Instance(); }
    static HUDController& Hud() { return *HUDController::Instance(); }

    TemporaryFolder folder;
    engine::World world;
};

}  // namespace levelscreen
