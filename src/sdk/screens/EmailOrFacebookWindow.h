/*
 * Offers an e-mail button next to a view of services, and leaves every decision to the state that
 * listens to it.
 */
#pragma once

#include "sdk/kit/AuthView.h"
#include "sdk/kit/Window.h"

namespace sdk {

// By e-mail, or by a service?
class EmailOrFacebookWindow : public Window {
    REFLECTED(Window)
    engine::Ref<engine::Button> _connectViaEmailButton;
    engine::Ref<AuthView> _authView;

    engine::Event<>& ConnectViaEmailButtonClickEvent() { return _connectViaEmailButton->clicked; }
    // Affects the e-mail button only; the services in _authView are left as they are.
    void EnableButtons(bool enabled) { _connectViaEmailButton->interactable = enabled; }
    IAuthView& GetAuthView() const { return *_authView; }
};

}  // namespace sdk
