#include "game/save/LocalStorage.h"

#include "engine/base/Clock.h"
#include "game/save/ProgressData.h"
#include "tests/LoggedText.h"
#include "tests/TemporaryFolder.h"
#include "tests/game/save/SavedGame.h"

namespace game {

using testing::HasSubstr;

TEST(LocalStorage, ASaveIsThereAtTheNextStart) {
    TemporaryFolder folder;
    {
        SavedGame game(folder.path);
        EXPECT_FALSE(game.controller->SaveExists());
        game.Progress().AddCurrency(50, core::SoftCurrencyType::Coins);
        game.controller->ForceSaveAll(FromMatch3::No);
        EXPECT_TRUE(game.controller->SaveExists());
        EXPECT_EQ(game.Progress().LastSaveDate, 0);
        engine::Preferences::Flush();
    }
    SavedGame game(folder.path);
    EXPECT_EQ(game.Progress().Coins(), 350);
    EXPECT_EQ(game.Progress().LastSaveDate, -1);
}

TEST(LocalStorage, WhatCantBeReadIsPutAsideAndTheGameBeginsAnew) {
    TemporaryFolder folder;
    const std::filesystem::path file = folder / "data/data.json";
    engine::Files::Write(file, "half a sav");
    engine::Clock::UseVirtual(1'800'000'000);
    LoggedText log;
    SavedGame game(folder.path);
    EXPECT_THAT(log.text, HasSubstr("Cant decrypt saves!"));
    EXPECT_EQ(game.Progress().Coins(), 300);
    EXPECT_EQ(engine::Files::Read(file), "half a sav");
    game.controller->ForceSaveAll(FromMatch3::No);
    game.controller->ForceSaveAll(FromMatch3::No);
    EXPECT_NE(game.Storage().ReadLocalSaves(), nullptr);
    EXPECT_EQ(engine::Files::Read(folder / "data/data.json.damaged-1800000000"), "half a sav");
}

TEST(LocalStorage, RemembersTheAccountAndForgetsItsToken) {
    TemporaryFolder folder;
    {
        SavedGame game(folder.path);
        EXPECT_EQ(game.Storage().GetGameId() + game.Storage().GetGameToken(), "");
        game.Storage().SaveGameId("267");
        game.Storage().SaveGameToken("secret");
        game.Storage().SetLastSaveDate("no number");
        EXPECT_EQ(game.Storage().GetLastSaveDate(), -1);
        game.controller->ForceSaveAll(FromMatch3::No);  // to which the date belongs
        game.Storage().SetLastSaveDate(1'800'000'000'123);
        engine::Preferences::Flush();
    }
    SavedGame game(folder.path);
    EXPECT_EQ(game.Storage().GetGameId(), "267");
    EXPECT_EQ(game.Storage().GetGameToken(), "secret");
    EXPECT_EQ(game.Storage().GetLastSaveDate(), 1'800'000'000'123);
    game.Storage().ClearKeyChain();
    EXPECT_EQ(game.Storage().GetGameToken(), "");
    EXPECT_FALSE(std::filesystem::exists(folder / "data/keyChainStore.dat"));
}

}  // namespace game
