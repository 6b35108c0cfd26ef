#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"

namespace levelscreen {

// A booster that comes with more time.
class UIBoosterInFail : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> Label;
    engine::Ref<engine::Image> Image;
};

}  // namespace levelscreen
