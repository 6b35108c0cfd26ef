#include <fcntl.h>
#include <gmock/gmock.h>

#include "account/GameServer.h"
#include "account/UISavesResolver.h"
#include "engine/base/Format.h"
#include "engine/base/ValueFile.h"
#include "game/Purse.h"
#include "game/save/StorageController.h"
#include "game/save/StringCipher.h"
#include "mainscreen/account/KorvaneIdOverlayManager.h"
#include "match3/levels/LevelFlow.h"
#include "sdk/account/KorvaneId.h"
#include "sdk/core/CoreInteractor.h"
#include "sdk/core/DesktopNativeInteractor.h"
#include "sdk/overlay/OverlayController.h"
#include "sdk/support/Support.h"
#include "settings/DeploymentSettings.h"
#include "shop/purchases/IapController.h"
#include "tests/FullDisk.h"
#include "tests/flow/WholeGame.h"
#include "tools/account/Letters.h"

namespace account {

// One player on several devices, several players on one: with the maker's account.
class OnePlayer : public flow::WholeGame {
protected:
    OnePlayer() { StartServer(); }

    static void Reach(Start& game, int level) {
        ASSERT_TRUE(game.ReachesThePark());
        game.Progress().Match3Level = level;
        Save();
    }
    static void Save() {
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
        EXPECT_TRUE(StepUntil([] { return !GameServer::Instance().IsSaving(); }));
    }

    // The level of the park that the player is in once all is settled.
    static int LevelOf(Start& game) {
        game.Wait(20);  // a busy machine's server takes its time to say who it is
        EXPECT_TRUE(StepUntil([] { return !GameServer::Instance().IsLinking(); }));
        EXPECT_TRUE(game.ReachesThePark());
        EXPECT_TRUE(StepUntil([] { return !GameServer::Instance().IsSaving(); }));
        return game.Progress().Match3Level;
    }

    // She leaves the device signed in, and the game server has her park.
    void LetAnnaPlay(const std::string& device, int level) {
        Start game(*this, device);
        Reach(game, level);
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(game), level);
    }

    // While the game's server is away, she begins a park here.
    static void LetAnnaComeAndGo(Start& game, int level) {
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(game), 1);
        game.Progress().Match3Level = level;
        Save();
        Do("sign-out");
        EXPECT_EQ(LevelOf(game), 1);
    }

    static void Buy(const char* product) {
        auto& purchases = *shop::IapController::Instance();
        ASSERT_TRUE(StepUntil([&] { return purchases.IsInitialized(); }));
        const int before = game::Purse::Instance()->GetCoins();
        purchases.BuyProductID(*purchases.ProductsStorage.GetItemByProductKey(product));
        EXPECT_TRUE(StepUntil([&] { return game::Purse::Instance()->GetCoins() > before; }));
    }

    // How often the server is asked in so many seconds which save it has.
    std::ptrdiff_t Questions(Start& game, int seconds) {
        server->TakeRequests();
        game.Wait(seconds);
        const engine::Json requests = server->TakeRequests();
        return std::ranges::count(requests.GetItems(), "state.load",
                                  [](const auto& request) { return request["command"].Text(); });
    }

    void LeaveParkOf(int level, int coins);
};

TEST_F(OnePlayer, FindsTheParkOnTheNextDeviceAndPlaysOnHereAndThere) {
    LetAnnaPlay("phone", 12);
    {
        Start tablet(*this, "tablet");
        Reach(tablet, 3);
        EXPECT_EQ(sdk::KorvaneId::CurrentAccount()->IsRegistered(), false);
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(tablet), 12);
        tablet.Progress().Match3Level = 15;
        Save();
    }
    Start phone(*this, "phone");
    EXPECT_EQ(LevelOf(phone), 15);
}

template <class T>
static T Ask(const sdk::ServerRequestPtr<T>& request) {
    const auto answer = request->Send();
    EXPECT_TRUE(StepUntil([&] { return !answer.IsPlaying(); }));
    return answer.Result().data;
}

static std::size_t LettersToTheTeam() {
    return Ask(sdk::Support::Service().Server()->GetTickets()).size();
}

static void WriteToTheTeam() {
    sdk::Support::Service().Server()->CreateTicket("Anna", {}, "It is gone.", "", "", "")->Send();
    EXPECT_TRUE(StepUntil([] { return LettersToTheTeam() == 1; }));
}

