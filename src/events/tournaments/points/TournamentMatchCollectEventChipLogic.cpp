#include "events/parts/CollectItemInfo.h"
#include "events/tournaments/points/TournamentPointsPart.h"

namespace events {

// A point for each piece of some kinds. An EventChipsPart beside it, or a ChangeChipPart, brings
// them to the board.
class TournamentMatchCollectEventChipLogic : public TournamentPointsPart,
                                             public match3::IJellyEventHandler {
    REFLECTED(TournamentPointsPart)

    std::vector<CollectItemInfo> m_CollectItems;
    float flyOffset = 1;  // how far it rises

    void OnChipDestroy(match3::Slot* cell) override {
        if (CollectItemInfo::Collects(m_CollectItems, cell, flyOffset)) {
            Count(1, cell);
        }
    }
};

FIELDS(TournamentMatchCollectEventChipLogic, m_CollectItems, flyOffset)

}  // namespace events
