#pragma once

#include <functional>
#include <optional>
#include <string>

#include "server/Command.h"

namespace server {

// What tests have asked for. They POST it to the command "test", as JSON:
//
//     command "state.save"   which one it is for; without it, all
//     times 2                how often; without it, once
//     status 503             an HTTP error in place of the answer
//     code 100               a refusal in its place
//     body "{bro"            this text in its place
//     data {...}             put over what the answer says
//     wait 2.5               so many seconds later
//     cut true               only half of the answer comes
//     lost true              the command is carried out, but the answer never comes
//
// {"later": 3600} puts the server's clock forward, and there it stands.
//
// A GET gives the requests since the last GET, the latest hundred: their command, headers and body.
class TestOrders {
public:
    static std::optional<WebReply> Answer(const std::string& command, const WebRequest& request,
                                          const std::function<Reply()>& run,
                                          const std::function<WebReply(const Reply&)>& write);
};

}  // namespace server
