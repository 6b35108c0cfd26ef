/*
 * Registers the texts that go with shared things and finds an item by its id.
 */
#include "sharing/SharingSettings.h"

#include "engine/base/FindIn.h"

namespace sharing {

FIELDS(SharingItem, id, title, subject, body, imagePath)
FIELDS(SharingSettings, items)

const SharingItem* SharingSettings::GetItem(const std::string& id) const {
    return engine::FindIn(items, id, &SharingItem::id);
}

}  // namespace sharing
