#include <cstdlib>

#include "tools/editor/actions/CellAction.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

// Lays a road in the direction in which the designer goes on: each cell leads to the next one.
class CellRoadAction : public CellAction {
    REFLECTED(CellAction)

    FieldOf<match3::CellData> field;  // that has the direction, as a Side

    void DoAction() override {
        const int wayX = _x - lastX, wayY = _y - lastY;
        if (std::abs(wayX) + std::abs(wayY) == 1) {
            using enum match3::Side;
            direction = wayX > 0 ? Right : wayX < 0 ? Left : wayY > 0 ? Bottom : Top;
            Lead(_levelData->levelData.lines.at(lastY).cells.at(lastX));
        }
        Lead(Cell());
        lastX = _x;
        lastY = _y;
    }

private:
    void Lead(match3::CellData& cell) const {
        FieldWrapper led = field;
        led.fieldValue.intValue = static_cast<int>(direction);
        led.SetValue(cell);
    }

    match3::Side direction = match3::Side::Right;
    int lastX = -1;
    int lastY = -1;
};
FIELDS(CellRoadAction, field)

}  // namespace tools
