#pragma once

namespace core {

// Who gets along with whom: each has kinds that it belongs to and kinds that it meets. A group
// stands above both: 1 and up always meets its own, -1 and down never.
struct Filter {
    int CategoryBits = 1;
    int MaskBits = 0xFFFF;
    int GroupIndex = 0;
};

struct TileFilter {
    static constexpr int COLOR_RED_TILE = 1;
    static constexpr int COLOR_GREEN_TILE = 2;
    static constexpr int COLOR_BLUE_TILE = 4;
    static constexpr int MASK_COLOR_TILES = 7;

    static bool Match(const Filter& a, const Filter& b) {
        if (a.GroupIndex != 0 && a.GroupIndex == b.GroupIndex) {
            return a.GroupIndex > 0;
        }
        return (a.MaskBits & b.CategoryBits) && (a.CategoryBits & b.MaskBits);
    }
};

}  // namespace core
