#pragma once

#include <fcntl.h>
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <string>
#include <string_view>
#include <utility>

// A game in a process of its own, which can be killed at any instant. What it plays is a disabled
// test of this program, which says aloud what it knows:
//
//     KilledPlayer player("SaveKill.DISABLED_Player", folder);
//     player.Listen("saved");
//     player.Kill();
class KilledPlayer {
public:
    // For the test that plays: where its game lies.
    static std::filesystem::path Folder() { return std::getenv(FolderVariable); }

    KilledPlayer(const std::string& test, const std::filesystem::path& folder) {
        int ends[2];
        EXPECT_EQ(pipe2(ends, O_CLOEXEC), 0);
        setenv(FolderVariable, folder.c_str(), 1);
        const std::string filter = "--gtest_filter=" + test;
        process = fork();
        if (process == 0) {
            dup2(ends[1], STDOUT_FILENO);
            execl("/proc/self/exe", "tests", filter.c_str(), "--gtest_also_run_disabled_tests",
                  nullptr);
            _exit(1);
        }
        close(ends[1]);
        said = fdopen(ends[0], "r");
    }
    ~KilledPlayer() {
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
    static constexpr const char* FolderVariable = "KILLED_PLAYER_FOLDER";

    pid_t process;
    FILE* said;
};
