#pragma once

#include <memory>
#include <string>

#include "sdk/account/Account.h"
#include "sdk/logins/FacebookToken.h"

namespace sdk {

// The game, while the windows of the account are open.
class IKorvaneIdOverlayListener {
public:
    virtual ~IKorvaneIdOverlayListener() = default;
    virtual void OnOverlayClosed(bool isAccountSwitched) = 0;
    virtual void OnOverlayError(const std::string& reason) = 0;  // they have closed because of it
    virtual void OnFacebookLoginRequired(std::shared_ptr<IFacebookTokenCallback>) {}
    virtual void OnFacebookUnlinked() {}
    virtual void OnGooglePlayGamesUnlinked() {}
    virtual std::string PlayerName() const { return ""; }
};

class IInternalOverlayListener : public IKorvaneIdOverlayListener {
public:
    virtual void OnOverlayOpen() {}
    virtual void OnSwitchAccount(const AccountPtr& /*account*/) {}
};

}  // namespace sdk
