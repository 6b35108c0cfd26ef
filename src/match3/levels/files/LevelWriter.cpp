/*
 * Edits the text of a level file until it reads back as a given level, and leaves alone what
 * already says the right thing. WriteLevelText splits the level into parts; Write then parses the
 * text, reads it, compares the result with the wanted parts and has WriteOnce change what differs,
 * round after round. Within a part the short lines go first, then the cells, then the remaining
 * fields, and a step whose outcome may alter later ones leaves those to the next round. If the old
 * text leads nowhere, it begins again with the head comment and an empty field.
 */
#include "match3/levels/files/LevelWriter.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/data/SameValue.h"
#include "engine/data/WriteFields.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/files/LevelRows.h"
#include "match3/levels/files/LevelText.h"
#include "match3/levels/files/ShortLine.h"

namespace match3 {

namespace {

using engine::OutlineLine;
using engine::SameValue;
using engine::TextLines;
using Lines = std::vector<std::string>;

// --- one part

bool IsCalled(const OutlineLine& line, std::string_view name) {
    return !line.Empty() && line.clauses[0].Key() == name;
}

Lines Indented(Lines lines, const std::string& indent) {
    for (std::string& line : lines) {
        line.insert(0, indent);
    }
    return lines;
}

// True when one was changed: the others may tell something else then.
bool WriteShortLines(FieldData& told, FieldData& wanted, const engine::OutlineBlock& block,
                     TextLines& text) {
    // New lines go behind this one. It starts just above the block and moves to the last line of
    // each kind that is found, so a kind that is new to the file lands behind the kinds listed
    // before it.
    int place = block.lines.front().number - 1;
    bool changed = false;
    for (const ShortLine& kind : ShortLine::All()) {
        std::vector<int> there;
        Lines before;
        for (const OutlineLine& line : block.lines) {
            if (IsCalled(line, kind.name)) {
                there.push_back(line.number);
                before.push_back(text.Line(line.number));
            }
        }
        place = there.empty() ? place : there.back();
        const Lines anew = Indented(kind.write(wanted), block.indent);
        // A kind is left alone when its lines are already as they would be written, or when the
        // text as read gives the same lines. The second test keeps other spellings: "colours o a
        // 100" would be written as "colours o a", but it means the same and stays.
        if (before == anew || Indented(kind.write(told), block.indent) == anew) {
            continue;
        }
        // When the short form can't tell the wanted value, anew is empty and the old lines just
        // go. The next round then finds the difference and tells it as a plain field.
        for (int line : there) {
            text.Replace(line, {});
        }
        text.AddBehind(place, anew);
        changed = true;
    }
    return changed;
}

// What its letters don't tell.
std::string WriteBraces(CellData& told, CellData& wanted) {
    std::string values;
    for (const engine::Field& field : CellData::StaticType().fields) {
        void* value = field.In(&wanted);
        // Only the fields that differ from what the letters alone give are named, as in
        // "{IceBombMoveDelay 3, hp 2}". A value without words of its own is told by its name
        // alone.
        if (!SameValue(field.type(), field.In(&told), value)) {
            const std::string words = engine::ValueText(field.type(), value);
            values += (values.empty() ? "" : ", ") + std::string(field.name) +
                      (words.empty() ? "" : " ") + words;
        }
    }
    return "{" + values + "}";
}

// Letters first. What they don't tell stands in braces, once all letters stand: the cells around
// one tell something of it too, and the topmost of its column brings new pieces.
void WriteField(FieldData& told, FieldData& wanted, const OutlineLine& field,
                const std::string& indent, TextLines& text) {
    LevelRows rows(field, text, indent + "  ");
    rows.SetHeight(wanted.Height());
    // These point into the rows. That holds because a row gets its final size before a pointer to
    // one of its words is taken.
    std::vector<std::pair<std::string*, std::string>> braces;
    bool lettersStand = true;
    for (int line = 0; line < wanted.Height(); ++line) {
        std::vector<std::string>& words = rows.Words(line);
        // The words can be matched with the cells that were read only if there are as many as the
        // level is wide. Otherwise the reader filled up or cut the row, and it is written as if
        // nothing had been told.
        const bool isTold = line < told.Height() && std::ssize(words) == told.Width();
        words.resize(wanted.lines[line].Count());
        for (int x = 0; x < std::ssize(words); ++x) {
            CellData none;
            CellData& before = isTold && x < told.Width() ? told.GetCell(x, line) : none;
            CellData& cell = wanted.GetCell(x, line);
            // The word stays as it is, braces included, when it already gives this cell. Words
            // that resize has just added are empty and are always written.
            if (!words[x].empty() && SameValue(before, cell)) {
                continue;
            }
            const std::string shown = before.exists ? words[x].substr(0, words[x].find('{')) : ".";
            const std::string letters = BoardLetters::WordFor(cell, shown);
            // A word with braces never equals bare letters, so a changed value takes two rounds:
            // "Ib{hp 2}" first becomes "Ib", and the next round, which reads a plain Ib, adds "{hp
            // 3}". The braces are thus written whole and not patched.
            if (words[x] != letters) {
                words[x] = letters;
                lettersStand = false;
            } else {
                braces.emplace_back(&words[x], WriteBraces(before, cell));
            }
        }
    }
    if (lettersStand) {
        for (auto& [word, values] : braces) {
            *word += values;
        }
    }
    rows.Write(text);
}

// Takes both levels by value, because told is changed on the way to hide what has been dealt with
// already.
void WritePart(FieldData told, FieldData wanted, const engine::OutlineBlock& block,
               TextLines& text) {
    auto field = std::ranges::find_if(
        block.lines, [](const OutlineLine& line) { return IsCalled(line, "field"); });
    if (field == block.lines.end()) {
        // There is nothing to compare cells with yet. The next round reads the new line and fills
        // it with rows; a new, empty file starts this way too.
        return text.AddBehind(block.end, {block.indent + "field"});
    }
    if (WriteShortLines(told, wanted, block, text)) {
        return;
    }
    WriteField(told, wanted, *field, block.indent, text);
    // The rows have told the cells, or will in the next round. Without this, WriteChanges would
    // see the difference and write the cells a second time as a plain field.
    told.lines = wanted.lines;
    // Eased mixtures have these from the level: what they still lack then, the next round tells.
    if (told.capacity != wanted.capacity ||
        !SameValue(told.rainbowProbability, wanted.rainbowProbability)) {
        told.patternlist = wanted.patternlist;
    }
    // The end given here is the line above "field", so that new lines stand above the drawn board.
    engine::WriteChanges(FieldData::StaticType(), &told, &wanted,
                         {block.lines, block.indent, field->number - 1}, text);
}

// --- the whole

// Without what has no place in a file.
FieldData Tellable(FieldData level) {
    // Both the wanted parts and those read back go through here before they are compared.
    // Otherwise a difference that no file can tell would keep Write from ever finding them equal.
    level.LevelId.clear();
    for (LineData& line : level.lines) {
        for (CellData& cell : line.cells) {
            if (!cell.exists && !cell.water) {
                cell = {};
            }
        }
    }
    return level;
}

std::vector<FieldData> PartsOf(FieldData level) {
    std::vector<FieldData> parts;
    while (true) {
        parts.push_back(Tellable(std::move(level)));
        std::vector<NextLevel>& next = parts.back().nextLevelSettings.nextLevels;
        // Undoes Link, and only where the chain has the very shape that Link gives it. Anything
        // else, such as two levels to choose from or another weight, stays in the last part and is
        // told as one of its fields.
        if (next.size() != 1 || next[0].value.size() != 1 || !next[0].level.empty() ||
            next[0]._weight != 1) {
            return parts;
        }
        // next lies within parts.back(), so the level is moved out before the list is cleared.
        level = std::move(next[0].value[0]);
        next.clear();
    }
}

std::string WriteOnce(const std::vector<FieldData>& told, const std::vector<FieldData>& wanted,
                      const engine::Outline& outline, const std::string& before) {
    TextLines text(before);
    WritePart(told[0], wanted[0], {outline.lines, "", text.Last()}, text);
    // Counts along with the "part" lines; index 0 is the level itself. Lines beyond the wanted
    // parts are removed.
    std::size_t part = 0;
    for (const OutlineLine& line : outline.lines) {
        if (!IsCalled(line, "part")) {
            continue;
        }
        if (++part < wanted.size()) {
            WritePart(told[part], wanted[part], {line.below, "  ", LastLineOf(line)}, text);
        } else {
            text.Replace(line, {});
        }
    }
    // With three parts wanted and one "part" line there, part is 1 here and a single new one is
    // added, for index 2. It is filled in the rounds that follow.
    while (++part < wanted.size()) {
        text.AddBehind(text.Last(), {"part", "  field"});
    }
    return text.Text();
}

// Where a cell says something else; "" when none does.
std::string OtherCell(FieldData& told, FieldData& wanted) {
    // Goes only as far as both boards reach; a difference in size is left for Missing to name as a
    // field.
    for (int line = 0; line < std::min(told.Height(), wanted.Height()); ++line) {
        for (int x = 0; x < std::min(told.Width(), wanted.Width()); ++x) {
            for (const engine::Field& field : CellData::StaticType().fields) {
                if (!SameValue(field.type(), field.In(&told.GetCell(x, line)),
                               field.In(&wanted.GetCell(x, line)))) {
                    return engine::Format("{0} in column {1}, line {2}", field.name, x, line);
                }
            }
        }
    }
    return "";
}

// The first thing that isn't told, for whoever has to do without it.
std::string Missing(std::vector<FieldData> told, std::vector<FieldData> wanted) {
    for (std::size_t i = 0; i < std::min(told.size(), wanted.size()); ++i) {
        // Cells are asked first, since comparing whole fields would only say that the rows differ,
        // and not where.
        if (std::string cell = OtherCell(told[i], wanted[i]); !cell.empty()) {
            return cell;
        }
        for (const engine::Field& field : FieldData::StaticType().fields) {
            if (!SameValue(field.type(), field.In(&told[i]), field.In(&wanted[i]))) {
                return std::string(field.name);
            }
        }
    }
    return "one of its parts";
}

// Round by round, as one line may change what others tell. Throws where that doesn't lead to a text
// that reads back as this level.
std::string Write(const std::vector<FieldData>& wanted, std::string text) {
    constexpr int MostRounds = 8;
    // Kept outside the loop, because the message at the end names the first difference in what was
    // read last.
    std::vector<FieldData> told;
    for (int round = 0; round < MostRounds; ++round) {
        const engine::Outline outline = engine::ParseOutline(text, "the edited level");
        told.clear();
        for (FieldData& part : ReadLevelParts(outline)) {
            told.push_back(Tellable(std::move(part)));
        }
        // Compared before anything is written, so a level that already matches gets its text back
        // unchanged in the first round.
        if (SameValue(told, wanted)) {
            return text;
        }
        text = WriteOnce(told, wanted, outline, text);
    }
    throw std::invalid_argument(
        engine::Format("A level's file has no words for this: {0}.", Missing(told, wanted)));
}

// The comment that a file begins with.
std::string HeadOf(const std::string& text) {
    std::size_t end = 0;
    while (end < text.size() && text[end] == '#') {
        // Moves on to the start of the next line: for "# a\nfield" end becomes 4, and the loop
        // stops at the "f". In a last line without a newline find gives npos; adding 1 to that
        // would wrap to 0 and begin again for ever, so it is limited to the text's last character.
        end = std::min(text.find('\n', end), text.size() - 1) + 1;
    }
    return text.substr(0, end);
}

}  // namespace

std::string WriteLevelText(const FieldData& level, const std::string& text) {
    const std::vector<FieldData> wanted = PartsOf(level);
    for (const FieldData& part : wanted) {
        for (const LineData& line : part.lines) {
            // Checked up front because no text can tell such a level: the reader brings each row
            // to the width of the first, and an empty line isn't a row.
            if (line.Count() == 0 || line.Count() != part.Width()) {
                throw std::invalid_argument(
                    "Each row of a level needs a cell, and as many as the first.");
            }
        }
    }
    try {
        return Write(wanted, text);
    } catch (const std::invalid_argument&) {  // its lines may tell one thing in several places
        // If this fails too, its exception goes on to the caller.
        return Write(wanted, HeadOf(text) + "field\n");
    }
}

}  // namespace match3
