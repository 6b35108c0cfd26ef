#pragma once

#include "match3/levels/files/LevelData.h"
#include "tools/editor/actions/BaseAction.h"
#include "tools/editor/fields/EditedValue.h"

namespace tools {

// What is done to the one cell that was chosen before.
class ICellAction {
public:
    virtual ~ICellAction() = default;
    virtual void SetTarget(match3::LevelData& levelData, int x,
                           int y) = 0;  // line 0 is the top one
};

class CellAction : public BaseAction, public ICellAction {
    REFLECTED(BaseAction)

    engine::Ref<match3::LevelData> _levelData;
    int _x = 0;
    int _y = 0;

    void SetTarget(match3::LevelData& levelData, int x, int y) override;

protected:
    match3::CellData& Cell() const;  // throws where the level has none
    EditedValue EditedCell() const;  // whichever is there

    // Another action on the same cell. One that isn't for cells is done all the same.
    void Do(BaseAction& action) const;
};

}  // namespace tools
