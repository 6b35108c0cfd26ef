#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "engine/base/Event.h"
#include "sdk/account/AuthLinkToken.h"
#include "sdk/account/KorvaneIdFactory.h"
#include "sdk/account/KorvaneIdResult.h"

namespace sdk {

class IInternalOverlayListener;
class IKorvaneIdOverlayListener;
class ITwoStepRegistrationListener;
class OverlayController;

// Who the player is. Each device has an account, a guest's at first. The server makes it; the
// device remembers it, so that the next start needs no connection.
class KorvaneIdService : public engine::Referable {
public:
    static constexpr int CACHE_VERSION = 4;  // of a registered account that the server told whole

    explicit KorvaneIdService(std::unique_ptr<IKorvaneIdFactory> factory);
    ~KorvaneIdService();

    // `callback` hears whether there is an account, and may be null. Without a connection the one
    // of last time will do; the very first start then has none, and may be tried again.
    void Init(std::int16_t applicationId, bool isProduction, std::function<void(bool)> callback);
    bool IsInitialized() const { return isInitialized; }

    using InitAnswer = ServerResponse<InitResponseData>;
    // What the server says of the account; asks again when it failed the last time.
    Promise<InitAnswer> GetInitServerPromise();
    bool ShouldForceAccountRequest() const;  // the device doesn't know all of it

    const AccountPtr& GetAccount() const { return account; }  // null: nobody yet
    const std::string& CountryCode() const { return countryCode; }
    engine::Event<> AccountChanged;
    engine::Event<> TokenChanged;  // ... and nothing else

    // --- the windows

    void Show(std::shared_ptr<IKorvaneIdOverlayListener> listener,
              ITwoStepRegistrationListener* twoStepListener = nullptr);
    void ShowFastAuth(std::shared_ptr<IInternalOverlayListener> listener,
                      const AuthLinkToken& linkToken);
    void Close();
    OverlayController& Overlay();

    // --- what changes the account

    void SwitchAccount(const UserResponseData& answer);
    void SignOut(const GuestUserResponseData& answer);
    void UpdateGuestAccount(const GuestUserResponseData& answer);
    void UpdateRegisteredAccount(const UserResponseData& answer);
    void RemoveAccount();  // its token is worth nothing any more
    void UpdateToken(const std::string& token);
    void AddServiceToAccount(const UserServiceData& link);
    void RemoveServiceFromAccount(const std::string& id, const std::string& serviceType);
    void UpdateAverageSessionTime(const SaveSessionResponseData& answer);

    // --- its parts; the first two only after Init

    KorvaneIdServer& Server() const { return *server; }
    KorvaneIdLocalStorage& LocalStorage() const { return *localStorage; }
    IKorvaneIdAnalytics& Analytics() const { return *analyticsService; }
    IUserAppsService& UserApps() const { return *userAppsService; }
    ISocialLoginFactory& SocialLogins() const { return *socialLoginFactory; }

private:
    void OnInitAnswer(const InitAnswer& answer);
    void UpdateAccountByInitResponseData(const InitResponseData& answer);
    void SetAccount(AccountPtr newAccount);
    void SetAccountToAnalytics();

    std::unique_ptr<IKorvaneIdFactory> _factory;
    std::unique_ptr<IUserAppsService> userAppsService;
    std::unique_ptr<ISocialLoginFactory> socialLoginFactory;
    std::unique_ptr<IKorvaneIdAnalytics> analyticsService;
    std::unique_ptr<KorvaneIdServer> server;
    std::unique_ptr<KorvaneIdLocalStorage> localStorage;
    std::unique_ptr<OverlayController> _overlay;

    std::optional<Promise<InitAnswer>> _initServerPromise;
    bool isInitialized = false;
    AccountPtr account;
    std::string countryCode;
};

}  // namespace sdk
