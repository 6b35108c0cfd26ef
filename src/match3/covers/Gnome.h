#pragma once

#include <vector>

#include "engine/draw/PictureName.h"
#include "match3/board/ChipBehaviour.h"
#include "match3/board/Side.h"

namespace match3 {

class Board;
class Slot;

// A part of a torn photo on the cloth, under jelly that covers several cells.
class Gnome : public ChipBehaviour {
    REFLECTED(ChipBehaviour)

    std::vector<engine::PictureName> sprites;  // the parts of the photo, in turn

    int startX = 0;  // the cells that it covers, both ends included; columns as the level began
    int startY = 0;
    int endX = 0;
    int endY = 0;
    int id = 0;  // which one it is in the level
    int size = 0;

    // How many cells it covers to the right of its lower left one, and above. An odd type stands
    // upright, an even one lies; the higher, the larger.
    static Cell Reach(int type);
    void Place(Cell corner, int type);
    bool CellInObject(int x, int y) const;
    bool IsUnderJelly() const { return WayMade() < 1; }
    float WayMade() const;  // so much of it is uncovered
    void Crush() const;     // all its cells are hit

    Chip* GetChip() const override { return nullptr; }

    void WhenCreated() override;
    void WhenDestroyed() override;

private:
    std::vector<Slot*> Cells() const;

    engine::Ref<Board> board;
};

}  // namespace match3
