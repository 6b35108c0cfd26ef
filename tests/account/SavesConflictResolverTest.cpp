#include "account/SavesConflictResolver.h"

#include "account/UISavesResolver.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Files.h"
#include "game/Purse.h"
#include "game/save/FUEData.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "settings/GameSettings.h"
#include "settings/GeneralSettings.h"
#include "shop/purchases/IapController.h"
#include "tests/flow/WholeGame.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIUpdatePopup.h"

namespace account {

// Two devices of one player, against the real server.
class SavesConflictResolverTest : public flow::WholeGame {
protected:
    SavesConflictResolverTest() { StartServer(); }

    // Plays on a device until `level`, with or without a server, and closes the game.
    void PlayTo(int level, const char* device) {
        Start game(*this, device);
        ASSERT_TRUE(game.ReachesThePark());
        SetLevel(game, level);
        Take(game);
    }

    static void SetLevel(Start& game, int level) {
        game.Progress().Match3Level = level;
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
        EXPECT_TRUE(StepUntil([] { return !GameServer::Instance().IsSaving(); }));
    }

    // Who the player is, to bring it to another device.
    void Take(Start&) {
        game::LocalStorage& storage = game::GlobalStorageController::Instance().LocalStorage();
        id = storage.GetGameId();
        token = storage.GetGameToken();
    }
    void SignInOn(const char* device) {
        engine::Preferences::Open(folder.path / device);
        game::LocalStorage storage;
        storage.SaveGameId(id);
        storage.SaveGameToken(token);
        engine::Preferences::Open("");
    }

