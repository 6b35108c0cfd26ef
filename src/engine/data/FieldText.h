#pragma once

#include <string>

#include "engine/data/Type.h"

namespace engine {

// A value as a person would write it into a data file: "Pear", "yes", "10 20".
std::string FieldText(const Type& type, void* value);

}  // namespace engine
