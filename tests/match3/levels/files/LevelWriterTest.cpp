/*
 * Checks that a level written as text reads back as the same level, and that writing over an
 * existing text keeps whatever didn't change, down to comments and spacing. The tests go over the
 * level files found in three folders, first untouched, then with random changes made by a seeded
 * Designer through the engine's type descriptions. AsRead turns an edited level into what reading
 * its text should give, so that both can be compared. Small texts written by hand then fix the
 * exact layout.
 */
#include "match3/levels/files/LevelWriter.h"

#include <gtest/gtest.h>

#include <random>
#include <sstream>

#include "engine/base/Files.h"
#include "engine/data/CopyFields.h"
#include "engine/data/SameValue.h"
#include "match3/levels/files/EndlessBurrows.h"
#include "tests/MatchBoard.h"

namespace match3 {

namespace {

struct KnownLevel {
    std::string name;
    std::string text;
};

// Boards with something to play below them know all that levels do.
std::vector<KnownLevel> AllLevels() {
    std::vector<KnownLevel> levels;
    for (auto [folder, ending] :
         {std::pair("content/settings_levels/Levels", ".level"),
          std::pair("tests/match3/autoplay", ".level"), std::pair("tests/match3/boards", ".txt")}) {
        for (const std::filesystem::path& file : engine::Files::List(folder, ending)) {
            levels.push_back({file.stem().string(), *engine::Files::Read(file)});
        }
    }
    return levels;
}

FieldData Read(const std::string& text) {
    return ReadLevelText(engine::ParseOutline(text, "the test's level"));
}

// Collects whole lines whose first character after the spaces is #, with their indentation, so
// that a comment that was moved, lost or indented anew makes a difference. A # further on in a
// line doesn't count.
std::string Comments(const std::string& text) {
    std::string comments;
    std::istringstream lines(text);
    for (std::string line; std::getline(lines, line);) {
        const std::size_t start = line.find_first_not_of(' ');
        comments += start != std::string::npos && line[start] == '#' ? line + "\n" : "";
    }
    return comments;
}

// Changes anything that a record can have, as the next number says.
class Designer {
public:
    // The seed decides the numbers, so a failed case can be repeated from the seed in its message.
    explicit Designer(unsigned seed) : random(seed) {}

    // The end must be above 0, as it is the divisor. The plain remainder is used because the
    // standard leaves the results of its distributions to each library.
    int Below(int end) { return static_cast<int>(random() % static_cast<unsigned>(end)); }

    // Answers with the name of what is another one now.
    std::string ChangeSomething(FieldData& level) {
        // Three of four changes go to a random cell, if there is one. Otherwise one of six cases
        // is drawn, of which 4 and 5 both change a field of the level itself.
        if (Below(4) > 0 && level.Width() > 0 && level.Height() > 0) {
            return ChangeField(CellData::StaticType(),
                               &level.GetCell(Below(level.Width()), Below(level.Height())));
        }
        switch (Below(6)) {
            case 0:
                // Added lines have no cells yet. The Resize after the switch gives all rows one
                // width, at least 1, since the writer refuses uneven rows.
                level.lines.resize(Below(12));
                break;
            case 1:
                Resize(level, 1 + Below(12));
                return "width";
            case 2:
                // The next part gets a copy of the board as it is now, with the changes made so
                // far.
                level.nextLevelSettings.nextLevels = {
                    {.value = {FieldData{.lines = level.lines}}, ._weight = 1}};
                return "part";
            case 3:
                level.goal1 = {PieceNumber{Below(12)}, Below(30)};
                level.goal2 = {PieceNumber{Below(12)}, Below(30)};
                // The priority list has to name the same pieces as the goals.
                level.goalPriority.goals.values = {level.goal1.colorId, level.goal2.colorId};
                return "goals";
            default:
                return ChangeField(FieldData::StaticType(), &level);
        }
        Resize(level, std::max(level.Width(), 1));
        return "height";
    }

    // Rows and the boards of next parts are left alone here, since random lists of them would be
    // uneven; ChangeSomething changes those in its own cases. The name comes back even if nothing
    // was changed, as it only serves the messages.
    std::string ChangeField(const engine::Type& type, void* record) {
        const engine::Field& field = type.fields[Below(static_cast<int>(type.fields.size()))];
        if (field.name != "lines" && field.name != "value") {
            Change(field.type(), field.In(record));
        }
        return std::string(field.name);
    }

private:
    static void Resize(FieldData& level, int width) {
        for (LineData& line : level.lines) {
            line.cells.resize(width);
        }
    }

