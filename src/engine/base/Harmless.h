#pragma once

#include <string>
#include <string_view>

namespace engine {

// What strangers wrote, as one line that can stand in any text of ours: nothing in it is taken for
// markup, no tower of accents rises from it, and it has an end.
std::string Harmless(std::string_view text, std::size_t mostLetters);

}  // namespace engine
