#pragma once

#include <string>

#include "sdk/account/Account.h"
#include "sdk/account/AnalyticsWindowType.h"
#include "sdk/core/ErrorEvent.h"

namespace sdk {

// Hears of the player's way through the windows of the account, and of who they are afterwards.
class IKorvaneIdAnalytics {
public:
    virtual ~IKorvaneIdAnalytics() = default;

    virtual void UpdateAccount(const AccountPtr& account) = 0;  // null: nobody

    // Between them it isn't sure whose the events are.
    virtual void OnOperationStart() = 0;
    virtual void OnOperationEnd() = 0;

    virtual void OnClick() = 0;
    virtual void OnOverlayOpen() = 0;
    virtual void OnConnectWindowAction(const std::string& triggerId) = 0;
    virtual void OnSignInCompleted(const std::string& triggerId, bool success) = 0;
    virtual void OnWindowClickAction(AnalyticsWindowType window, const std::string& triggerId,
                                     const std::string& gameName) = 0;
    virtual void OnSignOutCompleted(AnalyticsWindowType window, bool success) = 0;
    virtual void OnLinkClickAction(const std::string& triggerId) = 0;
    virtual void OnUnlinkClickAction(const std::string& triggerId) = 0;
    virtual void OnLinkCompleted(const std::string& triggerId, bool success) = 0;
    virtual void OnUnlinkCompleted(const std::string& triggerId, bool success) = 0;
    virtual void OnError(const ErrorEvent& error) = 0;
};

}  // namespace sdk