    // Goes down through a value of whatever type by its description: plain kinds are set, lists
    // and records lead back here for their items and fields.
    void Change(const engine::Type& type, void* value) {
        using Kind = engine::Type::Kind;
        // Quotes, braces, commas and colons could be taken for part of the syntax if the writer
        // didn't mark such texts.
        static const std::string texts[]{"", "0,1", "3", "a \"b}\" c", "x: y", "Levels/st001"};
        static const int numbers[]{-1, 0, 1, 2, 3, 5, 10, 16, 21, 22, 1017, 1032, 1042};
        switch (type.kind) {
            case Kind::Bool:
                return type.setWhole(value, !type.getWhole(value));
            case Kind::Enum:
                // An enum with names only gets one of its named values; one without names is
                // treated as a whole number.
                if (const auto& names = type.Names(); !names.empty()) {
                    return type.setWhole(value,
                                         names[Below(static_cast<int>(names.size()))].second);
                }
                [[fallthrough]];
            case Kind::Whole:
                return type.setWhole(value, numbers[Below(std::size(numbers))]);
            case Kind::Real:
                // Quarters up to 74.75 are exact in binary, so a comparison after reading can't
                // fail by rounding.
                return type.setReal(value, Below(300) / 4.0);
            case Kind::Text:
                *static_cast<std::string*>(value) = texts[Below(std::size(texts))];
                return;
            case Kind::List:
                // Up to 3 items, and each is changed, the ones that were there before as well.
                type.resize(value, Below(4));
                for (std::size_t i = 0; i < type.count(value); ++i) {
                    Change(*type.item, type.at(value, i));
                }
                return;
            default:
                // As many draws as there are fields: some fields may be hit twice and others not
                // at all.
                for (std::size_t i = 0; i < type.fields.size(); ++i) {
                    ChangeField(type, value);
                }
        }
    }

