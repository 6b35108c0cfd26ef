/*
 * Checks that an offline event survives being written as JSON and read back, and that a pack drops
 * only its sent events and knows whether it has a session to authorize with.
 */
#include "statistics/spare/GameServerOfflineEvent.h"

#include <gtest/gtest.h>

namespace statistics {

using engine::Json;
using Auth = net::GameServerAuthType;

TEST(GameServerOfflineEvent, IsReadAsItWasWritten) {
    const GameServerOfflineEvent event{.eventType = GameServerOfflineEventType::Login,
                                       .level = 12,
                                       .time = 1'800'000'000'000,
                                       .online = true,
                                       .rest = Json::Object({{"from", "park"}})};
    const Json text = event.ToJson();
    EXPECT_EQ(text["type"].Text(), "LOGIN");
    // Compared as JSON, so a member lost in reading would show up as a difference.
    EXPECT_EQ(GameServerOfflineEvent::Read(text).ToJson(), text);
    // Reading throws here instead of returning a default event.
    EXPECT_ANY_THROW(GameServerOfflineEvent::Read(Json::Object({{"type", "login"}})));
}

TEST(GameServerOfflineEventsPack, KeepsWhatWasntSent) {
    GameServerOfflineEventsPack pack;
    for (int time = 0; time < 3; ++time) {
        pack.List.push_back({.time = time});
    }
    // The middle one goes, so times 0 and 2 remain in their order.
    pack.List[1].Status = GameServerOfflineEventStatus::Sent;
    pack.RemoveSentEvents();
    ASSERT_EQ(pack.List.size(), 2u);
    EXPECT_EQ(pack.List[1].time, 2);
    // Both stand for having no session.
    for (const char* session : {"", "UNAUTH"}) {
        pack.SessionId = session;
        EXPECT_FALSE(pack.IsAuthorized(Auth::Session));
    }
    pack.SessionId = "1a";
    EXPECT_TRUE(pack.IsAuthorized(Auth::Session));
    EXPECT_EQ(pack.GetAuthorizationString(Auth::Session), "Session 1a");
    // Bearer isn't answered with false but throws.
    EXPECT_ANY_THROW(pack.IsAuthorized(Auth::Bearer));
}

}  // namespace statistics