// "My park is gone", and the answer is to sign in.
TEST_F(OnePlayer, BringsAlongWhatAGuestHasWrittenToTheTeam) {
    LetAnnaPlay("phone", 12);
    Start tablet(*this, "tablet");
    ASSERT_TRUE(tablet.ReachesThePark());
    WriteToTheTeam();
    Do("sign-in anna@example.org");
    EXPECT_EQ(LevelOf(tablet), 12);
    EXPECT_EQ(LettersToTheTeam(), 1);
}

// ... also when she came and went while the game's server was away, and others were here since.
TEST_F(OnePlayer, BringsAlongWhatAGuestHadAfterComingAndGoingWithoutAServer) {
    LetAnnaPlay("tablet", 5);
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        WriteToTheTeam();
        server->Order(R"({"command": "link.login_v2", "status": 503, "times": 1000})");
        Do("sign-in anna@example.org");
        LevelOf(phone);
        Do("sign-out");
        LevelOf(phone);
    }
    server.reset();
    StartServer();
    Start phone(*this, "phone");
    EXPECT_EQ(LevelOf(phone), 1);
    EXPECT_EQ(LettersToTheTeam(), 0);
    Do("sign-in anna@example.org");
    EXPECT_EQ(LevelOf(phone), 5);
    EXPECT_EQ(LettersToTheTeam(), 1);
}

// The guest has become Ben without hearing of it, and Anna's name came on what was saved next.
TEST_F(OnePlayer, KeepsWhatTheServerHasForThemWhoeverItNames) {
    {
        Start phone(*this, "phone");
        Reach(phone, 2);
        server->Order(R"({"command": "v1/code", "lost": true})");
        EXPECT_FALSE(Try("sign-in ben@example.org"));
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(phone), 2);
        Do("sign-out");
        EXPECT_EQ(LevelOf(phone), 1);
        Do("sign-in ben@example.org");
        EXPECT_EQ(LevelOf(phone), 2);
        phone.Progress().Match3Level = 10;
        Save();
        Do("sign-out");
        EXPECT_EQ(LevelOf(phone), 1);
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(phone), 2);
    }
    Start tablet(*this, "tablet");
    ASSERT_TRUE(tablet.ReachesThePark());
    Do("sign-in ben@example.org");
    EXPECT_EQ(LevelOf(tablet), 10);
}

TEST_F(OnePlayer, ChoosesWhenEachParkHasSomethingThatTheOtherLacks) {
    LetAnnaPlay("phone", 12);
    Start tablet(*this, "tablet");
    ASSERT_TRUE(tablet.ReachesThePark());
    game::Purse::Instance()->SetCurrency(9000, core::SoftCurrencyType::Coins);
    Reach(tablet, 3);
    Do("sign-in anna@example.org");
    auto* window = ui::Window<UISavesResolver>();
    ASSERT_TRUE(StepUntil([&] { return window->IsSeen(); }));
    window->SelectCurrentGame();
    window->askForSavesResolvePopup->selectButton->clicked();
    EXPECT_EQ(LevelOf(tablet), 3);
    EXPECT_GE(tablet.Progress().Coins(), 9000);
}

TEST_F(OnePlayer, IsAskedOnOneDeviceAloneWhichParkGoesOn) {
    for (const char* device : {"phone", "tablet"}) {
        Start game(*this, device);
        Reach(game, device[0] == 'p' ? 12 : 3);
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(game), 12);
    }
    server->Order(R"({"command": "link.login_v2", "status": 503, "times": 1000})");
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        game::Purse::Instance()->SetCurrency(9000, core::SoftCurrencyType::Coins);
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
    }
    server.reset();
    StartServer();
    {
        Start tablet(*this, "tablet");
        LevelOf(tablet);
        tablet.Progress().Match3Level = 15;
        Save();
    }
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(StepUntil([] {
            auto* window = ui::Window<UISavesResolver>();
            return window && window->IsSeen();
        }));
        auto* window = ui::Window<UISavesResolver>();
        window->SelectCurrentGame();
        window->askForSavesResolvePopup->selectButton->clicked();
        EXPECT_EQ(LevelOf(phone), 12);
    }
    Start tablet(*this, "tablet");
    EXPECT_EQ(LevelOf(tablet), 12);
    EXPECT_GE(tablet.Progress().Coins(), 9000);
}

