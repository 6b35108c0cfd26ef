#include <cstdio>
#include <random>
#include <thread>

#include "game/save/CustomData.h"
#include "game/save/ProgressData.h"
#include "tests/KilledPlayer.h"
#include "tests/TemporaryFolder.h"
#include "tests/game/save/SavedGame.h"

namespace game {

// Not a test but the player that the test below starts and kills. Each save says the same number in
// several parts; what it knows to be on the disk it says aloud.
TEST(SaveKill, DISABLED_Player) {
    SavedGame game(KilledPlayer::Folder());
    SaveUserData& save = *game.controller->data;
    int number = save.progressData.Match3Level;
    bool whole = number == 1 || (save.progressData.Coins() == number &&
                                 save.Get<CustomData>().s.at(0) == std::to_string(number));
    std::printf("\n%s %d\n", whole ? "found" : "broken", number);
    std::fflush(stdout);
    game.world.Step();
    while (true) {
        ++number;
        save.progressData.Match3Level = number;
        save.progressData.SetCurrency(number, core::SoftCurrencyType::Coins);
        save.Get<CustomData>().s.assign(5000, std::to_string(number));
        game.controller->SaveAll(FromMatch3::No);
        game.world.Step();
        game.Storage().FinishWriting();
        std::printf("saved %d\n", number);
        std::fflush(stdout);
    }
}

TEST(SaveKill, AGameKilledAtAnyInstantStartsAgainWithAWholeAndRecentSave) {
    TemporaryFolder folder;
    std::mt19937 chance(std::random_device{}());
    int saved = 1;
    for (int round = 0; round < 100; ++round) {
        KilledPlayer player("SaveKill.DISABLED_Player", folder.path);
        int found = player.Listen("found");
        ASSERT_GE(found, saved) << "in round " << round;
        ASSERT_GT(saved = player.Listen("saved"), found) << "in round " << round;
        std::this_thread::sleep_for(std::chrono::microseconds(chance() % 5'000));
        player.Kill();
        for (int number = saved; number >= 0; number = player.Listen("saved")) {
            saved = number;
        }
    }
    EXPECT_GT(saved, 1);
    // What the killed ones left half written doesn't pile up.
    EXPECT_LE(engine::Files::List(folder / "data", ".new").size(), 1u);
}

}  // namespace game
