#pragma once

#include "engine/draw/PictureName.h"
#include "match3/pieces/BoxChip.h"

namespace match3 {

// A box with the picture of a fruit: of the matches beside it only those of that fruit break it.
class ColorBox : public BoxChip {
    REFLECTED(BoxChip)

    std::vector<engine::PictureName> bodies;  // by colour
    std::vector<engine::PictureName> lids;    // by level; the last one has none

    void Initialize(const CellData* cell) override;
    int MaxPower() const override { return _MaxPower; }
    int Levels() const override { return Power() > 1 ? Power() : 0; }
    int TargetColor() const { return _targetColor; }

    bool DoMatchNear(int nearId) override;

protected:
    void SetSkin(int index) override;
    Goal GetGoal() const override;

private:
    static constexpr int _MaxPower = 4;
    int _targetColor = 0;
};

}  // namespace match3
