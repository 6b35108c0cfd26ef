#include "events/tournaments/TableGifts.h"

#include <algorithm>
#include <vector>

#include "engine/base/Text.h"
#include "events/save/EventData.h"
#include "game/save/SavePart.h"

namespace events {

constexpr const char* NameInPrefs = "TournamentGifts";

static std::vector<std::string> Given() {
    const std::string tables = game::Saved<EventData>().GetPrefs().GetString(NameInPrefs);
    return tables.empty() ? std::vector<std::string>() : engine::Split(tables, ' ');
}

bool TableGifts::IsGiven(const std::string& table) {
    return std::ranges::count(Given(), table) > 0;
}

void TableGifts::MarkGiven(const std::string& table) {
    constexpr std::size_t Remembered = 50;
    std::vector<std::string> tables = Given();
    tables.push_back(table);
    tables.erase(tables.begin(), tables.end() - std::min(tables.size(), Remembered));
    game::Saved<EventData>().GetPrefs().SetString(NameInPrefs, engine::Join(tables, " "));
}

}  // namespace events
