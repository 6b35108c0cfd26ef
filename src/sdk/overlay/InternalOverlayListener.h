#pragma once

#include "sdk/account/IKorvaneIdAnalytics.h"
#include "sdk/overlay/IKorvaneIdOverlayListener.h"

namespace sdk {

// Between the windows and the game, which may be null: while they are open, it isn't sure whose the
// SDK's events are.
class InternalOverlayListener : public IInternalOverlayListener {
public:
    InternalOverlayListener(std::shared_ptr<IKorvaneIdOverlayListener> listener,
                            IKorvaneIdAnalytics& analytics)
        : _korvaneIdOverlayListener(std::move(listener)), _analyticsSerivce(analytics) {}

    void OnOverlayOpen() override { _analyticsSerivce.OnOperationStart(); }
    void OnOverlayClosed(bool isAccountSwitched) override;
    void OnOverlayError(const std::string& reason) override;
    void OnFacebookLoginRequired(std::shared_ptr<IFacebookTokenCallback> callback) override;
    void OnFacebookUnlinked() override;
    void OnGooglePlayGamesUnlinked() override;
    std::string PlayerName() const override;

private:
    std::shared_ptr<IKorvaneIdOverlayListener> _korvaneIdOverlayListener;
    IKorvaneIdAnalytics& _analyticsSerivce;
};

}  // namespace sdk
