#include "social/cups/CupSettings.h"

#include "engine/base/Format.h"

namespace social {

FIELDS(CupSettings::CupRank, requiredPoints, pack)
FIELDS(CupSettings::CupItem, id, defaultSprite, shadowSprite, tooltipTextKey, ranks)
FIELDS(CupSettings, items)

void CupSettings::WhenRead() {
    for (CupItem& cup : items) {
        if (cup.ranks.size() != MAX_RANK) {
            engine::Log::Error("The cup {0} needs {1} ranks", cup.id, MAX_RANK);
            cup.ranks.resize(MAX_RANK);
        }
    }
}

}  // namespace social
