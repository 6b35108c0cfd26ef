#pragma once

#include <functional>

#include "engine/scene/Component.h"

namespace ui {

// Calls something at once and then again and again: for texts that show a time.
class UIUpdater : public engine::Component {
    REFLECTED(engine::Component)

    void StartUpdater(std::function<void()> updateAction, float delay);  // seconds of game time
    void StopUpdater();

    void EachStep() override;

private:
    std::function<void()> _updateAction;
    float _startDelay = 0;
    float _delay = 0;  // what is left until the next call
};

}  // namespace ui