TEST_F(OnePlayer, LeavesNothingBehindForWhoComesNext) {
    {
        Start phone(*this, "phone");
        Reach(phone, 12);
        Do("sign-in anna@example.org");
        LevelOf(phone);
        phone.Progress().Match3Level = 13;
        Do("sign-out");
        EXPECT_EQ(LevelOf(phone), 1);
        phone.Progress().Match3Level = 2;
        Save();
    }
    {
        Start phone(*this, "phone");
        EXPECT_EQ(LevelOf(phone), 2);
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(phone), 13);
    }
}

// Her last save is refused, because she has played on elsewhere.
TEST_F(OnePlayer, LeavesNothingBehindWhileTheServerHasANewerPark) {
    Start phone(*this, "phone");
    Reach(phone, 12);
    Do("sign-in anna@example.org");
    LevelOf(phone);
    const std::string anna = GameServer::Instance().GetActualId();
    server->Order(R"({"command": "state.save", "code": 100})");
    Do("sign-out");
    EXPECT_EQ(LevelOf(phone), 1);
    EXPECT_NE(GameServer::Instance().GetActualId(), anna);  // whose team and tables are hers
}

// The disk is full, and the server hasn't heard of the last levels: it is better seen than lost.
TEST_F(OnePlayer, KeepsAParkThatCannotBePutAway) {
    Start phone(*this, "phone");
    Reach(phone, 12);
    Do("sign-in anna@example.org");
    LevelOf(phone);
    server->Order(R"({"command": "state.save", "status": 503, "times": 100})");
    phone.Progress().Match3Level = 14;
    // The folder of the saves becomes a file, in one step: the game may be writing there.
    engine::Files::Write(folder / "file", "");
    ASSERT_EQ(renameat2(AT_FDCWD, (folder / "file").c_str(), AT_FDCWD, (folder / "phone").c_str(),
                        RENAME_EXCHANGE),
              0);
    Do("sign-out");
    EXPECT_EQ(LevelOf(phone), 14);
}

// Anna has played on here without the server, and on the tablet up to level 15, where she has
// bought coins. Then she has signed out here.
void OnePlayer::LeaveParkOf(int level, int coins) {
    for (const char* device : {"phone", "tablet"}) {
        Start game(*this, device);
        Reach(game, device[0] == 'p' ? 12 : 3);
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(game), 12);
        if (device[0] == 't') {
            Buy("coins_2");
            game.Progress().Match3Level = 15;
        }
        Save();
    }
    server->Order(R"({"command": "link.login_v2", "status": 503, "times": 1000})");
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        game::Purse::Instance()->SetCurrency(coins, core::SoftCurrencyType::Coins);
        phone.Progress().Match3Level = level;
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
        Do("sign-out");
        EXPECT_EQ(LevelOf(phone), 1);
    }
    server.reset();
    StartServer();
    Start phone(*this, "phone");
    EXPECT_EQ(LevelOf(phone), 1);
    phone.Wait(5);
}

TEST_F(OnePlayer, FindsTheBetterParkThoughItWasLeftBehind) {
    LeaveParkOf(20, 100);
    Start laptop(*this, "laptop");
    ASSERT_TRUE(laptop.ReachesThePark());
    Do("sign-in anna@example.org");
    EXPECT_EQ(LevelOf(laptop), 20);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), 100 + 1000);
}

TEST_F(OnePlayer, ChoosesAParkThatWasLeftBehindWithSomethingOfItsOwn) {
    LeaveParkOf(13, 9000);
    Start phone(*this, "phone");
    EXPECT_EQ(LevelOf(phone), 1);
    WriteToTheTeam();
    Do("sign-in anna@example.org");
    auto* window = ui::Window<UISavesResolver>();
    ASSERT_TRUE(StepUntil([&] { return window->IsSeen(); }));
    EXPECT_EQ(window->serverLevelText->text, "15");
    window->SelectCurrentGame();
    window->askForSavesResolvePopup->selectButton->clicked();
    EXPECT_EQ(LevelOf(phone), 13);
    EXPECT_GE(phone.Progress().Coins(), 9000);
    EXPECT_EQ(LettersToTheTeam(), 1);  // as a guest
}

