#pragma once

#include "engine/canvas/Label.h"

namespace assets {

// Tells others where the text of an object is.
class TextInfo : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> text;
};

}  // namespace assets
