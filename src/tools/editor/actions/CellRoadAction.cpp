#include <cstdlib>

#include "tools/editor/actions/CellAction.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

// Lays a road in the direction in which the designer goes on: each cell leads to the next one.
class CellRoadAction : public CellAction {
    REFLECTED(CellAction)

    FieldOf<match3::CellData> field;  // that has the direction; these are its numbers:
    int up = 1;
    int down = 2;
    int right = 3;
    int left = 4;

    void DoAction() override {
        direction = direction < 0 ? right : direction;
        const int wayX = _x - lastX, wayY = _y - lastY;
        if (std::abs(wayX) + std::abs(wayY) == 1) {
            direction = wayX > 0 ? right : wayX < 0 ? left : wayY > 0 ? down : up;
            Lead(_levelData->levelData.lines.at(lastY).cells.at(lastX));
        }
        Lead(Cell());
        lastX = _x;
        lastY = _y;
    }

private:
    void Lead(match3::CellData& cell) const {
        FieldWrapper led = field;
        led.fieldValue.intValue = direction;
        led.SetValue(cell);
    }

    int direction = -1;  // none yet
    int lastX = -1;
    int lastY = -1;
};
FIELDS(CellRoadAction, field, up, down, right, left)

}  // namespace tools
