#pragma once

#include <string>

#include "match3/board/ChipType.h"
#include "match3/board/Container.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// A box that stands in its cell until it is broken, level by level. The piece that was in the cell
// is inside and comes out then.
class BoxChip : public Chip, public IContainer<Chip> {
    REFLECTED(Chip)

    int Power() const { return _power; }
    void SetPower(int strength);  // from 1 to MaxPower
    virtual int MaxPower() const = 0;

    // A new one takes the cell, and the cell's piece goes inside.
    static void Place(std::string_view name, Slot& slot, const CellData& cell);

    Chip* Content() const override;
    void Insert(Chip* chip) override;
    Chip* Extract() override;

    bool IsBlock() const override { return true; }
    void DestroyChip(Notify) override { Object().Destroy(); }
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

protected:
    virtual void SetSkin(int index) = 0;
    // The goal that a broken one counts for, and what flies there.
    struct Goal {
        ChipType id;
        std::string flight;
    };
    virtual Goal GetGoal() const = 0;

private:
    void Attack();
    void SpawnContent();

    int _power = 1;
};

}  // namespace match3
