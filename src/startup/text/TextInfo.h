#pragma once

#include "engine/canvas/Label.h"

namespace startup {

// Tells others where the text of an object is.
class TextInfo : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> text;
};

}  // namespace startup
