/*
 * Turns the outline of a .level file into FieldData. ReadLevelText has a LevelReader read the
 * parts, closes endless burrows in them, links them into one level and reports what would spoil
 * it. A reader takes the rows of cells first, because lines such as "refill" and "makes" change
 * cells that must be there already; then come the other lines, the eased mixtures and last the
 * values in braces. The helpers throw at a word they can't use, and the reader reports that with
 * the line's number and goes on with the next, so a faulty line doesn't cost the rest of the
 * level.
 */
#include "match3/levels/files/LevelText.h"

#include <functional>
#include <optional>
#include <stdexcept>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/Assets.h"
#include "engine/data/ReadFields.h"
#include "match3/goals/TaskDataBase.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/files/EndlessBurrows.h"
#include "match3/levels/files/LevelTasks.h"

namespace match3 {

namespace {

using engine::OutlineLine;
using Words = std::vector<engine::OutlineWord>;

// The exception's text completes the report: ReadLines catches it and adds the file and the line
// number.
int ReadNumber(const std::string& word) {
    std::optional<int> number = engine::ParseNumber<int>(word);
    return number
               ? *number
               : throw std::invalid_argument(engine::Format("a whole number, not \"{0}\"", word));
}

struct WeightedWord {
    std::string word;
    int weight;
};

// "o a b 50": the blueberry comes half as often
std::vector<WeightedWord> ReadWeights(const Words& words, std::size_t first) {
    // A word that begins with a digit is the weight of the word before it, so "o a b 50" gives o
    // 100, a 100 and b 50. With nothing before it, such a word is taken for a name like any other.
    std::vector<WeightedWord> all;
    for (std::size_t i = first; i < words.size(); ++i) {
        const std::string& word = words[i].text;
        if (std::isdigit(static_cast<unsigned char>(word[0])) && !all.empty()) {
            all.back().weight = ReadNumber(word);
        } else {
            all.push_back({word, UsualWeight});
        }
    }
    return all;
}

// All or none: with the only one before a slip, the board would never come to rest.
std::vector<Fruit> ReadFruits(const Words& words, std::size_t first) {
    std::vector<Fruit> colours;
    for (const WeightedWord& colour : ReadWeights(words, first)) {
        colours.push_back({PieceNumber{BoardLetters::ColourOf(colour.word)}, colour.weight});
    }
    return colours;
}

// The whole list is read before anything is appended, so a word that throws leaves data.fruits as
// it was. A second "colours" line adds to the first. Word 0 is the key itself.
void ReadColours(FieldData& data, const Words& words) {
    std::ranges::move(ReadFruits(words, 1), std::back_inserter(data.fruits));
}

// "eased 3 o a b l 25": what comes for whoever has lost the level three times or more. The lemons
// that nobody matches count, or they would pile up.
void ReadEased(FieldData& data, const Words& words) {
    const int losses = ReadNumber(words.at(1).text);
    // The rainbow probability and the capacity are copied from the level as they stand at this
    // moment. That is why Read takes the eased lines after all others: a capacity told further
    // down would be missed otherwise.
    data.patternlist.push_back({losses,
                                {ChipsetVersion::CountWeight, ReadFruits(words, 2)},
                                data.rainbowProbability,
                                data.capacity});
}

// "makes Sh B BB 50": what comes out of all pieces of that letter, or "makes ?` Ra" out of all
// special generators
void ReadMakes(FieldData& data, const Words& words) {
    // The letters are read into a cell of their own, only to compare the board's cells with it.
    // The board must have been read by now; cells added later would get nothing.
    const CellData maker = BoardLetters::ReadCell(words.at(1).text);
    // The same words fill two lists, as pieces and generators keep what they make in different
    // types. Which list is used depends on the cell that the letters stand for.
    std::vector<RiddleBoxItems> pieceItems;
    std::vector<WeightedChipItem> generatorItems;
    for (const WeightedWord& made : ReadWeights(words, 2)) {
        const int kind = static_cast<int>(BoardLetters::KindOf(made.word));
        pieceItems.push_back({kind, static_cast<float>(made.weight)});
        generatorItems.push_back({kind, made.weight});
    }
    for (LineData& line : data.lines) {
        for (CellData& cell : line.cells) {
            // A maker that is a special generator matches any other special generator, whatever
            // its id. Any other maker goes by id. The list replaces what a cell had, so of two
            // lines for the same maker the later one counts.
            if (maker.sG.enabled && cell.sG.enabled) {
                cell.sG.items = generatorItems;
            } else if (!maker.sG.enabled && cell.id == maker.id) {
                cell.riddleBoxItems = pieceItems;
            }
        }
    }
}

// A cell of a row, and the values in braces behind it: "Ib{IceBombMoveDelay 3, hp 2}".
struct CellWord {
    std::string letters;
    std::vector<engine::OutlineClause> values;
};

// Splits a row into cells. The outline has already cut it at spaces and commas, so
// "Ib{IceBombMoveDelay 3, hp 2}" arrives as two clauses, "Ib{IceBombMoveDelay 3" and "hp 2}". They
// are put together again as the cell "Ib" with the values "IceBombMoveDelay 3" and "hp 2".
std::vector<CellWord> CellsIn(const OutlineLine& row) {
    std::vector<CellWord> cells;
    bool open = false;
    for (const engine::OutlineClause& clause : row.clauses) {
        // A new clause means that there was a comma. Within braces it begins the next value of the
        // same cell; outside them it has no meaning and the row is refused.
        if (open) {
            cells.back().values.emplace_back();
        } else if (!cells.empty()) {
            throw std::invalid_argument("a comma between cells");
        }
        for (const engine::OutlineWord& word : clause.words) {
            std::string text = word.text;
            if (!open) {
                std::size_t brace = text.find('{');
                // Without a brace the position is npos, and substr then takes the whole word.
                cells.push_back({text.substr(0, brace), {}});
                if (brace == std::string::npos) {
                    continue;
                }
                open = true;
                cells.back().values.emplace_back();
                text = text.substr(brace + 1);
            }
            // A quoted word may end in "}" as part of its text, so only an unquoted one closes the
            // braces. The next word of the same clause is a new cell again.
            if (!word.quoted && text.ends_with('}')) {
                open = false;
                text.pop_back();
            }
            // A "}" that stands alone leaves an empty text, which is no word of the value. An
            // empty text in quotes is one and stays.
            if (word.quoted || !text.empty()) {
                engine::OutlineWord& value = cells.back().values.back().words.emplace_back(word);
                value.text = text;
            }
        }
    }
    return open ? throw std::invalid_argument("a \"{\" without its \"}\"") : cells;
}

// A cell whose braces are yet to be read.
struct BracedCell {
    // The place is kept as numbers and not as a pointer to the cell, since data.lines grows while
    // the rows are read and its cells may move. The row is a reference into the outline, which has
    // to outlive the list.
    int x;
    int line;
    CellWord word;
    const OutlineLine& row;
};

void ReadBraces(FieldData& data, const BracedCell& cell, engine::FieldReader& fields) {
    for (const engine::OutlineClause& value : cell.word.values) {
        // "a{}" leaves one value without words. It is reported like an unknown name and never gets
        // to ReadClause.
        if (value.words.empty() ||
            !fields.ReadClause(CellData::StaticType(), &data.GetCell(cell.x, cell.line), value,
                               cell.row)) {
            fields.Report(cell.row, engine::Format("\"{0}\" has a value in braces that no cell has",
                                                   cell.word.letters));
        }
    }
}

void ReadField(FieldData& data, const OutlineLine& line, const std::string& file,
               std::vector<BracedCell>& braced) {
    for (const OutlineLine& row : line.below) {
        // A row has words but no name, nothing below it and no mark. Anything else is reported and
        // takes no line on the board.
        bool isRow = !row.Empty() && row.name.empty() && row.below.empty() &&
                     row.mark == OutlineLine::Mark::None;
        if (!isRow) {
            engine::ReportData(file, row.number, "a row of cells is needed here");
            continue;
        }
        // The row is added before its text is split, so a row that can't be split still takes its
        // place and the rows below keep their line numbers. The reference holds for this round
        // only, as the next emplace_back may move the rows.
        LineData& cells = data.lines.emplace_back();
        std::vector<CellWord> words;
        try {
            words = CellsIn(row);
        } catch (const std::invalid_argument& error) {
            engine::ReportData(file, row.number, error.what());
        }
        for (const CellWord& word : words) {
            try {
                cells.cells.push_back(BoardLetters::ReadCell(word.letters));
            } catch (const std::invalid_argument& error) {
                engine::ReportData(file, row.number, error.what());
                // An empty cell stands in for letters that can't be read; without it the cells
                // behind would slip one column to the left.
                cells.cells.emplace_back();
            }
            // Cells beyond the width are cut off below, so their braces are dropped here; later
            // there would be no cell to write them to. The first row sets the width while it
            // grows, so none of its cells is beyond it.
            if (!word.values.empty() && cells.Count() <= data.Width()) {
                braced.push_back({cells.Count() - 1, data.Height() - 1, word, row});
            }
        }
        if (cells.Count() != data.Width()) {
            engine::ReportData(file, row.number,
                               engine::Format("{0} cells, but the first row has {1}", cells.Count(),
                                              data.Width()));
            // A short row is filled up with default cells and a long one is cut, so that later
            // code can go through the board as a rectangle.
            cells.cells.resize(data.Width());
        }
    }
}

// The topmost cell of each column, where nothing comes from above.
void PlaceGenerators(FieldData& data) {
    for (int x = 0; x < data.Width(); ++x) {
        for (int line = 0; line < data.Height(); ++line) {
            if (data.GetCell(x, line).exists) {
                data.GetCell(x, line).birth = true;
                break;
            }
        }
    }
}

// "refill 2 o o a", "refill all o a": what falls into a column first
void ReadRefill(FieldData& data, const Words& words) {
    std::vector<int> pieces;
    for (std::size_t i = 2; i < words.size(); ++i) {
        pieces.push_back(static_cast<int>(BoardLetters::KindOf(words[i].text)));
    }
    // Word 1 is "all" or a column, counted from 0; the pieces begin at word 2.
    bool all = words.at(1).text == "all";
    int column = all ? 0 : ReadNumber(words[1].text);
    for (LineData& line : data.lines) {
        for (int x = 0; x < line.Count(); ++x) {
            if (line[x].birth && (all || x == column)) {
                // The list is replaced, not extended. After "refill all o a" a line "refill 2 b"
                // changes column 2 alone, and the others keep o and a.
                line[x].PresetChipSettings.presetChips = pieces;
            }
        }
    }
}

// "until o 10 Block 8": with so many of them the next part begins, on a board of its own
void ReadUntil(NextLevelSettings& settings, const Words& words) {
    settings.MoveAllLevel = true;
    // Kinds and numbers come in pairs behind the key: in "until o 10 Block 8" i is 1 for "o 10"
    // and 3 for "Block 8".
    for (std::size_t i = 1; i + 1 < words.size(); i += 2) {
        settings.goalsInform.push_back({GoalKind(words[i].text), ReadNumber(words[i + 1].text)});
    }
}

// "goals o 20 Block 8": they are shown in this order
void ReadGoals(FieldData& data, const Words& words) {
    Goal* goals[]{&data.goal1, &data.goal2, &data.goal3};
    // The key and three pairs make 7 words. Within that limit i is 1, 3 or 5, and i / 2 gives the
    // places 0, 1 and 2 in the array.
    const std::size_t most = 1 + 2 * std::size(goals);
    for (std::size_t i = 1; i + 1 < std::min(words.size(), most); i += 2) {
        Goal& goal = *goals[i / 2];
        goal = {GoalKind(words[i].text), ReadNumber(words[i + 1].text)};
        data.goalPriority.goals.values.push_back(goal.colorId);
    }
    // The key with whole pairs is an odd number of words, so an even one means a goal without its
    // number. This is checked last: the goals that were complete are stored by then and stay in
    // the level beside the report.
    if (words.size() % 2 == 0 || words.size() > most) {
        throw std::invalid_argument("up to three goals count, each with its number");
    }
}

// Each follows on the one before it.
FieldData Link(std::vector<FieldData> parts) {
    // Works from the back: of A, B and C, first C goes into B, then B with C inside it goes into
    // A. There must be at least one part, which Read ensures by putting its own data in front.
    // PartsOf in the writer takes apart exactly this shape, a single next level of weight 1.
    while (parts.size() > 1) {
        FieldData last = std::move(parts.back());
        parts.pop_back();
        parts.back().nextLevelSettings.nextLevels.push_back(
            {.value = {std::move(last)}, ._weight = 1});
    }
    return std::move(parts[0]);
}

// Reads one part, and through readers of its own the parts told below its "part" lines. Read may
// be called once only, as it moves the results out of the members.
class LevelReader {
public:
    explicit LevelReader(const engine::Outline& outline)
        : outline(outline), fields(outline.file, nullptr) {}

