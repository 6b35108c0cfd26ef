/*
 * Asks the local server where players end up in tournaments, and turns the places into average
 * gifts. The server answers with one text, in which a line holds a type of table, the levels won a
 * day and the places reached. Each line is offered to each tournament, and only tables of that
 * type print something.
 */
#include <algorithm>
#include <cstdio>
#include <numeric>
#include <sstream>

#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "engine/script/Script.h"
#include "events/SpecialEventSettings.h"
#include "events/tournaments/TournamentEventItem.h"
#include "tools/LocalServer.h"
#include "tools/events/worth/EventWorth.h"

namespace tools {

// A line of the server: "_day3 5 12 9 7", and what those seats bring.
static void TellSeats(const events::TournamentEventItem& event, const std::string& line) {
    // From "_day3 5 12 9 7" come the type _day3, 5 levels and the places 12, 9 and 7. The places
    // are read up to the end of the line or the first word that is no number.
    std::istringstream words(line);
    std::string type;
    int levels = 0;
    words >> type >> levels;
    const std::vector<int> places{std::istream_iterator<int>(words), {}};
    for (events::TournamentPart* table : event.GetParts<events::TournamentPart>()) {
        if (engine::NameOf(table->type) != type || places.empty()) {
            continue;
        }
        EventWorth worth;
        for (const int place : places) {
            // Places count from 1 and rewards from 0. A place without a reward gives null and adds
            // nothing, but still counts in the average.
            if (game::ProductsPack* gift = table->GetReward(place - 1)) {
                worth.Brings(*gift);
            }
        }
        const auto [best, last] = std::ranges::minmax(places);
        const int times = static_cast<int>(places.size());
        // The sum starts from 0.0 to keep the fraction: places 12, 9 and 7 print as "place 9.3, 7
        // to 12".
        std::puts(engine::Format("{0} {1}, {2} levels a day: place {3:0.#}, {4} to {5}: {6}",
                                 event.id, type, levels,
                                 std::accumulate(places.begin(), places.end(), 0.0) / times, best,
                                 last, worth.Gifts(times))
                      .c_str());
    }
}

static void TellAllSeats(engine::Script&, engine::Script::Words words) {
    const int tables = words.empty() ? 20 : engine::ScriptNumber<int>(words, 0);
    // The server gets the time of this program's clock. There are 20 tables if the command names
    // no number.
    std::istringstream told(LocalServer::Tell({"--accounts", ":memory:", "--clock",
                                               std::to_string(engine::Clock::Now()), "--seats",
                                               std::to_string(tables)}));
    for (std::string line; std::getline(told, line);) {
        for (const events::EventItem* event :
             core::Settings::Get<events::SpecialEventSettings>().ReadAll()) {
            if (auto* tournament = dynamic_cast<const events::TournamentEventItem*>(event)) {
                TellSeats(*tournament, line);
            }
        }
    }
}

static const engine::ScriptCommand tournamentSeats(
    "tournament-seats TABLES",
    "where somebody ends at so many tables who wins one, five or twenty levels a day, and what "
    "that brings",
    TellAllSeats);

}  // namespace tools
