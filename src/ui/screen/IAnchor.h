#pragma once

#include <string>

#include "engine/scene/SceneObject.h"

namespace ui {

// A point of the screen with a name, for whatever flies there or points at it.
class IAnchor {
public:
    virtual const std::string& Id() const = 0;
    virtual void SetId(std::string id) = 0;
    virtual engine::SceneObject* Position() const = 0;
    virtual void SetPosition(engine::SceneObject* point) = 0;
    virtual void Interact() = 0;

protected:
    virtual ~IAnchor() = default;
};

}  // namespace ui