TEST_F(OnePlayer, KeepsAParkOfWhichTheGameServerHasNeverHeard) {
    server->Order(R"({"command": "link.login_v2", "status": 503, "times": 1000})");
    {
        Start phone(*this, "phone");
        Reach(phone, 12);
        Do("sign-in anna@example.org");
        LevelOf(phone);
        Do("sign-out");
        phone.Wait(2);
    }
    server.reset();
    StartServer();
    {
        Start phone(*this, "phone");
        LevelOf(phone);
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(phone), 12);
    }
    Start tablet(*this, "tablet");
    ASSERT_TRUE(tablet.ReachesThePark());
    Do("sign-in anna@example.org");
    EXPECT_EQ(LevelOf(tablet), 12);
}

// It was away from before she came until after she had gone, and knows this device by the guest who
// was there before.
TEST_F(OnePlayer, KeepsAParkOfWhichTheGameServerHasntHeardWhoseItIs) {
    LetAnnaPlay("tablet", 5);
    {
        Start phone(*this, "phone");
        Reach(phone, 9);
        server->Order(R"({"command": "link.login_v2", "status": 503, "times": 1000})");
        Do("sign-in anna@example.org");
        LevelOf(phone);
        phone.Progress().Match3Level = 12;
        Save();
        Do("sign-out");
        EXPECT_EQ(LevelOf(phone), 1);
    }
    server.reset();
    StartServer();
    {
        Start phone(*this, "phone");
        EXPECT_EQ(LevelOf(phone), 1);
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(phone), 12);
    }
    Start tablet(*this, "tablet");
    EXPECT_EQ(LevelOf(tablet), 12);
}

// It may fail because so many ask. One that refuses every save, though it goes on from the last,
// has a fault as well.
TEST_F(OnePlayer, AsksAServerThatFailsLessAndLessOften) {
    for (const char* fault :
         {R"("command": "state.load", "status": 503)", R"("command": "state.save", "code": 100)"}) {
        {
            Start phone(*this, "phone");
            ASSERT_TRUE(phone.ReachesThePark());
            Save();
        }
        server->Order(engine::Format(R"({{{0}, "times": 1000}})", fault));
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
        const auto questions = [&](int minutes) {
            std::ptrdiff_t count = 0;
            for (; minutes > 0; --minutes) {
                count += Questions(phone, 60);
            }
            return count;
        };
        EXPECT_GE(questions(1), 2) << fault;
        EXPECT_LE(questions(20), 6) << fault;
        server.reset();
        StartServer();
    }
}

// ... nor does it get her out of the park again and again by wanting its own save to be taken.
TEST_F(OnePlayer, StaysInTheParkThoughAServerInsistsOnItsOwn) {
    Start phone(*this, "phone");
    Reach(phone, 12);
    server->Order(R"({"command": "state.save", "code": 100, "times": 1000})");
    server->Order(R"({"command": "state.load", "data": {"uss": true}, "times": 1000})");
    game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
    EXPECT_GE(Questions(phone, 60), 2);
    EXPECT_LE(Questions(phone, 60), 2);
}

// The same park, a few levels on. It goes on from the phone's last save, which must have arrived.
static void SaveOnTablet(int level) {
    EXPECT_TRUE(StepUntil([] { return !GameServer::Instance().IsSaving(); }));
    const game::LocalStorage& phone = game::DeviceSaves();
    const auto read = [](const std::string& text) { return engine::Json::Parse(text).value(); };
    const auto park = game::SaveUserData::Read(read(phone.CachedUserProgress->ToString()));
    park->progressData.Match3Level = level;
    park->progressData.did = "tablet";
    const engine::Json save = engine::Json::Object(
        {{"state", read(park->ToString())}, {"previous", phone.GetLastSaveDate()}});
    bool isSaved = false;
    GameServer::Instance().Post(net::GameServerPostRequest<engine::Json, SaveResponse>(
        settings::ConstantsNetwork::UPLOAD_SAVES, save, [&](const SaveResponse& reply) {
            isSaved = reply.Status() == net::GameServerResponseStatus::Ok;
        }));
    EXPECT_TRUE(StepUntil([&] { return isSaved; }));
}

