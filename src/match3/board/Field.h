#pragma once

#include <vector>

namespace match3 {

enum class FieldTarget { Score, Timer, Jelly, Collect, HiddenElements, CollectJuice };

// The plain grid behind a board: which cells there are, and the id of what lies in them.
class Field {
public:
    Field() = default;
    Field(int width, int height)
        : width(width), height(height), slots(width * height), chips(width * height) {}

    int width = 0;
    int height = 0;
    FieldTarget target = FieldTarget::Score;

    bool Contains(int x, int y) const { return x >= 0 && y >= 0 && x < width && y < height; }
    bool GetSlot(int x, int y) const { return Contains(x, y) && slots[x * height + y]; }
    int GetChip(int x, int y) const { return Contains(x, y) ? chips[x * height + y] : -1; }

    void SetSlot(int x, int y, bool there) { slots[x * height + y] = there; }
    void SetChip(int x, int y, int id) { chips[x * height + y] = id; }

private:
    std::vector<char> slots;
    std::vector<int> chips;
};

}  // namespace match3
