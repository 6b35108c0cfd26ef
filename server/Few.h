#pragma once

#include "engine/base/Json.h"
#include "server/Command.h"

namespace server {

// A list of what is to be done. Nobody has that many friends, but a changed game.
inline const engine::Json::Items& Few(const engine::Json& list) {
    constexpr std::size_t Most = 1000;
    if (list.GetItems().size() > Most) {
        throw Refusal(1, "that is too much at once");
    }
    return list.GetItems();
}

}  // namespace server
