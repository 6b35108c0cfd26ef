#pragma once

#include "notifications/NotificationsItem.h"

namespace notifications {

class NotificationsSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:Notifications/NotificationsSettings";

    // Nobody is woken between these hours of the player's own clock.
    int disableFrom = 22;
    int disableTo = 9;
    std::vector<std::unique_ptr<NotificationsItem>> items;

    std::size_t Count() const { return items.size(); }
    const NotificationsItem* GetItem(std::string_view key) const;  // null: there is none
};

}  // namespace notifications
