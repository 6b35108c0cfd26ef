#pragma once

#include "tools/editor/actions/CellAction.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

// Gives the cell the values that the designer has written into the inspector before.
class CellFieldsInputAction : public CellAction {
    REFLECTED(CellAction)

    match3::CellData cellData;  // where they are written
    std::vector<FieldOf<match3::CellData>> fields;

    std::vector<std::string> GetFields() const;

    void DoAction() override;
};

}  // namespace tools
