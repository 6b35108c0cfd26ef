#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/motion/Animator.h"
#include "engine/scene/SceneObject.h"
#include "sdk/kit/Window.h"

namespace sdk {

// The sign above the sheets. A tap on it says whose account this is.
class HeaderLogo : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> _emailTextElement;
    engine::Ref<engine::Label> _uidTextElement;

    void SetEmail(const std::string& email);
    void ResetEmail() { SetBool("Email", false); }
    void SetUid(std::int64_t uid);
    void ResetUid();
    void ToggleUid();

private:
    void SetBool(const char* parameter, bool value) const;
};

// Lies over all windows of the account: the sign, and the ways back and out.
class HeaderWindow : public Window {
    REFLECTED(Window)
    engine::Ref<engine::Button> _backButton;
    engine::Ref<engine::Button> _quitButton;
    engine::Ref<HeaderLogo> _logo;

    engine::Event<>& BackButtonClickEvent() { return _backButton->clicked; }
    engine::Event<>& QuitButtonClickEvent() { return _quitButton->clicked; }
    void ShowBackButton(bool shown) { _backButton->Object().SetActive(shown); }
    HeaderLogo& Logo() const { return *_logo; }
};

}  // namespace sdk
