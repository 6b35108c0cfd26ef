#include "game/save/StorageController.h"

#include "engine/base/Clock.h"
#include "tests/TemporaryFolder.h"
#include "tests/game/save/SavedGame.h"

namespace game {

class StorageControllerTest : public testing::Test {
protected:
    // Coins in the file; -1 without one.
    int CoinsOnDisk() {
        auto save = game.Storage().ReadLocalSaves();
        return save ? save->progressData.SavedCoins() : -1;
    }
    void EarnCoin() { game.Progress().AddCurrency(1, core::SoftCurrencyType::Coins); }

    TemporaryFolder folder;
    SavedGame game{folder.path};
    StorageController& controller = *game.controller;
};

TEST_F(StorageControllerTest, SavesWhatHappenedUntilTheEndOfTheStep) {
    game.Progress().AddCurrency(-30, core::SoftCurrencyType::Coins);
    controller.SaveAll(FromMatch3::No);
    game.Progress().AddBooster(core::BoosterType::Hammer, 3);
    EarnCoin();
    EXPECT_EQ(CoinsOnDisk(), -1);
    game.world.Steps(2);
    EXPECT_EQ(CoinsOnDisk(), 271);
    EXPECT_EQ(game.Storage().ReadLocalSaves()->progressData.GetBooster(core::BoosterType::Hammer),
              3);
}

TEST_F(StorageControllerTest, RefusesWhileTheStateIsNotToBeSaved) {
    game.world.Steps(1);
    controller.WaitForReapply = true;
    controller.SaveAll(FromMatch3::Yes);
    controller.ForceSaveAll(FromMatch3::Yes);
    controller.WaitForReapply = false;
    game.world.Steps(1);
    EXPECT_EQ(CoinsOnDisk(), -1);
}

TEST_F(StorageControllerTest, SavesAfterALevelWhatWasAskedForInIt) {
    game.world.Steps(1);
    engine::SceneObject& park = game.world.ActiveScene();
    game.world.SetActiveScene(game.world.AddScene("Match3Scene"));
    controller.SaveAll(FromMatch3::No);
    game.world.Steps(2);
    EXPECT_EQ(CoinsOnDisk(), -1);
    controller.SaveAll(FromMatch3::Yes);  // has it all
    game.world.Steps(1);
    EXPECT_EQ(CoinsOnDisk(), 300);
    EarnCoin();
    controller.SaveAll(FromMatch3::No);
    EarnCoin();
    game.world.SetActiveScene(park);
    game.world.Steps(2);
    EXPECT_EQ(CoinsOnDisk(), 302);
}

TEST_F(StorageControllerTest, ARequestDuringAWriteIsAnsweredAfterIt) {
    game.world.Steps(1);
    for (int i = 0; i < 50; ++i) {
        EarnCoin();
        controller.SaveAll(FromMatch3::No);
        game.world.Steps(1);
    }
    game.Storage().FinishWriting();
    game.world.Steps(1);
    EXPECT_EQ(CoinsOnDisk(), 350);
    EarnCoin();
    controller.SaveAll(FromMatch3::No);
    game.world.Steps(1);
    EarnCoin();
    controller.ForceSaveAll(FromMatch3::No);
    EXPECT_FALSE(game.Storage().IsWriting());
    EXPECT_EQ(CoinsOnDisk(), 352);
}

TEST_F(StorageControllerTest, APausedGameIsOnTheDiskAtOnce) {
    game.world.Steps(1);
    controller.SaveAll(FromMatch3::Yes);
    game.world.SetPaused(true);
    EXPECT_FALSE(game.Storage().IsWriting());
    EXPECT_EQ(CoinsOnDisk(), 300);
    EarnCoin();
    controller.SaveAll(FromMatch3::Yes);
    EXPECT_EQ(CoinsOnDisk(), 301);
}

TEST_F(StorageControllerTest, AFailedWriteDoesntStopTheNext) {
    game.world.Steps(1);
    std::filesystem::create_directories(folder / "data/data.json/in the way");
    controller.SaveAll(FromMatch3::No);
    game.world.Steps(1);
    game.Storage().FinishWriting();
    std::filesystem::remove_all(folder / "data/data.json");
    controller.SaveAll(FromMatch3::No);
    game.world.Steps(1);
    EXPECT_EQ(CoinsOnDisk(), 300);
}

// Whoever made room for it may just close the game.
TEST_F(StorageControllerTest, WhatTheDiskRefusedIsWrittenAtTheEnd) {
    game.world.Steps(1);
    std::filesystem::create_directories(folder / "data/data.json/in the way");
    EXPECT_FALSE(controller.ForceSaveAll(FromMatch3::No));
    std::filesystem::remove_all(folder / "data/data.json");
    controller.WhenQuitting();
    EXPECT_EQ(CoinsOnDisk(), 300);
}

TEST_F(StorageControllerTest, ASaveTakenOverFromElsewhereIsntOverwritten) {
    game.world.Steps(1);
    controller.SaveAll(FromMatch3::No);
    auto other = SaveUserData::MakeNew();
    other->progressData.AddCurrency(1000, core::SoftCurrencyType::Coins);
    other->Update();
    game.Storage().SaveUserProgress(other);
    game.world.Steps(2);
    EXPECT_EQ(CoinsOnDisk(), 1300);
    controller.ReadAll();
    EXPECT_EQ(game.Progress().Coins(), 1300);
}

TEST_F(StorageControllerTest, TellsWhenThePlayerWasHereLast) {
    engine::Clock::UseVirtual(1'800'000'000);
    EXPECT_EQ(controller.GetLastSessionTime(), 1'800'000'000);
    controller.ForceSaveAll(FromMatch3::No);
    engine::Clock::Advance(100);
    EXPECT_EQ(controller.GetLastSessionTime(), 1'800'000'000);
}

}  // namespace game
