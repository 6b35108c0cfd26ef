#pragma once

#include <string>
#include <vector>

#include "engine/draw/PictureName.h"
#include "match3/pieces/BoxChip.h"

namespace match3 {

// A crate: any match beside it and any explosion breaks a level of it.
class BlockChip : public BoxChip {
    REFLECTED(BoxChip)

    std::vector<engine::PictureName> skins;  // for each level
    std::vector<engine::PictureName>
        labels;  // one of them is on a crate that is as strong as can be

    void Initialize(const CellData* cell) override;
    int MaxPower() const override { return static_cast<int>(skins.size()); }

protected:
    void SetSkin(int index) override;
    Goal GetGoal() const override;
};

}  // namespace match3
