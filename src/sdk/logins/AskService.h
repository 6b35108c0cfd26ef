#pragma once

#include <functional>

#include "sdk/logins/SocialTokenResponse.h"
#include "sdk/overlay/IKorvaneIdOverlay.h"

namespace sdk {

// Asks a service, and again as often as the player wants to when there is no connection. An Answer
// has a status.
template <class Answer>
void AskService(IKorvaneIdOverlay& overlay, const std::function<Promise<Answer>()>& attempt,
                const Promise<Answer>& result) {
    attempt().Done([&overlay, attempt, result](const Answer& answer) {
        if (answer.status != SocialTokenResponseStatus::NetworkError) {
            result.Resolve(answer);
            return;
        }
        overlay.OpenNoConnectionWindow(
            [&overlay, attempt, result] { AskService(overlay, attempt, result); },
            [result, answer] { result.Resolve(answer); });
    });
}

template <class Answer>
Promise<Answer> AskService(IKorvaneIdOverlay& overlay,
                           const std::function<Promise<Answer>()>& attempt) {
    Promise<Answer> result;
    AskService(overlay, attempt, result);
    return result;
}

// As long as `pending` is, a button over all lets the player give it up.
void OfferToCancel(IKorvaneIdOverlay& overlay, const IPromise& pending,
                   std::function<void()> cancel);

}  // namespace sdk
