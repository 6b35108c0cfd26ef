#pragma once

#include <string>
#include <vector>

#include "statistics/attribution/AttributionKit.h"
#include "statistics/steps/KitStep.h"

namespace statistics {

// A step that the attribution kit hears of. The kinds stand in AttributionEventKinds.cpp.
class AttributionEvent : public KitStep {
    REFLECTED(KitStep)

    struct Parameter {
        REFLECTED()
        std::string name;
        std::string value;
    };
    std::vector<Parameter> eventParameters;

    virtual AttributionKit::Parameters EventParameters(const Moment& now) const;
};

}  // namespace statistics
