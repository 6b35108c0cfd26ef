#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "sdk/kit/Window.h"

namespace sdk {

// Lies above a screen of the desk: the way back, and where one is.
class BaseSupportHeaderWindow : public Window {
    REFLECTED(Window)
    engine::Ref<engine::Button> _backButton;
    engine::Ref<engine::Label> _title;

    engine::Event<>& BackButtonClickEvent() { return _backButton->clicked; }
    void SetTitle(const std::string& title) { _title->SetText(title); }
};

}  // namespace sdk
