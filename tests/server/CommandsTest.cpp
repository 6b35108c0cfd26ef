#include "server/Command.h"

#include <limits>

#include "engine/base/Crypto.h"
#include "server/account/Users.h"
#include "server/game/Gifts.h"
#include "server/teams/Teams.h"
#include "social/teams/ChatMessageTypes.h"
#include "social/teams/TeamsGameServerConstants.h"
#include "tests/server/ServerBook.h"

namespace server {

using engine::Json;

// Players who ask the services, and what they are told.
class CommandsTest : public ServerContent {
protected:
    struct Asker {
        std::int64_t id = 0;
        std::string session;
    };

    static Json Ask(const Asker& who, const std::string& command, const Json& data) {
        using namespace engine::Crypto;
        const std::string body = data.Write();
        const auto reply =
            Command::Answer({"POST",
                             "/v2/" + command,
                             {{"authorization", "Session " + who.session},
                              {"x-signature", ToBase64(HmacSha1(body, Settings::Get().key))}},
                             body});
        return Json::Parse(reply->body).value_or(reply->body);
    }

    Asker Come() {
        const std::string device = "phone " + std::to_string(++phones);
        const Json player = Ask({}, "link.login_v2", Json::Object({{"device", device}}))["data"];
        return {player["id"].Whole(), player["session"].Text()};
    }

    // The token of a new account of the maker.
    static std::string Register(bool isGuest) {
        engine::Database book(Settings::Get().accounts);
        Users users(book);
        User user = users.AddGuest();
        user.isRegistered = !isGuest;
        users.Save(user);
        const std::string token = users.NewToken(user);
        book.Commit();
        return token;
    }
    static Json LogIn(const Json& body) { return Ask({}, "link.login_v2", body)["data"]; }
    static std::size_t LettersOf(const Json& player) {
        const Asker asker{0, player["session"].Text()};
        return Ask(asker, "gifts_v2.all", Json::Object({{"x", 0}}))["data"].GetItems().size();
    }

    // The number of the new team.
    static std::int64_t Found(const Asker& founder, const std::string& name, bool isClosed) {
        Ask(founder, "team.create", Json::Object({{"name", name}, {"tt", std::int64_t{isClosed}}}));
        return TeamOf(founder);
    }
    static std::int64_t TeamOf(const Asker& who) {
        return Ask(who, "team.my", Json::Object({{"x", 0}}))["data"]["tid"].Whole();
    }
    static void Join(const Asker& who, std::int64_t team) {
        Ask(who, "team.join", Json::Object({{"teamId", team}}));
    }
    static Json LetIn(const Asker& founder, const Asker& guest) {
        return Ask(founder, "team.add-member",
                   Json::Object({{"userId", guest.id}, {"isConfirm", true}}));
    }

