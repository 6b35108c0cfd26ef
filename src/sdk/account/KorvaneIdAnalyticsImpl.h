/*
 * Declares the reporter that hears what the player does with the account and passes it on as
 * events. It holds two account pointers between calls, so that an event sent after an operation
 * can still be told from the account that was there before it.
 */
#pragma once

#include "sdk/account/IKorvaneIdAnalytics.h"
#include "sdk/core/FunnelEvent.h"

namespace sdk {

// Sends all of it as events, and keeps the SDK's events under the right account.
class KorvaneIdAnalyticsImpl : public IKorvaneIdAnalytics {
public:
    void UpdateAccount(const AccountPtr& account) override;
    void OnOperationStart() override;
    void OnOperationEnd() override;

    void OnClick() override;
    void OnOverlayOpen() override;
    void OnConnectWindowAction(const std::string& triggerId) override;
    void OnSignInCompleted(const std::string& triggerId, bool success) override;
    void OnWindowClickAction(AnalyticsWindowType window, const std::string& triggerId,
                             const std::string& gameName) override;
    void OnSignOutCompleted(AnalyticsWindowType window, bool success) override;
    void OnLinkClickAction(const std::string& triggerId) override;
    void OnUnlinkClickAction(const std::string& triggerId) override;
    void OnLinkCompleted(const std::string& triggerId, bool success) override;
    void OnUnlinkCompleted(const std::string& triggerId, bool success) override;
    void OnError(const ErrorEvent& error) override;

private:
    // A null account counts as not registered, just as a guest does. The pointer is tested first,
    // so this can be asked before UpdateAccount has brought one.
    bool IsRegistered() const { return _currentAccount && _currentAccount->IsRegistered(); }

    AccountPtr _currentAccount;
    AccountPtr _prevAccount;  // ... when the operation under way began
};

}  // namespace sdk
