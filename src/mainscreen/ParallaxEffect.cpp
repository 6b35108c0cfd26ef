#include <algorithm>

#include "core/util/Settings.h"
#include "engine/input/Gyroscope.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/Time.h"
#include "game/GameController.h"
#include "settings/GameSettings.h"

namespace mainscreen {

using engine::Gyroscope;
using engine::Vec2;
using engine::Vec3;

// Shifts a panel a little as the player tilts the device, so that it seems to lie further back.
class ParallaxEffect : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::RectTransform> _panelRectTransform;

    void WhenCreated() override;
    void WhenEnabled() override;
    void WhenDisabled() override;
    void EachStep() override;

private:
    void OnUserParallaxStatusChanged(bool on) { Gyroscope::SetOn(on); }

    settings::ParallaxInfo settings;  // as they were when it was made
    Vec3 _targetRotation;             // how far it has been tilted, from -1 to 1 about each axis
};

FIELDS(ParallaxEffect, _panelRectTransform)

static settings::ParallaxInfo& GameParallax() {
    return core::Settings::Get<settings::GameSettings>().parallaxSettings;
}

void ParallaxEffect::WhenCreated() {
    if (game::GameController::HasInstance()) {
        settings = GameParallax();
    }
}

void ParallaxEffect::WhenEnabled() {
    Gyroscope::SetOn(settings.IsParallaxEnabled() && settings.IsUserParallaxEnabled());
    GameParallax().UserParallaxStatusChanged.Add(this,
                                                 &ParallaxEffect::OnUserParallaxStatusChanged);
}

void ParallaxEffect::WhenDisabled() {
    Gyroscope::SetOn(false);
    GameParallax().UserParallaxStatusChanged.RemoveAll(this);
}

void ParallaxEffect::EachStep() {
    if (!Gyroscope::IsOn() || !_panelRectTransform) {
        return;
    }
    Vec3 turned = Gyroscope::RotationRate() * (engine::Time::Delta() * settings.rotationMultiplier);
    auto add = [](float& sum, float more) { sum = std::clamp(sum + more, -1.f, 1.f); };
    add(_targetRotation.x, turned.x);
    add(_targetRotation.y, turned.y);
    add(_targetRotation.z, turned.z);

    Vec2 shift(settings.curve.At(_targetRotation.y), settings.curve.At(_targetRotation.x));
    Vec2 place = _panelRectTransform->AnchoredPosition();
    _panelRectTransform->SetAnchoredPosition(engine::Mix(place, shift, settings.lerpCoefficient));
}

}  // namespace mainscreen
