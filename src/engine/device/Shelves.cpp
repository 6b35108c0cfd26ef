#include "engine/device/Shelves.h"

#include <algorithm>

namespace engine {

std::optional<int> FreeStretches::Take(int length) {
    auto room = std::ranges::find_if(free, [&](Stretch each) { return each.length >= length; });
    if (room == free.end()) {
        return std::nullopt;
    }
    int start = room->start;
    room->start += length;
    room->length -= length;
    if (room->length == 0) {
        free.erase(room);
    }
    return start;
}

bool FreeStretches::HasRoom(int length) const {
    return std::ranges::any_of(free, [&](Stretch each) { return each.length >= length; });
}

void FreeStretches::Give(int start, int length) {
    auto next = std::ranges::find_if(free, [&](Stretch each) { return each.start > start; });
    next = free.insert(next, {start, length});
    if (next + 1 != free.end() && next->start + next->length == (next + 1)->start) {
        next->length += (next + 1)->length;
        free.erase(next + 1);
    }
    if (next != free.begin() && (next - 1)->start + (next - 1)->length == next->start) {
        (next - 1)->length += next->length;
        free.erase(next);
    }
}

std::optional<ShelfSpot> Shelves::Take(int width, int height) {
    // Heights in steps, so that a shelf serves many pictures of nearly one size.
    constexpr int Step = 8;
    int needed = std::min((height + Step - 1) / Step * Step, size);
    for (Shelf& shelf : shelves) {
        if (shelf.height >= height && shelf.height <= needed + needed / 4) {
            if (std::optional<int> x = shelf.across.Take(width)) {
                return ShelfSpot{*x, shelf.y};
            }
        }
    }
    std::optional<int> y = width <= size && height <= size ? heights.Take(needed) : std::nullopt;
    if (!y) {
        return TakeOnTallerShelf(width, height);
    }
    shelves.push_back({*y, needed, FreeStretches(size)});
    return ShelfSpot{*shelves.back().across.Take(width), *y};
}

// Better than another page.
std::optional<ShelfSpot> Shelves::TakeOnTallerShelf(int width, int height) {
    Shelf* lowest = nullptr;
    for (Shelf& shelf : shelves) {
        if (shelf.height >= height && shelf.across.HasRoom(width) &&
            (!lowest || shelf.height < lowest->height)) {
            lowest = &shelf;
        }
    }
    return lowest ? std::optional(ShelfSpot{*lowest->across.Take(width), lowest->y}) : std::nullopt;
}

void Shelves::Give(ShelfSpot spot, int width) {
    auto shelf = std::ranges::find(shelves, spot.y, &Shelf::y);
    shelf->across.Give(spot.x, width);
    if (shelf->across.IsAllFree(size)) {
        heights.Give(shelf->y, shelf->height);
        shelves.erase(shelf);
    }
}

}  // namespace engine
