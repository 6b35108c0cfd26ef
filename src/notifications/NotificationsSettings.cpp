#include "notifications/NotificationsSettings.h"

#include <algorithm>

namespace notifications {

FIELDS(NotificationsSettings, disableFrom, disableTo, items)

const NotificationsItem* NotificationsSettings::GetItem(std::string_view key) const {
    const auto found = std::ranges::find_if(
        items, [key](const auto& item) { return item->notificationKey == key; });
    return found == items.end() ? nullptr : found->get();
}

}  // namespace notifications
