#pragma once

#include "engine/draw/PictureName.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// A stump in which an animal may hide. Each hit takes one of its levels; at the last one it is
// open, and whoever sits in it can be seen. The animals are HiddenAnimalAbility.
class HiddenAnimalBlockChip : public Chip {
    REFLECTED(Chip)

    std::vector<engine::PictureName> sprites;  // for each level
    engine::PictureName front;                 // of an open one, before who sits in it

    void Initialize(const CellData* cell) override;

    int Level() const { return _level; }
    int Levels() const override { return IsHide() ? _level : 0; }
    bool IsOpen() const { return _level == 1; }
    bool IsHide() const { return _level > 1; }
    bool IsAnimalInside() const;

    void Shake();  // somebody runs through it

    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    void Attack();
    void ShowLevel();
    engine::Routine Crush();

    int _level = 1;
};

// One under snow, which slides off when it opens.
class HiddenAnimalNYBlockChip : public HiddenAnimalBlockChip {
    REFLECTED(HiddenAnimalBlockChip)
};

}  // namespace match3
