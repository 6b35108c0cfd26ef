#pragma once

#include "engine/draw/PictureName.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// A wrapped box with a toy in it, or without one. Every hit takes off one wrapping; the last one
// takes the toy out.
class ToyBox : public Chip {
    REFLECTED(Chip)

    std::vector<engine::PictureName> boxLevelSprites;  // by the hits that it still takes
    std::vector<std::string> crushEffects;             // the same
    std::string collectEffect;                         // the toy, on its way to its goal

    void Initialize(const CellData* cell) override;
    int PowerLevel() const { return _powerLevel; }
    int Levels() const override { return _powerLevel + 1; }

    bool DoMatchNear(int) override { return Attack(); }
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    static constexpr int HighestLevel = 2;

    bool Attack();  // false when it is open already
    void AttackBox();
    engine::Routine DestroyRoutine();
    void ShowLevel();

    bool _toyInside = false;
    int _powerLevel = 0;  // hits that it takes before the last one
};

}  // namespace match3
