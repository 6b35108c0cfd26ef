#pragma once

#include <memory>
#include <vector>

#include "engine/data/DataAsset.h"
#include "statistics/steps/KitStep.h"

namespace statistics {

// A step that the friends' network hears of. The kinds stand in FacebookEvent.cpp.
class FacebookEvent : public KitStep {
    REFLECTED(KitStep)
};

class FacebookEventSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "FacebookEventSettings";

    std::vector<std::unique_ptr<FacebookEvent>> events;
};

}  // namespace statistics
