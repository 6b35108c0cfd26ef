/*
 * Works out the shapes of blasts and square matches as lists of cells relative to one, and finds
 * the coins for pieces and the text keys of goals. Blasts and tremors come from two tables of
 * discs with one entry per radius; their lists are made at the first call and then shared by
 * reference. The directed blast copies such a list before it takes cells out, so the shared one
 * stays whole.
 */
#include "match3/board/Constants.h"

#include <cstdlib>

#include "core/util/Settings.h"
#include "match3/goals/TaskDataBase.h"
#include "match3/pieces/Chip.h"

namespace match3 {

namespace {

constexpr int Radii = 4;

// Everything not further than `across` in a row or column and `around` steps away.
struct Disc {
    int across;
    int around;

    bool Contains(Cell cell) const {
        int x = std::abs(cell.x), y = std::abs(cell.y);
        return x <= across && y <= across && x + y <= around;
    }
};
// Without the centre these hit 4, 20, 36 and 68 cells. Radius 1, for instance, is a square of 5 by
// 5 less its corners.
constexpr Disc Blasts[Radii]{{1, 1}, {2, 3}, {3, 4}, {4, 6}};
// Each reaches one step further than its blast. What the blast covers is taken out later, which
// leaves rings of 8, 16, 20 and 28 cells.
constexpr Disc Tremors[Radii]{{2, 2}, {3, 4}, {4, 5}, {5, 7}};

template <class Which>
Constants::Map CellsWhere(Which which) {
    // Must not be less than the widest disc, the last tremor with 5, or the shape would be cut
    // off.
    constexpr int Farthest = 5;
    Constants::Map map;
    for (int y = -Farthest; y <= Farthest; ++y) {
        for (int x = -Farthest; x <= Farthest; ++x) {
            if (which(Cell{x, y})) {
                map.push_back({x, y});
            }
        }
    }
    return map;
}

template <class Make>
std::vector<Constants::Map> ForEachRadius(Make make) {
    std::vector<Constants::Map> maps;
    for (int radius = 0; radius < Radii; ++radius) {
        maps.push_back(make(radius));
    }
    return maps;
}

}  // namespace

const Constants::Map& Constants::GetExplosionMap(int radius) {
    static const std::vector<Map> maps = ForEachRadius([](int r) {
        return CellsWhere([r](Cell cell) { return cell != Cell{} && Blasts[r].Contains(cell); });
    });
    // Throws for a radius outside 0 to 3.
    return maps.at(radius);
}

const Constants::Map& Constants::GetImpulseMap(int radius) {
    static const std::vector<Map> maps = ForEachRadius([](int r) {
        return CellsWhere(
            [r](Cell cell) { return Tremors[r].Contains(cell) && !Blasts[r].Contains(cell); });
    });
    return maps.at(radius);
}

Constants::Map Constants::GetExplosionMap(int radius, MoveDirection direction, int amount) {
    Map map = GetExplosionMap(radius);
    // One of the amount is the centre, which the map doesn't hold, so an amount of 1 removes
    // nothing. Moving down with radius 2, an amount of 3 takes out the two cells above, and 4 the
    // whole line above.
    int behind = amount - 1;
    bool wholeLine = behind > radius;
    std::erase_if(map, [&](Cell cell) {
        bool upright = direction == MoveDirection::Down || direction == MoveDirection::Up;
        int beside = upright ? cell.x : cell.y;
        int along = upright ? cell.y : cell.x;
        bool backwards = direction == MoveDirection::Down || direction == MoveDirection::Left;
        // Behind something that moves down lie the larger y, behind something that moves right the
        // smaller x.
        int distance = backwards ? along : -along;
        return beside == 0 && distance >= 0 && (wholeLine || distance <= behind);
    });
    return map;
}

// Each of the four squares that the cell is a corner of, with a fifth piece going around it; then
// the squares alone.
const std::vector<Constants::Map>& Constants::SquareMap() {
    static const std::vector<Map> all = [] {
        const Map squares[]{{{0, 0}, {0, 1}, {1, 0}, {1, 1}},
                            {{0, 0}, {0, -1}, {1, 0}, {1, -1}},
                            {{0, 0}, {-1, 0}, {-1, -1}, {0, -1}},
                            {{0, 0}, {-1, 0}, {-1, 1}, {0, 1}}};
        const Map fifths[]{{{0, 2}, {1, 2}, {2, 1}, {2, 0}, {1, -1}, {0, -1}, {-1, 0}, {-1, 1}},
                           {{0, 1}, {1, 1}, {2, 0}, {2, -1}, {1, -2}, {0, -2}, {-1, -1}, {-1, 0}},
                           {{-1, 1}, {0, 1}, {1, 0}, {1, -1}, {0, -2}, {-1, -2}, {-2, -1}, {-2, 0}},
                           {{-1, 2}, {0, 2}, {1, 1}, {1, 0}, {0, -1}, {-1, -1}, {-2, 0}, {-2, 1}}};
        std::vector<Map> shapes;
        // The 32 shapes of five cells come before the 4 plain squares, so a search from the front
        // meets the larger match first.
        for (int i = 0; i < 4; ++i) {
            for (Cell fifth : fifths[i]) {
                shapes.push_back(squares[i]);
                shapes.back().push_back(fifth);
            }
        }
        shapes.insert(shapes.end(), std::begin(squares), std::end(squares));
        return shapes;
    }();
    return all;
}

int Constants::GetCoinsByBomb(int radius) {
    constexpr int coins[]{1, 1, 2, 3, 3, 3};
    // The list goes on to 5 although blasts end at 3; any other radius is worth nothing.
    return radius >= 0 && radius < 6 ? coins[radius] : 0;
}

int Constants::GetCoinsByChip(const Chip& chip) {
    switch (chip.powerup) {
        case Chip::PowerupType::Bomb:
            return GetCoinsByBomb(chip.powerId);
        case Chip::PowerupType::Rainbow:
            return RAINBOW_TO_COIN_REWARD;
        default:
            return 0;
    }
}

std::string Constants::GetLocalizationString(int goalId) {
    const auto* goals = core::Settings::Find<TaskDataBase>();
    return goals ? goals->GetLocalizationKeyByID(goalId) : "";
}

}  // namespace match3