    // What stands in a cell's braces comes last: it is said of that cell alone.
    std::vector<FieldData> Read() {
        std::vector<BracedCell> braced;
        for (const OutlineLine& line : outline.lines) {
            if (!line.Empty() && line.clauses[0].Key() == "field") {
                ReadField(data, line, outline.file, braced);
            }
        }
        // Must come after the field and before the other lines, because "refill" looks for the
        // cells that are marked here.
        PlaceGenerators(data);
        ReadLines(std::not_fn(IsEased));
        ReadLines(IsEased);  // but for its colours such a mixture is the level's
        for (const BracedCell& cell : braced) {
            ReadBraces(data, cell, fields);
        }
        fields.Finish();
        parts.insert(parts.begin(), std::move(data));
        return std::move(parts);
    }

private:
    static bool IsEased(const OutlineLine& line) {
        return !line.Empty() && line.clauses[0].Key() == "eased";
    }

    template <class Test>
    void ReadLines(Test isMeant) {
        for (const OutlineLine& line : outline.lines) {
            // The try is inside the loop, so one bad line costs only itself. It catches
            // std::exception since a missing word shows up as std::out_of_range from at(1), not as
            // std::invalid_argument.
            try {
                if (isMeant(line)) {
                    ReadLine(line);
                }
            } catch (const std::exception& error) {
                engine::ReportData(outline.file, line.number, error.what());
            }
        }
    }

