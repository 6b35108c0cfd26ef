#include "engine/base/Database.h"

#include <gtest/gtest.h>

#include <latch>
#include <thread>
#include <vector>

#include "engine/base/Files.h"
#include "tests/TemporaryFolder.h"

namespace engine {

TEST(Database, KeepsWhatSeveralWriteWhoFindItDamagedAtOnce) {
    constexpr int Writers = 8;
    const TemporaryFolder folder;
    const std::filesystem::path file = folder / "book.db";
    for (int round = 0; round < 5; ++round) {
        Files::Write(file, "no tables");
        std::latch start(Writers);
        std::vector<std::jthread> writers;
        for (int writer = 0; writer < Writers; ++writer) {
            writers.emplace_back([&start, &file, writer] {
                start.arrive_and_wait();
                Database book(file);
                book.Make("CREATE TABLE IF NOT EXISTS words (writer INTEGER)");
                book.Run("INSERT INTO words VALUES (?)", {writer});
                book.Commit();
            });
        }
        writers.clear();
        EXPECT_EQ(Database(file).Ask("SELECT * FROM words").size(), Writers) << round;
    }
}

}  // namespace engine
