#pragma once

#include "match3/levels/files/LevelData.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

// What a field of a cell must be: "equality More, field ice 1".
struct CellCondition {
    REFLECTED()

    enum class Equality { Equal, NotEqual, More, Less };

    Equality equality = Equality::Equal;
    FieldOf<match3::CellData> field;

    bool Need(match3::CellData& cell) const;
};

}  // namespace tools
