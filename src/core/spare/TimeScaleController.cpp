/*
 * Passes a slider's value on to the engine's time scale. The controller listens to the slider only
 * while it is switched on. The variant with options recolours its pictures after each change; the
 * slider is bound to the base's SetTimeScale, but as that is virtual, the override runs.
 */
#include "engine/canvas/Image.h"
#include "engine/canvas/Slider.h"
#include "engine/scene/Time.h"

namespace core {

// Makes the game's time run as fast as a slider says.
class TimeScaleController : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Slider> timeScaleSlider;  // may be missing

    virtual void SetTimeScale(float scale) { engine::Time::SetScale(scale); }

    void SetDefaultTimeScale() {
        SetTimeScale(1);
        if (timeScaleSlider) {
            // Brings the slider in line with the speed just set.
            timeScaleSlider->SetValue(1);
        }
    }

    void WhenEnabled() override {
        if (timeScaleSlider) {
            timeScaleSlider->changed.Add(this, &TimeScaleController::SetTimeScale);
        }
    }
    void WhenDisabled() override {
        if (timeScaleSlider) {
            // Undoes the Add of WhenEnabled, so that switching off and on again doesn't leave two
            // calls for each change.
            timeScaleSlider->changed.RemoveAll(this);
        }
    }
};

// With a picture for each speed, of which the one in force stands out.
class TimeScaleControllerWithOptions : public TimeScaleController {
    REFLECTED(TimeScaleController)

    struct Option {
        REFLECTED()
        float value = 1;
        engine::Ref<engine::Image> image;
    };

    engine::Colour selectedColor;
    std::vector<Option> options;

    void SetTimeScale(float scale) override {
        TimeScaleController::SetTimeScale(scale);
        ColourOptions();
    }
    void WhenEnabled() override {
        TimeScaleController::WhenEnabled();
        // The scale may have changed while this was off.
        ColourOptions();
    }

private:
    void ColourOptions() {
        for (Option& option : options) {
            // Compared exactly: with options 1 and 2, a scale of 1.5 marks neither. Reading the
            // scale back from the engine means it must be set before the colours are.
            bool selected = option.value == engine::Time::Scale();
            option.image->colour = selected ? selectedColor : engine::Colour();
        }
    }
};

FIELDS(TimeScaleController, timeScaleSlider)
METHODS(TimeScaleController, SetTimeScale, SetDefaultTimeScale)
FIELDS(TimeScaleControllerWithOptions::Option, value, image)
FIELDS(TimeScaleControllerWithOptions, selectedColor, options)

}  // namespace core
