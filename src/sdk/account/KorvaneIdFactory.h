/*
 * Separates the making of the account service's parts from their use, so that a platform can
 * supply its own set behind one interface. The service needs to know the abstract factory alone,
 * while the concrete one picks the classes.
 */
#pragma once

#include <memory>

#include "sdk/account/IKorvaneIdAnalytics.h"
#include "sdk/account/IUserAppsService.h"
#include "sdk/account/KorvaneIdLocalStorage.h"
#include "sdk/account/KorvaneIdServer.h"
#include "sdk/logins/ISocialLoginFactory.h"
#include "sdk/overlay/IKorvaneIdOverlay.h"

namespace sdk {

// Makes the parts of the service of accounts.
class IKorvaneIdFactory {
public:
    // Virtual, so that a factory deleted through a pointer to this interface is destroyed as what
    // it really is.
    virtual ~IKorvaneIdFactory() = default;
    // The flag decides which of two files is used, so test and production accounts don't mix on
    // one device.
    virtual std::unique_ptr<KorvaneIdLocalStorage> CreateLocalStorage(bool isProduction) = 0;
    virtual std::unique_ptr<KorvaneIdServer> CreateServer(std::int16_t applicationId) = 0;
    virtual std::unique_ptr<IKorvaneIdOverlayFactory> CreateOverlayFactory() = 0;
    virtual std::unique_ptr<IUserAppsService> CreateUserAppsService() = 0;
    virtual std::unique_ptr<ISocialLoginFactory> CreateSocialLoginFactory() = 0;
    virtual std::unique_ptr<IKorvaneIdAnalytics> CreateAnalyticsService() = 0;
};

class KorvaneIdFactory : public IKorvaneIdFactory {
public:
    std::unique_ptr<KorvaneIdLocalStorage> CreateLocalStorage(bool isProduction) override;
    std::unique_ptr<KorvaneIdServer> CreateServer(std::int16_t applicationId) override;
    std::unique_ptr<IKorvaneIdOverlayFactory> CreateOverlayFactory() override;
    std::unique_ptr<IUserAppsService> CreateUserAppsService() override;
    std::unique_ptr<ISocialLoginFactory> CreateSocialLoginFactory() override;
    std::unique_ptr<IKorvaneIdAnalytics> CreateAnalyticsService() override;
};

}  // namespace sdk
