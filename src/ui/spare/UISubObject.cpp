/*
 * Switching this component on or off is passed on to the listed objects, and ForceUpdate does it
 * again from the state that its own object has now.
 */
#include <vector>

#include "engine/scene/SceneObject.h"

namespace ui {

// Shows and hides other objects together with its own.
class UISubObject : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<engine::SceneObject> objects;

    void WhenEnabled() override { Activate(true); }
    void WhenDisabled() override { Activate(false); }
    void ForceUpdate() { Activate(Object().IsOn()); }

    void Activate(bool active) {
        for (engine::SceneObject* object : objects) {
            // An entry without an object is skipped.
            if (object) {
                object->SetActive(active);
            }
        }
    }
};

FIELDS(UISubObject, objects)
METHODS(UISubObject, ForceUpdate, Activate)

}  // namespace ui
