#pragma once

#include <vector>

#include "match3/pieces/Chip.h"

namespace match3 {

class Bomb;

// Swapped with a piece it takes all of that colour. Swapped with a bomb it makes such bombs of many
// pieces. Matches and explosions do nothing to it.
class RainbowChip : public Chip {
    REFLECTED(Chip)

    float LightningBornDelay = 0.1f;  // seconds from one lightning to the next

    // Once. The id of a bomb needs that bomb.
    void Collect(int targetId, Chip* bomb) override;

    // For one that flies in from the energy bar.
    void ActiveTrail(bool active);
    void ActiveSkeleton(bool active);

    bool DoMatch(Interact::MatchInfo match) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }
    bool DoSwap(IHandlerVisitor& visitor, Side side) override;

    void WhenCreated() override;

private:
    engine::Routine CollectRoutine(int targetId);
    engine::Routine CollectBombRoutine(engine::Ref<Bomb> bomb);

    static bool CanStrike(const Chip& chip);
    void AimAt(Chip& chip);
    void SortTargets();
    engine::Routine Appear();
    void Strike(Slot& target);
    engine::Routine Gather();
    void Leave();

    void ReplaceByBomb(Slot& target, int radius, const Bomb* swapped);
    // So many of them, at random.
    static std::vector<engine::Ref<Slot>> GetRandomListFromAnother(
        std::vector<engine::Ref<Slot>> list, int size);

    static void BreakSteel(Slot& slot);

    engine::Ref<Slot> cell;                   // where it lay
    std::vector<engine::Ref<Slot>> slotList;  // what it strikes, in this order
    std::vector<HeldLocks> matchChips;        // no match takes them meanwhile
};

}  // namespace match3
