#pragma once

#include <vector>

#include "match3/levels/files/LevelData.h"
#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

class BallonChip;
class LizardHole;
class Slot;

// Lizards on balloons come out of holes and rise by a cell after each move. One that has no cell
// above it any more flies away, and another may come for it.
class LizardMiniLogic : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)

    void Initialize(const FieldData& data) override;
    void ResetAll() override;

    int NeedCollectCount() const { return settings.lizardLevelTarget; }
    int MovesToBorn() const { return movesToBorn; }  // the next come when so many are left

    // So many at once, as far as holes are free.
    void AddLizardOnField(int count);

    // The level is lost to them: the player may buy that they come down again.
    void ForceFailLevel();
    void MoveLizardsDown(int steps);

private:
    engine::Routine Rise();
    engine::Routine ComeAndGo();
    engine::Routine Fail();

    void MovesChanged(int before, int now);
    void ScheduleBirth(int moves);
    void BearIfDue();
    int BearFrom(std::vector<LizardHole*> holes, int count);
    bool Bear(const LizardHole& hole);
    void FlyAway(BallonChip& lizard);

    LizardSettings settings;
    std::vector<engine::Ref<BallonChip>> onTop;  // before they rose
    int movesToBorn = 0;
    int bornCount = 0;                // without those that flew away
    int countAfterBirth = 0;          // on the board
    bool wasBornOnLastMoves = false;  // since the next birth was decided
};

}  // namespace match3
