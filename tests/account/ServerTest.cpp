#include "account/Server.h"

#include <gmock/gmock.h>

#include "account/GameServer.h"
#include "assets/bundles/AssetBundlesLoader.h"
#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/scene/Template.h"
#include "flow/loading/AssetBundleLanguageLoader.h"
#include "settings/GeneralSettings.h"
#include "tests/StepUntil.h"
#include "tests/TemporaryFolder.h"
#include "tools/LocalServer.h"
#include "ui/windows/UILostConnectionPopup.h"
#include "ui/windows/UIMainController.h"

namespace account {

using assets::BundlesStorage;
using engine::Json;

// With the game's own bundles and windows.
class ServerTest : public testing::Test {
protected:
    ServerTest() {
        engine::Preferences::Open(folder / "data");
        assets::AssetBundlesLoader::LoadShippedBundles();
        engine::Assets::Get<engine::Template>("scenes/UIRoot")->Make();
        core::Language::Init(std::make_unique<flow::AssetBundleLanguageLoader>());
        server.BeTheGameServer();
        client = &Server::CreateInstance(true);
    }

    BundlesStorage& List() { return *assets::AssetBundlesLoader::Instance()->ServerBundlesStorage; }
    bool IsKept() { return std::filesystem::exists(List().GetFilePath()); }

    static ui::UILostConnectionPopup& Popup() { return *ui::Window<ui::UILostConnectionPopup>(); }
    void ExpectQuestion(const std::string& text) {
        EXPECT_TRUE(StepUntil([] { return Popup().IsSeen(); }));
        EXPECT_EQ(Popup().titleTextElement->text, text);
    }

    TemporaryFolder folder;
    engine::World world;
    tools::LocalServer server{folder / "accounts.db", {"--test"}};
    Server* client;
};

TEST_F(ServerTest, FetchesTheListOfBundlesAndKeepsIt) {
    client->EnterGame();
    EXPECT_TRUE(StepUntil([&] { return IsKept(); }));
    EXPECT_TRUE(List().IsContainsBundle("shared"));
    EXPECT_TRUE(assets::AssetBundlesLoader::Instance()->IsBundleInStreamingAssets("shared"));

    List().Clear();
    client->OfflineEnterGame();
    EXPECT_TRUE(List().IsLoaded());
}

TEST_F(ServerTest, AsksThePlayerToTryAgainWhenThereIsNoListAtAll) {
    server.Order(R"({"status": 503, "times": 2})");
    client->EnterGame();
    for (int attempt = 0; attempt < 2; ++attempt) {
        ExpectQuestion("The game has to load something first. Please go online.");
        Popup().Object().FindByName("again")->Get<engine::Button>()->Click();
        EXPECT_TRUE(StepUntil([] { return !Popup().IsWindowVisible(); }));
    }
    EXPECT_TRUE(StepUntil([&] { return IsKept(); }));
}

TEST_F(ServerTest, AsksThePlayerToTryAgainWhenTheFirstListIsBroken) {
    server.Order(R"({"body": "{\"status\": \"ok\", \"da"})");
    client->EnterGame();
    ExpectQuestion("Something went wrong. Let's try that again.");
    Popup().Object().FindByName("again")->Get<engine::Button>()->Click();
    EXPECT_TRUE(StepUntil([&] { return IsKept(); }));
}

TEST_F(ServerTest, FetchesTheBundlesFromTheMirrorWhenSecureConnectionsFail) {
    auto& settings = core::Settings::Get<settings::GeneralSettings>();
    std::string insecure = server.Address();
    settings.serverBaseUrls = {"https" + insecure.substr(4)};  // nobody speaks TLS there
    client->EnterGame();
    EXPECT_TRUE(StepUntil([&] { return IsKept(); }));
    EXPECT_TRUE(List().GetBundleParams("shared").url.starts_with(insecure));
    EXPECT_TRUE(settings.GetBaseURL().starts_with("https"));  // for all that is secret
}

TEST_F(ServerTest, AsksForOffersAndReportsPayments) {
    server.Order(R"({"command": "offers.list", "body": "some offers"})");
    std::string offers;
    client->GetSpecialOffers([&](bool success, auto& reply) { offers = success ? reply : "none"; });
    EXPECT_TRUE(StepUntil([&] { return !offers.empty(); }));
    EXPECT_EQ(offers, "some offers");

    server.TakeRequests();
    client->SaveMoney("coins_1", 4.99f, "EUR", "5.49");
    Json requests;
    EXPECT_TRUE(StepUntil([&] {
        requests = server.TakeRequests();
        return requests[0]["command"].Text() == "log";
    }));
    EXPECT_EQ(requests[0]["body"].Text(),
              R"({"action":"payment","data":{"productId":"coins_1","localizedPrice":4.99,)"
              R"("currencyCode":"EUR","inUsd":"5.49"}})");
}

}  // namespace account
