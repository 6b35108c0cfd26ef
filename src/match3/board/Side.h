#pragma once

namespace match3 {

// Directions on the board: rows are counted upwards from the bottom.
enum class Side {
    Null = 0,
    Top = 1,
    Bottom = 2,
    Right = 3,
    Left = 4,
    TopRight = 5,
    TopLeft = 6,
    BottomRight = 7,
    BottomLeft = 8
};

// Where something travels.
enum class MoveDirection { Down = 0, Up = 1, Left = 2, Right = 3 };

// A place on the board, or the way from one to another.
struct Cell {
    int x = 0;
    int y = 0;

    friend constexpr Cell operator+(Cell a, Cell b) { return {a.x + b.x, a.y + b.y}; }
    friend constexpr bool operator==(Cell, Cell) = default;
};

}  // namespace match3