    void ReadLine(const OutlineLine& line) {
        const Words& words = line.clauses.at(0).words;
        const std::string& key = words[0].text;
        if (key == "colours") {
            ReadColours(data, words);
        } else if (key == "eased") {
            ReadEased(data, words);
        } else if (key == "refill") {
            ReadRefill(data, words);
        } else if (key == "goals") {
            ReadGoals(data, words);
        } else if (key == "makes") {
            ReadMakes(data, words);
        } else if (key == "until") {
            ReadUntil(data.nextLevelSettings, words);
        } else if (key == "part") {
            // The nested reader keeps a reference to the temporary outline, which lives until the
            // end of this statement and so long enough for Read. Link folds parts within that part
            // into it, so each "part" line adds a single entry.
            parts.push_back(Link(LevelReader({outline.file, line.below}).Read()));
        } else if (key != "field" && key != "play") {
            void* record = &data;
            if (!FieldData::StaticType().FindField(key, record)) {
                throw std::invalid_argument(
                    engine::Format("there is no \"{0}\"; do you mean colours, eased, goals, "
                                   "refill, makes, until or part?",
                                   key));
            }
            // ReadBelow works on the lines below the one it gets, so this line is hung below an
            // empty one.
            OutlineLine whole;
            whole.below = {line};
            fields.ReadBelow(FieldData::StaticType(), &data, whole);
        }
    }

