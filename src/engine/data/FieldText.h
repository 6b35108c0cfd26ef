#pragma once

#include <string>

#include "engine/data/Fields.h"

namespace engine {

// A value as a person would write it into a data file: "Pear", "yes", "10 20".
std::string FieldText(const Type& type, void* value);

// Of a value of an enumeration: "Pear".
template <class Enum>
    requires std::is_enum_v<Enum>
std::string NameOf(Enum value) {
    return FieldText(TypeOf<Enum>(), &value);
}

}  // namespace engine
