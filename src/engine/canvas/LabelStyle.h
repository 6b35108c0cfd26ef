#pragma once

#include "engine/data/DataAsset.h"
#include "engine/text/TextStyle.h"

namespace engine {

// Letters that have a name: the files styles/NAME.asset. Those that lie on a picture are called
// like it: button-green, ribbon-blue.
class LabelStyle : public DataAsset, public TextStyle {
    REFLECTED(DataAsset)
};

using StyleName = Name<LabelStyle>;
Meaning FindNamed(LabelStyle*, std::string_view name, std::string_view saidBy);

}  // namespace engine
