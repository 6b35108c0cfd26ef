#include "engine/data/RecordJson.h"

#include <cmath>
#include <limits>

#include "engine/data/FieldText.h"

namespace engine {

namespace {

using Kind = Type::Kind;

// Names the type of an owned record, which its place in the document doesn't tell.
constexpr std::string_view TypeKey = "$type";

bool IsSaved(const Type& type) {
    return type.kind == Kind::List ? IsSaved(*type.item)
                                   : type.kind != Kind::Link && type.kind != Kind::Calls;
}

// Writes straight into one text: a whole save takes a moment of the main thread.
class RecordWriter {
public:
    std::string text;

    void WriteRecord(const Type& type, void* record, std::string_view typeName = "") {
        if (type.onBeforeSerialize) {
            type.onBeforeSerialize(record);
        }
        if (type.writeJson) {
            text += type.writeJson(record);
            return;
        }
        text += '{';
        std::size_t start = text.size();
        if (!typeName.empty()) {
            WriteName(TypeKey);
            WriteText(typeName);
        }
        type.EachField(record, [&](const Field& field, void* value) {
            if (IsSaved(field.type())) {
                text += text.size() == start ? "" : ",";
                WriteName(field.name);
                WriteValue(field.type(), value);
            }
        });
        text += '}';
    }

private:
    void WriteName(std::string_view name) {
        text += '"';
        text += name;
        text += "\":";
    }

    void WriteText(std::string_view value) { text += Json(value).Write(); }

    void WriteValue(const Type& type, void* value) {
        switch (type.kind) {
            case Kind::Bool:
                text += type.getWhole(value) ? "true" : "false";
                return;
            case Kind::Whole:
            case Kind::Enum:
                text += std::to_string(type.getWhole(value));
                return;
            case Kind::Real:
                // JSON has no word for infinity.
                text += std::isfinite(type.getReal(value)) ? FieldText(type, value) : "null";
                return;
            case Kind::Text:
                return WriteText(*static_cast<const std::string*>(value));
            case Kind::List:
                return WriteList(type, value);
            case Kind::Owned:
                if (const Type* made = type.ownedType(value)) {
                    WriteRecord(*made, type.getOwned(value), made->name);
                } else {
                    text += "null";
                }
                return;
            default:
                return WriteRecord(type, value);
        }
    }

    void WriteList(const Type& type, void* list) {
        text += '[';
        for (std::size_t i = 0, count = type.count(list); i < count; ++i) {
            text += i ? "," : "";
            WriteValue(*type.item, type.at(list, i));
        }
        text += ']';
    }
};

// One that is too large stays as large as it can be: five billion points aren't 705 million.
void ReadWhole(const Type& type, void* value, const Json& json) {
    const std::int64_t whole = json.Whole(type.getWhole(value));
    type.setWhole(value, whole);
    if (type.kind == Kind::Whole && type.getWhole(value) != whole) {
        using Limits = std::numeric_limits<std::int32_t>;
        type.setWhole(value, whole < 0 ? Limits::min() : Limits::max());
    }
}

void ReadValue(const Type& type, void* value, const Json& json) {
    switch (type.kind) {
        case Kind::Bool:
            return type.setWhole(value, json.Bool(type.getWhole(value)));
        case Kind::Whole:
        case Kind::Enum:
            return ReadWhole(type, value, json);
        case Kind::Real:
            return type.setReal(value, json.Real(type.getReal(value)));
        case Kind::Text:
            *static_cast<std::string*>(value) = json.Text();
            return;
        case Kind::Record:
            return ReadRecord(type, value, json);
        case Kind::List: {
            const Json::Items& items = json.GetItems();
            type.resize(value, 0);
            type.resize(value, items.size());
            for (std::size_t i = 0; i < items.size(); ++i) {
                ReadValue(*type.item, type.at(value, i), items[i]);
            }
            return;
        }
        case Kind::Owned: {
            const Type* made = Type::Find(json[TypeKey].Text());
            if (type.setOwned(value, made) && made) {
                ReadRecord(*made, type.getOwned(value), json);
            }
            return;
        }
        default:
            return;
    }
}

}  // namespace

std::string WriteRecord(const Type& type, void* record) {
    RecordWriter writer;
    writer.WriteRecord(type, record);
    return std::move(writer.text);
}

void ReadRecord(const Type& type, void* record, const Json& json) {
    if (type.readJson) {
        type.readJson(record, json);
        return;
    }
    type.EachField(record, [&json](const Field& field, void* value) {
        const Json* there = json.Find(field.name);
        if (there && IsSaved(field.type())) {
            ReadValue(field.type(), value, *there);
        }
    });
    if (type.onAfterDeserialize) {
        type.onAfterDeserialize(record);
    }
}

}  // namespace engine
