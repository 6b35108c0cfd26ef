#pragma once

#include <algorithm>

#include "engine/draw/PictureName.h"
#include "match3/board/Container.h"
#include "match3/pieces/Chip.h"

namespace match3 {

class CoinContent;

// Earth in one or more layers; each match beside it and each explosion takes one. A piece or coins
// may be buried in it.
class GroundComposite : public Chip, public IContainer<Chip> {
    REFLECTED(Chip)

    std::vector<engine::PictureName> layers;  // the bare ground first

    void Initialize(const CellData* cell) override;
    int HP() const { return _power; }
    int Layers() const { return std::max(_power, 0) + 1; }  // hits until something comes out

    // A buried piece.
    Chip* Content() const override;
    void Insert(Chip* chip) override;
    Chip* Extract() override;

    CoinContent* Coins() const { return _coins; }

    bool DoMatchNear(int) override { return Attack(); }
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }
    void DoFocused() override;

private:
    void Bury(const CellData& cell);
    bool Attack();
    void Destroy();
    static void UpdateBorders(const Slot& middle);

    int _power = 0;  // layers above the bare ground
    engine::Ref<CoinContent> _coins;
};

}  // namespace match3
