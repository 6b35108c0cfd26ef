#pragma once

namespace ui {

// What decides how many columns and rows a grid has. Files keep the numbers.
enum class GridConstraint { Flexible, FixedColumnCount, FixedRowCount };

}  // namespace ui