// ... but one that refuses rightly is asked at once: she plays on the tablet, and looks in here.
TEST_F(OnePlayer, IsShownAtOnceWhatWasPlayedElsewhere) {
    Start phone(*this, "phone");
    Reach(phone, 12);
    for (int look = 1; look <= 4; ++look) {
        SaveOnTablet(12 + look);
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
        EXPECT_GE(Questions(phone, 3), 1) << look;
        EXPECT_TRUE(phone.ReachesThePark());
        EXPECT_EQ(phone.Progress().Match3Level, 12 + look);
    }
}

// It knows this device by the guest whose park the first of them has taken along. Older games
// haven't written down that the account there is the guest's.
TEST_F(OnePlayer, GetsNothingOfWhoWasThereBeforeWithoutAServer) {
    LetAnnaPlay("tablet", 5);
    for (const std::string device : {"phone", "laptop"}) {
        const std::string next = "sign-in " + device + "@example.org";
        {
            Start game(*this, device);
            Reach(game, device == "phone" ? 9 : 14);
            if (device == "laptop") {
                engine::Preferences::Delete("gameOwner");
            }
            server->Order(R"({"command": "link.login_v2", "status": 503, "times": 1000})");
            Do("sign-in anna@example.org");
            game.Progress().Match3Level = device == "phone" ? 12 : 17;
            EXPECT_EQ(LevelOf(game), device == "phone" ? 12 : 17);
            Save();
            Do(next);
            EXPECT_EQ(LevelOf(game), 1);
        }
        server.reset();
        StartServer();
        if (device == "laptop") {  // an older server doesn't say whose it is
            server->Order(R"({"command": "link.login_v2", "data": {"user": -1}, "times": 1000})");
        }
        Start game(*this, device);
        EXPECT_EQ(LevelOf(game), 1) << device;
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(game), device == "phone" ? 12 : 17);
    }
}

// The server says which save of hers goes on while he is signing in.
TEST_F(OnePlayer, GetsNothingOfWhoWasThereWhileTheWindowsOfTheAccountAreOpen) {
    Start phone(*this, "phone");
    Reach(phone, 12);
    Do("sign-in anna@example.org");
    EXPECT_EQ(LevelOf(phone), 12);

    sdk::KorvaneIdService& service = sdk::KorvaneId::Service();
    const auto windows = std::make_shared<mainscreen::KorvaneIdOverlayManager>("Test", nullptr);
    const std::string token = service.GetAccount()->Token();
    const auto asked = Ask(service.Server().Auth("ben@example.org", "", token));
    service.Overlay().SwitchAccount(
        Ask(service.Server().SubmitCode(asked.requestId, tools::NewestCode(), false)));
    server->Order(R"({"command": "state.save", "code": 100, "times": 1})");
    server->Order(R"({"command": "state.load", "data": {"uss": true}, "times": 1})");
    Save();
    phone.Wait(2);
    windows->OnOverlayClosed(true);
    EXPECT_EQ(LevelOf(phone), 1);
}

// It has never heard of this device, or no longer knows it once the first of them has gone.
TEST_F(OnePlayer, FindsTheirOwnParkAfterOthersHaveComeAndGoneWithoutAServer) {
    const std::vector<std::pair<std::string, int>> people{{"anna@example.org", 12},
                                                          {"ben@example.org", 7}};
    server->Order(R"({"command": "link.login_v2", "status": 503, "times": 1000})");
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        for (const auto& [email, level] : people) {
            Do("sign-in " + email);
            EXPECT_EQ(LevelOf(phone), 1) << email;
            phone.Progress().Match3Level = level;
            Save();
            Do("sign-out");
        }
        EXPECT_EQ(LevelOf(phone), 1);
    }
    server.reset();
    StartServer();
    Start phone(*this, "phone");
    for (const auto& [email, level] : people) {
        EXPECT_EQ(LevelOf(phone), 1);
        Do("sign-in " + email);
        EXPECT_EQ(LevelOf(phone), level) << email;
        Do("sign-out");
    }
}

