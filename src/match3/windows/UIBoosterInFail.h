#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"

namespace match3 {

// A booster that comes with more time.
class UIBoosterInFail : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> Label;
    engine::Ref<engine::Image> Image;
};

}  // namespace match3
