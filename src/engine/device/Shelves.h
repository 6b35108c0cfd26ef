#pragma once

#include <optional>
#include <vector>

namespace engine {

// What is free of a line of which stretches are taken and given back.
class FreeStretches {
public:
    explicit FreeStretches(int length) : free{{0, length}} {}

    std::optional<int> Take(int length);
    void Give(int start, int length);
    bool HasRoom(int length) const;
    bool IsAllFree(int length) const { return free.size() == 1 && free[0].length == length; }

private:
    struct Stretch {
        int start;
        int length;
    };
    std::vector<Stretch> free;  // in order, none touches the next
};

struct ShelfSpot {
    int x = 0;
    int y = 0;
};

// Finds room for rectangles on a square page: in rows, like books on shelves.
class Shelves {
public:
    explicit Shelves(int size) : size(size), heights(size) {}

    std::optional<ShelfSpot> Take(int width, int height);
    void Give(ShelfSpot spot, int width);

private:
    struct Shelf {
        int y;
        int height;
        FreeStretches across;
    };

    std::optional<ShelfSpot> TakeOnTallerShelf(int width, int height);

    int size;
    FreeStretches heights;
    std::vector<Shelf> shelves;
};

}  // namespace engine
