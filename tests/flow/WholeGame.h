#pragma once

#include <gmock/gmock.h>

#include <optional>

#include "account/GameServer.h"
#include "assets/bundles/AssetBundlesLoader.h"
#include "audio/AudioManager.h"
#include "core/util/Settings.h"
#include "engine/base/Device.h"
#include "engine/base/Preferences.h"
#include "engine/data/Assets.h"
#include "engine/data/Outline.h"
#include "engine/script/Script.h"
#include "flow/SceneLoader.h"
#include "game/GameController.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ProgressData.h"
#include "net/platform/PrivacyPolicyUtils.h"
#include "settings/GeneralSettings.h"
#include "tests/FreshStart.h"
#include "tests/StepUntil.h"
#include "tests/TemporaryFolder.h"
#include "tools/LocalServer.h"
#include "tools/testing/StoryProgress.h"
#include "ui/windows/UIMainController.h"

namespace flow {

// The game with everything that it ships with, started as a player does.
class WholeGame : public testing::Test {
protected:
    // Another one on the same device is its next start.
    class Start {
    public:
        Start(WholeGame& game, const std::string& device) : folder(game.folder.path / device) {
            engine::Device::SetId(device);
            engine::Preferences::Open(folder);
            game::GlobalStorageController::Instance().SetLocalStorage(
                std::make_unique<game::LocalStorage>());
            assets::AssetBundlesLoader::LoadShippedBundles();
            if (game.server) {
                game.server->BeTheGameServer();
            } else {
                core::Settings::Get<settings::GeneralSettings>().serverBaseUrls = {NobodyThere};
            }
            net::PrivacyPolicyUtils::SetIsPrivacyPolicyShown(true);
            audio::AudioManager::CreateInstance(true);
            engine::Assets::Get<engine::Template>("scenes/UIRoot")->Make();
            Scenes::Load("SplashScreen", LoadSceneMode::Single);
        }
        ~Start() {
            game::GlobalStorageController::Instance().LocalStorage().FinishWriting();
            FreshStart();
        }

        void Wait(int seconds) {
            StepUntil([] { return false; }, seconds);
        }

        static bool IsIn(const std::string& scene) {
            return Scenes::Active() == scene && game::GameController::GameStarted() &&
                   !SceneLoader::Instance()->SceneLoadingScreenOpened();
        }
        // Whatever scene begins there is skipped.
        bool ReachesThePark(int seconds = 60) {
            const bool isThere = StepUntil([] { return IsIn("VelmScene"); }, seconds);
            if (isThere) {
                tools::StoryProgress::GoOnFor(0);
            }
            return isThere;
        }

        game::ProgressData& Progress() { return game::GameController::Instance()->GetProgress(); }
        engine::World world;

    private:
        std::filesystem::path folder;
    };

    void StartServer() {
        server.emplace(folder.path / "accounts.db",
                       std::vector<std::string>{"--test", "--bundles", folder / "new"});
    }

    // What a script says, as "sign-in anna@example.org".
    static void Do(const std::string& steps) { EXPECT_TRUE(Try(steps)) << steps; }
    static bool Try(const std::string& steps) {
        const auto wait = [] { engine::Http::WaitForAnswers(engine::Time::StepSeconds / 10); };
        engine::Script script({.eachStep = wait});
        return script.Play(engine::ParseOutline(steps, "steps"));
    }

    static constexpr const char* NobodyThere = "http://127.0.0.1:9/";
    TemporaryFolder folder;
    std::optional<tools::LocalServer> server;
};

}  // namespace flow
