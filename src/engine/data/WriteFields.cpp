/*
 * Carries the changes between two states of a record into the text that tells it, leaving the
 * lines of unchanged fields alone. WriteChanges compares `told` with `wanted` and, for each field
 * that differs, replaces its line, drops it, or goes down into its block; what has no line yet is
 * gathered and added at the block's end. TextLines hangs all this on the old lines, so the line
 * numbers in the outline hold until Text() joins everything.
 */
#include "engine/data/WriteFields.h"

#include <algorithm>
#include <memory>

#include "engine/base/FindIn.h"
#include "engine/data/FieldText.h"
#include "engine/data/SameValue.h"

namespace engine {

using Kind = Type::Kind;
using Lines = std::vector<std::string>;

// --- the text

TextLines::TextLines(std::string_view text) : lines(1) {
    // The one entry that is there already stands at index 0 without text, so the first line gets
    // number 1.
    while (!text.empty()) {
        const std::size_t end = std::min(text.find('\n'), text.size());
        const std::string line(text.substr(0, end));
        lines.push_back({line, {line}, {}});
        // The last line may lack its line break; the limit keeps the cut within the text. Text()
        // ends each line with a break, that one too.
        text.remove_prefix(std::min(end + 1, text.size()));
    }
}

// What stands below a line goes with it, at every depth, since it would have no heading left.
void TextLines::Replace(const OutlineLine& line, Lines anew) {
    Replace(line.number, std::move(anew));
    for (const OutlineLine& below : line.below) {
        Replace(below, {});
    }
}

// Later additions go behind earlier ones at the same line, so the order of calls shows in the
// text.
void TextLines::AddBehind(int number, const Lines& added) {
    Lines& behind = lines[number].behind;
    behind.insert(behind.end(), added.begin(), added.end());
}

std::string TextLines::Text() const {
    std::string text;
    for (const OneLine& line : lines) {
        for (const Lines* part : {&line.now, &line.behind}) {
            for (const std::string& one : *part) {
                text += one + "\n";
            }
        }
    }
    return text;
}

int LastLineOf(const OutlineLine& line) {
    return line.below.empty() ? line.number : LastLineOf(line.below.back());
}

// --- values

static std::string Quoted(const std::string& text) {
    // An empty text is quoted as well, or nothing of it would be seen behind the field's name.
    if (!text.empty() && text.find_first_of(" ,:\"\\\n{}") == std::string::npos) {
        return text;
    }
    std::string quoted = "\"";
    for (char letter : text) {
        // A quote or backslash gets a backslash before it, and a line break becomes a backslash
        // and an n, so the value stays on one line.
        quoted += letter == '"' || letter == '\\' ? "\\" : "";
        quoted += letter == '\n' ? "\\n" : std::string(1, letter);
    }
    return quoted + "\"";
}

// Lays records and lists out flat, at any depth, with spaces between the values: a Vec2 of 4 and 2
// gives "4 2". Parts without a word, such as empty lists, leave no double space.
std::string ValueText(const Type& type, void* value) {
    std::string text;
    auto add = [&text](const Type& part, void* at) {
        const std::string word = ValueText(part, at);
        text += (text.empty() || word.empty() ? "" : " ") + word;
    };
    if (type.kind == Kind::Record) {
        type.EachField(value, [&](const Field& field, void* part) { add(field.type(), part); });
    } else if (type.kind == Kind::List) {
        for (std::size_t i = 0; i < type.count(value); ++i) {
            add(*type.item, type.at(value, i));
        }
    } else {
        text = type.kind == Kind::Text ? Quoted(FieldText(type, value)) : FieldText(type, value);
    }
    return text;
}

// Else it is a block: a line for each field, or for each item.
static bool FitsBehindItsName(const Type& type) {
    // A record with a single field and no base is judged by that field. A list of numbers fits, a
    // list of records doesn't, and neither does a Vec2, which has two fields.
    if (type.kind == Kind::Record) {
        return !type.base && type.fields.size() == 1 && FitsBehindItsName(type.fields[0].type());
    }
    return type.kind != Kind::List ||
           (type.item->kind != Kind::Record && type.item->kind != Kind::List);
}

// --- new lines

static std::string Clause(const Field& field, void* value) {
    const std::string words = ValueText(field.type(), value);
    return std::string(field.name) + (words.empty() ? "" : " ") + words;
}

// A record as nobody has changed it yet.
static std::shared_ptr<void> Fresh(const Type& type) {
    // The type's own unmake goes along as the deleter, so the record is given back however the
    // caller is left.
    return {type.make(), type.unmake};
}

template <class Visit>
static void EachChange(const Type& type, void* told, void* wanted, Visit visit) {
    type.EachField(wanted, [&](const Field& field, void* value) {
        // Only `wanted` is walked; the field in `told` lies at the same distance from its start.
        void* before =
            static_cast<char*>(told) + (static_cast<char*>(value) - static_cast<char*>(wanted));
        if (!SameValue(field.type(), before, value)) {
            visit(field, before, value);
        }
    });
}

static void AddField(const Field& field, void* told, void* value, const std::string& indent,
                     Lines& lines);

// "- x 4, y 2", and below it what needs lines of its own
static void AddItem(const Type& type, void* value, const std::string& indent, Lines& lines) {
    std::string first;
    Lines below;
    if (type.kind == Kind::Record) {
        // Items are measured against a new record, so only what differs is told. One that is all
        // as new is just "-".
        const std::shared_ptr<void> fresh = Fresh(type);
        EachChange(type, fresh.get(), value, [&](const Field& field, void* before, void* part) {
            if (FitsBehindItsName(field.type())) {
                first += (first.empty() ? " " : ", ") + Clause(field, part);
            } else {
                // Gathered apart, because the first line must stand above these and is complete
                // only after the last field.
                AddField(field, before, part, indent + "  ", below);
            }
        });
    } else {
        first = " " + ValueText(type, value);
    }
    lines.push_back(indent + "-" + first);
    lines.insert(lines.end(), below.begin(), below.end());
}

static void AddField(const Field& field, void* told, void* value, const std::string& indent,
                     Lines& lines) {
    const Type& type = field.type();
    if (FitsBehindItsName(type)) {
        lines.push_back(indent + Clause(field, value));
        return;
    }
    lines.push_back(indent + std::string(field.name));
    if (type.kind == Kind::List) {
        // A list is written with all its items, whatever `told` holds; a record below gets only
        // the parts that differ.
        for (std::size_t i = 0; i < type.count(value); ++i) {
            AddItem(*type.item, type.at(value, i), indent + "  ", lines);
        }
        return;
    }
    EachChange(type, told, value, [&](const Field& part, void* before, void* after) {
        AddField(part, before, after, indent + "  ", lines);
    });
}

// --- lines that are there

static void WriteItems(const Type& list, void* told, void* wanted, const OutlineLine& line,
                       const std::string& indent, TextLines& text) {
    // Only items that were told and have a line of their own can be replaced in place.
    const std::size_t there = std::min(list.count(told), line.below.size());
    // From three items to two, the third round has no wanted item, so its line is emptied. From
    // two to four, the third and fourth go behind the last line of the list.
    for (std::size_t i = 0; i < std::max(there, list.count(wanted)); ++i) {
        Lines item;
        if (i < list.count(wanted)) {
            AddItem(*list.item, list.at(wanted, i), indent, item);
        }
        if (i >= there) {
            // An empty `item` is tested first, as there would be no wanted item to compare with.
            text.AddBehind(LastLineOf(line), item);
        } else if (item.empty() || !SameValue(*list.item, list.at(told, i), list.at(wanted, i))) {
            text.Replace(line.below[i], item);
        }
    }
}

// One line can hold several clauses, so fields that share a line all lead to it.
static const OutlineLine* FindLine(const std::vector<OutlineLine>& lines, std::string_view name) {
    auto found = std::ranges::find_if(lines, [&](const OutlineLine& line) {
        return FindIn(line.clauses, name, &OutlineClause::Key);
    });
    return found == lines.end() ? nullptr : &*found;
}

// Its one line may tell of other fields too.
static Lines LineAnew(const Type& type, void* wanted, const OutlineLine& line,
                      std::string_view without, const std::string& indent) {
    // Each clause gets a line of its own with its value from `wanted`: "x 4, y 2" with y now 5
    // becomes "x 4" and "y 5". The field named in `without` is dropped.
    Lines anew;
    for (const OutlineClause& clause : line.clauses) {
        void* record = wanted;
        const Field* field = type.FindField(clause.Key(), record);
        if (field && field->name != without) {
            anew.push_back(indent + Clause(*field, field->In(record)));
        }
    }
    return anew;
}

void WriteChanges(const Type& type, void* told, void* wanted, const OutlineBlock& block,
                  TextLines& text) {
    const std::shared_ptr<void> fresh = Fresh(type);
    const std::string further = block.indent + "  ";
    Lines added;
    EachChange(type, told, wanted, [&](const Field& field, void* before, void* value) {
        const OutlineLine* line = FindLine(block.lines, field.name);
        if (!line) {
            return AddField(field, before, value, block.indent, added);
        }
        void* owner = fresh.get();
        const Field& same = *type.FindField(field.name, owner);
        // A field that is back to what a new record has needs no telling, so its clause or whole
        // block goes.
        const bool isAsNew = SameValue(field.type(), same.In(owner), value);
        if (line->below.empty()) {
            text.Replace(*line,
                         LineAnew(type, wanted, *line, isAsNew ? field.name : "", block.indent));
        } else if (isAsNew) {
            text.Replace(*line, {});
        } else if (field.type().kind == Kind::List) {
            WriteItems(field.type(), before, value, *line, further, text);
        } else {
            // The same work one level down: the lines below, two more spaces of indent, and the
            // block's last line as the place for additions.
            WriteChanges(field.type(), before, value, {line->below, further, LastLineOf(*line)},
                         text);
        }
    });
    text.AddBehind(block.end, added);  // behind what came into the blocks above
}

}  // namespace engine