// Also while it is still away she finds what she has left here, though a guest has played further
// than it knows of her.
TEST_F(OnePlayer, FindsAgainWhatTheyHaveLeftHereWithoutAServer) {
    LetAnnaPlay("tablet", 5);
    for (const int level : {1, 20, 21}) {
        Start phone(*this, "phone");
        Reach(phone, level == 1 ? 1 : 7);
        server->Order(R"({"command": "link.login_v2", "status": 503, "times": 1000})");
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(phone), level);
        phone.Progress().Match3Level = level == 1 ? 20 : level + 1;
        Save();
        Do("sign-out");
        EXPECT_EQ(LevelOf(phone), 1);
        server.reset();
        StartServer();
    }
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(phone), 22);
        // The present for signing in comes once. The park may have brought her a few coins besides.
        constexpr int AtFirst = 300, ForSigningIn = 100;
        EXPECT_LT(game::Purse::Instance()->GetCoins(), AtFirst + 2 * ForSigningIn);
    }
    Start tablet(*this, "tablet");
    EXPECT_EQ(LevelOf(tablet), 22);
}

// A guest has earned what her park lacks, and she has gone on with that one; both are hers.
TEST_F(OnePlayer, LosesNothingOfTwoParksThatWereLeftBehind) {
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        Buy("coins_3");
        for (const char* command : {"link.login_v2", "state.save"}) {
            server->Order(
                engine::Format(R"({{"command": "{0}", "status": 503, "times": 1000}})", command));
        }
        Do("sign-in anna@example.org");
        LevelOf(phone);
        phone.Progress().Match3Level = 12;
        Save();
        Do("sign-out");
        EXPECT_EQ(LevelOf(phone), 1);
        game::Purse::Instance()->SetCurrency(9000, core::SoftCurrencyType::Coins);
        Save();
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(phone), 1);
        phone.Progress().Match3Level = 14;
        Save();
        Do("sign-out");
        EXPECT_EQ(LevelOf(phone), 1);
    }
    server.reset();
    StartServer();
    Start phone(*this, "phone");
    ASSERT_TRUE(phone.ReachesThePark());
    Do("sign-in anna@example.org");
    EXPECT_EQ(LevelOf(phone), 14);
    EXPECT_TRUE(StepUntil([] { return game::Purse::Instance()->GetCoins() >= 9000 + 3000; }));
}

// Each of them has something that the other lacks.
TEST_F(OnePlayer, IsAskedAboutEachOfTwoParksThatWereLeftBehind) {
    server->Order(R"({"command": "link.login_v2", "status": 503, "times": 1000})");
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        LetAnnaComeAndGo(phone, 12);
        game::Purse::Instance()->SetCurrency(9000, core::SoftCurrencyType::Coins);
        Save();
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(phone), 1);
        Do("sign-out");
        EXPECT_EQ(LevelOf(phone), 1);
    }
    server.reset();
    StartServer();
    Start phone(*this, "phone");
    ASSERT_TRUE(phone.ReachesThePark());
    Do("sign-in anna@example.org");
    auto* window = ui::Window<UISavesResolver>();
    ASSERT_TRUE(StepUntil([&] { return window->IsSeen(); }));
    EXPECT_EQ(window->serverLevelText->text, "12");
    window->SelectCurrentGame();
    window->askForSavesResolvePopup->selectButton->clicked();
    EXPECT_EQ(LevelOf(phone), 1);
    EXPECT_GE(phone.Progress().Coins(), 9000);
}

// A full disk still has it: the next start looks at it again, and not this one for ever.
TEST_F(OnePlayer, LooksOnceAtAParkThatCannotBeForgotten) {
    server->Order(R"({"command": "link.login_v2", "status": 503, "times": 1000})");
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        LetAnnaComeAndGo(phone, 12);
    }
    server.reset();
    StartServer();
    Start phone(*this, "phone");
    EXPECT_EQ(LevelOf(phone), 1);

    const FullDisk disk;
    Do("sign-in anna@example.org");
    EXPECT_EQ(LevelOf(phone), 12);
    server->TakeRequests();
    phone.Wait(20);
    EXPECT_LE(server->TakeRequests().GetItems().size(), 5);
}