    const engine::Outline& outline;
    engine::FieldReader fields;
    FieldData data;
    std::vector<FieldData> parts;  // that follow
};

std::unique_ptr<engine::DataAsset> ReadLevelFile(const engine::Outline& outline) {
    auto level = std::make_unique<LevelData>();
    level->levelData = ReadLevelText(outline);
    return level;
}

const engine::Assets::KnownKind levelFiles(".level", ReadLevelFile);

}  // namespace

PieceNumber GoalKind(const std::string& word) {
    const auto* kinds = core::Settings::Find<TaskDataBase>();
    // A name in TaskDataBase goes before a fruit's letter. 0 means that the name isn't known or
    // that there is no such table, and the word is then read as a colour.
    int id = kinds ? kinds->GetIDByName(word) : 0;
    return PieceNumber{id != 0 ? id : BoardLetters::ColourOf(word)};
}

std::vector<FieldData> ReadLevelParts(const engine::Outline& outline) {
    return LevelReader(outline).Read();
}

// Of a single colour everything matches, and the board would never come to rest.
FieldData ReadLevelText(const engine::Outline& outline) {
    std::vector<FieldData> parts = ReadLevelParts(outline);
    // Done before Link, while the parts still lie side by side; afterwards they are nested in each
    // other's nextLevels.
    for (FieldData& part : parts) {
        for (int burrow : CloseEndlessBurrows(part)) {
            engine::ReportData(
                outline.file, 1,
                engine::Format("burrow {0} leads back above itself: fruit would fall for ever",
                               burrow));
        }
    }
    FieldData data = Link(std::move(parts));
    if (data.fruits.size() == 1) {
        engine::ReportData(outline.file, 1, "of a single colour no board comes to rest");
    }
    if (data.fruits.empty()) {
        engine::ReportData(outline.file, 1, "a line is missing like \"colours o a b l\"");
        // Colours 0 to 3 with equal weights, so that the level can be played in spite of the
        // report.
        for (int colour = 0; colour < 4; ++colour) {
            data.fruits.push_back({PieceNumber{colour}, UsualWeight});
        }
    }
    // Asked last, so that it judges the level with its burrows closed and its colours filled in.
    // The level is returned whatever the answer is.
    if (const std::string fault = LevelTasks::WhyNobodyWins(data); !fault.empty()) {
        engine::ReportData(outline.file, 1, fault);
    }
    return data;
}

}  // namespace match3
