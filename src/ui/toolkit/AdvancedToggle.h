#pragma once

#include "engine/canvas/Label.h"
#include "engine/canvas/Toggle.h"

namespace ui {

// A toggle with one text for each of its states, which data can change as it is locked.
class AdvancedToggle : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Toggle> toggle;         // that on the same object unless told
    engine::Ref<engine::Label> backgroundText;  // seen while it is off
    engine::Ref<engine::Label> checkmarkText;   // seen while it is on
    engine::Event<> _onInteractOn;
    engine::Event<> _onInteractOff;

    void SetInreractable(bool interactable);

    void WhenRead() override;
};

}  // namespace ui
