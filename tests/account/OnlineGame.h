/*
 * Runs a game client and a local server in one test, so that saves and logins can be checked from
 * end to end. The fixture writes the server's settings and launches it, and each Start then
 * prepares the client around process-wide state: device id, preferences, storage and the
 * GameServer singleton. Because that state is shared, one Start has to be gone before the next is
 * made. The requests answer through callbacks or changed account state, so the helpers step the
 * game until the answer shows.
 */
#pragma once

#include <gmock/gmock.h>

#include <memory>
#include <optional>
#include <string>

#include "account/GameServer.h"
#include "engine/base/Clock.h"
#include "engine/base/Device.h"
#include "engine/base/Preferences.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ProgressData.h"
#include "tests/FreshStart.h"
#include "tests/GameBundles.h"
#include "tests/StepUntil.h"
#include "tools/LocalServer.h"

namespace account {

// A game and its server, the real program, over this machine's own network.
class OnlineGame : public testing::Test {
protected:
    // One start of the game on a device. Another one on the same data folder is its next start.
    class Start : public GameBundles {
    public:
        Start(OnlineGame& game, const std::string& device) {
            // The bundle files have to be written before LoadBundles reads them.
            Write("shared/DeploymentSettings.asset", Keys);
            Write("shared/GeneralSettings.asset", "GeneralSettings\n  majorBundleVersion Dev\n");
            Write("ui_main/CurrencySettings.asset",
                  "CurrencySettings\n  availableCurrency\n    - type Coins, startValue 7\n");
            LoadBundles();
            engine::Device::SetId(device);
            // Preferences live in a folder named after the device, so a later Start with the same
            // name finds them again, while another name begins with none.
            engine::Preferences::Open(game.folder.path / device);
            Storage().SetLocalStorage(std::make_unique<game::LocalStorage>());
            // With no server running the client is left unconnected, which is how a test plays
            // offline.
            if (game.server) {
                game.server->BeTheGameServer();
            }
        }
        ~Start() {
            // Pending writes are finished while this storage is still in place, before FreshStart.
            Storage().LocalStorage().FinishWriting();
            FreshStart();
        }

        GameServer& Server() { return GameServer::Instance(); }

        void Login() {
            // Set when the callback runs, so this waits for the login to end and does not tell
            // whether it succeeded.
            bool settled = false;
            Server().Login([&] { settled = true; });
            EXPECT_TRUE(StepUntil([&] { return settled; }));
        }

        // What the server has, and from now on this device goes on from it.
        SaveResponse Load() {
            std::optional<SaveResponse> answer;
            Server().LoadSave(Server().GetAccount(), [&](auto& response) { answer = response; });
            EXPECT_TRUE(StepUntil([&] { return answer.has_value(); }));
            // A server without a save answers with an empty date, which is kept as "0".
            Server().GetAccount()->SaveDate = answer->data.date.empty() ? "0" : answer->data.date;
            return *answer;
        }

        void Upload(int level) {
            auto save = game::SaveUserData::MakeNew();
            save->progressData.Match3Level = level;
            save->progressData.SaveTime = engine::Clock::Now();  // one without counts as empty
            Server().UploadSave(save);
            // The request body stays on the account while an upload is under way, so its absence
            // marks the end.
            EXPECT_TRUE(
                StepUntil([&] { return !Server().GetAccount()->InProgressSaveRequestBody; }));
        }

        static game::GlobalStorageController& Storage() {
            return game::GlobalStorageController::Instance();
        }
        engine::World& World() { return world; }
    };

    // Client and server are given this same text, so their keys agree.
    static constexpr const char* Keys =
        "DeploymentSettings\n"
        "  serverKey key, savePassPhrase ab1cd2ef3gh4ij5k, saveVector 0123456789abcdef\n"
        "  linkSalt salt, privacyPolicyLink \"https://velmora.example/privacy\"\n";

    OnlineGame() {
        engine::Files::Write(folder / "content/shared/DeploymentSettings.asset", Keys);
        StartServer();
    }

    void StartServer() {
        // The old server goes first, then the new one opens the same accounts.db path, so a
        // restart keeps to one database.
        server.reset();
        server.emplace(folder / "server/accounts.db",
                       std::vector<std::string>{"--test", "--content", folder / "content"});
    }

    // Declared before the server, so it is destroyed after it and the database folder outlasts its
    // user.
    TemporaryFolder folder;
    std::optional<tools::LocalServer> server;
};

}  // namespace account
