#include "match3/powerups/MixExplosion.h"

#include <algorithm>
#include <cstdlib>

#include "core/util/InvokeHelper.h"
#include "engine/scene/Time.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/powerups/Blast.h"
#include "match3/powerups/Bomb.h"

namespace match3 {

namespace {

constexpr int FarthestCell = 10;

// How many rows and columns, and what is seen of them.
struct Lines {
    int rows;
    int columns;
    std::string_view ray;
};

// By the smaller radius; swapped in a row, then in a column.
constexpr Lines linesOfMixes[][2]{
    {{1, 0, Constants::BOMB_MIX_LINE_ONCE_HORIZONTAL},
     {0, 1, Constants::BOMB_MIX_LINE_ONCE_VERTICAL}},
    {{1, 1, Constants::BOMB_MIX_CROSS_ONCE}, {1, 1, Constants::BOMB_MIX_CROSS_ONCE}},
    {{3, 0, Constants::BOMB_MIX_LINE_TRIPLE_HORIZONTAL},
     {0, 3, Constants::BOMB_MIX_LINE_TRIPLE_VERTICAL}},
    {{3, 3, Constants::BOMB_MIX_CROSS_TRIPLE}, {3, 3, Constants::BOMB_MIX_CROSS_TRIPLE}},
};

bool IsOnLine(Cell cell, const Lines& lines) {
    return 2 * std::abs(cell.y) < lines.rows || 2 * std::abs(cell.x) < lines.columns;
}

}  // namespace

MixExplosion::MixExplosion(int radiusA, int radiusB, Swapped swapped)
    : radius{std::max(radiusA, radiusB), std::min(radiusA, radiusB)} {
    const Lines& lines = linesOfMixes[radius.radiusB][swapped == Swapped::Upright];
    const Constants::Map& disc = Constants::GetExplosionMap(radius.radiusA);
    ray = lines.ray;
    for (int y = -FarthestCell; y <= FarthestCell; ++y) {
        for (int x = -FarthestCell; x <= FarthestCell; ++x) {
            Cell cell{x, y};
            if (cell == Cell{} || IsOnLine(cell, lines) || std::ranges::count(disc, cell) > 0) {
                _explosionMap.push_back(cell);
            }
        }
    }
}

// First one sees the rays. The bomb fills its cell for one step more than it takes to strike: a
// bomb that it sets off beside it hits that cell too, and would reach what lies below.
float MixExplosion::Do(Bomb& bomb) const {
    Show::Effect(ray, bomb.Object().WorldPosition());
    core::InvokeHelper::Invoke(
        [explosion = *this, bomb = engine::Ref(&bomb)] {
            if (bomb) {
                explosion.Strike(*bomb);
            }
        },
        Constants::BOMB_MIX_RAY_DELAY);
    return Constants::BOMB_MIX_RAY_DELAY + engine::Time::StepSeconds;
}

void MixExplosion::Strike(Bomb& bomb) const {
    bomb.GiveEnergy();
    if (const Slot* middle = bomb.GetSlot()) {
        for (Cell way : _explosionMap) {
            if (Slot* slot = FieldAssistant::Main().GetSlot(middle->GetCell() + way)) {
                Blast::Hit(*slot, bomb.GetExplosionInfo());
            }
        }
    }
    bomb.CountForGoals();
}

}  // namespace match3
