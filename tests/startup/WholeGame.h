/*
 * Runs the shipped game inside the test process, with its data in a temporary folder that belongs
 * to the test. Building a Start sets the process-wide state (device, preferences, storage,
 * bundles, server address) and then loads the first scene; destroying it takes that state down
 * again, so two of them must not overlap. Tests move the game forward through StepUntil and the
 * helpers built on it. StartServer has to come before the Start, whose constructor looks once
 * whether there is a server.
 */
#pragma once

#include <gmock/gmock.h>

#include <optional>

#include "engine/base/Device.h"
#include "engine/base/Preferences.h"
#include "engine/data/Assets.h"
#include "engine/net/Http.h"
#include "engine/scene/Time.h"
#include "game/GameController.h"
#include "game/save/GlobalStorageController.h"
#include "game/settings/ResourceManager.h"
#include "net/gameserver/GameServer.h"
#include "net/platform/PrivacyPolicyUtils.h"
#include "startup/audio/AudioManager.h"
#include "startup/scenes/SceneLoader.h"
#include "tests/TemporaryFolder.h"
#include "tools/LocalServer.h"
#include "ui/windows/UIMainController.h"

namespace startup {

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
            AssetBundlesLoader::LoadShippedBundles();
            if (game.server) {
                game.server->BeTheGameServer();
            } else {
                game::ResourceManager::GetGeneralSettings().serverBaseUrls = {NobodyThere};
            }
            net::PrivacyPolicyUtils::SetIsPrivacyPolicyShown(true);
            AudioManager::CreateInstance(true);
            engine::Assets::Get<engine::Template>("scenes/UIRoot")->Make();
            Scenes::Load("SplashScreen", LoadSceneMode::Single);
        }
        // The world is a member, so it is destroyed only after this body and still exists while
        // the assets are unloaded. Storage finishes writing before the preferences are moved away
        // from the folder.
        ~Start() {
            game::GameController::OnGameReady.SetUnready();
            game::GlobalStorageController::Instance().LocalStorage().FinishWriting();
            engine::Assets::UnloadAll();
            engine::Content::Close();
            engine::Pictures::RemoveFolder(folder);
            engine::Preferences::Open("");
            engine::Device::SetId("");
        }

        // False when it takes longer than so many seconds of the game.
        bool StepUntil(const std::function<bool()>& condition, int seconds = 60) {
            // The condition is checked before the first step, so one that already holds costs no
            // time. With seconds = 1 the loop makes 61 steps, numbered 0 to 60, and gives up at
            // step 61.
            for (int step = 0; !condition(); ++step) {
                if (step > seconds * 60) {
                    return false;
                }
                world.Step();
                engine::Http::WaitForAnswers(engine::Time::StepSeconds / 10);
            }
            return true;
        }

        void Wait(int seconds) {
            // The condition never holds, so this runs to the limit, and the false that comes back
            // is expected.
            StepUntil([] { return false; }, seconds);
        }

        static bool IsIn(const std::string& scene) {
            // The order matters: the loader is only asked once the scene is active and the game
            // has started.
            return Scenes::Active() == scene && game::GameController::GameStarted() &&
                   !SceneLoader::Instance()->SceneLoadingScreenOpened();
        }
        bool ReachesThePark(int seconds = 60) {
            return StepUntil([] { return IsIn("VelmScene"); }, seconds);
        }

        game::ProgressData& Progress() { return game::GameController::Instance()->GetProgress(); }
        engine::World world;

    private:
        std::filesystem::path folder;
    };

    void StartServer() {
        server.emplace(folder.path / "accounts.json",
                       std::vector<std::string>{"--test", "--bundles", folder / "new"});
    }
    void Order(const char* text) {
        std::string error;
        // Needs StartServer first and text that parses, since both results are dereferenced
        // unchecked.
        server->Order(*engine::Json::Parse(text, error));
    }

    static constexpr const char* NobodyThere = "http://127.0.0.1:9/";
    // Declared before the server, so that the server is destroyed while its folder still exists.
    TemporaryFolder folder;
    std::optional<tools::LocalServer> server;
};

}  // namespace startup
