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

static void Keep(const std::vector<std::string>& tables) {
    game::Saved<EventData>().GetPrefs().SetString(NameInPrefs, engine::Join(tables, " "));
}

bool TableGifts::IsGiven(const std::string& table) {
    return std::ranges::count(Given(), table) > 0;
}

void TableGifts::MarkGiven(const std::string& table) {
    std::vector<std::string> tables = Given();
    tables.push_back(table);
    Keep(tables);
}

void TableGifts::Forget(const std::string& table) {
    std::vector<std::string> tables = Given();
    std::erase(tables, table);
    Keep(tables);
}

}  // namespace events
