#include "sdk/overlay/SwitchAccountOperation.h"

#include "sdk/overlay/OverlayController.h"

namespace sdk {

SwitchAccountOperation::SwitchAccountOperation(OverlayController& overlay,
                                               const UserResponseData& answer)
    : SwitchAccountOperation(overlay, answer,
                             [](OverlayController& controller, const UserResponseData& data) {
                                 controller.SwitchAccount(data);
                             }) {}

SignOutOperation::SignOutOperation(OverlayController& overlay, const UserResponseData& answer)
    : SwitchAccountOperation(overlay, answer,
                             [](OverlayController& controller, const UserResponseData& data) {
                                 controller.SignOut(data);
                             }) {}

SwitchAccountOperation::SwitchAccountOperation(OverlayController& overlay,
                                               const UserResponseData& answer,
                                               const Complete& complete) {
    // Awaits SyncAccountWindowState: with IsTwoStepRegistrationEnabled() the game's progress under
    // the answer's token comes first (CreateCustomUserProgressRequest), then that window asks the
    // player, and an answer that has only a continueToken goes through Server().Continue().
    LoadingPromise.Resolve();
    complete(overlay, answer);
    ApprovePromise.Resolve();
}

}  // namespace sdk
