#pragma once

#include <cstdlib>
#include <vector>

#include "match3/levels/files/LevelData.h"

namespace tools {

// For actions that look at more than their own cell.
inline std::vector<match3::CellData*> AllCells(match3::FieldData& level) {
    std::vector<match3::CellData*> cells;
    for (match3::LineData& line : level.lines) {
        for (match3::CellData& cell : line.cells) {
            cells.push_back(&cell);
        }
    }
    return cells;
}

// Those that touch a side of it.
inline std::vector<match3::CellData*> CellsBeside(match3::FieldData& level, int x, int y) {
    std::vector<match3::CellData*> cells;
    for (int line = std::max(y - 1, 0); line <= std::min(y + 1, level.Height() - 1); ++line) {
        for (int column = std::max(x - 1, 0); column <= std::min(x + 1, level.Width() - 1);
             ++column) {
            if (std::abs(column - x) + std::abs(line - y) == 1) {
                cells.push_back(&level.GetCell(column, line));
            }
        }
    }
    return cells;
}

}  // namespace tools
