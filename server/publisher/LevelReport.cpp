#include "server/publisher/LevelReport.h"

#include <algorithm>
#include <map>
#include <set>

#include "engine/base/Format.h"
#include "server/publisher/Packs.h"

namespace server {

using engine::Json;

namespace {

struct Level {
    std::set<std::string> players;
    int tries = 0;
    std::map<std::int64_t, int> ends;  // by their state
    std::int64_t movesLeft = 0;        // of all wins together
};

// As the game counts them.
enum State { Won = 1, Lost = 2, Left = 3 };

class Levels {
public:
    void Begin(const Json& event) {
        Level& level = LevelOf(event);
        ++level.tries;
        level.players.insert(event["player_id"].Text());
        movesOf[event["keyid"].Text()] = event["attribute_value1"].Whole();
    }

    // Who has bought moves had none to spare.
    void End(const Json& event) {
        Level& level = LevelOf(event);
        ++level.ends[event["state"].Whole()];
        if (event["state"].Whole() == Won) {
            const std::int64_t spent = event["attribute_value1"].Whole();
            level.movesLeft += std::max<std::int64_t>(movesOf[event["keyid"].Text()] - spent, 0);
        }
    }

    std::string Tell() const {
        std::string text = "level               players  tries  won  lost  left  moves to spare\n";
        for (const auto& [name, level] : levels) {
            const int won = EndsOf(level, Won);
            const double spare = won > 0 ? static_cast<double>(level.movesLeft) / won : 0;
            text += engine::Format("{0,-18}  {1,7}  {2,5}  {3,3}  {4,4}  {5,4}  {6,14:F1}\n",
                                   engine::Format("{0} {1}", name.first, name.second),
                                   level.players.size(), level.tries, won, EndsOf(level, Lost),
                                   EndsOf(level, Left), spare);
        }
        return text;
    }

private:
    Level& LevelOf(const Json& event) {
        return levels[{event["category_id"].Text(), event["keyname"].Whole()}];
    }
    static int EndsOf(const Level& level, State state) {
        const auto found = level.ends.find(state);
        return found == level.ends.end() ? 0 : found->second;
    }

    std::map<std::pair<std::string, std::int64_t>, Level> levels;  // "Default_", 12
    std::map<std::string, std::int64_t> movesOf;                   // each try
};

}  // namespace

std::string LevelReport::Tell(engine::Database& book) {
    const Packs tables(book);  // there may be none yet
    Levels levels;
    const auto each = [&book](const char* kind, const char* type, auto take) {
        for (const Json& row : book.Ask("SELECT record FROM records WHERE kind = ?", {kind})) {
            const Json event = Json::Parse(row["record"].Text()).value_or(Json());
            if (event["category_type"].Text() == "Match3" &&
                event["progress_type"].Text() == type) {
                take(event);
            }
        }
    };
    each("PROGRESS_START", "3", [&](const Json& event) { levels.Begin(event); });
    each("PROGRESS_FINISH", "4", [&](const Json& event) { levels.End(event); });
    return levels.Tell();
}

}  // namespace server
