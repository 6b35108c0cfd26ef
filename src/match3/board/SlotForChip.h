#pragma once

#include "engine/scene/Component.h"
#include "match3/board/Side.h"
#include "match3/moves/Solution.h"

namespace match3 {

class Chip;
class Slot;

// Holds the one piece of a cell. Nothing else ties a piece to a cell or unties it.
class SlotForChip : public engine::Component {
    REFLECTED(engine::Component)

    Slot& GetSlot() const { return *slot; }
    SlotForChip* operator[](Side side) const;  // the neighbour's; null without one

    Chip* GetChip() const { return chip; }
    // The piece leaves the cell where it was and travels here by itself. Null empties this one.
    void SetChip(Chip* chip);

    // The best match that the piece is part of; its count is 0 when there is none.
    Solution MatchAnaliz() const;

    void WhenCreated() override;
    void WhenDestroyed() override;

private:
    friend class Chip;
    void Release(Chip& leaving);

    Slot* slot = nullptr;
    engine::Ref<Chip> chip;
};

}  // namespace match3
