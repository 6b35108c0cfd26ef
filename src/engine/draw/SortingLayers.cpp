#include "engine/draw/SortingLayers.h"

#include <algorithm>
#include <vector>

namespace engine {

static std::vector<std::string>& KnownSortingLayers() {
    static std::vector<std::string> layers{"Default", "Particles"};
    return layers;
}

int SortingLayers::Number(std::string_view name) {
    const std::vector<std::string>& layers = KnownSortingLayers();
    auto found = std::ranges::find(layers, name);
    return found == layers.end() ? 0 : static_cast<int>(found - layers.begin());
}

void SortingLayers::Add(std::string name) {
    if (std::ranges::find(KnownSortingLayers(), name) == KnownSortingLayers().end()) {
        KnownSortingLayers().push_back(std::move(name));
    }
}

}  // namespace engine
