#include <algorithm>
#include <cmath>

#include "engine/motion/Tween.h"
#include "ui/widgets/UIProgress.h"

namespace events {

// A number on wheels, as on a counter that clicks: each is a strip with the digits from 0 to 9 and
// 0 again, one below the other, which moves behind its window.
class UIWheelCounter : public ui::UIProgress {
    REFLECTED(ui::UIProgress)

    engine::Refs<engine::SceneObject> wheels;  // the highest digit first; 0 in view
    float height = 124;                        // of a digit
    float delay = 0.6f;
    float duration = 0.5f;
    engine::Refs<engine::SceneObject> atRest;
    engine::Refs<engine::SceneObject> whileItRolls;

    void WhenCreated() override {
        for (engine::SceneObject* wheel : wheels) {
            top.push_back(wheel->Position().y);
        }
    }

    void SetData(int, int needValue, int oldValue, bool needAnimation, bool) override {
        Show(static_cast<float>(needAnimation ? oldValue : needValue));
        if (needAnimation) {
            engine::Tween::Value(this, static_cast<float>(oldValue), static_cast<float>(needValue),
                                 duration, [this](float now) { Show(now); })
                .SetDelay(delay)
                .SetEase(engine::Ease::InOutSine);
        }
    }

private:
    // A wheel only turns while the one behind it goes from 9 to 0.
    void Show(float value) {
        float turned = value;
        for (std::size_t i = wheels.size(); i-- > 0;) {
            engine::Vec3 place = wheels[i]->Position();
            place.y = top[i] + std::fmod(turned, 10.f) * height;
            wheels[i]->SetPosition(place);
            const float whole = std::floor(turned / 10);
            turned = whole + std::max(std::fmod(turned, 10.f) - 9, 0.f);
        }
        const bool rolls = value != std::floor(value);
        Switch(atRest, !rolls);
        Switch(whileItRolls, rolls);
    }
    static void Switch(const engine::Refs<engine::SceneObject>& objects, bool isOn) {
        for (engine::SceneObject* object : objects) {
            object->SetActive(isOn);
        }
    }

    std::vector<float> top;
};

FIELDS(UIWheelCounter, wheels, height, delay, duration, atRest, whileItRolls)

}  // namespace events
