#pragma once

#include <string>

#include "match3/covers/PathAbility.h"
#include "match3/events/Handlers.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// An animal that follows its road to the mark at its end, as far as the cells are empty. It walks
// as soon as a hit has cleared the way, before other pieces fall into it, and looks once more after
// each move.
class WalkingAnimal : public Chip,
                      public IJellyEventHandler,
                      public IBlockDestroyEventHandler,
                      public IColorBottleDestroyHandler,
                      public IDragonEventHandler {
    REFLECTED(Chip)

    float moveSpeed = 5;                // units of the world in a second,
    float moveSpeedMultiplier = 0.4f;   // times this
    std::string steps = "Animal_Walk";  // what is heard of it, by BoardSounds.asset
    std::string voice = "Animal_Voice";

    // It turns that way. A direction without a length changes nothing.
    void SetLookDirection(engine::Vec2 direction);
    engine::Vec2 LookDirection() const { return _lookDirection; }
    void Meow();
    // Its next cell on the road, whatever lies there; null at the end.
    Slot* SlotAhead() const;
    float WayMade() const;  // so much of its road lies behind it

    void OnChipDestroy(Slot* slot) override { WayHasChanged(slot); }
    void OnBlockDestroy(Slot* slot) override { WayHasChanged(slot); }
    void OnBottleDestroy(Slot* slot) override { WayHasChanged(slot); }
    void OnDragonTarget(Slot* slot) override { dragonTarget = slot; }

    void WhenCreated() override;
    void WhenStarted() override { LookAhead(); }
    void HideChip() override {}                      // nothing takes its place
    bool EachBoardStep() override { return false; }  // it neither falls nor trembles
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

protected:
    virtual const PathAbility* RoadOn(const Slot& slot) const = 0;
    virtual RoadTargetAbility* TargetOn(const Slot& slot) const = 0;
    virtual void HasMovedTo(Slot& /*slot*/) {}

private:
    void MovesChanged(int before, int now);
    void WayHasChanged(const Slot* slot);
    bool IsOpen(const Slot& slot) const;
    Slot* NextSlot() const;
    bool ReachHome();
    engine::Routine Walk();
    engine::Routine MoveTo(engine::Ref<Slot> target);
    void LookAhead();

    int stepsMade = 0;
    engine::Vec2 _lookDirection;
    engine::Ref<Slot> dragonTarget;  // as good as empty
    engine::RoutineHandle walk;
};

class Panther : public WalkingAnimal {
    REFLECTED(WalkingAnimal)

    int minFieldOffset = 2;  // columns that stay behind it where the board follows it

protected:
    const PathAbility* RoadOn(const Slot& slot) const override;
    RoadTargetAbility* TargetOn(const Slot& slot) const override;
    void HasMovedTo(Slot& slot) override;
};

class Kangaroo : public WalkingAnimal {
    REFLECTED(WalkingAnimal)

protected:
    const PathAbility* RoadOn(const Slot& slot) const override;
    RoadTargetAbility* TargetOn(const Slot& slot) const override;
};

}  // namespace match3
