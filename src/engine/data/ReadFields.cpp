#include "engine/data/ReadFields.h"

#include <algorithm>
#include <charconv>

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/Fields.h"

namespace engine {

namespace {

using Kind = Type::Kind;

bool IsOneValue(const Type& type) {
    return type.kind != Kind::Record && type.kind != Kind::List;
}

void ReadNumber(const Type& type, void* value, const OutlineWord& word) {
    if (type.kind == Kind::Whole) {
        std::int64_t before = type.getWhole(value);
        if (auto whole = ParseNumber<std::int64_t>(word.text)) {
            type.setWhole(value, *whole);
            if (type.getWhole(value) == *whole) {
                return;
            }
            type.setWhole(value, before);
        }
        return ReportData(word, Format("a whole number, not \"{0}\"", word.text));
    }
    if (auto real = ParseNumber<double>(word.text)) {
        return type.setReal(value, *real);
    }
    ReportData(word, Format("a number, not \"{0}\"", word.text));
}

void ReadEnum(const Type& type, void* value, const OutlineWord& word) {
    std::optional<std::int64_t> number = type.ValueNamed(word.text);
    number = number ? number : ParseNumber<std::int64_t>(word.text);
    if (number) {
        return type.setWhole(value, *number);
    }
    std::string choice;
    for (auto& [name, whole] : type.Names()) {
        choice += (choice.empty() ? "" : ", ") + std::string(name);
    }
    ReportData(word, Format("\"{0}\" is none of {1}", word.text, choice));
}

}  // namespace

bool ParseColour(std::string_view text, Colour& colour) {
    if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) {
        return false;
    }
    float parts[4] = {1, 1, 1, 1};
    for (std::size_t i = 1; i < text.size(); i += 2) {
        int part = 0;
        auto [end, error] = std::from_chars(text.data() + i, text.data() + i + 2, part, 16);
        if (error != std::errc() || end != text.data() + i + 2) {
            return false;
        }
        parts[i / 2] = static_cast<float>(part) / 255;
    }
    colour = {parts[0], parts[1], parts[2], parts[3]};
    return true;
}

Value ReadAnyValue(const OutlineWord& word) {
    if (word.quoted) {
        return word.text;
    }
    if (word.text == "yes" || word.text == "no") {
        return word.text == "yes";
    }
    if (auto whole = ParseNumber<std::int64_t>(word.text)) {
        return *whole;
    }
    if (auto real = ParseNumber<double>(word.text)) {
        return *real;
    }
    return word.text;
}

std::string ReadName(const OutlineWord& word, FindName find) {
    if (word.text.empty()) {
        return "";
    }
    Meaning meaning = find(word.text, word.Bundle());
    if (!meaning.fault.empty()) {
        ReportData(word, meaning.fault);
    }
    return meaning.name.empty() ? word.text : meaning.name;
}

bool FieldReader::ReadClause(const Type& type, void* record, const OutlineClause& clause,
                             const OutlineLine& line) {
    const Field* field = type.FindField(clause.Key(), record);
    if (!field) {
        return false;
    }
    // "title" alone points at what is named so.
    bool namesItself = field->type().kind == Kind::Link && clause.words.size() == 1;
    Words values = Words(clause.words).subspan(namesItself ? 0 : 1);
    ReadValue(field->type(), field->In(record), values, line);
    return true;
}

// For whoever has written another name.
static std::string OnlyFieldsOf(const Type& type, void* record) {
    std::string names;
    type.EachField(record,
                   [&](const Field& field, void*) { names += " " + std::string(field.name); });
    return names.empty() ? "" : ", only" + names;
}

void FieldReader::ReadLine(const Type& type, void* record, const OutlineLine& line,
                           std::size_t firstClause) {
    for (std::size_t i = firstClause; i < line.clauses.size(); ++i) {
        if (!ReadClause(type, record, line.clauses[i], line)) {
            Report(line, Format("{0} has no \"{1}\"{2}", type.shortName, line.clauses[i].Key(),
                                OnlyFieldsOf(type, record)));
        }
    }
    ReadBelow(type, record, line);
}

