#include "engine/data/FieldText.h"

#include "engine/base/Format.h"

namespace engine {

namespace {

void AddWord(std::string& text, const std::string& word) {
    text += (text.empty() ? "" : " ") + word;
}

}  // namespace

std::string FieldText(const Type& type, void* value) {
    using Kind = Type::Kind;
    std::string text;
    switch (type.kind) {
        case Kind::Bool:
            return type.getWhole(value) ? "yes" : "no";
        case Kind::Whole:
            return std::to_string(type.getWhole(value));
        case Kind::Enum:
            return type.NameOf(type.getWhole(value));
        case Kind::Real:
            return type.isFloat ? NumberText(static_cast<float>(type.getReal(value)))
                                : NumberText(type.getReal(value));
        case Kind::Text:
            return *static_cast<const std::string*>(value);
        case Kind::List:
            for (std::size_t i = 0; i < type.count(value); ++i) {
                AddWord(text, FieldText(*type.item, type.at(value, i)));
            }
            return text;
        case Kind::Record:
            type.EachField(value, [&text](const Field& field, void* part) {
                AddWord(text, FieldText(field.type(), part));
            });
            return text;
        case Kind::Link:
            return type.getLink(value) ? "something" : "nothing";
        case Kind::Owned:
            return type.ownedType(value) ? type.ownedType(value)->shortName : "nothing";
        case Kind::Calls:
            return std::to_string(type.wired(value).size()) + " calls";
    }
    return text;
}

}  // namespace engine
