/*
 * Keeps which cell of which level an action works on, and gives derived actions access to it.
 * SetTarget must come before Cell or Do, as both follow the stored level pointer.
 */
#include "tools/editor/actions/CellAction.h"

namespace tools {

FIELDS(BaseAction)
FIELDS(CellAction)

void CellAction::SetTarget(match3::LevelData& levelData, int x, int y) {
    _levelData = &levelData;
    _x = x;
    _y = y;
}

match3::CellData& CellAction::Cell() const {
    return _levelData->levelData.lines.at(_y).cells.at(_x);
}

EditedValue CellAction::EditedCell() const {
    // The cell is looked up anew at each call, so a level that has shrunk since gives null and not
    // a stale pointer.
    return EditedValue([level = _levelData, x = _x, y = _y]() -> match3::CellData* {
        const bool isThere =
            level && y < level->levelData.Height() && x < level->levelData.lines[y].Count();
        return isThere ? &level->levelData.GetCell(x, y) : nullptr;
    });
}

void CellAction::Do(BaseAction& action) const {
    if (auto* onCell = dynamic_cast<ICellAction*>(&action)) {
        onCell->SetTarget(*_levelData, _x, _y);
    }
    action.DoAction();
}

}  // namespace tools
