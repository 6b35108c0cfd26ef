#pragma once

#include <gmock/gmock.h>

#include <optional>
#include <string>

#include "engine/base/Device.h"
#include "engine/base/Preferences.h"
#include "sdk/account/KorvaneId.h"
#include "sdk/core/CoreSDK.h"
#include "sdk/core/KorvaneSettings.h"
#include "sdk/overlay/OverlayController.h"
#include "tests/FreshStart.h"
#include "tests/GameBundles.h"
#include "tests/StepUntil.h"
#include "tests/TemporaryFolder.h"
#include "tools/LocalServer.h"
#include "tools/account/Letters.h"

namespace sdk {

// The SDK alone, on several devices, with the real server of accounts.
class AccountGame : public testing::Test {
protected:
    // One start on a device. Another one on the same device is its next start.
    class Start : public GameBundles {
    public:
        Start(AccountGame& game, const std::string& device) {
            Write("shared/KorvaneSettings.asset",
                  "KorvaneSettings applicationId 1, accountPassPhrase ab1cd2ef3gh4ij5k\n"
                  "  accountVector 0123456789abcdef, isAutoSessionManagementEnabled yes\n");
            Write("shared/GeneralSettings.asset", "GeneralSettings version 1.2.3\n");
            LoadBundles();
            engine::Device::SetId(device);
            engine::Preferences::Open(game.folder.path / device);
            if (game.server) {
                game.server->BeTheGameServer();
            }
        }
        ~Start() { FreshStart(); }

        // Whether there is an account.
        bool Init() {
            std::optional<bool> isThere;
            CoreSDK::Init([&](bool answer) { isThere = answer; });
            EXPECT_TRUE(StepUntil([&] { return isThere.has_value(); }));
            return *isThere;
        }

        template <class T>
        ServerResponse<T> Ask(const ServerRequestPtr<T>& request) {
            const auto answer = request->Send();
            EXPECT_TRUE(StepUntil([&] { return !answer.IsPlaying(); }));
            return answer.Result();
        }

        void SignIn(const std::string& email) {
            const auto asked = Ask(Service().Server().Auth(email, "", Me().Token()));
            const auto user = Ask(
                Service().Server().SubmitCode(asked.data.requestId, tools::NewestCode(), false));
            ASSERT_FALSE(user.IsError());
            Service().Overlay().SwitchAccount(user.data);
        }
        std::string SignOut() {  // what lets the player come back
            const auto guest = Ask(Service().Server().LogOut(false));
            Service().Overlay().SignOut(guest.data);
            return guest.data.recoveryToken;
        }

        KorvaneIdService& Service() { return KorvaneId::Service(); }
        Account& Me() { return *KorvaneId::CurrentAccount(); }
    };

    AccountGame() { StartServer(); }

    void StartServer() {
        server.reset();
        server.emplace(folder / "server/accounts.db", std::vector<std::string>{"--test"});
    }

    TemporaryFolder folder;
    std::optional<tools::LocalServer> server;
};

}  // namespace sdk
