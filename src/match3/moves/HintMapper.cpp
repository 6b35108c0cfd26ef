/*
 * Holds the table of shapes that one swap can complete, as offsets from the cell into which the
 * piece moves. MakeMarkers writes out one family; MarkersOf builds all of them on its first call
 * and from then on hands out references to the same lists. Within a family the first shape that
 * fits is the one a hint shows, so the order of the entries matters.
 */
#include "match3/moves/HintMapper.h"

#include <array>

namespace match3 {

// Right and up are positive. The offset on the swap side is where the moving piece lies now, and
// the others are already in place. In {-1, 0}, {1, 0}, {2, 0} with Side::Left the piece at -1
// moves to 0 and makes a row of 0, 1 and 2. So a map has as many cells as the finished match has
// pieces.
static std::vector<ChipMapMarker> MakeMarkers(HintMapper::Family family) {
    switch (family) {
        // One shape for each side from which the piece can come; the two others lie across its
        // way.
        case HintMapper::Family::MiniCross:
            return {
                {{{-1, 0}, {1, 0}, {0, -1}}, Side::Bottom},
                {{{0, 1}, {-1, 0}, {0, -1}}, Side::Left},
                {{{0, 1}, {1, 0}, {0, -1}}, Side::Right},
                {{{0, 1}, {-1, 0}, {1, 0}}, Side::Top},
            };
        // The line leaves the centre in one of four directions, and the piece comes from one of
        // the three sides that are left: twelve shapes.
        case HintMapper::Family::ThreeLine:
            return {
                {{{-1, 0}, {1, 0}, {2, 0}}, Side::Left},
                {{{1, 0}, {2, 0}, {0, -1}}, Side::Bottom},
                {{{0, 1}, {1, 0}, {2, 0}}, Side::Top},
                {{{-2, 0}, {-1, 0}, {1, 0}}, Side::Right},
                {{{-2, 0}, {-1, 0}, {0, -1}}, Side::Bottom},
                {{{0, 1}, {-2, 0}, {-1, 0}}, Side::Top},
                {{{0, 2}, {0, 1}, {0, -1}}, Side::Bottom},
                {{{0, 2}, {0, 1}, {-1, 0}}, Side::Left},
                {{{0, 2}, {0, 1}, {1, 0}}, Side::Right},
                {{{0, 1}, {0, -1}, {0, -2}}, Side::Top},
                {{{-1, 0}, {0, -1}, {0, -2}}, Side::Left},
                {{{1, 0}, {0, -1}, {0, -2}}, Side::Right},
            };
        // The centre is the second or third of the four. It can't be at an end, for then the other
        // three would have matched before the swap.
        case HintMapper::Family::FourLine:
            return {
                {{{-1, 0}, {1, 0}, {2, 0}, {0, -1}}, Side::Bottom},
                {{{0, 1}, {-1, 0}, {1, 0}, {2, 0}}, Side::Top},
                {{{-2, 0}, {-1, 0}, {1, 0}, {0, -1}}, Side::Bottom},
                {{{0, 1}, {-2, 0}, {-1, 0}, {1, 0}}, Side::Top},
                {{{0, 2}, {0, 1}, {-1, 0}, {0, -1}}, Side::Left},
                {{{0, 2}, {0, 1}, {1, 0}, {0, -1}}, Side::Right},
                {{{0, 1}, {-1, 0}, {0, -1}, {0, -2}}, Side::Left},
                {{{0, 1}, {1, 0}, {0, -1}, {0, -2}}, Side::Right},
            };
        // The centre is a corner of the square. Each of the four squares around it leaves two
        // sides from which the piece can come.
        case HintMapper::Family::Square4:
            return {
                {{{0, 1}, {1, 1}, {1, 0}, {0, -1}}, Side::Bottom},
                {{{-1, 1}, {0, 1}, {-1, 0}, {0, -1}}, Side::Bottom},
                {{{0, 1}, {1, 1}, {-1, 0}, {1, 0}}, Side::Left},
                {{{-1, 0}, {1, 0}, {0, -1}, {1, -1}}, Side::Left},
                {{{0, 1}, {1, 0}, {0, -1}, {1, -1}}, Side::Top},
                {{{0, 1}, {-1, 0}, {-1, -1}, {0, -1}}, Side::Top},
                {{{-1, 0}, {1, 0}, {-1, -1}, {0, -1}}, Side::Right},
                {{{-1, 1}, {0, 1}, {-1, 0}, {1, 0}}, Side::Right},
            };
        // The centre is the middle of one line of three and the end of another, which leads away
        // from the side the piece comes from.
        case HintMapper::Family::MiniT:
            return {
                {{{0, 1}, {-1, 0}, {1, 0}, {2, 0}, {0, -1}}, Side::Left},
                {{{0, 1}, {-2, 0}, {-1, 0}, {1, 0}, {0, -1}}, Side::Right},
                {{{0, 2}, {0, 1}, {-1, 0}, {1, 0}, {0, -1}}, Side::Bottom},
                {{{0, 1}, {-1, 0}, {1, 0}, {0, -1}, {0, -2}}, Side::Top},
            };
        // The centre is the corner where two lines of three end, and the piece comes from one of
        // the two free sides.
        case HintMapper::Family::FiveAngle:
            return {
                {{{0, 2}, {0, 1}, {1, 0}, {2, 0}, {0, -1}}, Side::Bottom},
                {{{0, 2}, {0, 1}, {-1, 0}, {1, 0}, {2, 0}}, Side::Left},
                {{{0, 2}, {0, 1}, {-2, 0}, {-1, 0}, {0, -1}}, Side::Bottom},
                {{{0, 2}, {0, 1}, {-2, 0}, {-1, 0}, {1, 0}}, Side::Right},
                {{{-2, 0}, {-1, 0}, {1, 0}, {0, -1}, {0, -2}}, Side::Right},
                {{{0, 1}, {-2, 0}, {-1, 0}, {0, -1}, {0, -2}}, Side::Top},
                {{{-1, 0}, {1, 0}, {2, 0}, {0, -1}, {0, -2}}, Side::Left},
                {{{0, 1}, {1, 0}, {2, 0}, {0, -1}, {0, -2}}, Side::Top},
            };
        // Here the centre has to be the middle of the five: anywhere else, three or more
        // neighbours in a row would have matched already.
        case HintMapper::Family::FiveLine:
            return {
                {{{-2, 0}, {-1, 0}, {1, 0}, {2, 0}, {0, -1}}, Side::Bottom},
                {{{0, 1}, {-2, 0}, {-1, 0}, {1, 0}, {2, 0}}, Side::Top},
                {{{0, 2}, {0, 1}, {-1, 0}, {0, -1}, {0, -2}}, Side::Left},
                {{{0, 2}, {0, 1}, {1, 0}, {0, -1}, {0, -2}}, Side::Right},
            };
        // A line of four crosses one of three. In the first four shapes the four stand upright, in
        // the last four they lie across; both halves use the same cells and differ in the swap
        // side.
        case HintMapper::Family::SixAngle:
            return {
                {{{0, 2}, {0, 1}, {-1, 0}, {1, 0}, {2, 0}, {0, -1}}, Side::Left},
                {{{0, 2}, {0, 1}, {-2, 0}, {-1, 0}, {1, 0}, {0, -1}}, Side::Right},
                {{{0, 1}, {-2, 0}, {-1, 0}, {1, 0}, {0, -1}, {0, -2}}, Side::Right},
                {{{0, 1}, {-1, 0}, {1, 0}, {2, 0}, {0, -1}, {0, -2}}, Side::Left},
                {{{0, 2}, {0, 1}, {-1, 0}, {1, 0}, {2, 0}, {0, -1}}, Side::Bottom},
                {{{0, 2}, {0, 1}, {-2, 0}, {-1, 0}, {1, 0}, {0, -1}}, Side::Bottom},
                {{{0, 1}, {-2, 0}, {-1, 0}, {1, 0}, {0, -1}, {0, -2}}, Side::Top},
                {{{0, 1}, {-1, 0}, {1, 0}, {2, 0}, {0, -1}, {0, -2}}, Side::Top},
            };
        // A line of five through the centre, and one of three that ends there and leads away from
        // the moving piece.
        case HintMapper::Family::SevenAngle:
            return {
                {{{0, 2}, {0, 1}, {-2, 0}, {-1, 0}, {1, 0}, {2, 0}, {0, -1}}, Side::Bottom},
                {{{0, 2}, {0, 1}, {-1, 0}, {1, 0}, {2, 0}, {0, -1}, {0, -2}}, Side::Left},
                {{{0, 2}, {0, 1}, {-2, 0}, {-1, 0}, {1, 0}, {0, -1}, {0, -2}}, Side::Right},
                {{{0, 1}, {-2, 0}, {-1, 0}, {1, 0}, {2, 0}, {0, -1}, {0, -2}}, Side::Top},
            };
    }
    return {};
}

const std::vector<ChipMapMarker>& HintMapper::MarkersOf(Family family) {
    // Built once and kept until the program ends, so callers may hold on to the reference.
    static const auto all = [] {
        std::array<std::vector<ChipMapMarker>, 9> families;
        // The value of a family is its index. A new family needs its own case above and a greater
        // count both here and in the array.
        for (int i = 0; i < 9; ++i) {
            families[i] = MakeMarkers(static_cast<Family>(i));
        }
        return families;
    }();
    return all[static_cast<int>(family)];
}

}  // namespace match3
