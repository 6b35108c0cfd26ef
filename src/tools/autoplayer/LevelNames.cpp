#include "tools/autoplayer/LevelNames.h"

#include "engine/base/Text.h"
#include "match3/levels/choice/LevelLoadController.h"

namespace tools {

using match3::LevelLoadController;
using settings::LevelBalanceGroup;

constexpr std::string_view MainLine = "levels";

std::optional<game::PlayedLevel> LevelNames::Find(const std::string& name) {
    const std::size_t space = name.rfind(' ');
    const bool isOfMainLine = space == std::string::npos;
    const LevelBalanceGroup* line = FindLine(isOfMainLine ? MainLine : name.substr(0, space));
    const auto number = engine::ParseNumber<int>(isOfMainLine ? name : name.substr(space + 1));
    if (!line || !number) {
        return {};
    }
    return game::PlayedLevel{.type = line->type, .key = line->key, .number = *number};
}

const LevelBalanceGroup* LevelNames::FindLine(std::string_view line) {
    const std::vector<LevelBalanceGroup>& lines = LevelLoadController::BalanceGroups();
    auto found = std::ranges::find(lines, line == MainLine ? "" : line, &LevelBalanceGroup::key);
    return found == lines.end() ? nullptr : &*found;
}

static void AddLevels(const LevelBalanceGroup& line, std::vector<std::string>& names) {
    for (int number = 1; number <= std::ssize(line.levels); ++number) {
        names.push_back((line.key.empty() ? "" : line.key + " ") + std::to_string(number));
    }
}

std::vector<std::string> LevelNames::List(std::string_view line) {
    std::vector<std::string> names;
    if (line == "lines") {
        for (const LevelBalanceGroup& each : LevelLoadController::BalanceGroups()) {
            const bool isLine =
                &each == LevelLoadController::GetBalanceGroupByTypeAndKey(each.type, each.key);
            if (isLine) {  // not more of its boards, for some players
                AddLevels(each, names);
            }
        }
    } else if (const LevelBalanceGroup* one = FindLine(line)) {
        AddLevels(*one, names);
    }
    return names;
}

}  // namespace tools
