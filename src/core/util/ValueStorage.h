#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"

namespace core {

// A variable of the stories: its key and its value.
struct IntValue {
    REFLECTED()
    std::string k;
    int v = 0;
};
struct StringValue {
    REFLECTED()
    std::string k;
    std::string v;
};

// With a name for people.
struct IntAliasValue : IntValue {
    REFLECTED(IntValue)
    std::string a;
};
struct StringAliasValue : StringValue {
    REFLECTED(StringValue)
    std::string a;
};

// Which variables there are, and how they begin.
class ValueStorage : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<IntAliasValue> intValues;
    std::vector<StringAliasValue> stringValues;
};

}  // namespace core
