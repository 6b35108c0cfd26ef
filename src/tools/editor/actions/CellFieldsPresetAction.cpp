#include "tools/editor/actions/CellFieldsInputAction.h"
#include "tools/editor/fields/ObjectExtensions.h"

namespace tools {

// The designer finds values that make sense in the inspector already.
class CellFieldsPresetAction : public CellFieldsInputAction {
    REFLECTED(CellFieldsInputAction)

    match3::CellData presetCellData;

    void OnAfterDeserialize() { cellData = ObjectExtensions::DeepClone(presetCellData); }
};
FIELDS(CellFieldsPresetAction, presetCellData)

}  // namespace tools
