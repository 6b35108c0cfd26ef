#pragma once

#include <functional>
#include <string>

#include "sdk/account/AccountAnswers.h"
#include "sdk/core/CustomUserProgress.h"
#include "sdk/requests/Promise.h"

namespace sdk {

class OverlayController;

// Makes the account of an answer the player's, which is how every way to sign in ends. Where the
// game wants the player to see first what they change to, it asks them. Without that it is all over
// when this is made.
class SwitchAccountOperation {
public:
    SwitchAccountOperation(OverlayController& overlay, const UserResponseData& answer);

    Promise<> LoadingPromise;  // before each of the others
    Promise<> ErrorPromise;
    Promise<> ApprovePromise;  // it is done
    Promise<> RejectPromise;

protected:
    using CompleteSwitch = std::function<void(OverlayController&, const UserResponseData&)>;
    SwitchAccountOperation(OverlayController& overlay, const UserResponseData& answer,
                           CompleteSwitch completeSwitch);

private:
    void AskForProgress() const;
    void OnProgress(const CustomUserProgressResponse& response) const;
    void AskPlayer(const CustomUserProgress& progress) const;
    void OnApproved() const;
    void Complete(const UserResponseData& user) const;

    OverlayController* _overlayController;
    UserResponseData _userResponseData;
    CompleteSwitch _completeSwitch;
};

// The same with the guest's account that follows on signing out.
class SignOutOperation : public SwitchAccountOperation {
public:
    SignOutOperation(OverlayController& overlay, const UserResponseData& answer);
};

}  // namespace sdk
