#pragma once

#include <utility>

#include "sdk/overlay/IKorvaneIdOverlay.h"
#include "sdk/requests/ServerRequest.h"

namespace sdk {

enum class Cancelable { No, Yes };

// Sends a request from a window of the account. What goes wrong is shown, and can be tried again;
// only the last word comes out.
template <class T>
class ServerRequestController {
public:
    using Response = ServerResponse<T>;

    ServerRequestController(IKorvaneIdOverlay& overlay, ServerRequestPtr<T> request,
                            Cancelable cancelable)
        : _overlay(&overlay), _serverRequest(std::move(request)), _cancelable(cancelable) {
        Send();
    }

    Promise<Response> ResultPromise;
    Promise<Response> ErrorPromise;  // before it, when it failed

private:
    void Send() const {
        _serverRequest->Send().Done(
            [self = *this](const Response& response) { self.OnResponse(response); });
    }

    void OnResponse(const Response& response) const {
        auto fail = [self = *this, response] {
            self.ErrorPromise.Resolve(response);
            self.ResultPromise.Resolve(response);
        };
        if (!response.IsError()) {
            ResultPromise.Resolve(response);
        } else if (response.IsTooEarlyResendError()) {
            fail();
        } else if (response.HasServerRecord()) {
            ErrorPromise.Resolve(response);
            _overlay->OpenErrorWindow(response.internalClientError, fail);
        } else {
            _overlay->OpenNoConnectionWindow(
                [self = *this] { self.Send(); },
                _cancelable == Cancelable::Yes ? fail : std::function<void()>());
        }
    }

    IKorvaneIdOverlay* _overlay;  // it lives as long as the service of accounts
    ServerRequestPtr<T> _serverRequest;
    Cancelable _cancelable;
};

}  // namespace sdk
