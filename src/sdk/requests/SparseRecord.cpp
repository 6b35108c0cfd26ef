#include "sdk/requests/SparseRecord.h"

#include <algorithm>
#include <vector>

namespace sdk {

using engine::Json;
using Kind = engine::Type::Kind;

namespace {

struct Optional {
    const engine::Type& (*type)();
    std::vector<std::string_view> names;
};

std::vector<Optional>& AllOptional() {
    static std::vector<Optional> all;
    return all;
}

// A record has those of its base too.
bool IsOptional(const engine::Type& type, std::string_view name) {
    return std::ranges::any_of(AllOptional(), [&](const Optional& one) {
        return type.Is(one.type()) && std::ranges::count(one.names, name) > 0;
    });
}

Json WriteValue(const engine::Type& type, void* value) {
    switch (type.kind) {
        case Kind::Bool:
            return type.getWhole(value) != 0;
        case Kind::Whole:
        case Kind::Enum:
            return type.getWhole(value);
        case Kind::Real:
            return type.getReal(value);
        case Kind::Text: {
            const auto& text = *static_cast<const std::string*>(value);
            return text.empty() ? Json() : Json(text);
        }
        case Kind::List: {
            Json list = Json::List();
            for (std::size_t i = 0; i < type.count(value); ++i) {
                list.Add(WriteValue(*type.item, type.at(value, i)));
            }
            return list;
        }
        default:
            return WriteSparse(type, value);
    }
}

bool IsEmpty(const Json& value) {
    return value.IsNull() || value == Json(false) || value == Json(0) || value == Json::List() ||
           (value.IsObject() &&
            std::ranges::all_of(value.GetMembers(),
                                [](const Json::Member& one) { return IsEmpty(one.second); }));
}

}  // namespace

OptionalFields::OptionalFields(const engine::Type& (*type)(),
                               std::initializer_list<std::string_view> names) {
    AllOptional().push_back({type, names});
}

Json WriteSparse(const engine::Type& type, const void* record) {
    Json json = Json::Object();
    // Writing only reads it.
    type.EachField(const_cast<void*>(record), [&](const engine::Field& field, void* value) {
        Json written = WriteValue(field.type(), value);
        if (!IsEmpty(written) || !IsOptional(type, field.name)) {
            json.Set(field.name, std::move(written));
        }
    });
    return json;
}

}  // namespace sdk
