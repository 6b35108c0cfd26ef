#pragma once

#include <string>
#include <string_view>

namespace engine {

// The layers of the world, from the back to the front. Code and data name them.
class SortingLayers {
public:
    // An unknown name counts as "Default".
    static int Number(std::string_view name);
    static void Add(std::string name);  // in front of all others
};

}  // namespace engine
