#pragma once

#include "engine/scene/Component.h"

namespace sdk {

// The stars of a letter lie below it, the first at the left.
class Stars : public engine::Component {
    REFLECTED(engine::Component)

    void Show(int given);
};

}  // namespace sdk
