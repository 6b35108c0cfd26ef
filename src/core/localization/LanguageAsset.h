#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"

namespace core {

struct LanguageData {
    REFLECTED()
    std::string key;
    std::string value;
};

// The texts of one sheet in one language. Its file, Languages/EN_Common.texts, has a line for each:
//
//     Quit.Title "Leave the level?"
class LanguageAsset : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<LanguageData> values;
};

}  // namespace core
