#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "core/types/BaseData.h"

namespace game {

// When the player last watched a video, at each place. The manager writes into it directly.
class AdvertisementData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct SAdvertisement {
        REFLECTED()
        std::string placement;
        std::int64_t time = 0;
    };

    bool showAskPopup = false;  // who is asked before a video begins
    std::vector<SAdvertisement> advertisements;
    bool s = true;  // the videos' server thinks much of this player

    std::int64_t SecondsSince(const std::string& placement);  // since 1970, when there was none
    void SetTime(const std::string& placement, std::int64_t time);

    void Update() override {}
    void Apply() override {}
};

}  // namespace game
