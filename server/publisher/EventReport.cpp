#include "server/publisher/EventReport.h"

#include <map>
#include <set>

#include "engine/base/Format.h"
#include "server/publisher/LastGifts.h"

namespace server {

using engine::Json;

namespace {

struct LiveEvent {
    std::set<std::int64_t> saw;  // players
    std::set<std::int64_t> opened;
    std::set<std::int64_t> finished;
    bool tellsWho = false;  // has opened its window: the player, or the game
    bool tellsSteps = false;

    // Else it was the player.
    std::size_t Opened() const { return tellsWho ? opened.size() : saw.size(); }
};

using Events = std::map<std::string, LiveEvent>;

// Its window was there.
void TakeLook(const Json& look, Events& events) {
    LiveEvent& event = events[look["data"]["mapString"]["event_name"].Text()];
    event.saw.insert(look["user"].Whole());
    event.tellsWho = event.tellsWho || look["name"].Text() == "SpecialEventShowUp";
    if (look["data"]["mapLong"]["is_auto"].Whole() == 1) {  // it means the player, whatever it says
        event.opened.insert(look["user"].Whole());
    }
}

// Not all kinds of events tell how far their players are. These do, each in its own words.
void TakeStep(const Json& step, Events& events) {
    static const auto lastGifts = LastGifts();
    const Json& texts = step["data"]["mapString"];
    const Json& numbers = step["data"]["mapLong"];
    const bool isSeason = step["name"].Text() == "BattlePassProgress";
    const std::string name = texts[isSeason ? "BattlePass_Name" : "line_type"].Text();
    LiveEvent& event = events[name];
    event.tellsSteps = true;
    const auto last = lastGifts.find(name);
    if (last != lastGifts.end() &&
        numbers[isSeason ? "stage_complete" : "progress"].Whole() >= last->second) {
        event.finished.insert(step["user"].Whole());
    }
}

}  // namespace

std::string EventReport::Tell(engine::Database& book) {
    Events events;
    const auto each = [&](const char* names, auto take) {
        for (Json row : book.Ask(engine::Format(
                 "SELECT user, name, data FROM events WHERE name IN ({0})", names))) {
            row.Set("data", Json::Parse(row["data"].Text()).value_or(Json()));
            take(row, events);
        }
    };
    if (!book.First("SELECT name FROM sqlite_master WHERE name = 'events'").IsNull()) {
        each("'SpecialEventShowUp', 'SpecialEventOpen'", &TakeLook);
        each("'LineProgress', 'BattlePassProgress'", &TakeStep);
    }
    std::string text = "live event          saw it  opened it  had its last gift\n";
    for (const auto& [name, event] : events) {
        text += engine::Format("{0,-18}  {1,6}  {2,9}  {3,17}\n", name, event.saw.size(),
                               event.Opened(),
                               event.tellsSteps ? std::to_string(event.finished.size()) : "-");
    }
    return text;
}

}  // namespace server
