#include "server/publisher/EventReport.h"

#include "tests/server/ServerBook.h"

namespace server {

using engine::Json;

// Click gives its last gift for fifteen levels, the season for the tenth of its goals.
TEST_F(ServerBook, TellsWhoSawALiveEventAndWhoReachedItsLastGift) {
    EXPECT_EQ(EventReport::Tell(book),
              "live event          saw it  opened it  had its last gift\n");
    book.Make("CREATE TABLE events (user INTEGER, name TEXT, data TEXT)");
    const auto tell = [this](int user, const char* name, const char* data) {
        book.Run("INSERT INTO events VALUES (?, ?, ?)", {user, name, data});
    };
    const auto see = [&tell](int user, const char* byPlayer) {
        tell(user, "SpecialEventShowUp",
             (std::string(R"({"mapString":{"event_name":"Click"},"mapLong":{"is_auto":)") +
              byPlayer + "}}")
                 .c_str());
    };
    for (const int user : {1, 2, 3}) {
        see(user, "0");
    }
    see(1, "1");
    see(1, "1");
    see(2, "1");
    tell(1, "SpecialEventOpen",
         R"({"mapString":{"event_name":"TheQueue"},"mapLong":{"is_auto":0}})");
    tell(1, "LineProgress", R"({"mapString":{"line_type":"Click"},"mapLong":{"progress":15}})");
    tell(2, "LineProgress", R"({"mapString":{"line_type":"Click"},"mapLong":{"progress":14}})");
    tell(3, "BattlePassProgress",
         R"({"mapString":{"BattlePass_Name":"SeasonTicket"},"mapLong":{"stage_complete":10}})");
    tell(3, "SpecialEventShowUp",
         R"({"mapString":{"event_name":"NightPicnic"},"mapLong":{"is_auto":1}})");
    EXPECT_EQ(EventReport::Tell(book),
              "live event          saw it  opened it  had its last gift\n"
              "Click                    3          2                  1\n"
              "NightPicnic              1          1                  -\n"
              "SeasonTicket             0          0                  1\n"
              "TheQueue                 1          1                  -\n");
}

}  // namespace server
