#pragma once

#include <vector>

#include "core/util/WeightedCollection.h"
#include "match3/board/ChipType.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// A chest that nothing breaks. After so many matches beside it and explosions it throws out a few
// pieces of one kind, which take the places of fruit.
class RiddleBox : public Chip {
    REFLECTED(Chip)

    // Throws std::invalid_argument when the level puts nothing into it.
    void Initialize(const CellData* cell) override;

    bool DoMatch(Interact::MatchInfo) override { return true; }
    bool DoMatchNear(int) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    struct ChipSetItem {
        ChipType kind;
        float weight;
        float Weight() const { return weight; }
    };

    // A piece on its way, and the cell that waits for it.
    struct Throw {
        engine::Ref<Chip> chip;
        engine::Ref<Slot> slot;
        HeldLocks lock;
    };

    void SpawnItem();
    engine::Routine SpawnAll();
    engine::Routine Spawn();
    std::vector<Throw> ChooseTargets(ChipType kind);
    static float Fly(Chip& chip, const Slot& slot);

    int _matchSpawn = 0;         // so many hits are in vain before each that brings something
    int _matchSpawnCounter = 0;  // and so many are left
    int _spawnsDue = 0;          // that wait for the calm board
    int _spawnItemCount = 0;
    core::WeightedCollection<ChipSetItem> _chipSet;
};

}  // namespace match3
