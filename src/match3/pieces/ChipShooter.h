#pragma once

#include <vector>

#include "engine/draw/PictureName.h"
#include "match3/levels/files/LevelData.h"
#include "match3/pieces/ChargedChip.h"

namespace match3 {

// A cannon. It shoots at a fruit, which becomes another piece: one of those that the level has put
// into it.
class ChipShooter : public ChargedChip {
    REFLECTED(ChargedChip)

    float rotateSpeed = 360;                  // of its barrel, degrees a second
    float gunPosition = 0.35f;                // how long that is, in units of the board
    float _flySpeed = 0.8f;                   // seconds that a ball flies
    std::vector<engine::PictureName> lights;  // by the hits since the last shot

    // Throws std::invalid_argument when the level puts nothing into it.
    void Initialize(const CellData* cell) override;
    void AddItem(int kind, float weight);  // a kind that is there already keeps its weight

protected:
    void ShowCharge(int hits) override;
    engine::Routine ShotRoutine() override;

private:
    static Slot* GetTargetSlot();
    Chip* DrawChip(engine::Vec3 place) const;
    engine::Routine RotateRoutine(float angle);

    std::vector<RiddleBoxItems> _chipSet;
    float gunAngle = 0;  // of its barrel, counter-clockwise from straight up
};

}  // namespace match3
