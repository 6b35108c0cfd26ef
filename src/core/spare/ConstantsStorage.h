#pragma once

#include <string>
#include <vector>

#include "core/util/KeyPair.h"
#include "engine/data/DataAsset.h"

namespace core {

// Named values in a file of their own.
class ConstantsStorage : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<KeyPair<std::string, int>> intValues;
    std::vector<KeyPair<std::string, float>> floatValues;
    std::vector<KeyPair<std::string, std::string>> stringValues;
};

}  // namespace core
