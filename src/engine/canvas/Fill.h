#pragma once

#include <vector>

#include "engine/draw/DrawList.h"

namespace engine {

// How a picture grows as it is filled: along a side, or like a fan that is a quarter, a half or all
// of a circle. Files keep the numbers.
enum class FillMethod { Horizontal, Vertical, Radial90, Radial180, Radial360 };

// Where it begins; for a fan, where its middle lies. What doesn't go with the method counts as
// Usual: the left, the bottom, the lower left corner, the bottom, the top.
enum class FillFrom { Usual, Left, Right, Bottom, Top, BottomLeft, TopLeft, TopRight, BottomRight };

// Cuts off what isn't filled yet. `area` is the place of the whole picture.
void CutToFill(std::vector<Quad>& quads, Rect area, float fill, FillMethod method,
               FillFrom from = FillFrom::Usual, bool clockwise = true);

}  // namespace engine