    int phones = 0;
};

// The last seat may go to somebody else before the founder says yes.
TEST_F(CommandsTest, RememberWhoHasKnockedUntilASeatIsFree) {
    const Asker founder = Come();
    const Asker knocks = Come();
    const std::int64_t team = Found(founder, "Teacups", true);
    Join(knocks, team);
    Ask(founder, "team.update", Json::Object({{"name", "Teacups"}, {"tt", 0}}));
    Asker last;
    for (std::size_t seat = 1; seat < Teams::Seats; ++seat) {
        last = Come();
        Join(last, team);
    }
    EXPECT_EQ(LetIn(founder, knocks)["code"].Whole(),
              social::TeamsGameServerConstants::ERROR_TEAM_IS_FULL);
    Ask(last, "team.exit", Json::Object({{"x", 0}}));
    EXPECT_TRUE(LetIn(founder, knocks)["data"].Bool());
    EXPECT_EQ(TeamOf(knocks), team);
}

TEST_F(CommandsTest, SeatOnlyWhoIsFarEnoughForTheTeam) {
    const Asker founder = Come();
    const Asker guest = Come();
    const std::int64_t team = Found(founder, "Teacups", false);
    Ask(founder, "team.update", Json::Object({{"name", "Teacups"}, {"ml", 30}}));
    for (const int level : {29, 30}) {
        const Json progress = Json::Object({{"Match3Level", level}});
        Ask(guest, "state.save",
            Json::Object({{"state", Json::Object({{"progressData", progress}})},
                          {"previous", Ask(guest, "state.load", Json::Object())["data"]["date"]}}));
        Join(guest, team);
        EXPECT_EQ(TeamOf(guest) == team, level == 30) << level;
    }
}

TEST_F(CommandsTest, LeaveWhoHasSatDownMeanwhileWhereTheyAre) {
    const Asker founder = Come();
    const Asker friendly = Come();
    const Asker guest = Come();
    Join(guest, Found(founder, "Teacups", true));
    const std::int64_t forks = Found(friendly, "Forks", false);
    Join(guest, forks);
    EXPECT_FALSE(LetIn(founder, guest)["data"].Bool());
    EXPECT_EQ(TeamOf(guest), forks);
}

// Two have knocked. One founds a team, the other is let in: instead of the first two messages there
// is now the third, and that is news.
TEST_F(CommandsTest, ShowAFounderOnlyThoseWhoStillWait) {
    const Asker founder = Come();
    const std::int64_t team = Found(founder, "Teacups", true);
    const Asker anna = Come();
    const Asker ben = Come();
    for (const Asker& who : {anna, ben}) {
        Join(who, team);
        Ask(who, "team.chat.send",
            Json::Object(
                {{"subject", social::ChatMessageTypes::JOINED_WANTS_TYPE}, {"teamId", team}}));
    }
    const auto chat = [&] {
        return Ask(founder, "team.chat.messages", Json::Object({{"x", 0}}))["data"];
    };
    const Json before = chat();
    EXPECT_EQ(before["messages"].GetItems().size(), 2);
    Found(anna, "Forks", false);
    EXPECT_EQ(chat()["messages"].GetItems().size(), 1);
    LetIn(founder, ben);
    EXPECT_TRUE(Ask(founder, "team.chat.have-a-new-message",
                    Json::Object(
                        {{"teamId", team}, {"lastMessageTime", before["lastMessageTime"]}}))["data"]
                    .Bool());
}

// A game says farewell before it asks to get up, and that may come to nothing.
TEST_F(CommandsTest, TellWhoHasGoneOnceTheyHaveAndWhoLeadsThen) {
    const Asker founder = Come();
    const Asker anna = Come();
    const std::int64_t team = Found(founder, "Teacups", false);
    Join(anna, team);
    const auto lastWords = [&] {
        const Json messages =
            Ask(anna, "team.chat.messages", Json::Object({{"x", 0}}))["data"]["messages"];
        return messages.GetItems().back()["s"].Text();
    };
    Ask(founder, "team.chat.send",
        Json::Object({{"subject", social::ChatMessageTypes::LEFT_GROUP_TYPE}}));
    EXPECT_EQ(lastWords(), social::ChatMessageTypes::JOINED_GROUP_TYPE);
    Ask(founder, "team.exit", Json::Object({{"x", 0}}));
    EXPECT_EQ(lastWords(), social::ChatMessageTypes::LEFT_GROUP_TYPE);
    const Json members = Ask(anna, "team.members", Json::Object({{"teamId", team}}))["data"];
    EXPECT_EQ(members[0]["teamStatus"].Text(), "1") << members.Write();
}

TEST_F(CommandsTest, LetNobodyTakeAwayWhatOthersHaveWritten) {
    const Asker founder = Come();
    const Asker anna = Come();
    const Asker ben = Come();
    const std::int64_t team = Found(founder, "Teacups", false);
    Join(anna, team);
    Join(ben, team);
    const auto chat = [&] {
        return Ask(anna, "team.chat.messages", Json::Object({{"x", 0}}))["data"]["messages"];
    };
    Ask(anna, "team.chat.send",
        Json::Object(
            {{"subject", social::ChatMessageTypes::TEXT_MESSAGE_TYPE}, {"text", "Hello"}}));
    const Json letter = chat().GetItems().back();
    for (const Asker& who : {ben, anna}) {
        Ask(who, "team.chat.del", Json::Object({{"id", letter["id"]}}));
        EXPECT_EQ(chat().GetItems().back() == letter, who.id == ben.id);
    }
}

TEST_F(CommandsTest, LetPlayersGiveEachOtherOneLifeAtATimeAndNothingElse) {
    constexpr int Coins = 1;
    const Asker anna = Come();
    const Asker ben = Come();
    const auto isRefused = [&](int type, int amount) {
        const Json gift = Json::Object(
            {{"typeId", type}, {"amount", amount}, {"to", Json::List({std::to_string(ben.id)})}});
        return Ask(anna, "gifts_v2.send", gift)["code"].Whole() != 0;
    };
    EXPECT_TRUE(isRefused(Gifts::Lives, 1000));
    EXPECT_TRUE(isRefused(Coins, 1));
    EXPECT_FALSE(isRefused(Gifts::Lives, 1));

    Json letter =
        Json::Object({{"message", "Hello"}, {"to", Json::List({std::to_string(ben.id)})}});
    EXPECT_EQ(Ask(anna, "gifts_v2.send", letter)["code"].Whole(), 0);
    letter.Set("requests", true);  // nobody could ever meet it
    EXPECT_NE(Ask(anna, "gifts_v2.send", letter)["code"].Whole(), 0);
}

// The answer got lost, the game was ended, and its next session tries again.
TEST_F(CommandsTest, GiveOneLifeForEachPlea) {
    const Asker anna = Come();
    const Asker ben = Come();
    const auto send = [](const Asker& from, const Asker& to, bool isPlea) {
        Ask(from, "gifts_v2.send",
            Json::Object({{"typeId", std::int64_t{Gifts::Lives}},
                          {"amount", 1},
                          {"requests", isPlea},
                          {"to", Json::List({std::to_string(to.id)})}}));
    };
    const auto lives = [&] {
        engine::Database book(Settings::Get().accounts);
        return book.Ask("SELECT id FROM player_gifts WHERE player = ? AND request = 0", {anna.id})
            .size();
    };
    send(anna, ben, true);
    send(ben, anna, false);
    phones = 1;
    const Asker again = Come();
    ASSERT_EQ(again.id, ben.id);
    send(again, anna, false);
    EXPECT_EQ(lives(), 1);
    Ask(again, "gifts_v2.accept",
        Json::Object({{"typeId", std::int64_t{Gifts::Lives}},
                      {"requests", true},
                      {"from", Json::List({std::to_string(anna.id)})}}));
    engine::Clock::Advance(Hour);  // else she tries the first one again
    send(anna, again, true);
    send(again, anna, false);
    EXPECT_EQ(lives(), 2);
}

TEST_F(CommandsTest, LetNobodyFillTheInboxOfAnother) {
    const Asker anna = Come();
    const Asker ben = Come();
    const auto write = [&](const std::string& text) {
        return Ask(anna, "gifts_v2.send",
                   Json::Object({{"message", text}, {"to", Json::List({std::to_string(ben.id)})}}));
    };
    for (int i = 0; i < 30; ++i) {
        write(std::to_string(i));
    }
    EXPECT_EQ(Ask(ben, "gifts_v2.all", Json::Object({{"x", 0}}))["data"].GetItems().size(), 20);
    EXPECT_NE(write(std::string(5000, 'W'))["code"].Whole(), 0);
}

// A changed game can say anything.
TEST_F(CommandsTest, LeaveATeamItsPointsWhateverOneOfItSays) {
    const Asker anna = Come();
    const Asker cheat = Come();
    Join(cheat, Found(anna, "Teacups", false));
    const auto win = [](const Asker& who, std::int64_t points) {
        const Json score = Json::Object({{"type", "_team"}, {"value", points}});
        return Ask(who, "tournament.score_v2", Json::Object({{"scores", Json::List({score})}}));
    };
    win(cheat, std::numeric_limits<std::int64_t>::max());
    const Json tables = win(anna, 100)["data"];
    EXPECT_GT(tables[0]["s"].Whole(), 100) << tables.Write();
}

TEST_F(CommandsTest, AddUpTheLevelsOfATeamWhateverItsSavesSay) {
    const Asker anna = Come();
    const Asker ben = Come();
    Join(ben, Found(anna, "Teacups", false));
    constexpr std::int64_t Most = std::numeric_limits<std::int64_t>::max();
    const Json progress = Json::Object({{"Match3Level", Most}});
    for (const Asker& who : {anna, ben}) {
        Ask(who, "state.save",
            Json::Object({{"state", Json::Object({{"progressData", progress}})}}));
        Ask(who, "team.my", Json::Object({{"x", 0}}));
    }
    EXPECT_GT(Ask(anna, "team.my", Json::Object({{"x", 0}}))["data"]["pw"].Whole(), 0);
}

// Neither to whoever knows the device, nor to whoever says that they were here as a guest.
TEST_F(CommandsTest, GiveNobodyWhatBelongsToWhoHasSignedIn) {
    const Json anna = LogIn(Json::Object({{"device", "her phone"}, {"korvane", Register(false)}}));
    Ask(Come(), "gifts_v2.send",
        Json::Object({{"message", "Hello"}, {"to", Json::List({anna["id"]})}}));
    const Json named = Json::List({anna["token"]});
    EXPECT_EQ(LettersOf(LogIn(Json::Object({{"device", "her phone"}}))), 0);
    EXPECT_EQ(LettersOf(LogIn(Json::Object({{"device", "another"}, {"guests", named}}))), 0);
    EXPECT_EQ(LettersOf(anna), 1);
}

// An older game tells the friends' network only once as whom its player plays.
TEST_F(CommandsTest, BringWhatFriendsSendToWhoWasAGuest) {
    const auto login = Command::Answer(
        {"POST", "/social/login", {}, R"({"service": "facebook", "name": "Anna"})"});
    const Json person = Json::Parse(login->body).value();
    const std::string account = Register(false);
    LogIn(Json::Object({{"device", "her tablet"}, {"korvane", account}}));
    const Json guest = LogIn(Json::Object({{"device", "her phone"}, {"korvane", Register(true)}}));
    Ask({0, guest["session"].Text()}, "link.service",
        Json::Object({{"service", "facebook"}, {"token", person["token"]}}));
    const Json anna = LogIn(
        Json::Object({{"device", "her phone"}, {"korvane", account}, {"token", guest["token"]}}));
    Ask(Come(), "gifts_v2.send",
        Json::Object({{"message", "Hello"}, {"to", Json::List({"fb:" + person["id"].Text()})}}));
    EXPECT_NE(anna["id"], guest["id"]);
    EXPECT_EQ(LettersOf(anna), 1);
}

TEST_F(CommandsTest, BringTheLivesOfFriendsToWhomTheirNetworkKnows) {
    const auto login = Command::Answer(
        {"POST", "/social/login", {}, R"({"service": "facebook", "name": "Anna"})"});
    const Json person = Json::Parse(login->body).value();
    const std::string id = person["id"].Text();
    const auto link = [](const Asker& who, const std::string& proof) {
        const Json service = Json::Object({{"service", "facebook"}, {"token", proof}});
        return Ask(who, "link.service", service)["status"].Text();
    };
    const Asker ben = Come();
    const Asker anna = Come();
    EXPECT_EQ(link(anna, person["token"].Text()), "ok");
    const Json claim = Json::Object({{"device", "a stranger's"}, {"fbid", id}});
    const Asker stranger{0, Ask({}, "link.login_v2", claim)["data"]["session"].Text()};
    EXPECT_EQ(link(stranger, id), "error");

    Ask(ben, "gifts_v2.send",
        Json::Object({{"typeId", Gifts::Lives}, {"amount", 1}, {"to", Json::List({"fb:" + id})}}));
    const auto lives = [](const Asker& who) {
        return Ask(who, "gifts_v2.all", Json::Object({{"x", 0}}))["data"].GetItems().size();
    };
    EXPECT_EQ(lives(anna), 1);
    EXPECT_EQ(lives(stranger), 0);
}

}  // namespace server