// Its file has a member for each park, and says in the names whose they are.
TEST_F(OnePlayer, FindsAParkThatAnOlderGameHasPutAway) {
    using game::StringCipher;
    struct Case {
        std::string device;
        bool isKnown;  // to the game's server
        bool isServerBack;
    };
    for (const auto& [device, isKnown, isServerBack] :
         {Case{"phone", true, true}, Case{"tablet", true, false}, Case{"laptop", false, true}}) {
        const std::string signIn = "sign-in " + device + "@example.org";
        {
            Start game(*this, device);
            Reach(game, 3);
            if (isKnown) {
                Do(signIn);
                LevelOf(game);
            }
            for (const char* command : {"link.login_v2", "state.save"}) {
                server->Order(engine::Format(
                    R"({{"command": "{0}", "status": 503, "times": 1000}})", command));
            }
            if (!isKnown) {
                Do(signIn);
                LevelOf(game);
            }
            game.Progress().Match3Level = 14;
            Save();
            Do("sign-out");
            EXPECT_EQ(LevelOf(game), 1);

            const auto& keys = settings::DeploymentSettings::Get();
            engine::ValueFile file;
            file.Open(folder.path / device / "leftParks.dat");
            const auto text = StringCipher::Decrypt(file.values["parks"][0].Text(),
                                                    keys.savePassPhrase, keys.saveVector);
            engine::Json park = engine::Json::Parse(text.value()).value();
            const std::string name =
                isKnown ? park["id"].Text() : "waits user " + park["user"].Text();
            park.Remove("user");
            park.Remove("id");
            const std::string sealed =
                StringCipher::Encrypt(park.Write(), keys.savePassPhrase, keys.saveVector);
            file.values = engine::Json::Object({{name, sealed}});
            ASSERT_TRUE(file.Write());
        }
        server.reset();
        StartServer();
        if (!isServerBack) {
            server->Order(R"({"command": "link.login_v2", "status": 503, "times": 1000})");
        }
        Start game(*this, device);
        EXPECT_EQ(LevelOf(game), 1);
        Do(signIn);
        EXPECT_EQ(LevelOf(game), 14) << device;
    }
}

// The game has ended before it could see to the park, and the next start finds nobody.
TEST_F(OnePlayer, IsNotFoundByOthersAfterAKillAndWithoutAServer) {
    {
        Start phone(*this, "phone");
        Reach(phone, 12);
        Do("sign-in anna@example.org");
        LevelOf(phone);
        server->Order(R"({"command": "state.save", "status": 503, "times": 100})");
        phone.Progress().Match3Level = 14;
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
        sdk::KorvaneIdService& service = sdk::KorvaneId::Service();
        const auto guest = service.Server().LogOut(false)->Send();
        ASSERT_TRUE(StepUntil([&] { return !guest.IsPlaying(); }));
        service.Overlay().SignOut(guest.Result().data);
    }
    server.reset();
    {
        Start phone(*this, "phone");
        EXPECT_EQ(LevelOf(phone), 1);
    }
    StartServer();
    {
        Start phone(*this, "phone");
        EXPECT_EQ(LevelOf(phone), 1);
        phone.Wait(5);
    }
    Start tablet(*this, "tablet");
    ASSERT_TRUE(tablet.ReachesThePark());
    Do("sign-in anna@example.org");
    EXPECT_EQ(LevelOf(tablet), 14);
}

// ... also when she has signed out, and the device never heard of it.
TEST_F(OnePlayer, IsGoneWhenTheAnswerToSigningOutIsLost) {
    {
        Start phone(*this, "phone");
        Reach(phone, 12);
        Do("sign-in anna@example.org");
        LevelOf(phone);
        const auto request = sdk::KorvaneId::Service().Server().LogOut(false);
        const auto unheard = request->Send();
        EXPECT_TRUE(StepUntil([&] { return !unheard.IsPlaying(); }));
    }
    {
        Start phone(*this, "phone");
        EXPECT_EQ(LevelOf(phone), 1);
        Do("sign-in anna@example.org");
        EXPECT_EQ(LevelOf(phone), 12);
    }
}

// Only when it says that it is ready, the maker's server is asked who plays.
class SlowDevice : public sdk::DesktopNativeInteractor {
    void InitSDK(std::int16_t, bool, const std::string&, const std::string&,
                 const std::string&) override {}
};