    std::string id, token;
};

TEST_F(SavesConflictResolverTest, ShowsTheProgressOfOneDeviceOnAnother) {
    PlayTo(12, "phone");
    SignInOn("tablet");
    Start tablet(*this, "tablet");
    ASSERT_TRUE(tablet.ReachesThePark());
    EXPECT_EQ(tablet.Progress().Match3Level, 12);
}

// Whichever save he chooses.
TEST_F(SavesConflictResolverTest, NobodyIsTaughtTwice) {
    auto learn = [this](const char* device, int level, const char* tutorial) {
        Start game(*this, device);
        ASSERT_TRUE(game.ReachesThePark());
        game::Saved<game::FUEData>().SaveFue(tutorial);
        SetLevel(game, level);
        Take(game);
    };
    learn("phone", 12, "Wall");
    SignInOn("tablet");
    learn("tablet", 13, "Stone");
    learn("phone", 20, "Lock1");
    Start tablet(*this, "tablet");
    ASSERT_TRUE(tablet.ReachesThePark());
    for (const char* tutorial : {"Wall", "Stone", "Lock1"}) {
        EXPECT_TRUE(game::Saved<game::FUEData>().IsFueCompleted(tutorial)) << tutorial;
    }
}

// ... nor pays twice. He chooses one save and then the other.
TEST_F(SavesConflictResolverTest, WhatWasPaidForIsInBothGamesOnce) {
    auto buy = [this](const char* device, int level, const char* product) {
        Start game(*this, device);
        ASSERT_TRUE(game.ReachesThePark());
        auto& purchases = *shop::IapController::Instance();
        ASSERT_TRUE(StepUntil([&] { return purchases.IsInitialized(); }));
        const int before = game::Purse::Instance()->GetCoins();
        purchases.BuyProductID(*purchases.ProductsStorage.GetItemByProductKey(product));
        EXPECT_TRUE(StepUntil([&] { return game::Purse::Instance()->GetCoins() > before; }));
        SetLevel(game, level);
        Take(game);
    };
    buy("phone", 12, "coins_1");
    SignInOn("tablet");
    buy("tablet", 13, "coins_2");
    buy("phone", 20, "coins_3");
    for (const char* device : {"tablet", "phone"}) {
        Start game(*this, device);
        ASSERT_TRUE(game.ReachesThePark());
        game.Wait(2);
        EXPECT_EQ(game::Purse::Instance()->GetCoins(), 300 + 300 + 1000 + 3000) << device;
        SetLevel(game, 21);
    }
}

// Its folder is copied as it is when the device first says that it has the other one's save.
TEST_F(SavesConflictResolverTest, AKillWhileItTakesASaveOverLosesNothing) {
    namespace fs = std::filesystem;
    PlayTo(12, "phone");
    SignInOn("tablet");
    PlayTo(13, "tablet");
    PlayTo(20, "phone");
    {
        Start tablet(*this, "tablet");
        const std::int64_t before = game::DeviceSaves().GetLastSaveDate();
        ASSERT_TRUE(StepUntil([&] { return game::DeviceSaves().GetLastSaveDate() != before; }));
        std::error_code changed;  // the game goes on writing while its files are copied
        do {
            fs::remove_all(folder / "killed");
            fs::copy(folder / "tablet", folder / "killed", fs::copy_options::recursive, changed);
        } while (changed);
    }
    fs::remove_all(folder / "tablet");
    fs::rename(folder / "killed", folder / "tablet");
    for (const char* device : {"tablet", "phone"}) {
        Start game(*this, device);
        ASSERT_TRUE(game.ReachesThePark());
        EXPECT_EQ(game.Progress().Match3Level, 20) << device;
    }
}

TEST_F(SavesConflictResolverTest, KeepsWhatWasPlayedOffline) {
    PlayTo(5, "phone");
    {
        Start alone(*this, "phone");
        core::Settings::Get<settings::GeneralSettings>().serverBaseUrls = {NobodyThere};
        ASSERT_TRUE(alone.ReachesThePark());
        game::Purse::Instance()->SetCurrency(777,
                                             core::SoftCurrencyType::Coins);  // no level won
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
    }
    Start again(*this, "phone");
    ASSERT_TRUE(again.ReachesThePark());
    EXPECT_EQ(again.Progress().Coins(), 777);
}

// It then makes a new account for a player who has come far.
TEST_F(SavesConflictResolverTest, KeepsTheGameWhenTheServerHasLostIt) {
    PlayTo(5, "phone");
    server.reset();
    std::filesystem::remove(folder.path / "accounts.db");
    StartServer();
    PlayTo(2, "tablet");  // takes the number that the phone's account had
    Start phone(*this, "phone");
    ASSERT_TRUE(phone.ReachesThePark());
    EXPECT_EQ(phone.Progress().Match3Level, 5);
}

TEST_F(SavesConflictResolverTest, DoesntAskWhenOnlyTheAnswerToAnUploadWasLost) {
    {
        Start game(*this, "phone");
        ASSERT_TRUE(game.ReachesThePark());
        SetLevel(game, 5);
        server->Order(R"({"command": "state.save", "lost": true})");
        SetLevel(game, 6);
        SetLevel(game, 7);
        auto* window = ui::Window<UISavesResolver>();
        game.Wait(2);
        EXPECT_FALSE(window->IsWindowVisible());
        SetLevel(game, 8);
        Take(game);
    }
    SignInOn("tablet");
    Start tablet(*this, "tablet");
    ASSERT_TRUE(tablet.ReachesThePark());
    EXPECT_EQ(tablet.Progress().Match3Level, 8);
}

// The device still knows which of the server's saves its own one came from.
TEST_F(SavesConflictResolverTest, ADeviceThatHasLostItsSaveGetsTheServers) {
    PlayTo(12, "phone");
    engine::Files::Write(folder / "phone/data.json", "half a sav");
    {
        Start alone(*this, "phone");
        core::Settings::Get<settings::GeneralSettings>().serverBaseUrls = {NobodyThere};
        ASSERT_TRUE(alone.ReachesThePark());
        EXPECT_EQ(alone.Progress().Match3Level, 1);
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
    }
    Start again(*this, "phone");
    ASSERT_TRUE(again.ReachesThePark());
    EXPECT_TRUE(StepUntil([&] { return again.Progress().Match3Level == 12; }, 60));
}

TEST_F(SavesConflictResolverTest, LeavesTheSaveOfANewerGameAlone) {
    {
        Start phone(*this, "phone");
        ASSERT_TRUE(phone.ReachesThePark());
        core::Settings::Get<settings::GameSettings>().minSupportedVersion = 1'000'000'000;
        SetLevel(phone, 12);
        Take(phone);
    }
    SignInOn("tablet");
    Start old(*this, "tablet");
    EXPECT_TRUE(StepUntil([] { return ui::MadeWindow<ui::UIUpdatePopup>() != nullptr; }, 60));
    EXPECT_FALSE(game::DeviceSaves().GetLocalSaves());
}

TEST_F(SavesConflictResolverTest, LetsThePlayerChooseBetweenTwoGames) {
    for (const char* device : {"phone", "tablet"}) {
        const bool here = device == std::string("phone");
        Start game(*this, device);
        ASSERT_TRUE(game.ReachesThePark());
        game::Purse::Instance()->SetCurrency(5000, core::SoftCurrencyType::Coins);
        SetLevel(game, 5);
        game::Purse::Instance()->SetCurrency(5, core::SoftCurrencyType::Coins);
        // As if the save on the server were of another device.
        GameServer::Instance().GetAccount()->SaveDate = "1";
        game::GlobalStorageController::Instance().LocalStorage().SetLastSaveDate(1);
        game.Progress().UpdateSyncValue();
        game.Progress().Match3Level = 9;
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);

        auto* window = ui::Window<UISavesResolver>();
        ASSERT_TRUE(StepUntil([&] { return window->IsSeen(); }));
        ui::UIMainController::Instance()->AutoCloseAllWindow();  // as another window does
        EXPECT_FALSE(GameServer::Instance().IsSaving());
        ASSERT_TRUE(StepUntil([&] { return window->IsWindowCompletelyClosed(); }));
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
        ASSERT_TRUE(StepUntil([&] { return window->IsSeen(); }));
        EXPECT_EQ(window->serverLevelText->text, "5");
        EXPECT_EQ(window->currentLevelText->text, "9");
        if (here) {
            window->SelectCurrentGame();
        } else {
            window->SelectServerSaves();
        }
        window->askForSavesResolvePopup->selectButton->clicked();
        game.Wait(1);
        ASSERT_TRUE(game.ReachesThePark());
        EXPECT_EQ(game.Progress().Match3Level, here ? 9 : 5);
    }
}

}  // namespace account
