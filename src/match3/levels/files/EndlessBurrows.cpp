/*
 * Finds burrows whose fruit ends up where it came out, and closes them by setting both their ends
 * to 0. Exits are gathered first, then each burrow is followed down its column and on through the
 * next ones. The level changes only once every burrow has been judged, so closing one can't alter
 * the answer for another.
 */
#include "match3/levels/files/EndlessBurrows.h"

#include <algorithm>
#include <cstdlib>
#include <map>
#include <set>

#include "match3/levels/files/LevelData.h"

namespace match3 {

namespace {

struct Exit {
    int x;
    int line;
};

// Where fruit comes out, by the burrow's number.
std::map<int, Exit> FindExits(FieldData& level) {
    std::map<int, Exit> exits;
    for (int x = 0; x < level.Width(); ++x) {
        for (int line = 0; line < level.Height(); ++line) {
            if (int burrow = level.GetCell(x, line).rabbitHole; burrow > 0) {
                exits[burrow] = {x, line};
            }
        }
    }
    return exits;
}

// The burrow into which fruit falls from there; 0 when it comes to lie before.
int BurrowBelow(FieldData& level, Exit exit) {
    for (int line = exit.line; line < level.Height(); ++line) {
        const CellData& cell = level.GetCell(exit.x, line);
        if (!cell.exists || cell.rabbitHole < 0) {
            return -std::min(cell.rabbitHole, 0);
        }
    }
    return 0;
}

// With 1 leading to 2, 2 to 1 and 3 to 1, both 1 and 2 come back. 3 ends in their ring without
// being part of it, so it stays open; `passed` is what ends such a walk.
bool ComesBack(FieldData& level, const std::map<int, Exit>& exits, int burrow) {
    std::set<int> passed;
    int next = burrow;
    while (exits.contains(next) && passed.insert(next).second) {
        next = BurrowBelow(level, exits.at(next));
    }
    return next == burrow;
}

}  // namespace

std::vector<int> CloseEndlessBurrows(FieldData& level) {
    std::vector<int> endless;
    const std::map<int, Exit> exits = FindExits(level);
    for (const auto& [burrow, exit] : exits) {
        if (ComesBack(level, exits, burrow)) {
            endless.push_back(burrow);
        }
    }
    for (LineData& line : level.lines) {
        for (CellData& cell : line.cells) {
            if (std::ranges::count(endless, std::abs(cell.rabbitHole)) > 0) {
                cell.rabbitHole = 0;
            }
        }
    }
    return endless;
}

}  // namespace match3
