#pragma once

#include <functional>
#include <memory>
#include <string>

#include "sdk/account/KorvaneIdService.h"

namespace sdk {

// The maker's account, as the game asks for it.
struct KorvaneId {
    using ResultCallback = std::function<void(const KorvaneIdResult&)>;  // may be null

    static KorvaneIdService& Service();
    static void OverrideService(std::unique_ptr<KorvaneIdService> service);

    static AccountPtr CurrentAccount() { return Service().GetAccount(); }  // null: nobody yet
    static std::string CountryCode() { return Service().CountryCode(); }

    static void Init(std::function<void(bool)> callback);

    // The windows in which players sign in and out.
    static void Show(std::shared_ptr<IKorvaneIdOverlayListener> listener,
                     ITwoStepRegistrationListener* twoStepListener = nullptr) {
        Service().Show(std::move(listener), twoStepListener);
    }
    static void Close() { Service().Close(); }

    // Without windows, for a game that holds a token already.
    static void RestoreAccount(const std::string& sharedToken, const ResultCallback& callback);
    static void FastFacebookAuth(const std::string& facebookToken, const ResultCallback& callback);
    static void LinkFacebook(const std::string& facebookToken, const ResultCallback& callback);
    static void LinkGooglePlay(const std::string& authCode, const ResultCallback& callback);
};

}  // namespace sdk
