#pragma once

#include <optional>
#include <stdexcept>
#include <string>

#include "engine/base/Json.h"
#include "engine/base/Registry.h"
#include "server/Accounts.h"
#include "server/Web.h"

namespace server {

// What was asked: "/v2/bundles_v3/android/12" is the command "bundles_v3" with "android/12".
struct Call {
    const WebRequest& request;
    std::string rest;
    engine::Json data;             // the body
    Accounts* accounts = nullptr;  // not for Who::Anybody
    Account* player = nullptr;     // for Who::Player alone
};

// Ends a command; the game is told the code and the message.
struct Refusal : std::runtime_error {
    Refusal(int code, const std::string& message) : std::runtime_error(message), code(code) {}
    int code;
};

struct Reply : WebReply {
    Reply(engine::Json data);  // in the envelope that all commands share
    Reply(const Refusal& refusal);
    Reply(int status, std::string body) : WebReply{status, std::move(body)} {}
};

enum class Who {
    Anybody,
    Game,   // knows the key, and signs what it sends
    Player  // is logged in; without data nothing needs to be signed
};

// One command of the protocol. Each has a file in server/commands/ that is named after it and needs
// no line anywhere else.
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
