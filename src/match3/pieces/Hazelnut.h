#pragma once

#include <string>
#include <vector>

#include "engine/draw/PictureName.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// A hazelnut that only explosions crack, a bit more with each.
class Hazelnut : public Chip {
    REFLECTED(Chip)

    std::vector<engine::PictureName> stageSpriteList;  // by the hits that are left

    void Initialize(const CellData* cell) override;
    int Levels() const override { return _stage > 1 ? _stage : 0; }

    bool OnMatchNear(int) override { return false; }  // nor do its covers hear of it
    bool DoMatch(Interact::MatchInfo) override { return true; }
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int) override { return false; }
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

    void WhenDestroyed() override;

private:
    void Attack();
    void ShowStage();

    int _stage = 1;
};

}  // namespace match3
