#include "sdk/account/KorvaneIdAnalyticsImpl.h"

#include "engine/base/Format.h"
#include "sdk/core/CoreInteractor.h"
#include "sdk/core/KorvaneDebug.h"

namespace sdk {

constexpr const char* PLACE_GAME_WINDOW = "gameWindow";
constexpr const char* PLACE_LOGIN_WINDOW = "loginWindow";
constexpr const char* PLACE_SETTINGS_WINDOW = "settingsWindow";

static const char* PlaceOf(AnalyticsWindowType window) {
    switch (window) {
        case AnalyticsWindowType::GameWindow:
            return PLACE_GAME_WINDOW;
        case AnalyticsWindowType::LoginWindow:
            return PLACE_LOGIN_WINDOW;
        case AnalyticsWindowType::ProfileWindow:
            return "profileWindow";
        case AnalyticsWindowType::SettingsWindow:
            return PLACE_SETTINGS_WINDOW;
        case AnalyticsWindowType::SignOutWindow:
            return "signOutWindow";
        default:
            return "";
    }
}

template <class Value>
static std::string ListParams(const CustomParams::Map<Value>& map) {
    std::string text;
    for (const auto& [name, value] : map) {
        text += engine::Format("{0}={1} / ", name, value);
    }
    return text;
}

static void Report(const char* eventName, const CustomParams& params) {
    if (KorvaneDebug::IsDebugLogAllowed()) {
        KorvaneDebug::LogDebug(
            "ID", engine::Format("EVENT NAME: {0}\nDOUBLE MAP: {1}\nSTRING MAP: {2}\nLONG MAP: {3}",
                                 eventName, ListParams(params.MapDouble()),
                                 ListParams(params.MapString()), ListParams(params.MapLong())));
    }
    CoreInteractor::SendEvent(eventName, &params, false);
}

static void Report(const FunnelEvent& event) {
    Report("KRIDfunnel", event.ToCustomParams());
}

void KorvaneIdAnalyticsImpl::UpdateAccount(const AccountPtr& account) {
    const AccountPtr before = std::exchange(_currentAccount, account);
    CoreInteractor::SetCurrentToken(account ? account->Token() : "");
    const bool isNewPlayer =
        account && (!before || before->InternalUserId() != account->InternalUserId());
    if (isNewPlayer) {
        CoreInteractor::RestartSessionIfNecessary();
        if (before) {
            CoreInteractor::ClearAccountData();
        }
        CoreInteractor::AppOpen();
    }
    if (_prevAccount && account && _prevAccount->InternalUserId() != account->InternalUserId()) {
        CoreInteractor::SetPreviousToken(_prevAccount->Token());
    }
}

void KorvaneIdAnalyticsImpl::OnOperationStart() {
    _prevAccount = _currentAccount;
    CoreInteractor::SetEventsBlocked(true);
}

void KorvaneIdAnalyticsImpl::OnOperationEnd() {
    _prevAccount = nullptr;
    CoreInteractor::SetEventsBlocked(false);
}

void KorvaneIdAnalyticsImpl::OnClick() {
    Report({PLACE_GAME_WINDOW, "click", "KRID", IsRegistered()});
}

void KorvaneIdAnalyticsImpl::OnOverlayOpen() {
    Report({PLACE_GAME_WINDOW, "open", "window", IsRegistered()});
}

void KorvaneIdAnalyticsImpl::OnConnectWindowAction(const std::string& triggerId) {
    Report({PLACE_LOGIN_WINDOW, "click", triggerId, IsRegistered()});
}

void KorvaneIdAnalyticsImpl::OnSignInCompleted(const std::string& triggerId, bool success) {
    Report({PLACE_LOGIN_WINDOW, "signIn", triggerId, success || IsRegistered(), "", success});
}

void KorvaneIdAnalyticsImpl::OnWindowClickAction(AnalyticsWindowType window,
                                                 const std::string& triggerId,
                                                 const std::string& gameName) {
    Report({PlaceOf(window), "click", triggerId, IsRegistered(), gameName});
}

void KorvaneIdAnalyticsImpl::OnSignOutCompleted(AnalyticsWindowType window, bool success) {
    Report({PlaceOf(window), "signOut", "KRID_off", !success, "", success});
}

void KorvaneIdAnalyticsImpl::OnLinkClickAction(const std::string& triggerId) {
    Report({PLACE_SETTINGS_WINDOW, "link", triggerId, IsRegistered()});
}

void KorvaneIdAnalyticsImpl::OnUnlinkClickAction(const std::string& triggerId) {
    Report({PLACE_SETTINGS_WINDOW, "unlink", triggerId, IsRegistered()});
}

void KorvaneIdAnalyticsImpl::OnLinkCompleted(const std::string& triggerId, bool success) {
    Report({PLACE_SETTINGS_WINDOW, "linked", triggerId, IsRegistered(), "", success});
}

void KorvaneIdAnalyticsImpl::OnUnlinkCompleted(const std::string& triggerId, bool success) {
    Report({PLACE_SETTINGS_WINDOW, "unlinked", triggerId, IsRegistered(), "", success});
}

void KorvaneIdAnalyticsImpl::OnError(const ErrorEvent& error) {
    CustomParams params;
    params.PutString("Action", error.action);
    if (!error.serviceType.empty()) {
        params.PutString("Service", error.serviceType);
    }
    params.PutInt("Error", static_cast<int>(error.errorType));
    if (error.internalServerErrorCode != 0) {
        params.PutInt("ServerError", error.internalServerErrorCode);
    }
    if (error.thirdPartySdkErrorCode != 0) {
        params.PutLong("ThirdPartyError", error.thirdPartySdkErrorCode);
    }
    Report("KRIDError", params);
}

}  // namespace sdk
