#pragma once

#include <string>

#include "engine/base/Ref.h"
#include "engine/draw/PictureName.h"
#include "park/shop/Status.h"

namespace park {

// One look of one building.
struct BuildingSkinOption : engine::Referable {
    std::string BuildingId;
    std::string Name;  // also of the object that shows it
    int BackofficeId = 0;
    int Price = 0;   // in coins
    int Rating = 0;  // what the park gains by it
    bool Purchased = false;
    engine::PictureName UISprite;
    Status status = Status::unlocked;
    std::string placement;  // of the video that pays for it; empty: coins do
};

}  // namespace park
