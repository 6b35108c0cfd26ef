#include "server/publisher/EventReport.h"

#include <algorithm>
#include <map>
#include <set>

#include "engine/base/Format.h"

namespace server {

using engine::Json;

namespace {

struct LiveEvent {
    std::set<std::int64_t> players;
    int looks = 0;              // at its window
    std::int64_t furthest = 0;  // of all players
};

// Each kind of event has its own words for these.
constexpr const char* Names[] = {"event_name", "line_type", "BattlePass_Name"};
constexpr const char* Steps[] = {"progress", "stage_complete"};

template <class List>
Json FirstOf(const Json& said, const List& names) {
    const auto* name = std::ranges::find_if(names, [&](auto one) { return said.Has(one); });
    return name == std::end(names) ? Json() : said[*name];
}

}  // namespace

std::string EventReport::Tell(engine::Database& book) {
    std::map<std::string, LiveEvent> events;
    const bool isThere =
        !book.First("SELECT name FROM sqlite_master WHERE name = 'events'").IsNull();
    for (const Json& row :
         isThere ? book.Ask("SELECT user, name, data FROM events") : Json::Items()) {
        const Json said = Json::Parse(row["data"].Text()).value_or(Json());
        const std::string name = FirstOf(said["mapString"], Names).Text();
        if (!name.empty()) {
            LiveEvent& event = events[name];
            event.players.insert(row["user"].Whole());
            event.looks += row["name"].Text().ends_with("Progress") ? 0 : 1;
            event.furthest = std::max(event.furthest, FirstOf(said["mapLong"], Steps).Whole());
        }
    }
    std::string text = "live event          players  looks  furthest step\n";
    for (const auto& [name, event] : events) {
        text += engine::Format("{0,-18}  {1,7}  {2,5}  {3,13}\n", name, event.players.size(),
                               event.looks, event.furthest);
    }
    return text;
}

}  // namespace server
