#pragma once

#include <string>
#include <string_view>

namespace tools {

// "Lawnmower bottle count" for lawnmowerBottleCount.
std::string ReadableName(std::string_view name);

}  // namespace tools
