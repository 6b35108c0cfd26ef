#pragma once

#include <optional>
#include <stdexcept>
#include <string>
#include <variant>

#include "engine/base/Json.h"
#include "engine/base/Registry.h"
#include "server/Web.h"
#include "server/game/Players.h"

namespace server {

// What was asked: "/v2/bundles_v3/android/12" is the command "bundles_v3" with "android/12".
struct Call {
    const WebRequest& request;
    std::string rest;
    engine::Json data;                 // the body
    engine::Database* book = nullptr;  // all that the services know; not for Who::Anybody
    std::optional<Player> player;      // for Who::Player alone
};

// Ends a command; whoever asked is told the code and the message.
struct Refusal : std::runtime_error {
    Refusal(int code, const std::string& message) : std::runtime_error(message), code(code) {}
    int code;
};

// What a command says: data, a refusal, or the very answer that is to be sent.
struct Reply {
    Reply(engine::Json data) : what(std::move(data)) {}
    Reply(const Refusal& refusal) : what(refusal) {}
    Reply(int status, std::string body) : what(WebReply{status, std::move(body)}) {}

    std::variant<engine::Json, Refusal, WebReply> what;
};

enum class Who {
    Anybody,
    Account,  // asks a service that knows its tokens itself, as that of accounts does
    Game,     // knows the key, and signs what it sends
    Module,   // one of the maker's modules: it has a key of its own, and says who plays
    Player    // is logged in; without data nothing needs to be signed
};

// One command of a service. Each has a file in the service's folder that is named after it and
// needs no line anywhere else.
class Command {
public:
    using Run = Reply (*)(Call& call);

    Command(const std::string& name, Who who, Run run, const engine::Claim& claim = {});

    static std::optional<WebReply> Answer(const WebRequest& request);

private:
    Reply Try(Call call) const;

    Who who;
    Run run;
    engine::Registered known;
};

}  // namespace server
