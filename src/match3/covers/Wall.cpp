#include "match3/covers/Wall.h"

#include <map>
#include <tuple>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"

namespace match3 {

FIELDS(Wall, x, y, h)

static const LayerSign rightWall('|', "wall at the right", &CellData::borderRight,
                                 [](const Slot& slot) {
                                     return slot.HasWall(Side::Right) ? 1 : 0;
                                 });
static const LayerSign lowerWall('_', "wall below", &CellData::borderDown, [](const Slot& slot) {
    return slot.HasWall(Side::Bottom) ? 1 : 0;
});

void Wall::WhenCreated() {
    board = &FieldAssistant::Main();
    board->CacheItem(*this);
}

void Wall::WhenDestroyed() {
    if (!board) {
        return;
    }
    board->RemoveCachedItem(*this);
    EventManager::Notify(&IDestroyWallEventHandler::OnDestroyWall, board->GetSlot(x, y));
}

void Wall::Initialize() {
    Board& field = FieldAssistant::Main();
    Slot* slot = field.GetSlot(x, y);
    Slot* beyond = h ? field.GetSlot(x, y + 1) : field.GetSlot(x + 1, y);
    if (!slot || !beyond) {
        Object().Destroy();
        return;
    }
    beyond->SetWall(h ? Side::Bottom : Side::Left, this);
    slot->SetWall(h ? Side::Top : Side::Right, this);
}

void Wall::SetTopNode(bool enable) {
    BoardArt::SetVisible(*this, enable, "art/top");
}

void Wall::SetBottomNode(bool enable) {
    BoardArt::SetVisible(*this, enable, "art/bottom");
}

namespace {

// All walls of a board, by the cell and whether they lie.
class WallBuilder {
public:
    void Build() {
        for (int x = 0; x < field.Width(); ++x) {
            for (int y = 0; y < field.Height(); ++y) {
                BuildBeside(x, y);
            }
        }
        for (auto& [place, wall] : walls) {
            wall->Initialize();
        }
        std::erase_if(walls, [](const auto& entry) { return entry.second->Gone(); });
        for (auto& [place, wall] : walls) {
            ShowNodes(*wall);
        }
    }

private:
    const CellData& CellAt(int x, int y) const { return field.GetCell(x, field.Height() - 1 - y); }

    void BuildBeside(int x, int y) {
        const CellData& cell = CellAt(x, y);
        if (x + 1 < field.Width() && (cell.borderRight || CellAt(x + 1, y).borderLeft)) {
            Add(x, y, false);
        }
        if (y + 1 < field.Height() && (cell.borderUpper || CellAt(x, y + 1).borderDown)) {
            Add(x, y, true);
        }
    }

    // A board that has moved on keeps the walls that stand.
    void Add(int x, int y, bool h) {
        Slot* slot = field.GetSlot(x, y);
        if (!slot) {
            return;
        }
        auto* wall = static_cast<Wall*>(slot->GetWall(h ? Side::Top : Side::Right));
        if (!wall) {
            constexpr float Half = Board::slotOffset / 2;
            engine::Vec3 place = h ? engine::Vec3(0, Half) : engine::Vec3(Half, 0);
            wall = ContentAssistant::GetItem<Wall>(Constants::WALL, place, &slot->Object());
        }
        if (wall) {
            wall->x = x;
            wall->y = y;
            wall->h = h;
            wall->Object().SetAngles({0, 0, h ? -90.f : 0.f});
            walls[{x, y, h}] = wall;
        }
    }

    bool Has(int x, int y, bool h) const { return walls.contains({x, y, h}); }

    // Where a lying wall meets an upright one, only the upright one shows it.
    void ShowNodes(Wall& wall) const {
        auto [x, y, h] = std::tuple(wall.x, wall.y, wall.h);
        if (h ? Has(x + 1, y, true)
              : Has(x, y + 1, false) || Has(x, y, true) || Has(x + 1, y, true)) {
            wall.SetTopNode(true);
        }
        if (h ? Has(x - 1, y, true)
              : Has(x, y - 1, false) || Has(x, y - 1, true) || Has(x + 1, y - 1, true)) {
            wall.SetBottomNode(true);
        }
    }

    Board& field = FieldAssistant::Main();
    std::map<std::tuple<int, int, bool>, Wall*> walls;
};

const CreationStep generateWalls(Creation::GenerateWalls, [] { WallBuilder().Build(); });

}  // namespace

}  // namespace match3
