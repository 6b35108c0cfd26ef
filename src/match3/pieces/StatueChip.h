#pragma once

#include "engine/draw/PictureName.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// An animal of stone. Each explosion cracks it a little more; the last one frees the animal.
class StatueChip : public Chip {
    REFLECTED(Chip)

    std::vector<engine::PictureName> stageList;  // by the hits that it still takes
    std::string soundKey;                        // of a hit,
    std::string crushEffectKey;                  // and how it looks
    std::string collectEffectKey;                // the animal, on its way to its goal

    StatueChip();

    void Initialize(const CellData* cell) override;
    int GetHP() const { return _healthPoint; }
    int Levels() const override { return _healthPoint; }

    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    static constexpr int MinHP = 0, MaxHP = 4;

    void Attack();
    void CollectAnimal();

    int _healthPoint = 0;
};

}  // namespace match3
