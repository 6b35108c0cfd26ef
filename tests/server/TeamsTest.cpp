#include "server/teams/Teams.h"

#include <map>

#include "server/town/TownBlankets.h"
#include "social/teams/ChatMessageTypes.h"
#include "tests/server/ServerBook.h"

namespace server {

using engine::Clock::Now;
using Types = social::ChatMessageTypes;

class TeamsOfServer : public ServerBook {
protected:
    Player NewPlayer() { return Players(book).Add(); }
    Team Blanket(std::int64_t number) { return *teams.WithId(Town::FirstId + number); }
    TeamChat::Message AskForLives(const Team& team, const Player& player) {
        TeamChat::Message request{.team = team.id,
                                  .sender = player.id,
                                  .subject = Types::REQUEST_LIVES_TYPE,
                                  .text = "{}",
                                  .time = Now()};
        request.id = chat.Write(request);
        return request;
    }
    static bool IsPlea(const TeamChat::Message& message) {
        const std::vector<std::string> pleas =
            Town::Get().LinesOf(*Town::Get().WithId(message.sender), "asks");
        return std::ranges::find(pleas, message.text) != pleas.end();
    }
    std::size_t LivesOf(const Player& player) { return Gifts(book).WaitingFor(player).size(); }

    Teams teams{book};
    TeamChat chat{book};
    TownBlankets town{book};
};

TEST_F(TeamsOfServer, AreLedByWhoeverSitsThereLongestAndGoWithTheLast) {
    const Player anna = NewPlayer();
    const Player ben = NewPlayer();
    const Team team = teams.Found(anna, {.name = "Teacups"});
    teams.SitDown(ben, team);
    teams.GetUp(anna);
    EXPECT_EQ(teams.WithId(team.id)->founder, ben.id);
    teams.SitDown(ben, Blanket(2));
    EXPECT_FALSE(teams.WithId(team.id));
    EXPECT_EQ(teams.Of(ben)->name, "Duck Watch");
}

TEST_F(TeamsOfServer, StayThoseOfAGuestWhoSignsIn) {
    const Player guest = NewPlayer();
    const Player heir = NewPlayer();
    const Team team = teams.Found(guest, {.name = "Teacups"});
    teams.Inherit(guest, heir);
    EXPECT_EQ(teams.WithId(team.id)->founder, heir.id);
    EXPECT_TRUE(teams.IsMember(team, heir.id));
}

TEST_F(TeamsOfServer, HaveTwentyFiveSeats) {
    const Team team = teams.Found(NewPlayer(), {.name = "Teacups"});
    for (int i = 1; i < Teams::Seats; ++i) {
        EXPECT_TRUE(teams.SitDown(NewPlayer(), team));
    }
    EXPECT_FALSE(teams.SitDown(NewPlayer(), team));
    EXPECT_FALSE(teams.SitDown(NewPlayer(), Blanket(4)));  // Slippers are full
}

TEST_F(TeamsOfServer, SendOneLifeForFiveHelpersWhateverBecomesOfTheRequest) {
    const Player anna = NewPlayer();
    const TeamChat::Message request = AskForLives(teams.Found(anna, {.name = "Teacups"}), anna);
    for (int i = 0; i < 7; ++i) {
        EXPECT_EQ(LivesOf(anna), i < 5 ? 0 : 1) << i;
        const Player helper = NewPlayer();
        chat.Help(request, helper.id, Now());  // all in one second
        chat.Help(request, helper.id, Now());
    }
    chat.Delete(request);
    EXPECT_EQ(LivesOf(anna), 1);
}

TEST_F(TeamsOfServer, HearWhatIsAskedForHoweverMuchIsSaidAfterwards) {
    const Player anna = NewPlayer();
    const Team team = teams.Found(anna, {.name = "Teacups"});
    AskForLives(team, anna);
    for (int i = 0; i < 70; ++i) {
        chat.Write({.team = team.id,
                    .sender = anna.id,
                    .subject = Types::TEXT_MESSAGE_TYPE,
                    .text = std::to_string(i),
                    .time = Now()});
    }
    const std::vector<TeamChat::Message> messages = chat.Read(team);
    ASSERT_EQ(messages.size(), 61);
    EXPECT_EQ(messages.front().subject, Types::REQUEST_LIVES_TYPE);
    EXPECT_EQ(messages[1].text, "10");
}

TEST_F(TeamsOfServer, OfTheTownGiveALifeWithinTheHourAndSoonerWithAPlayersHelp) {
    for (const bool isHelped : {false, true}) {
        const Player anna = NewPlayer();
        teams.SitDown(anna, Blanket(5));
        const TeamChat::Message request = AskForLives(Blanket(5), anna);
        town.Give(Blanket(5), request);
        EXPECT_EQ(chat.HelpersOf(request).size(), 0);
        engine::Clock::Advance(240);
        EXPECT_EQ(chat.HelpersOf(request).size(), 1);
        while (chat.HelpersOf(request).size() < 4) {
            engine::Clock::Advance(60);
        }
        EXPECT_EQ(LivesOf(anna), 0);
        if (isHelped) {
            chat.Help(request, NewPlayer().id, Now());
            EXPECT_EQ(LivesOf(anna), 1);
        }
        engine::Clock::Advance(Hour);
        EXPECT_EQ(LivesOf(anna), 1);
    }
}

TEST_F(TeamsOfServer, CountTheLivesThatTheTownHasGivenUntilNow) {
    const auto given = [this] {
        std::int64_t lives = 0;
        for (const Town::Neighbour& one : Town::Get().people) {
            lives += chat.HelpsOf(one);
        }
        return lives;
    };
    const Player anna = NewPlayer();
    teams.SitDown(anna, Blanket(5));
    town.Give(Blanket(5), AskForLives(Blanket(5), anna));
    EXPECT_EQ(given(), 0);
    engine::Clock::Advance(2 * Hour);
    EXPECT_EQ(given(), TeamChat::HelpersForALife);
}

// For an evening the machine's clock was a year ahead.
TEST_F(TeamsOfServer, GiveAndTalkAlsoWhenTheClockWasPutBack) {
    engine::Clock::Advance(365 * Day);
    const Player anna = NewPlayer();
    const TeamChat::Message request = AskForLives(teams.Found(anna, {.name = "Teacups"}), anna);
    for (int i = 0; i < 5; ++i) {
        chat.Help(request, NewPlayer().id, Now());
    }
    town.PlanToday(Blanket(2));
    engine::Clock::UseVirtual(static_cast<double>(Monday + 5 * Hour));
    EXPECT_EQ(LivesOf(anna), 1);
    town.PlanToday(Blanket(2));
    engine::Clock::Advance(Day);
    EXPECT_FALSE(chat.Read(Blanket(2)).empty());
}

// The night shift sleeps by day, all others by night.
TEST_F(TeamsOfServer, OfTheTownAlwaysHaveSomebodyWhoHelps) {
    for (const auto& [blanket, hour] : std::map<std::int64_t, int>{{1, 12}, {5, 27}}) {
        engine::Clock::UseVirtual(static_cast<double>(Monday + hour * Hour));
        const Player anna = NewPlayer();
        teams.SitDown(anna, Blanket(blanket));
        town.Give(Blanket(blanket), AskForLives(Blanket(blanket), anna));
        engine::Clock::Advance(Hour);
        EXPECT_EQ(LivesOf(anna), 1) << blanket;
    }
}

TEST_F(TeamsOfServer, OfTheTownLetInWhoHasKnocked) {
    const Player anna = NewPlayer();
    teams.Ask(anna, Blanket(3), town.Decides(Blanket(3)));
    EXPECT_FALSE(teams.WhereTownSaysYes(anna));
    engine::Clock::Advance(300);
    EXPECT_EQ(teams.WhereTownSaysYes(anna)->name, "Take Your Time");
}

// Twelve weeks on every blanket, with somebody who looks in each morning.
TEST_F(TeamsOfServer, OfTheTownSayTwoThingsADayAndNothingTwiceInARow) {
    for (std::int64_t number = 1; number <= 10; ++number) {
        engine::Clock::UseVirtual(static_cast<double>(Monday + 5 * Hour));
        std::map<std::string, int> said;
        for (int day = 0; day < 84; ++day) {
            town.PlanToday(Blanket(number));
            engine::Clock::Advance(Day);
            std::vector<std::int64_t> times;
            for (const TeamChat::Message& message : chat.Read(Blanket(number))) {
                const bool isWord = message.subject == Types::TEXT_MESSAGE_TYPE &&
                                    message.time >= Now() - Day && !IsPlea(message);
                if (isWord) {
                    times.push_back(message.time);
                    ++said[message.text];
                    EXPECT_TRUE(Town::Get().IsAwake(*Town::Get().WithId(message.sender),
                                                    Town::OnPlayersClock(message.time)));
                }
            }
            EXPECT_LE(times.size(), 2);
            EXPECT_TRUE(times.size() < 2 || times[1] - times[0] >= 3 * Hour);
        }
        EXPECT_GE(said.size(), 15) << number;
    }
}

}  // namespace server
