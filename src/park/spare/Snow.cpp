#include "engine/base/Preferences.h"
#include "engine/draw/Camera.h"
#include "engine/scene/SceneObject.h"
#include "ui/spare/ParticleTrigger.h"

// Snow falls before the park's camera, in particles that a ParticleTrigger on it switches.

namespace park {

static ui::ParticleTrigger* Snow() {
    engine::Camera* camera = engine::Camera::Main();
    return camera ? camera->Object().Get<ui::ParticleTrigger>() : nullptr;
}

// It snows as long as this building stands.
class SnowBuilding : public engine::Component {
    REFLECTED(engine::Component)

    void WhenEnabled() override { Switch(true); }
    void WhenDisabled() override { Switch(false); }

private:
    static void Switch(bool on) {
        if (ui::ParticleTrigger* trigger = Snow()) {
            trigger->SetTrigger(on);
        }
    }
};

// The player's own switch, which this device remembers.
class UISnowTrigger : public engine::Component {
    REFLECTED(engine::Component)
    static constexpr const char* Remembered = "nysnow";

    bool setOnEnable = false;  // as it was left

    void WhenEnabled() override {
        trigger = Snow();
        if (trigger && setOnEnable && engine::Preferences::Has(Remembered)) {
            trigger->SetTrigger(engine::Preferences::GetWhole(Remembered) == 1);
        }
    }

    void OnPress(bool state) {
        if (trigger) {
            trigger->SetTrigger(state);
            engine::Preferences::SetWhole(Remembered, state ? 1 : 0);
        }
    }
    void Toggle() {
        if (trigger) {
            trigger->Trigger();
        }
    }

private:
    engine::Ref<ui::ParticleTrigger> trigger;
};

FIELDS(SnowBuilding)
FIELDS(UISnowTrigger, setOnEnable)
METHODS(UISnowTrigger, OnPress, Toggle)

}  // namespace park
