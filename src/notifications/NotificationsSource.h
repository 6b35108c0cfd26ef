#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/data/DataAsset.h"

namespace notifications {

// How a reminder looks on a phone. The texts name resources of its notes.
class NotificationsSource : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    std::string titleColorKey = "title_color";
    std::string bodyColorKey = "body_color";
    std::string smallIcon = "small_icon";
    std::string largeIcon = "big_icon";
    std::string background;
    std::string channelId;
    std::string channelName;
    bool useCustomLayout = true;
    std::string ticker;
    int defaults = 0;
    bool autoCancel = false;
    std::string sound;
    std::vector<std::int64_t> vibratePattern;
    std::int64_t when = 0;
    bool isRepeating = false;
    std::int64_t interval = 0;
    int number = 0;
    bool alertOnce = false;
    std::string group;
    std::string sortKey;
    std::string additionalData;
};

}  // namespace notifications
