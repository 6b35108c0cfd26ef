#pragma once

#include <string_view>

namespace match3 {

// Whether the board that is played has what a tutorial of that key teaches.
bool IsMechanicInLevel(std::string_view key);

}  // namespace match3
