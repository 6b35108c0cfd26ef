#pragma once

#include <functional>
#include <memory>
#include <string>

#include "sdk/overlay/IKorvaneIdOverlayListener.h"

namespace mainscreen {

// Opens the windows of the maker's account and tells the game afterwards who the player is:
//
//     KorvaneIdOverlayManager::ShowOverlay("SettingsWindow", callback);
//
// There is one for each opening; it lives until they have closed.
class KorvaneIdOverlayManager : public sdk::IKorvaneIdOverlayListener,
                                public std::enable_shared_from_this<KorvaneIdOverlayManager> {
public:
    using Callback = std::function<void(bool)>;  // may be null; false: they couldn't be shown

    // `source`: from where they are opened, for the reports.
    static void ShowOverlay(const std::string& source, Callback callback);

    KorvaneIdOverlayManager(std::string source, Callback callback);

    void OnOverlayClosed(bool isAccountSwitched) override;
    void OnOverlayError(const std::string& reason) override;
    void OnFacebookLoginRequired(std::shared_ptr<sdk::IFacebookTokenCallback> callback) override;
    std::string PlayerName() const override;

    // The present for registering, if the player hasn't had it yet.
    static void TryGiveKRIDGift();

private:
    void Start();
    void Open();
    void Call(bool success);
    static void KeepPark();
    void SendAnalytics(const std::string& action) const;

    static void ShowReward();
    static void NoInterenConnection();

    std::string _source;
    Callback _callback;
    std::shared_ptr<engine::Referable> _follows;  // the account, as long as they are open
    // Who the player was when they opened.
    std::int64_t _lastKorvaneId = 0;
    bool _lastKorvaneIdRegistered = false;
};

}  // namespace mainscreen
