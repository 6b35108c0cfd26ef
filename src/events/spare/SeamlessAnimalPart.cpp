/*
 * Remembers the highest number of moves and the one it replaced. Only the highest is saved, so
 * both are equal after loading.
 */
#include "events/spare/SeamlessAnimalPart.h"

#include <utility>

namespace events {

FIELDS(SeamlessAnimalPart)

void SeamlessAnimalPart::SaveNewMovesAmount(int amount) {
    if (amount > _maxMovesCount) {
        // With 12 as the highest, 15 makes it 15 and the last one 12; a 14 after that changes
        // nothing.
        _lastMovesCount = std::exchange(_maxMovesCount, amount);
    }
}

void SeamlessAnimalPart::Load(const EventData::SEvent& record) {
    _maxMovesCount = _lastMovesCount = record.progress;
}

void SeamlessAnimalPart::Save(EventData::SEvent& record) const {
    record.progress = _maxMovesCount;
}

}  // namespace events
