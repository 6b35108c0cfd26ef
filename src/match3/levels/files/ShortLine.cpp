/*
 * Writes the short lines of a level file, such as "colours" or "goals", from a FieldData; it is
 * the way back from what LevelText.cpp reads. Each writer returns no lines when its notation can't
 * tell the value exactly, and the level's writer then falls back on plain fields or braces.
 * ShortLine::All hands the writers out by name, in the order in which new lines are placed.
 */
#include "match3/levels/files/ShortLine.h"

#include <map>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/data/SameValue.h"
#include "match3/goals/TaskDataBase.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/files/LevelText.h"

namespace match3 {

namespace {

using engine::SameValue;
using Lines = std::vector<std::string>;

// "b 50", or "b" with the usual weight
std::string Weighted(const std::string& word, int weight) {
    // The word brings its own space, so callers can simply append it. The weight is left out
    // exactly where ReadWeights would fill it in.
    return weight == UsualWeight ? " " + word : engine::Format(" {0} {1}", word, weight);
}

std::string FruitWord(int colour) {
    return BoardLetters::FindWord([colour](const CellData& cell) { return cell.fruit == colour; });
}

// Empty when letters can't tell them.
std::string FruitWords(const std::vector<Fruit>& fruits) {
    std::string words;
    for (const Fruit& fruit : fruits) {
        const std::string word = FruitWord(fruit.num);
        // One fruit that can't be told spoils the list, as a line without it would read back as
        // another mixture. A negative weight can't be told because "-5" doesn't begin with a digit
        // and would be read as a word.
        if (word.empty() || fruit.probability < 0) {
            return "";
        }
        words += Weighted(word, fruit.probability);
    }
    return words;
}

Lines WriteColours(FieldData& level) {
    const std::string words = FruitWords(level.fruits);
    return words.empty() ? Lines() : Lines{"colours" + words};
}

Lines WriteEased(FieldData& level) {
    Lines lines;
    for (PatternSettings& eased : level.patternlist) {
        const std::string words = FruitWords(eased.chipset.fruitlist);
        // A line holds only the threshold and the fruits; ReadEased takes the rest from the level.
        // So a mixture with a version, capacity or rainbow probability of its own has no short
        // form, and then none of the mixtures is written short.
        if (words.empty() || eased.chipset.version != ChipsetVersion::CountWeight ||
            eased.capacity != level.capacity ||
            !SameValue(eased.rainbowProbability, level.rainbowProbability)) {
            return {};
        }
        lines.push_back(engine::Format("eased {0}{1}", eased.threshold, words));
    }
    return lines;
}

Lines WriteGoals(FieldData& level) {
    std::string line = "goals";
    bool isLast = false;
    for (const Goal& goal : {level.goal1, level.goal2, level.goal3}) {
        const std::string word = GoalWord(goal.colorId);
        const bool isThere = !SameValue(goal, Goal());
        // ReadGoals fills the goals from the first on, so there can't be a gap: with goal1 and
        // goal3 set but goal2 empty, the line would read back as goal1 and goal2.
        if (isThere && (isLast || word.empty())) {
            return {};
        }
        line += isThere ? engine::Format(" {0} {1}", word, goal.count) : "";
        isLast = !isThere;
    }
    return line == "goals" ? Lines() : Lines{line};
}

// What comes first from above into the topmost cell of a column.
std::string RefillOf(FieldData& level, int column) {
    std::string words;
    for (LineData& line : level.lines) {
        // Finds the same cell that PlaceGenerators marks, the first from above that exists. What
        // lower cells hold doesn't count here.
        if (column >= line.Count() || !line[column].exists) {
            continue;
        }
        for (int kind : line[column].PresetChipSettings.presetChips) {
            const std::string word = BoardLetters::WordFor(static_cast<ChipType>(kind));
            if (word.empty()) {
                return "";
            }
            words += " " + word;
        }
        break;
    }
    return words;
}

Lines WriteRefill(FieldData& level) {
    Lines lines;
    for (int x = 0; x < level.Width(); ++x) {
        // Writes a line for each column that has pieces, and never "all". A "refill all o" in a
        // file stays nonetheless, since the level read from it gives these same lines.
        if (const std::string words = RefillOf(level, x); !words.empty()) {
            lines.push_back(engine::Format("refill {0}{1}", x, words));
        }
    }
    return lines;
}

// "makes Sh B BB 50", where all of a kind make the same.
Lines WriteMakes(FieldData& level) {
    std::map<int, const CellData*> makers;  // null: they make several things
    for (const LineData& line : level.lines) {
        for (const CellData& cell : line.cells) {
            // emplace keeps the first cell of an id, and the others are compared with it. Once one
            // differs the entry turns null and stays so. The map is sorted by id, so the lines
            // come out in the same order each time.
            auto [maker, isNew] = makers.emplace(cell.id, &cell);
            if (!isNew && maker->second &&
                !SameValue(maker->second->riddleBoxItems, cell.riddleBoxItems)) {
                maker->second = nullptr;
            }
        }
    }
    Lines lines;
    for (const auto& [id, maker] : makers) {
        if (id == -1 || !maker || maker->riddleBoxItems.empty()) {
            continue;
        }
        const std::string letter =
            BoardLetters::FindWord([id](const CellData& cell) { return cell.id == id; });
        // Where the letter by itself already gives these items, a line would add nothing.
        if (letter.empty() ||
            SameValue(BoardLetters::ReadCell(letter).riddleBoxItems, maker->riddleBoxItems)) {
            continue;
        }
        std::string line = "makes " + letter;
        for (const RiddleBoxItems& item : maker->riddleBoxItems) {
            const std::string word = BoardLetters::WordFor(static_cast<ChipType>(item.itemId));
            const int weight = static_cast<int>(item.weight);
            // Only whole weights can be read back: 12.5 is cut to 12, which no longer equals the
            // item's weight.
            const bool canBeTold = !word.empty() && weight >= 0 && item.weight == weight;
            // Once an item can't be told the line is empty, and the second test keeps it so for
            // the items that follow.
            line = canBeTold && !line.empty() ? line + Weighted(word, weight) : "";
        }
        if (!line.empty()) {
            lines.push_back(line);
        }
    }
    return lines;
}

Lines WriteUntil(FieldData& level) {
    std::string line = "until";
    for (const GoalInform& goal : level.nextLevelSettings.goalsInform) {
        const std::string word = GoalWord(goal.id);
        if (word.empty()) {
            return {};
        }
        line += engine::Format(" {0} {1}", word, goal.count);
    }
    // The reader sets MoveAllLevel with each "until" line, so goals without that flag can't be
    // told by one. Neither can the flag without goals.
    return level.nextLevelSettings.MoveAllLevel && line != "until" ? Lines{line} : Lines();
}

}  // namespace

// The way back from GoalKind. A fruit with a single letter is told by it; for anything else the
// name in TaskDataBase is taken, and without that table whatever the letters give, which may be
// empty.
std::string GoalWord(int kind) {
    const std::string fruit = FruitWord(kind);
    const auto* kinds = core::Settings::Find<TaskDataBase>();
    return fruit.size() == 1 || !kinds ? fruit : kinds->GetNameByID(kind);
}

std::span<const ShortLine> ShortLine::All() {
    // The order matters: WriteShortLines goes through it from the front and puts a new line behind
    // those of the kinds before it. The array is static, so the span stays valid after the return.
    static constexpr ShortLine all[]{{"colours", WriteColours}, {"eased", WriteEased},
                                     {"goals", WriteGoals},     {"refill", WriteRefill},
                                     {"makes", WriteMakes},     {"until", WriteUntil}};
    return all;
}

}  // namespace match3
