#include "tools/palette/LevelLimit.h"

#include <algorithm>
#include <stdexcept>

#include "core/util/Constants.h"
#include "engine/base/Files.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"
#include "engine/data/Xml.h"
#include "match3/levels/LevelLoadController.h"
#include "tools/editor/files/LevelFiles.h"

namespace tools {

using engine::Xml;
using match3::LevelLoadController;
using settings::LevelBalance;
using settings::LevelBalanceGroup;

void LevelLimit::Save(int levelNumber) {
    const LevelBalance* wanted = LevelLoadController::CurrLevelBalance();
    const LevelBalanceGroup* line = LevelLoadController::CurrLevelBalanceGroup();
    const std::string name = LevelLoadController::LevelName(levelNumber);
    auto* there = line ? engine::FindIn(line->levels, name, &LevelBalance::levelId) : nullptr;
    if (!wanted || (there && there->steps == wanted->steps && there->time == wanted->time)) {
        return;
    }
    const auto bundle = engine::Content::FolderOf(core::Constants::LEVEL_SETTINGS_BUNDLE_NAME);
    const auto file = bundle.value_or("") / LevelFiles::SAVES_PATH / "Match3Levels.xml";
    std::string list = engine::Files::Read(file).value_or("");
    LevelBalance level = *wanted;
    level.levelId = name;
    if (!there || !LevelFiles::intoSource || !Write(list, *line, level) ||
        !engine::Files::Write(file, list)) {
        throw std::runtime_error(engine::Format(
            "The level is saved, but not its moves: {0} can't take them.", file.string()));
    }
    LevelLoadController::_levelsBalance.reset();
}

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

bool LevelLimit::Write(std::string& list, const LevelBalanceGroup& line,
                       const LevelBalance& level) {
    std::string error;
    const std::optional<Xml> document = Xml::Parse(list, error);
    const int number = document ? FindLevel(*document, line, level.levelId) : 0;
    if (number == 0) {
        return false;
    }
    std::size_t start = 0;
    for (int before = 1; before < number; ++before) {
        start = list.find('\n', start) + 1;
    }
    const std::size_t end = std::min(list.find('\n', start), list.size());
    std::string tag = list.substr(start, end - start);
    SetAttribute(tag, "steps", level.steps);
    SetAttribute(tag, "time", level.time);
    list.replace(start, end - start, tag);
    return true;
}

}  // namespace tools
