#include "match3/levels/statistics/Match3Internal.h"

#include <gtest/gtest.h>

#include "engine/base/Preferences.h"
#include "tests/TemporaryFolder.h"

namespace match3 {

class Match3InternalTest : public testing::Test {
protected:
    Match3InternalTest() { engine::Preferences::Open(folder.path); }
    ~Match3InternalTest() override { engine::Preferences::Open(""); }

    TemporaryFolder folder;
    Match3Internal levels;
};

TEST_F(Match3InternalTest, NamesEachAttemptAtALevel) {
    std::string first = levels.GetInternalId(core::Match3Type::Default, "", 12);
    EXPECT_EQ(first.size(), 36u);
    EXPECT_EQ(first.find_first_not_of("0123456789abcdef-"), std::string::npos);
    EXPECT_NE(levels.GetInternalId(core::Match3Type::Event, "", 12), first);
    EXPECT_NE(levels.GetInternalId(core::Match3Type::Default, "dogs", 12), first);

    engine::Preferences::Open(folder.path);  // another run of the game
    EXPECT_EQ(levels.GetInternalId(core::Match3Type::Default, "", 12), first);
    EXPECT_EQ(engine::Preferences::GetText("match3.Default..12"), first);

    levels.ClearId(core::Match3Type::Default, "", 12);
    EXPECT_NE(levels.GetInternalId(core::Match3Type::Default, "", 12), first);
}

TEST_F(Match3InternalTest, RemembersTheLastLevel) {
    EXPECT_TRUE(levels.LastLevel().IsEqual(core::Match3Type::Default, "", 1));
    EXPECT_EQ(engine::Preferences::GetText("last_level_type"), "Default");
    levels.SetLastLevel(
        {.match3Type = core::Match3Type::Event, .match3TypeKey = "dogs", .match3Level = 7});
    engine::Preferences::Open(folder.path);  // after a kill: nothing else had been saved
    EXPECT_TRUE(levels.LastLevel().IsEqual(core::Match3Type::Event, "dogs", 7));
}

}  // namespace match3
