#pragma once

#include <vector>

namespace match3 {

class Slot;

enum class FieldTarget { Score, Timer, Jelly, Collect, HiddenElements, CollectJuice };

// The cells of a board by their places.
class Field {
public:
    Field() = default;
    Field(int width, int height) : width(width), height(height), slots(width * height) {}

    int width = 0;
    int height = 0;
    FieldTarget target = FieldTarget::Score;
    std::vector<Slot*> slots;  // column by column, each from the bottom; null where there is none

    bool Contains(int x, int y) const { return x >= 0 && y >= 0 && x < width && y < height; }
    Slot* GetSlot(int x, int y) const { return Contains(x, y) ? slots[x * height + y] : nullptr; }
    void SetSlot(int x, int y, Slot* slot) { slots[x * height + y] = slot; }

    // The first column leaves, and the others take the places before them.
    std::vector<Slot*> Shift() {
        std::vector<Slot*> first(slots.begin(), slots.begin() + height);
        std::erase(first, nullptr);
        slots.erase(slots.begin(), slots.begin() + height);
        slots.resize(width * height);
        return first;
    }
};

}  // namespace match3
