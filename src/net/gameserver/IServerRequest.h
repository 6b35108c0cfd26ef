#pragma once

#include <optional>
#include <string>

#include "engine/base/Json.h"

namespace net {

// A request whatever its data and its answer are.
class IServerRequest {
public:
    explicit IServerRequest(std::string path) : path(std::move(path)) {}
    virtual ~IServerRequest() = default;

    std::string path;  // the command: "state.save"

    virtual std::optional<std::string> Body() const = 0;  // null without data

    // One of them, once.
    virtual void Answer(const engine::Json& reply) const = 0;
    virtual void Fail(const std::string& why) const = 0;
};

}  // namespace net
