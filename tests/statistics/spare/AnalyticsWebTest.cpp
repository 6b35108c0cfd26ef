/*
 * Checks that events tracked before login are kept in Preferences and sent once the server has
 * given the player an id and a token. A small server answers each request with the same JSON, and
 * the test reads the requests it got. Preferences and the server's address must be set before
 * Init.
 */
#include "statistics/spare/AnalyticsWeb.h"

#include <gmock/gmock.h>

#include "engine/base/Preferences.h"
#include "engine/scene/World.h"
#include "tests/StepUntil.h"
#include "tests/TemporaryFolder.h"
#include "tests/engine/net/SmallServer.h"

namespace statistics {

using engine::Json;
using testing::AllOf;
using testing::EndsWith;
using testing::HasSubstr;
using testing::StartsWith;

TEST(AnalyticsWeb, KeepsEventsUntilThePlayerIsKnown) {
    TemporaryFolder folder;
    engine::Preferences::Open(folder.path);
    engine::World world;
    engine::SmallServer server(
        R"({"success":true,"response":{"token":{"user_id":5,"access_token":"t"}}})");
    AnalyticsWeb::URL = server.Address();
    AnalyticsWeb& web = AnalyticsWeb::Init(AnalyticsEnums::SNTypeEnum::FACEBOOK,
                                           AnalyticsEnums::ClientType::WEB, 1, 7);
    web.TrackEvent("first", Json::Object({{"level", 3}, {"with", "cat"}}));
    web.TrackEvent("second");
    EXPECT_EQ(engine::Preferences::GetWhole("EventsInCache"), 2);
    web.Login("u1");
    // One request for the account and one for each of the two kept events.
    EXPECT_TRUE(StepUntil([&] { return server.Requests().size() == 3; }));
    const std::vector<std::string> sent = server.Requests();
    EXPECT_THAT(sent[0], AllOf(StartsWith("POST /CreateAccount?game_id=7 "),
                               EndsWith(R"("clientVersion":"1.0","snUserId":"u1"})")));
    // The account must come first, but the events may follow in either order, hence Contains. The
    // token and the id from the reply stand behind the event's own members.
    EXPECT_THAT(sent, testing::Contains(AllOf(
                          StartsWith("POST /first?game_id=7 "),
                          EndsWith(R"({"level":3,"with":"cat","access_token":"t","userId":5})"))));
    EXPECT_THAT(sent, testing::Contains(HasSubstr("POST /second?")));
    EXPECT_EQ(engine::Preferences::GetWhole("EventsInCache"), 0);
    // Sending clears the cached entries as well as their count.
    EXPECT_FALSE(engine::Preferences::Has("AnalyticsCache0"));
}

}  // namespace statistics
