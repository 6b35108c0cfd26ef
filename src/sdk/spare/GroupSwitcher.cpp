/*
 * Sets two groups of objects to opposite states: Switch(true) activates the first group and
 * deactivates the second, and Switch(false) does the reverse.
 */
#include "engine/scene/SceneObject.h"

namespace sdk {

// Switches objects on and others off.
class GroupSwitcher : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<engine::SceneObject> GroupActive;
    engine::Refs<engine::SceneObject> GroupDeactive;

    void Switch(bool on) {
        SetAll(GroupActive, on);
        SetAll(GroupDeactive, !on);
    }

private:
    static void SetAll(const engine::Refs<engine::SceneObject>& group, bool on) {
        for (std::size_t i = 0; i < group.size(); ++i) {
            // An entry may be null; it is skipped and the others are still switched.
            if (engine::SceneObject* object = group[i]) {
                object->SetActive(on);
            }
        }
    }
};

FIELDS(GroupSwitcher, FIELD_AS(GroupActive, "on"), FIELD_AS(GroupDeactive, "off"))
METHODS(GroupSwitcher, Switch)

}  // namespace sdk
