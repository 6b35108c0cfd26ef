#pragma once

#include <vector>

#include "engine/data/Fields.h"
#include "engine/scene/RectTransform.h"

namespace engine {

// The room that stays free inside a rectangle: left, bottom, right and top. The right is like the
// left unless told, the top like the bottom, and the bottom like the left.
class Margins : public std::vector<float> {
public:
    using std::vector<float>::vector;

    float Left() const { return Side(0); }
    float Bottom() const { return Side(1); }
    float Right() const { return Side(2); }
    float Top() const { return Side(3); }

    // Both sides of one direction, and the one from which layouts count: left or top.
    float Sum(Axis axis) const {
        return axis == Axis::Horizontal ? Left() + Right() : Bottom() + Top();
    }
    float Start(Axis axis) const { return axis == Axis::Horizontal ? Left() : Top(); }

private:
    float Side(std::size_t side) const {
        if (empty()) {
            return 0;
        }
        return side < size() ? (*this)[side] : Side(side < 2 ? 0 : side - 2);
    }
};

template <>
struct detail::ListOf<Margins> {
    using Item = float;
};

}  // namespace engine
