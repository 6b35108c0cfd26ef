#include "tools/editor/files/LevelsList.h"

#include <algorithm>

#include "core/util/Constants.h"
#include "core/util/DateTimeUtils.h"
#include "engine/base/Files.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"
#include "engine/data/Xml.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "tools/editor/files/LevelFiles.h"

namespace tools {

using engine::Xml;
using match3::LevelLoadController;
using settings::LevelBalance;
using settings::LevelBalanceGroup;

// The number of its line in the text; 0 when there is none.
static int FindLevel(const Xml& list, const LevelBalanceGroup& line, const std::string& file) {
    const Xml* lines = list.FindChild("LevelGroupData");
    for (const Xml& one : lines ? lines->children : std::vector<Xml>()) {
        const Xml* levels = one.FindChild("LevelData");
        if (!levels || one.Attribute("type") != engine::NameOf(line.type) ||
            one.Attribute("key") != line.key) {
            continue;
        }
        for (const Xml& level : levels->children) {
            if (level.Attribute("file") == file) {
                return level.line;
            }
        }
    }
    return 0;
}

// In place of its old value, or else behind the first attribute. 0 needs no telling.
static void SetAttribute(std::string& tag, const std::string& name, int value) {
    const std::string start = " " + name + "=\"";
    std::size_t place = tag.find(start);
    if (place == std::string::npos) {
        place = tag.find('"', tag.find('"') + 1) + 1;
    } else {
        tag.erase(place, tag.find('"', place + start.size()) + 1 - place);
    }
    if (value != 0) {
        tag.insert(place, start + std::to_string(value) + '"');
    }
}

static bool WriteInto(std::string& list, const LevelBalanceGroup& line, const std::string& level,
                      const LevelsList::Numbers& numbers) {
    std::string error;
    const std::optional<Xml> document = Xml::Parse(list, error);
    const int number = document ? FindLevel(*document, line, level) : 0;
    if (number == 0) {
        return false;
    }
    std::size_t start = 0;
    for (int before = 1; before < number; ++before) {
        start = list.find('\n', start) + 1;
    }
    const std::size_t end = std::min(list.find('\n', start), list.size());
    std::string tag = list.substr(start, end - start);
    for (const auto& [name, value] : numbers) {
        SetAttribute(tag, name, value);
    }
    list.replace(start, end - start, tag);
    return true;
}

bool LevelsList::Write(const LevelBalanceGroup& line, const std::string& level,
                       const Numbers& numbers) {
    const auto bundle = engine::Content::FolderOf(core::Constants::LEVEL_SETTINGS_BUNDLE_NAME);
    const auto file = bundle.value_or("") / LevelFiles::SAVES_PATH / "Match3Levels.xml";
    std::string list = engine::Files::Read(file).value_or("");
    return WriteInto(list, line, level, numbers) && engine::Files::Write(file, list);
}

// 20261224 on Christmas Eve of 2026.
static int Today() {
    const std::chrono::year_month_day day(
        std::chrono::floor<std::chrono::days>(core::DateTimeUtils::GetLocalDateTime()));
    return static_cast<int>(day.year()) * 10000 +
           static_cast<int>(static_cast<unsigned>(day.month())) * 100 +
           static_cast<int>(static_cast<unsigned>(day.day()));
}

void LevelsList::RaiseVersion(const std::string& board) {
    for (const LevelBalanceGroup& line : LevelLoadController::BalanceGroups()) {
        for (const LevelBalance& level : line.levels) {
            if (level.levelId == board) {
                Write(line, level.levelId,
                      {{"levelDate", Today()}, {"levels_version", level.levelVersion + 1}});
            }
        }
    }
    LevelLoadController::_levelsBalance.reset();
}

}  // namespace tools
