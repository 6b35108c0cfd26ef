#include <fcntl.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <random>
#include <thread>

#include "game/save/CustomData.h"
#include "game/save/ProgressData.h"
#include "tests/TemporaryFolder.h"
#include "tests/game/save/SavedGame.h"

namespace game {

constexpr const char* FolderVariable = "SAVE_KILL_FOLDER";

// Not a test but the player that the test below starts and kills. Each save says the same number in
// several parts; what it knows to be on the disk it says aloud.
TEST(SaveKill, DISABLED_Player) {
    SavedGame game(std::getenv(FolderVariable));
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

class Player {
public:
    explicit Player(const std::filesystem::path& folder) {
        int ends[2];
        EXPECT_EQ(pipe2(ends, O_CLOEXEC), 0);
        setenv(FolderVariable, folder.c_str(), 1);
        process = fork();
        if (process == 0) {
            dup2(ends[1], STDOUT_FILENO);
            execl("/proc/self/exe", "tests", "--gtest_filter=SaveKill.DISABLED_Player",
                  "--gtest_also_run_disabled_tests", nullptr);
            _exit(1);
        }
        close(ends[1]);
        said = fdopen(ends[0], "r");
    }
    ~Player() {
        Kill();
        fclose(said);
    }

    void Kill() {
        if (process > 0) {
            kill(process, SIGKILL);
            waitpid(std::exchange(process, 0), nullptr, 0);
        }
    }

    // The number behind the next such word; -1 when it comes no more.
    int Listen(const std::string& word) {
        char line[200];
        while (std::fgets(line, sizeof line, said)) {
            if (std::string_view(line).starts_with(word)) {
                return std::atoi(line + word.size());
            }
        }
        return -1;
    }

private:
    pid_t process;
    FILE* said;
};

TEST(SaveKill, AGameKilledAtAnyInstantStartsAgainWithAWholeAndRecentSave) {
    TemporaryFolder folder;
    std::mt19937 chance(std::random_device{}());
    int saved = 1;
    for (int round = 0; round < 100; ++round) {
        Player player(folder.path);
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
