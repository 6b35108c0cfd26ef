/*
 * Runs linking and unlinking, one operation at a time. Linking has two steps: the service's
 * controller gets a token, then the server is asked to link it; unlinking needs only the server.
 * Start() marks the row as loading and sets _service, which the later callbacks rely on. Each
 * callback that ends an operation stops it first, then reports to analytics, and changes the
 * account and the window only on success.
 */
#include "sdk/screens/SettingsWindowState.h"

#include "sdk/screens/MainWindowState.h"

namespace sdk {

void SettingsWindowState::OnWindowOpen() {
    const InternalAccount& account = *Service().GetAccount()->internalAccount;
    Listen(_window->LinkServiceButtonClickEvent, &SettingsWindowState::OnLinkService);
    Listen(_window->UnlinkServiceButtonClickEvent, &SettingsWindowState::OnUnlinkService);
    _window->UpdateEmail(account.email);
    _window->UpdateServices(account.links, Controller().GetSupportedLoginServices());
}

void SettingsWindowState::OnBackButtonClick() {
    // Going back is ignored while a request runs.
    if (!IsAsyncOperationInProgress()) {
        GoTo<MainWindowState>();
    }
}

void SettingsWindowState::Start(const std::string& type, const std::string& id) {
    _service = Controller().GetLoginServiceControllerByType(type);
    _window->SetLoading(type, id, true);
    // Type and id are copied, since this runs long after Start() has returned.
    StartAsyncOperation([window = _window, type, id] { window->SetLoading(type, id, false); });
}

// --- one more way to sign in

void SettingsWindowState::OnLinkService(std::string type) {
    // A second click would replace _service while the callbacks of the first operation still need
    // it.
    if (IsAsyncOperationInProgress()) {
        return;
    }
    Analytics().OnLinkClickAction(type);
    // No id yet: the loader belongs to the empty row of this type.
    Start(type, "");
    _service->GetLinkToken().Done(WhileOpen(&SettingsWindowState::OnToken));
}

void SettingsWindowState::OnToken(const SocialTokenResponse& token) {
    const std::string type = _service->GetServiceType();
    AnalyticsExtensions::Track(token, Analytics(), "link", type);
    // Without a token there is nothing to send, so the operation ends here and counts as not
    // completed.
    if (token.status != SocialTokenResponseStatus::Success) {
        StopCurrentAsyncOperation();
        Analytics().OnLinkCompleted(type, false);
        return;
    }
    const auto request = Controller().CreateServerRequestController(
        _service->LinkService(token.token), "link", type);
    // Only the sign-out hangs on the error promise. OnLinkCompleted tests for errors itself and
    // does the rest.
    request.ErrorPromise.Done(WhileOpen(&SettingsWindowState::OnLinkFailed));
    request.ResultPromise.Done(WhileOpen(&SettingsWindowState::OnLinkCompleted));
}

// So that the next try can choose somebody else.
void SettingsWindowState::OnLinkFailed(const ServerResponse<UserServiceData>&) {
    _service->SignOut();
}

void SettingsWindowState::OnLinkCompleted(const ServerResponse<UserServiceData>& answer) {
    // Has to come before AddService: the loader is looked up by type and empty id, and once the
    // row is filled it no longer answers to that.
    StopCurrentAsyncOperation();
    Analytics().OnLinkCompleted(_service->GetServiceType(), !answer.IsError());
    // An expired token is an error too, so it is tested first; it drops the account and leaves
    // this screen.
    if (answer.IsTokenExpiredError()) {
        ProcessExpiredTokenCase();
    } else if (!answer.IsError()) {
        Service().AddServiceToAccount(answer.data);
        _window->AddService(answer.data);
    }
}

// --- one less

void SettingsWindowState::OnUnlinkService(UserServiceData service) {
    if (IsAsyncOperationInProgress()) {
        return;
    }
    Analytics().OnUnlinkClickAction(service.type);
    // Kept because the server's answer is plain JSON, from which OnUnlinkCompleted doesn't read
    // which service was meant.
    _unlinked = service;
    Start(service.type, service.id);
    Controller()
        .CreateServerRequestController(_service->UnlinkService(service.id), "unlink", service.type)
        .ResultPromise.Done(WhileOpen(&SettingsWindowState::OnUnlinkCompleted));
}

void SettingsWindowState::OnUnlinkCompleted(const ServerResponse<engine::Json>& answer) {
    StopCurrentAsyncOperation();
    Analytics().OnUnlinkCompleted(_unlinked.type, !answer.IsError());
    if (answer.IsTokenExpiredError()) {
        ProcessExpiredTokenCase();
    } else if (!answer.IsError()) {
        // Account and window are changed only now that the server has agreed; after an error both
        // still show the link.
        Service().RemoveServiceFromAccount(_unlinked.id, _unlinked.type);
        _window->RemoveService(_unlinked);
        _service->SignOut();
    }
}

}  // namespace sdk
