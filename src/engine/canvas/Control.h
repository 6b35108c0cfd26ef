#pragma once

#include "engine/scene/Component.h"

namespace engine {

// Something that a person operates. It is locked by itself, or by a CanvasGroup above it.
class Control : public Component {
    REFLECTED(Component)

    bool interactable = true;

    bool CanBeUsed() const;
};

}  // namespace engine
