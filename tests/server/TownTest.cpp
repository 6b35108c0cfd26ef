#include "server/town/Town.h"

#include <gtest/gtest.h>

namespace server {

constexpr std::int64_t Hour = 3600;
constexpr std::int64_t Day = 24 * Hour;
constexpr std::int64_t Monday = 1'798'416'000;  // 28 December 2026, midnight

class TownTest : public testing::Test {
protected:
    const Town::Neighbour& Named(const std::string& name) const {
        for (const Town::Neighbour& one : town.people) {
            if (one.name == name) {
                return one;
            }
        }
        throw std::out_of_range(name);
    }
    Town town{"content/tools/town"};
};

TEST_F(TownTest, HasPeopleWhoWinAsManyLevelsAsToldAndOnlyWhenTheyPlay) {
    ASSERT_EQ(town.people.size(), 200);
    EXPECT_EQ(town.Friends().size(), 20);
    for (const Town::Neighbour& one : town.people) {
        const auto wins = town.Wins(one, Monday, Monday + 70 * Day);
        EXPECT_FALSE(wins.empty()) << one.name << " plays " << one.plays;
        for (const std::int64_t time : wins) {
            EXPECT_TRUE(town.IsAwake(one, time)) << one.name << " at " << time % Day / Hour;
        }
    }
    const double baker =
        static_cast<double>(town.Wins(Named("The baker's aunt"), Monday, Monday + 70 * Day).size());
    EXPECT_NEAR(baker / 70, 5, 0.5);  // every night
    EXPECT_EQ(town.Wins(Named("Sofie"), Monday + 5 * Day, Monday + 7 * Day).size(), 0);
}

TEST_F(TownTest, HasNobodyBeyondTheLastLevel) {
    constexpr std::int64_t Once = Monday + 20'000 * Day;
    const int end = town.Level(town.people[0], Once);
    EXPECT_GT(end, 100);
    EXPECT_LT(end, 1000);
    for (const Town::Neighbour& one : town.people) {
        EXPECT_LT(town.Level(one, Monday - 365 * Day), end) << one.name;
        EXPECT_EQ(town.Level(one, Once), end) << one.name;
    }
}

TEST_F(TownTest, SaysTheSameHoweverItIsAsked) {
    const Town::Neighbour& one = Named("Great-aunt Hedwig");
    const auto week = town.Wins(one, Monday, Monday + 7 * Day);
    std::size_t hourly = 0;
    for (std::int64_t time = Monday; time < Monday + 7 * Day; time += Hour) {
        hourly += town.Wins(one, time, time + Hour).size();
    }
    EXPECT_EQ(week.size(), hourly);
    EXPECT_EQ(town.Say("The night porter", "DE"), "Der Nachtportier");
    EXPECT_EQ(town.Say("Amadou", "DE"), "Amadou");
}

}  // namespace server
