#pragma once

#include <string>

#include "engine/data/Fields.h"

namespace net {

// Data of a request: sent as the JSON of its told fields.
class JSONUtilityData {
public:
    virtual ~JSONUtilityData() = default;
    virtual const engine::Type& GetType() const = 0;  // REFLECTED() has it
    virtual std::string ToString() const;
};

}  // namespace net