// ... also when the device hears of it long after its start, in the middle of a level.
TEST_F(OnePlayer, IsGoneWhenTheNewsOfSigningOutComeLate) {
    {
        Start phone(*this, "phone");
        Reach(phone, 12);
        Do("sign-in anna@example.org");
        LevelOf(phone);
        const auto unheard = sdk::KorvaneId::Service().Server().LogOut(false)->Send();
        EXPECT_TRUE(StepUntil([&] { return !unheard.IsPlaying(); }));
    }
    sdk::CoreInteractor::SetNativeInteractor(std::make_unique<SlowDevice>());
    Start phone(*this, "phone");
    ASSERT_TRUE(phone.ReachesThePark());
    EXPECT_EQ(phone.Progress().Match3Level, 12);
    flow::SceneLoader::Instance()->TryStartMatch3(false);
    ASSERT_TRUE(StepUntil([] { return Start::IsIn("Match3Scene"); }));
    EXPECT_EQ(sdk::KorvaneId::CurrentAccount(), nullptr);
    sdk::CoreInteractor::GetInstance().onInitFinished("");
    ASSERT_TRUE(StepUntil([] { return !sdk::KorvaneId::CurrentAccount()->IsRegistered(); }));
    phone.Wait(2);
    EXPECT_EQ(phone.Progress().Match3Level, 12);
    match3::QuitMatch3Level();
    EXPECT_EQ(LevelOf(phone), 1);
    Do("sign-in anna@example.org");
    EXPECT_EQ(LevelOf(phone), 12);
}

// ... also when she has tried again, and the server knew her no more. The game may end right then.
TEST_F(OnePlayer, IsGoneWhenSheSignsOutAgainAfterALostAnswer) {
    const auto signOutTwice = [](Start& game, const std::string& email) {
        Reach(game, 12);
        Do("sign-in " + email);
        LevelOf(game);
        Do("open Settings\n"
           "see Settings\n"
           "press profile/account\n"
           "wait for AccountHome\n"
           "wait 0.5\n"
           "press here/leave\n"
           "wait for AccountLeave\n"
           "wait 0.5\n"
           "press sheet/leave\n"
           "wait for AccountChoice\n"
           "wait 0.5\n"
           "server v1/logout lost true\n"
           "press below/guest\n"
           "wait for AccountOffline\n"
           "wait 0.5\n"
           "press below/again\n"
           "wait for AccountRefusal\n"
           "wait 0.5\n"
           "key Escape\n"
           "wait without AccountRefusal\n"
           "wait 1\n");
    };
    {
        Start phone(*this, "phone");
        signOutTwice(phone, "anna@example.org");
        Do("key Escape\n"
           "wait without AccountCanvas\n");
        EXPECT_EQ(LevelOf(phone), 1);
    }
    {
        Start tablet(*this, "tablet");
        signOutTwice(tablet, "mila@example.org");
    }
    Start tablet(*this, "tablet");
    EXPECT_EQ(LevelOf(tablet), 1);
}

// ... also when the store's receipt is still on its way.
TEST_F(OnePlayer, TakesAlongWhatAGuestHasPaidFor) {
    LetAnnaPlay("phone", 12);
    Start tablet(*this, "tablet");
    Reach(tablet, 2);
    const int before = game::Purse::Instance()->GetCoins();
    Buy("coins_2");
    Save();
    Do("sign-in anna@example.org");
    EXPECT_EQ(LevelOf(tablet), 12);
    EXPECT_TRUE(StepUntil([&] { return game::Purse::Instance()->GetCoins() >= before + 1000; }));
}

// The maker's server has answered late, and nobody logs in again before the level ends. Then her
// park comes, though the game's server fails at first and nothing is saved.
TEST_F(OnePlayer, BuysInALevelThoughItIsNewsWhoTheyAre) {
    LetAnnaPlay("tablet", 15);
    Start phone(*this, "phone");
    Reach(phone, 12);
    flow::SceneLoader::Instance()->TryStartMatch3(false);
    ASSERT_TRUE(StepUntil([] { return Start::IsIn("Match3Scene"); }));
    Do("sign-in anna@example.org");
    Buy("coins_2");
    server->Order(R"({"command": "link.login_v2", "status": 503, "times": 3})");
    match3::QuitMatch3Level();
    EXPECT_TRUE(
        StepUntil([&] { return Start::IsIn("VelmScene") && phone.Progress().Match3Level == 15; }));
}

}  // namespace account
