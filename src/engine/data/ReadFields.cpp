#include "engine/data/ReadFields.h"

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

void FieldReader::ReadLine(const Type& type, void* record, const OutlineLine& line,
                           std::size_t firstClause) {
    for (std::size_t i = firstClause; i < line.clauses.size(); ++i) {
        if (!ReadClause(type, record, line.clauses[i], line)) {
            Report(line, Format("{0} has no \"{1}\"", type.shortName, line.clauses[i].Key()));
        }
    }
    ReadBelow(type, record, line);
}

void FieldReader::ReadBelow(const Type& type, void* record, const OutlineLine& line) {
    for (const OutlineLine& inner : line.below) {
        bool opensField = inner.mark == OutlineLine::Mark::None && inner.clauses.size() == 1 &&
                          inner.clauses[0].words.size() == 1 && !inner.below.empty();
        void* owner = record;
        const Field* field = opensField ? type.FindField(inner.clauses[0].Key(), owner) : nullptr;
        if (!field) {
            OutlineLine alone = inner;
            alone.below.clear();
            ReadLine(type, record, alone);
        } else if (field->type().kind == Kind::List) {
            ReadItems(field->type(), field->In(owner), inner);
        } else {
            ReadBelow(field->type(), field->In(owner), inner);
        }
    }
}

void FieldReader::ReadItems(const Type& type, void* value, const OutlineLine& line) {
    type.resize(value, line.below.size());
    for (std::size_t i = 0; i < line.below.size(); ++i) {
        if (line.below[i].mark != OutlineLine::Mark::Item) {
            Report(line.below[i], "begin each item of a list with \"- \"");
        }
        ReadItem(*type.item, type.at(value, i), line.below[i]);
    }
}

void FieldReader::ReadItem(const Type& type, void* value, const OutlineLine& line) {
    if (line.Empty()) {
        return ReadBelow(type, value, line);
    }
    Words first = line.clauses[0].words;
    if (type.kind == Kind::Owned) {  // "- Shake strength 3, seconds 2"
        void* made = MakeOwned(type, value, first[0], line);
        if (made) {
            OutlineLine fields = line;
            fields.clauses[0].words.erase(fields.clauses[0].words.begin());
            if (fields.clauses[0].words.empty()) {
                fields.clauses.erase(fields.clauses.begin());
            }
            ReadLine(*type.ownedType(value), made, fields);
        }
    } else if (type.kind == Kind::Record && !first[0].quoted) {
        void* owner = value;
        if (type.FindField(first[0].text, owner)) {
            ReadLine(type, value, line);
        } else {
            ReadValue(type, value, first, line);  // values in the fields' order
            ReadLine(type, value, line, 1);       // "- tap, volume 0.5"
        }
    } else {
        ReadValue(type, value, first, line);
    }
}

void* FieldReader::MakeOwned(const Type& type, void* value, const OutlineWord& word,
                             const OutlineLine& line) {
    const Type* wanted = Type::Find(word.text);
    if (!wanted || !type.setOwned(value, wanted)) {
        Report(line, Format("\"{0}\" is no {1}", word.text, type.item->shortName));
        return nullptr;
    }
    return type.getOwned(value);
}

void FieldReader::ReadValue(const Type& type, void* value, Words words, const OutlineLine& line) {
    if (type.kind == Kind::Record) {
        return ReadRecord(type, value, words, line);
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
    ReadText(type, value, words[0], line);
}

void FieldReader::ReadText(const Type& type, void* value, const OutlineWord& word,
                           const OutlineLine& line) {
    switch (type.kind) {
        case Kind::Text:
            *static_cast<std::string*>(value) = word.text;
            return;
        case Kind::Bool:
            if (word.text != "yes" && word.text != "no") {
                return Report(line, Format("yes or no, not \"{0}\"", word.text));
            }
            return type.setWhole(value, word.text == "yes");
        case Kind::Enum:
            return ReadEnum(type, value, word, line);
        case Kind::Link:
            later.push_back([this, &type, value, name = word.text, where = line.number] {
                auto take = [&](Referable* target) {
                    return target && type.setLink(value, target);
                };
                if (!findTarget || !findTarget(name, type, take)) {
                    ReportData(file, where, Format("there is no fitting \"{0}\"", name));
                }
            });
            return;
        case Kind::Owned:
            MakeOwned(type, value, word, line);
            return;
        default:
            return ReadNumber(type, value, word, line);
    }
}

void FieldReader::ReadNumber(const Type& type, void* value, const OutlineWord& word,
                             const OutlineLine& line) {
    if (type.kind == Kind::Whole) {
        if (auto whole = ParseNumber<std::int64_t>(word.text)) {
            return type.setWhole(value, *whole);
        }
        return Report(line, Format("a whole number, not \"{0}\"", word.text));
    }
    if (auto real = ParseNumber<double>(word.text)) {
        return type.setReal(value, *real);
    }
    Report(line, Format("a number, not \"{0}\"", word.text));
}

void FieldReader::ReadEnum(const Type& type, void* value, const OutlineWord& word,
                           const OutlineLine& line) {
    std::optional<std::int64_t> number = type.ValueNamed(word.text);
    number = number ? number : ParseNumber<std::int64_t>(word.text);
    if (number) {
        return type.setWhole(value, *number);
    }
    std::string choice;
    for (auto& [name, whole] : type.Names()) {
        choice += (choice.empty() ? "" : ", ") + std::string(name);
    }
    Report(line, Format("\"{0}\" is none of {1}", word.text, choice));
}

void FieldReader::ReadRecord(const Type& type, void* value, Words words, const OutlineLine& line) {
    if (&type == &TypeOf<Colour>() && words.size() == 1) {
        if (!ParseColour(words[0].text, *static_cast<Colour*>(value))) {
            Report(line, Format("a colour like #ffcc00, not \"{0}\"", words[0].text));
        }
        return;
    }
    std::size_t next = 0;
    type.EachField(value, [&](const Field& field, void* part) {
        if (next < words.size() && IsOneValue(field.type())) {
            ReadText(field.type(), part, words[next++], line);
        }
    });
    if (next < words.size()) {
        Report(line, Format("{0} takes {1} values, not {2}", type.shortName, next, words.size()));
    }
}

void FieldReader::ReadList(const Type& type, void* value, Words words, const OutlineLine& line) {
    if (!IsOneValue(*type.item) && type.item != &TypeOf<Colour>()) {
        return Report(line, "write one item a line below, each beginning with \"- \"");
    }
    type.resize(value, words.size());
    for (std::size_t i = 0; i < words.size(); ++i) {
        ReadValue(*type.item, type.at(value, i), words.subspan(i, 1), line);
    }
}

void FieldReader::Finish() {
    for (std::size_t i = 0; i < later.size(); ++i) {
        later[i]();
    }
    later.clear();
}

}  // namespace engine