    std::mt19937 random;
};

// What a level's file reads as: cells that are gone keep nothing, and colours always come.
FieldData AsRead(FieldData level) {
    for (LineData& line : level.lines) {
        for (CellData& cell : line.cells) {
            // A cell that neither exists nor has water loses all its other fields, as there is no
            // word in the text to hang them on.
            cell = cell.exists || cell.water ? cell : CellData();
        }
    }
    // Reading closes burrows that run in a circle, and random numbers can produce such ones.
    CloseEndlessBurrows(level);
    for (NextLevel& next : level.nextLevelSettings.nextLevels) {
        // Next parts are levels of their own and follow the same rules, to any depth.
        for (FieldData& part : next.value) {
            part = AsRead(part);
        }
    }
    level.LevelId.clear();
    return level;
}

}  // namespace

class LevelWriter : public testing::Test, protected MatchBoard {};

TEST_F(LevelWriter, KeepsTheFileOfALevelThatNobodyChanged) {
    for (const KnownLevel& level : AllLevels()) {
        // Given the old text, the writer must return it character by character, not just something
        // that reads the same.
        EXPECT_EQ(WriteLevelText(Read(level.text), level.text), level.text) << level.name;
    }
}

// Also where nothing of the file is there yet.
TEST_F(LevelWriter, TellsALevelFromNothing) {
    for (const KnownLevel& level : AllLevels()) {
        const std::string text = WriteLevelText(Read(level.text));
        EXPECT_TRUE(engine::SameValue(Read(text), Read(level.text))) << level.name << "\n" << text;
    }
}

TEST_F(LevelWriter, TellsWhateverADesignerChanges) {
    const std::vector<KnownLevel> levels = AllLevels();
    for (unsigned seed = 0; seed < 2000; ++seed) {
        Designer designer(seed);
        const KnownLevel& level = levels[designer.Below(static_cast<int>(levels.size()))];
        FieldData edited = Read(level.text);
        std::string changes;
        // Counts down to 0 inclusive, so there are 1 to 4 changes.
        for (int i = designer.Below(4); i >= 0; --i) {
            changes += designer.ChangeSomething(edited) + " ";
        }
        // Reading always comes back with some colours, so a level without them can't survive the
        // round.
        if (edited.fruits.empty()) {
            continue;
        }
        std::string text;
        ASSERT_NO_THROW(text = WriteLevelText(edited, level.text))
            << seed << ": " << level.name << " with other " << changes;
        // Compared with AsRead, not with the edited level, because the text can't carry everything
        // a record holds.
        ASSERT_TRUE(engine::SameValue(Read(text), AsRead(edited)))
            << seed << ": " << level.name << " with other " << changes << "\n"
            << text;
        ASSERT_EQ(Comments(text), Comments(level.text))
            << seed << ": " << level.name << " with other " << changes;
    }
}

// One cell has something else: all other words and lines are still there, as they were.
TEST_F(LevelWriter, LeavesTheRestOfTheFileAlone) {
    // Splits each line into words joined by single spaces, since a longer word may widen a column
    // in rows that are otherwise the same.
    auto linesOf = [](const std::string& text) {  // however wide their columns are
        std::vector<std::string> lines;
        std::istringstream stream(text);
        for (std::string line; std::getline(stream, line);) {
            std::istringstream words(line);
            lines.emplace_back();
            for (std::string word; words >> word;) {
                lines.back() += word + " ";
            }
        }
        return lines;
    };
    const std::vector<KnownLevel> levels = AllLevels();
    for (unsigned seed = 0; seed < 500; ++seed) {
        Designer designer(seed);
        const KnownLevel& level = levels[designer.Below(static_cast<int>(levels.size()))];
        FieldData edited = Read(level.text);
        const int x = designer.Below(edited.Width()), line = designer.Below(edited.Height());
        const bool isThere = edited.GetCell(x, line).exists;
        const std::string change =
            designer.ChangeField(CellData::StaticType(), &edited.GetCell(x, line));
        if (edited.GetCell(x, line).exists != isThere) {
            continue;  // what is below may be the topmost cell now
        }
        const std::vector<std::string> before = linesOf(level.text);
        const std::vector<std::string> after = linesOf(WriteLevelText(edited, level.text));
        // Finds the first line that differs, then goes backwards from both ends, at most to that
        // line. If only the third of five lines differs, changed is at index 2 and end at 3, a
        // distance of 1. Equal texts give 0.
        auto [changed, anew] = std::ranges::mismatch(before, after);
        auto end = std::mismatch(before.rbegin(), std::make_reverse_iterator(changed),
                                 after.rbegin(), std::make_reverse_iterator(anew))
                       .first.base();
        EXPECT_LE(end - changed, 1) << seed << ": " << level.name << " with another " << change;
    }
}

TEST_F(LevelWriter, WritesAsOneWouldByHand) {
    const std::string text =
        "# Two lines of comment stay\n"
        "# where they are.\n"
        "colours o a b l\n"
        "goals Stone 3\n"
        "cornSettings\n"
        "  chance 25\n"
        "  # as few as that\n"
        "  max 3\n"
        "field\n"
        "  ? ?   Fo ?\n"
        "  # the wall\n"
        "  ? _@  ?  ?\n"
        "  ? _@2 _@ ?\n";
    FieldData level = Read(text);
    level.GetCell(0, 1).leaf = 2;
    level.GetCell(2, 0).hp = 3;
    level.cornSettings.max = 4;
    level.goal2 = {PieceNumber{1}, 20};
    // The new goal has to be in the priority list as well.
    level.goalPriority.goals.values.push_back(PieceNumber{1});
    level.capacity = 10;
    // Known settings change where they stand, and the new one goes in before the field. Columns
    // are padded to their longest word, here Fo{hp 3}.
    EXPECT_EQ(WriteLevelText(level, text),
              "# Two lines of comment stay\n"
              "# where they are.\n"
              "colours o a b l\n"
              "goals Stone 3 a 20\n"
              "cornSettings\n"
              "  chance 25\n"
              "  # as few as that\n"
              "  max 4\n"
              "capacity 10\n"
              "field\n"
              "  ?   ?   Fo{hp 3} ?\n"
              "  # the wall\n"
              "  ?~2 _@  ?        ?\n"
              "  ?   _@2 _@       ?\n");
    // Without the old text there is nothing to take the comments from.
    EXPECT_EQ(WriteLevelText(Read(text)),
              "colours o a b l\n"
              "goals Stone 3\n"
              "cornSettings\n"
              "  chance 25\n"
              "  max 3\n"
              "field\n"
              "  ? ?   Fo ?\n"
              "  ? _@  ?  ?\n"
              "  ? _@2 _@ ?\n");
}

// The topmost cell of a column brings new pieces anyway.
TEST_F(LevelWriter, HasNoWordsForWhatTheCellsAroundTell) {
    const std::string text = "colours o a b l\nfield\n  ? ?\n  ? ?\n  ? ?\n";
    FieldData level = Read(text);
    // With the top cell gone, the one below is topmost. Its birth follows from that, so the text
    // only shows the gap.
    level.GetCell(0, 0).exists = false;
    level.GetCell(0, 1).birth = true;
    EXPECT_EQ(WriteLevelText(level, text), "colours o a b l\nfield\n  . ?\n  ? ?\n  ? ?\n");
}

TEST_F(LevelWriter, TellsOnceWhatStoodThereTwice) {
    const std::string text = "# Two\ncolours o a b l\ncapacity 5\ncapacity 6\nfield\n  ? ? ?\n";
    FieldData level = Read(text);
    level.capacity = 7;
    // One line takes the place of both old ones; if either stayed, the file would state two
    // capacities.
    EXPECT_EQ(WriteLevelText(level, text), "# Two\ncolours o a b l\ncapacity 7\nfield\n  ? ? ?\n");
}

TEST_F(LevelWriter, RefusesRowsThatNobodyCanRead) {
    FieldData level = Read("colours o a b l\nfield\n  ? ? ?\n  ? ? ?\n");
    // One row is shorter now. The writer throws instead of writing a board that would read
    // differently.
    level.lines[1].cells.pop_back();
    EXPECT_THROW(WriteLevelText(level), std::invalid_argument);
}

}  // namespace match3
