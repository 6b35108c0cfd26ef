#pragma once

#include <cstdint>
#include <string>

#include "core/graph/Node.h"
#include "core/localization/Language.h"
#include "notifications/NotificationsSource.h"

namespace notifications {

using NotificationsLocalizationPair = core::KeySheetPair;

// A reason to remind the player of the game. Each kind says when, and has a file in the folder
// kinds; which ones there are, and their words, stands in NotificationsSettings.asset.
class NotificationsItem : public core::Node {
    REFLECTED(core::Node)

    std::string notificationKey;
    NotificationsLocalizationPair title;  // who speaks
    NotificationsLocalizationPair body;   // some kinds put something into {0}
    bool isEnabled = true;
    engine::Ref<NotificationsSource> source;

    // The game is left: calls Schedule() for each moment at which the player is to be reminded. The
    // next time it is asked anew, so nobody is reminded of what they have done.
    virtual void Notify() const = 0;

protected:
    void Schedule(std::int64_t time) const { Schedule(time, body.ToString()); }
    void Schedule(std::int64_t time, const std::string& text) const;
    // Of something that ends. Where the night would put it off until afterwards, nothing is said.
    void ScheduleBefore(std::int64_t end, std::int64_t timeToEnd) const {
        ScheduleBefore(end, timeToEnd, body.ToString());
    }
    void ScheduleBefore(std::int64_t end, std::int64_t timeToEnd, const std::string& text) const;
};

}  // namespace notifications
