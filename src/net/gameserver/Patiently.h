#pragma once

#include <functional>
#include <memory>
#include <utility>

#include "core/util/InvokeHelper.h"
#include "net/gameserver/BaseServerResponse.h"

namespace net {

constexpr float Patience = 30;  // seconds in which an answer must come

// For a request whose answer somebody waits for. The connection may be dead without anybody
// noticing: then `callback` hears that there is none, and what is said later isn't heard. It is
// called once.
template <class Response>
std::function<void(const Response&)> Patiently(std::function<void(const Response&)> callback) {
    const auto once = [callback = std::move(callback),
                       isOver = std::make_shared<bool>(false)](const Response& response) {
        if (!std::exchange(*isOver, true) && callback) {
            callback(response);
        }
    };
    core::InvokeHelper::Invoke(
        [once] {
            Response none;
            none.SetStatus(GameServerResponseStatuses::STATUS_WWW_ERROR);
            once(none);
        },
        Patience);
    return once;
}

}  // namespace net
