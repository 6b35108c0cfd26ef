#pragma once

#include "engine/scene/Component.h"

namespace engine {

// Cuts off what lies below it and outside of its rectangle.
class ClipArea : public Component {
    REFLECTED(Component)
    void WhenCreated() override;
};

}  // namespace engine
