#pragma once

#include <string>

namespace analytics {

// An animal has learned something.
struct DTOTraining {
    std::string trainingId;
    std::string actionId;
};

}  // namespace analytics
