#pragma once

#include <cstdint>
#include <vector>

namespace match3 {

class Field;
class Slot;

// Which cells of a board are free, so that a full one costs nothing. Whoever empties a cell says
// so; that it has been filled again is found out when somebody looks.
class FreeCells {
public:
    // Cells have come, gone or moved: any of them may be free.
    void Reset(const Field& field);
    void Note(const Slot& slot);

    // False when there is none, as far as is known.
    bool MayBeAny() const;
    // Looks. False when there is none.
    bool Find(const Field& field);

    // The next cell of a column, from y on, out of which a piece may fall: below it something is
    // free, straight or to one side. None is left when that lies above the board. Cells that become
    // free meanwhile count, and those that are filled still do: a look too many does no harm.
    int NextToFall(int x, int y) const;

private:
    bool IsTrusted() const;
    static std::uint64_t Bit(int y) { return std::uint64_t{1} << y % 64; }

    int height = 0;
    std::vector<std::uint64_t> columns;  // a bit for each cell, with an empty column on each side
};

}  // namespace match3
