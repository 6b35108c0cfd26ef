#include "sdk/account/KorvaneId.h"

#include "engine/base/BeginAnew.h"
#include "sdk/account/FastAuth.h"
#include "sdk/account/LinkService.h"
#include "sdk/account/RestoreAccount.h"
#include "sdk/core/KorvaneSettings.h"
#include "sdk/overlay/OverlayController.h"

namespace sdk {

static std::unique_ptr<KorvaneIdService>& TheService() {
    static std::unique_ptr<KorvaneIdService> service;
    return service;
}

static const engine::BeginAnew serviceOfAccounts([] { TheService() = nullptr; });

KorvaneIdService& KorvaneId::Service() {
    if (!TheService()) {
        TheService() = std::make_unique<KorvaneIdService>(std::make_unique<KorvaneIdFactory>());
    }
    return *TheService();
}

void KorvaneId::OverrideService(std::unique_ptr<KorvaneIdService> service) {
    TheService() = std::move(service);
}

void KorvaneId::Init(std::function<void(bool)> callback) {
    const KorvaneSettings& settings = KorvaneSettings::Instance();
    Service().Init(settings.applicationId, settings.isProduction, std::move(callback));
}

static void Tell(const Promise<KorvaneIdResult>& promise,
                 const KorvaneId::ResultCallback& callback) {
    if (callback) {
        promise.Done(callback);
    }
}

void KorvaneId::RestoreAccount(const std::string& sharedToken, const ResultCallback& callback) {
    Tell(RestoreAccountPromise(Service(), sharedToken), callback);
}

void KorvaneId::FastFacebookAuth(const std::string& facebookToken, const ResultCallback& callback) {
    Tell(FastFacebookAuthPromise(Service(), facebookToken), callback);
}

void KorvaneId::LinkFacebook(const std::string& facebookToken, const ResultCallback& callback) {
    Tell(LinkFacebookPromise(Service(), facebookToken), callback);
}

void KorvaneId::LinkGooglePlay(const std::string& authCode, const ResultCallback& callback) {
    Tell(LinkGooglePlayPromise(Service(), authCode), callback);
}

}  // namespace sdk
