#pragma once

#include "park/stalls/BusinessItem.h"

namespace park {

// All businesses of the game, in the order of the store.
class BusinessSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:BusinessSettings";

    std::string questIDToUnlockBusiness;  // from then on the player can have some
    engine::Refs<BusinessItem> businessList;
};

}  // namespace park
