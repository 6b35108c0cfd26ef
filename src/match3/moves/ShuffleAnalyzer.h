#pragma once

#include <functional>
#include <vector>

#include "match3/moves/HintMapper.h"

namespace match3 {

class Board;

// Whether the board still holds a move. Larger shapes aren't asked for: each has one of the small
// ones in it.
class ShuffleAnalyzer {
public:
    ShuffleAnalyzer();

    using Marker = std::function<bool(int x, int y, const Board& field)>;

    // Asked at every cell, in this order.
    void AddMarker(Marker marker) { markers.push_back(std::move(marker)); }
    void AddMarkers(HintMapper::Family family);

    bool Unmovable(const Board& field) const;
    bool Unmovable(int x, int y, const Board& field) const;

private:
    std::vector<Marker> markers;
};

}  // namespace match3
