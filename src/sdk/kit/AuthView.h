#pragma once

#include "engine/scene/SceneObject.h"
#include "sdk/kit/ButtonView.h"
#include "sdk/overlay/AuthController.h"

namespace sdk {

// The button of a service that one can sign in with.
class AuthButtonView : public ButtonView {
    REFLECTED(ButtonView)
    std::string _serviceType;
};

// A row of them.
class AuthView : public engine::Component, public IAuthView {
    REFLECTED(engine::Component)

    engine::Event<std::string>& ConnectViaServiceButtonClickEvent() override { return _clicked; }
    void UpdateVisibility(bool visible) override { Object().SetActive(visible); }
    void UpdateServiceButtonVisibility(const std::vector<std::string>& serviceTypes) override;
    void StartServiceAuthLoading(const std::string& serviceType) override;
    void FinishServiceAuthLoading(const std::string& serviceType) override;

    void WhenCreated() override;

private:
    std::vector<AuthButtonView*> Buttons() const;
    AuthButtonView* Find(const std::string& serviceType) const;
    void EnableButtons(bool enabled);

    engine::Event<std::string> _clicked;
};

}  // namespace sdk
