#include "app/Game.h"

#include <memory>
#include <random>
#include <stdexcept>

#include "assets/bundles/AssetBundlesLoader.h"
#include "audio/AudioManager.h"
#include "core/localization/Language.h"
#include "core/types/GameConstants.h"
#include "engine/base/Clock.h"
#include "engine/base/Device.h"
#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/draw/Painter.h"
#include "engine/net/Http.h"
#include "engine/scene/Template.h"
#include "flow/Scenes.h"
#include "flow/loading/AssetBundleLanguageLoader.h"
#include "game/GameController.h"
#include "net/platform/PrivacyPolicyUtils.h"
#include "settings/ConstantsNetwork.h"
#include "tools/Workshop.h"
#include "tools/editor/files/LevelFiles.h"

namespace app {

Game::Game(const Options& options) {
    engine::Random::Seed(options.seed ? options.seed : std::random_device()());
    engine::Preferences::Open(options.data);
    if (options.data != Options::UsualDataFolder()) {
        engine::Device::HaveOwnId();
    }
    engine::Device::SetLaunchLink(options.link);
    if (options.workshop) {
        tools::Workshop::AddBundle();
        // Who plays with a folder of his own, as scripts do, leaves the game's levels alone.
        tools::LevelFiles::intoSource = options.data == Options::UsualDataFolder();
    }
    assets::AssetBundlesLoader::LoadShippedBundles();
    if (options.workshop) {
        tools::Workshop::Open();
    }
    StartServer(options);
    audio::AudioManager::CreateInstance(true);
    Open("scenes/UIRoot");
    if (options.workshop) {
        Open("workshop:scenes/Workshop");
    }
    if (options.selfplay) {
        net::PrivacyPolicyUtils::SetIsPrivacyPolicyShown(true);  // nobody could accept it
        Open("scenes/SelfPlay");
    }
    MeetServer();
    if (options.scene.empty()) {
        flow::Scenes::Load(core::GameConstants::SPLASH_SCENE, flow::LoadSceneMode::Single);
        return;
    }
    // A single scene, without the way there.
    game::GameController::CreateInstance(true);
    Open(options.scene);
    core::Language::Init(std::make_unique<flow::AssetBundleLanguageLoader>());
}

void Game::Open(const std::string& name) {
    auto* scene = engine::Assets::Get<engine::Template>(name);
    if (!scene) {
        throw std::runtime_error("The scene " + name + " can't be opened.");
    }
    scene->Make();
}

// Only where the settings say that it runs on this machine. Without one the game is played alone.
void Game::StartServer(const Options& options) {
    bool isOurs = engine::Http::IsOnThisMachine(settings::ConstantsNetwork::GetBaseURL());
    if (options.offline || options.accounts.empty() || !isOurs) {
        return;
    }
    try {
        // In scripts live events and offers begin when they are told to. The server is just so late
        // that the game doesn't believe it: a new day with its gift begins when it is told to, too.
        constexpr int Late = settings::ConstantsNetwork::MAX_SERVER_TIME_SPAN + 600;
        const std::vector<std::string> forScripts{
            "--test",
            "--clock",
            std::to_string(engine::Clock::Now() - Late),
            "--calendar",
            "none",
            "--offers",
            options.accounts.parent_path() / tools::LocalServer::OffersOfScripts};
        server.emplace(options.accounts,
                       options.script.empty() ? std::vector<std::string>() : forScripts);
    } catch (const std::exception& error) {
        engine::Log::Error("{0}", error.what());
    }
}

// It has started by itself in the meantime.
void Game::MeetServer() {
    try {
        if (server) {
            server->BeTheGameServer();
        }
    } catch (const std::exception& error) {
        engine::Log::Error("{0}", error.what());
        server.reset();
    }
}

Game::~Game() {
    engine::Preferences::Flush();
}

const engine::DrawList& Game::Paint() {
    frame.Clear();
    PaintWorld(world, frame);
    return frame;
}

}  // namespace app