void FieldReader::ReadBelow(const Type& type, void* record, const OutlineLine& line) {
    OutlineLine items;
    for (const OutlineLine& inner : line.below) {
        if (inner.mark == OutlineLine::Mark::Item && TakesItems(type)) {
            items.number = items.below.empty() ? inner.number : items.number;
            items.below.push_back(inner);
            continue;
        }
        if (inner.mark != OutlineLine::Mark::None || !inner.name.empty()) {
            Report(inner, "a field and its value are needed here, without a mark or a colon");
        }
        bool opensField =
            inner.clauses.size() == 1 && inner.clauses[0].words.size() == 1 && !inner.below.empty();
        void* owner = record;
        const Field* field = opensField ? type.FindField(inner.clauses[0].Key(), owner) : nullptr;
        if (!field) {
            OutlineLine alone = inner;
            alone.below.clear();
            ReadLine(type, record, alone);
            if (!inner.below.empty()) {
                Report(inner.below[0], "nothing can stand below a field that has its value");
            }
        } else if (field->type().kind == Kind::List) {
            ReadItems(field->type(), field->In(owner), inner);
        } else if (field->type().kind == Kind::Owned) {  // "- Wait seconds 3", as in a list of one
            ReadItem(field->type(), field->In(owner), inner.below[0]);
        } else {
            ReadBelow(field->type(), field->In(owner), inner);
            AskForFault(field->type(), field->In(owner), inner);
        }
    }
    if (!items.below.empty()) {
        const Field& last = type.fields.back();
        last.type().kind == Kind::List ? ReadItems(last.type(), last.In(record), items)
                                       : ReadBelow(last.type(), last.In(record), items);
    }
}

// Items right below a record belong to its last field, so that nobody needs to name it:
//
//     - RewardPart
//       - 3
//         - 40 products/Coins
bool FieldReader::TakesItems(const Type& type) {
    const Type* last = type.fields.empty() ? nullptr : &type.fields.back().type();
    return last && (last->kind == Kind::List || (last->kind == Kind::Record && TakesItems(*last)));
}

// When all is read, as records point at each other.
void FieldReader::AskForFault(const Type& type, void* record, const OutlineLine& line) {
    if (!type.fault && !type.onAfterDeserialize) {
        return;
    }
    later.push_back([this, &type, record, where = line.number] {
        if (type.onAfterDeserialize) {
            type.onAfterDeserialize(record);
        }
        if (std::string fault = type.fault ? type.fault(record) : ""; !fault.empty()) {
            ReportData(file, where, fault);
        }
    });
}

bool FieldReader::IsFirst(const void* list, const OutlineLine& line) {
    if (filled.insert(list).second) {
        return true;
    }
    Report(line, "this list stands here a second time: only the first one counts");
    return false;
}

void FieldReader::ReadItems(const Type& type, void* value, const OutlineLine& line) {
    if (!IsFirst(value, line)) {
        return;
    }
    type.resize(value, line.below.size());
    for (std::size_t i = 0; i < line.below.size(); ++i) {
        if (line.below[i].mark != OutlineLine::Mark::Item) {
            Report(line.below[i], "begin each item of a list with \"- \"");
        }
        ReadItem(*type.item, type.at(value, i), line.below[i]);
    }
    // Nobody expects a gap where something stands in a file, though nothing could be made of it.
    for (std::size_t i = line.below.size(); type.item->kind == Kind::Owned && i-- > 0;) {
        if (!type.item->ownedType(type.at(value, i))) {
            type.remove(value, i);
        }
    }
}

void FieldReader::ReadItem(const Type& type, void* value, const OutlineLine& line) {
    if (line.Empty() && type.kind == Kind::Record) {
        ReadBelow(type, value, line);
        return AskForFault(type, value, line);
    }
    if (line.Empty()) {
        return Report(line, "an item without its value");
    }
    Words first = line.clauses[0].words;
    if (type.kind == Kind::Owned) {
        return ReadOwned(type, value, line);
    }
    if (type.kind == Kind::Record) {
        void* owner = value;
        bool isField = !first[0].quoted && type.FindField(first[0].text, owner);
        if (isField) {
            AskForFault(type, value, line);
        } else {
            ReadValue(type, value, first, line);  // values in the fields' order
        }
        return ReadLine(type, value, line, isField ? 0 : 1);  // "- tap, volume 0.5"
    }
    ReadValue(type, value, first, line);
    if (line.clauses.size() > 1 || !line.below.empty()) {
        Report(line, "each item of this list is one value on a line of its own");
    }
}

// "- Shake strength 3, seconds 2"
void FieldReader::ReadOwned(const Type& type, void* value, const OutlineLine& line) {
    if (void* made = MakeOwned(type, value, line.clauses[0].words[0])) {
        ReadLine(*type.ownedType(value), made, line.BehindFirstWord());
        AskForFault(*type.ownedType(value), made, line);
    }
}

