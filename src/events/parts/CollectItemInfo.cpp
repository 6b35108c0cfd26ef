#include "events/parts/CollectItemInfo.h"

#include "engine/base/FindIn.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/CollectEventChip.h"

namespace events {

FIELDS(CollectItemInfo, id, flyObject)

static int EventIdOf(const match3::Chip& chip) {
    const auto* own = dynamic_cast<const match3::CollectEventChip*>(&chip);
    return own ? own->chipEventId : chip.id;
}

bool CollectItemInfo::Collects(const std::vector<CollectItemInfo>& items, const match3::Slot* cell,
                               float flyOffset) {
    const match3::Chip* chip =
        cell && match3::SessionAssistant::IsPlaying() ? cell->GetChip() : nullptr;
    const auto* item =
        chip ? engine::FindIn(items, EventIdOf(*chip), &CollectItemInfo::id) : nullptr;
    if (item) {
        const engine::Vec3 place = cell->Object().WorldPosition();
        match3::Show::Fly(item->flyObject, place, place + engine::Vec3{0, flyOffset, 0}, 1);
    }
    return item;
}

}  // namespace events
