#include <cmath>
#include <stdexcept>

#include "tools/editor/actions/CellAction.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

// A piece that covers several cells: the chosen one has the piece, and those around it are told
// that they belong to it. Offsets count to the right and down:
//
//     - CellsByMaskValuesAction
//       mainFields
//         - id 40
//       partsFields
//         - blockFull yes
//       mask
//         - 1 0
//         - 0 1
class CellsByMaskValuesAction : public CellAction {
    REFLECTED(CellAction)

    std::vector<FieldOf<match3::CellData>> mainFields;
    std::vector<FieldOf<match3::CellData>> partsFields;
    std::vector<engine::Vec2> mask;

    void DoAction() override {
        std::vector<match3::CellData*> parts;
        for (const engine::Vec2& offset : mask) {
            parts.push_back(&PartAt(offset));
        }
        SetValues(mainFields, Cell());
        for (match3::CellData* part : parts) {
            SetValues(partsFields, *part);
        }
    }

private:
    match3::CellData& PartAt(const engine::Vec2& offset) const {
        match3::FieldData& level = _levelData->levelData;
        const int x = _x + static_cast<int>(std::nearbyint(offset.x));
        const int y = _y + static_cast<int>(std::nearbyint(offset.y));
        if (x < 0 || x >= level.Width() || y < 0 || y >= level.Height()) {
            throw std::out_of_range("Slot is not in field");
        }
        return level.GetCell(x, y);
    }
};
FIELDS(CellsByMaskValuesAction, mainFields, partsFields, mask)

}  // namespace tools