void* FieldReader::MakeOwned(const Type& type, void* value, const OutlineWord& word) {
    const Type* wanted = Type::Find(word.text);
    if (!wanted || !type.setOwned(value, wanted)) {
        ReportData(word, Format("\"{0}\" is no {1}", word.text, type.item->shortName));
        return nullptr;
    }
    return type.getOwned(value);
}

void FieldReader::ReadValue(const Type& type, void* value, Words words, const OutlineLine& line) {
    if (type.kind == Kind::Record) {
        ReadRecord(type, value, words, line);
        return AskForFault(type, value, line);
    }
    if (type.kind == Kind::List) {
        return ReadList(type, value, words, line);
    }
    if (type.kind == Kind::Calls) {
        std::vector<OutlineWord> kept(words.begin(), words.end());
        later.push_back([this, &type, value, kept, where = line.number] {
            if (!findCall || !findCall(type.wired(value), kept)) {
                ReportData(file, where,
                           "nobody here has the method " +
                               (kept.empty() ? "(none is named)" : kept[0].text));
            }
        });
        return;
    }
    if (type.kind == Kind::Bool && words.empty()) {  // "sliced" alone means yes
        return type.setWhole(value, 1);
    }
    if (words.size() != 1) {
        return Report(line, Format("one value is needed here, not {0}", words.size()));
    }
    ReadText(type, value, words[0]);
}

void FieldReader::ReadText(const Type& type, void* value, const OutlineWord& word) {
    switch (type.kind) {
        case Kind::Text:
            *static_cast<std::string*>(value) =
                type.findName ? ReadName(word, type.findName) : word.text;
            return;
        case Kind::Bool:
            if (word.text != "yes" && word.text != "no") {
                return ReportData(word, Format("yes or no, not \"{0}\"", word.text));
            }
            return type.setWhole(value, word.text == "yes");
        case Kind::Enum:
            return ReadEnum(type, value, word);
        case Kind::Link:
            later.push_back([this, &type, value, word] {
                auto take = [&](Referable* target) {
                    return target && type.setLink(value, target);
                };
                if (!findTarget || !findTarget(word, type, take)) {
                    ReportData(word, Format("there is no fitting \"{0}\"", word.text));
                }
            });
            return;
        case Kind::Owned:
            MakeOwned(type, value, word);
            return;
        default:
            return ReadNumber(type, value, word);
    }
}

void FieldReader::ReadRecord(const Type& type, void* value, Words words, const OutlineLine& line) {
    if (&type == &TypeOf<Colour>() && words.size() == 1) {
        if (!ParseColour(words[0].text, *static_cast<Colour*>(value))) {
            ReportData(words[0], Format("a colour like #ffcc00, not \"{0}\"", words[0].text));
        }
        return;
    }
    std::size_t next = 0, fields = 0, seen = 0;
    type.EachField(value, [&](const Field&, void*) { ++fields; });
    type.EachField(value, [&](const Field& field, void* part) {
        const bool isLast = ++seen == fields;
        if (IsOneValue(field.type())) {
            if (next < words.size()) {
                ReadText(field.type(), part, words[next++]);
            }
        } else if (isLast && (fields == 1 || next < words.size())) {
            ReadValue(field.type(), part, words.subspan(next), line);  // it takes all that are left
            next = words.size();
        }
    });
    if (next < words.size()) {
        Report(line, Format("{0} takes {1} values, not {2}", type.shortName, next, words.size()));
    }
}

// How many words tell one; 0 when it needs lines of its own.
static std::size_t WordsFor(const Type& type) {
    if (IsOneValue(type) || &type == &TypeOf<Colour>()) {
        return 1;
    }
    const bool isPlain = type.kind == Kind::Record && !type.base &&
                         std::ranges::all_of(type.fields, [](const Field& field) {
                             return IsOneValue(field.type());
                         });
    return isPlain ? type.fields.size() : 0;
}

void FieldReader::ReadList(const Type& type, void* value, Words words, const OutlineLine& line) {
    const std::size_t each = WordsFor(*type.item);
    if (!words.empty() && (each == 0 || words.size() % each != 0)) {
        return Report(line, "write one item a line below, each beginning with \"- \"");
    }
    if (!words.empty() && !IsFirst(value, line)) {  // without words its items stand below
        return;
    }
    const std::size_t count = words.empty() ? 0 : words.size() / each;
    type.resize(value, count);
    for (std::size_t i = 0; i < count; ++i) {
        ReadValue(*type.item, type.at(value, i), words.subspan(i * each, each), line);
    }
}

void FieldReader::Finish() {
    for (std::size_t i = 0; i < later.size(); ++i) {
        later[i]();
    }
    later.clear();
    filled.clear();
}

}  // namespace engine
