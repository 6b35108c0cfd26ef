#pragma once

#include <string>
#include <string_view>

namespace tools {

// "Lawnmower bottle count" for lawnmowerBottleCount, "Goal 1" for goal1.
std::string ReadableName(std::string_view name);

}  // namespace tools
