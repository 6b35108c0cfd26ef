#pragma once

#include <string>

#include "engine/data/Fields.h"

namespace engine {

// A value as a person would write it into a data file: "Pear", "yes", "10 20".
std::string FieldText(const Type& type, void* value);

// The name of a value of an enumeration, "Pear", and back; null when none has that name.
template <class Enum>
    requires std::is_enum_v<Enum>
std::string NameOf(Enum value) {
    return TypeOf<Enum>().NameOf(static_cast<std::int64_t>(value));
}

template <class Enum>
    requires std::is_enum_v<Enum>
std::optional<Enum> ValueNamed(std::string_view name) {
    std::optional<std::int64_t> value = TypeOf<Enum>().ValueNamed(name);
    return value ? std::optional(static_cast<Enum>(*value)) : std::nullopt;
}

}  // namespace engine
