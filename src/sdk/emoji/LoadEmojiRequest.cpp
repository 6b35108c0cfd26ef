/*
 * Fetches a picture over HTTP in a routine and resolves the request with status, address and
 * texture. A failed call resolves too, with the white image, so those who wait go on.
 */
#include "sdk/emoji/LoadEmojiRequest.h"

#include "engine/net/Http.h"
#include "engine/scene/Routine.h"
#include "sdk/requests/KorvaneIdComponent.h"
#include "sdk/requests/LoadImageRequest.h"

namespace sdk {

// Both parameters are copies, because the routine can outlast the call to Send.
static engine::Routine Load(std::string url, LoadEmojiRequest request) {
    const engine::HttpCall call = engine::Http::Send({.url = url, .timeout = 60});
    co_await call;
    LoadEmojiResponse answer{call.Status(), url};
    if (call.Failure().empty()) {
        answer.texture = KeepPicture(url, call.Body());
    }
    request.Resolve(answer);
}

const LoadEmojiRequest& LoadEmojiRequest::Send() const {
    Load(_url, *this).StartOn(KorvaneIdComponent::Instance());
    return *this;
}

}  // namespace sdk
