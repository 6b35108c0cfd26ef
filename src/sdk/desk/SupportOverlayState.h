#pragma once

#include "sdk/desk/SupportOverlayController.h"
#include "sdk/overlay/ScreenState.h"

namespace sdk {

// A screen of the support desk. The back key and the button in the corner are its own.
class SupportOverlayState : public ScreenState<SupportOverlayController> {
public:
    using Previous = std::shared_ptr<SupportOverlayState>;

    explicit SupportOverlayState(Previous previousState = nullptr)
        : _previousState(std::move(previousState)) {}

    // To which the player goes back. Null: the desk closes then.
    const Previous& PreviousState() const { return _previousState; }

    void OnEnterState(SupportOverlayController& controller) override;

protected:
    SupportOverlayController& Controller() const { return *_overlayController; }
    const ISupportServer& Server() const { return Controller().Server(); }
    // For the next screen, which leads back here.
    Previous This() { return std::static_pointer_cast<SupportOverlayState>(shared_from_this()); }

    virtual void OnBackButtonClick();
    void OnQuitButtonClick() { Controller().Close(); }

private:
    Previous _previousState;
};

}  // namespace sdk
