#include "sdk/account/KorvaneIdService.h"

#include "sdk/account/AnalyticsExtensions.h"
#include "sdk/overlay/OverlayController.h"

namespace sdk {

KorvaneIdService::KorvaneIdService(std::unique_ptr<IKorvaneIdFactory> factory)
    : _factory(std::move(factory)),
      userAppsService(_factory->CreateUserAppsService()),
      socialLoginFactory(_factory->CreateSocialLoginFactory()),
      analyticsService(_factory->CreateAnalyticsService()) {}

KorvaneIdService::~KorvaneIdService() = default;

// --- the start

void KorvaneIdService::Init(std::int16_t applicationId, bool isProduction,
                            std::function<void(bool)> callback) {
    if (isInitialized) {
        if (callback) {
            callback(true);
        }
        return;
    }
    server = _factory->CreateServer(applicationId);
    localStorage = _factory->CreateLocalStorage(isProduction);
    SetAccount(localStorage->GetAccount());
    GetInitServerPromise().Done([self = engine::Ref(this), callback] {
        if (callback && self) {
            callback(self->account != nullptr);
        }
    });
}

Promise<KorvaneIdService::InitAnswer> KorvaneIdService::GetInitServerPromise() {
    if (_initServerPromise) {
        return *_initServerPromise;
    }
    const Promise<InitAnswer> promise = server->Init(ShouldForceAccountRequest())->Send();
    _initServerPromise = promise;
    promise.Done([self = engine::Ref(this)](const InitAnswer& answer) {
        if (self) {
            self->OnInitAnswer(answer);
        }
    });
    return promise;
}

bool KorvaneIdService::ShouldForceAccountRequest() const {
    return !account || account->internalAccount->cacheVersion != CACHE_VERSION;
}

void KorvaneIdService::OnInitAnswer(const InitAnswer& answer) {
    if (!answer.IsError()) {
        isInitialized = true;
        UpdateAccountByInitResponseData(answer.data);
        return;
    }
    _initServerPromise = std::nullopt;
    AnalyticsExtensions::Track(answer, *analyticsService, "init", "");
    if (account) {
        isInitialized = true;
        SetAccountToAnalytics();
    }
}

void KorvaneIdService::UpdateAccountByInitResponseData(const InitResponseData& answer) {
    countryCode = answer.countryCode;
    if (answer.cached) {
        UpdateToken(answer.token);
    } else if (answer.isRegistered) {
        UpdateRegisteredAccount(answer);
    } else if (answer.followsSignOut) {
        SignOut(answer);
    } else {
        UpdateGuestAccount(answer);
    }
}

// --- what changes the account

static std::shared_ptr<InternalAccount> MakeGuest(const GuestUserResponseData& answer) {
    auto record = std::make_shared<InternalAccount>();
    record->id = answer.id;
    record->internalUserId = answer.internalUserId;
    record->token = answer.token;
    record->createTimestamp = answer.createTimestamp;
    record->loginTimestamp = answer.loginTimestamp;
    record->mediaSource = answer.mediaSource;
    record->mediaCampaign = answer.mediaCampaign;
    record->averageSessionTime = answer.averageSessionTime;
    return record;
}

void KorvaneIdService::UpdateGuestAccount(const GuestUserResponseData& answer) {
    auto record = MakeGuest(answer);
    const bool isSame = account && account->InternalUserId() == answer.internalUserId;
    record->followsSignOut = isSame && account->internalAccount->followsSignOut;
    SetAccount(std::make_shared<Account>(record, false));
    localStorage->SaveAccount(account);
}

void KorvaneIdService::SignOut(const GuestUserResponseData& answer) {
    auto record = MakeGuest(answer);
    record->followsSignOut = true;
    SetAccount(std::make_shared<Account>(record, false));
    localStorage->SaveAccount(account);
}

void KorvaneIdService::UpdateRegisteredAccount(const UserResponseData& answer) {
    if (answer.cached) {
        return;
    }
    auto record = MakeGuest(answer);
    record->isRegistered = true;
    record->email = answer.email;
    record->applications = answer.applications;
    record->links = answer.links;
    record->cacheVersion = CACHE_VERSION;
    SetAccount(std::make_shared<Account>(record, false));
    localStorage->SaveAccount(account);
}

void KorvaneIdService::SwitchAccount(const UserResponseData& answer) {
    localStorage->RemoveCodeRequest();
    UpdateRegisteredAccount(answer);
}

// The device's file keeps it until somebody follows: by the old token the server knows whether they
// have signed out, also when the game ends before it was asked.
void KorvaneIdService::RemoveAccount() {
    SetAccount(nullptr);
}

void KorvaneIdService::UpdateToken(const std::string& token) {
    if (!account) {
        return;
    }
    account->internalAccount->token = token;
    server->SetToken(token);
    localStorage->SaveAccount(account);
    SetAccountToAnalytics();
    TokenChanged();
}

void KorvaneIdService::SetAccount(AccountPtr newAccount) {
    account = std::move(newAccount);
    if (account) {
        server->SetToken(account->Token());
    }
    SetAccountToAnalytics();
    AccountChanged();
}

void KorvaneIdService::SetAccountToAnalytics() {
    if (isInitialized) {
        analyticsService->UpdateAccount(account);
    }
}

void KorvaneIdService::AddServiceToAccount(const UserServiceData& link) {
    if (account) {
        account->AddSerice(link);
        localStorage->SaveAccount(account);
    }
}

void KorvaneIdService::RemoveServiceFromAccount(const std::string& id,
                                                const std::string& serviceType) {
    if (account) {
        account->RemoveService(id, serviceType);
        localStorage->SaveAccount(account);
    }
}

void KorvaneIdService::UpdateAverageSessionTime(const SaveSessionResponseData& answer) {
    if (account && account->InternalUserId() == answer.internalUserId) {
        account->internalAccount->averageSessionTime = answer.averageSessionTime;
        localStorage->SaveAccount(account);
    }
}

// --- the windows

OverlayController& KorvaneIdService::Overlay() {
    if (!_overlay) {
        _overlay = std::make_unique<OverlayController>(*this, _factory->CreateOverlayFactory());
    }
    return *_overlay;
}

void KorvaneIdService::Show(std::shared_ptr<IKorvaneIdOverlayListener> listener,
                            ITwoStepRegistrationListener* twoStepListener) {
    if (isInitialized) {
        Overlay().Show(std::move(listener), twoStepListener);
        return;
    }
    if (listener) {
        listener->OnOverlayError("KorvaneId init required");
    }
    analyticsService->OnError(
        ErrorEvent::CreateErrorEvent("open", ErrorEventType::InitRequired, ""));
}

void KorvaneIdService::ShowFastAuth(std::shared_ptr<IInternalOverlayListener> listener,
                                    const AuthLinkToken& linkToken) {
    Overlay().ShowFastAuth(std::move(listener), linkToken);
}

void KorvaneIdService::Close() {
    if (_overlay) {
        _overlay->Close();
    }
}

}  // namespace sdk
