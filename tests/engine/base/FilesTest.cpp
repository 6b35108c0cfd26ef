#include "engine/base/Files.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <thread>

#include "tests/TemporaryFolder.h"

namespace engine {

TEST(Files, WriteMakesFoldersAndReplacesTheWholeFile) {
    TemporaryFolder folder;
    std::string bytes("a\0b\r\n", 5);
    ASSERT_TRUE(Files::Write(folder / "deep/er/file.txt", "a longer text than the next one"));
    ASSERT_TRUE(Files::Write(folder / "deep/er/file.txt", bytes));
    EXPECT_EQ(Files::Read(folder / "deep/er/file.txt"), bytes);
}

TEST(Files, AFailureIsAnAnswerAndLeavesNothingBehind) {
    TemporaryFolder folder;
    Files::Write(folder / "taken/inside.txt", "stays");
    EXPECT_FALSE(Files::Write(folder / "taken", "a folder has this name"));
    EXPECT_FALSE(Files::Write(folder / "taken/inside.txt/no", "a file is no folder"));
    EXPECT_EQ(Files::List(folder.path, "").size(), 1);
    EXPECT_EQ(Files::Read(folder / "missing"), std::nullopt);
    EXPECT_EQ(Files::Read(folder / "taken"), std::nullopt);
}

TEST(Files, ListIsSortedAndLooksIntoFolders) {
    TemporaryFolder folder;
    for (const char* name : {"b.txt", "a/z.txt", "c.png", "a.txt"}) {
        Files::Write(folder / name, "");
    }
    EXPECT_EQ(Files::List(folder.path, ".txt"),
              (std::vector{folder / "a/z.txt", folder / "a.txt", folder / "b.txt"}));
    EXPECT_TRUE(Files::List(folder / "missing", "").empty());
}

TEST(Files, AProgramKilledWhileItWritesLeavesTheOldOrTheNewText) {
    TemporaryFolder folder;
    const std::filesystem::path file = folder / "save.json";
    const std::string texts[] = {std::string(300'000, 'a'), std::string(200'000, 'b')};
    Files::Write(file, texts[0]);
    for (int round = 0; round < 40; round++) {
        pid_t writer = fork();
        if (writer == 0) {
            for (int i = 0;; i++) {
                Files::Write(file, texts[i % 2]);
            }
        }
        std::this_thread::sleep_for(std::chrono::microseconds(500 + 397 * round));
        kill(writer, SIGKILL);
        waitpid(writer, nullptr, 0);

        auto left = Files::Read(file);
        ASSERT_TRUE(left == texts[0] || left == texts[1]) << "in round " << round;
    }
}

}  // namespace engine
