#pragma once

#include <string>

#include "server/Command.h"
#include "server/account/Users.h"

namespace server {

// Who stands at the support desk. Whoever can't say that is refused.
User DemandVisitor(Call& call);

// What the desk says is "http://127.0.0.1:8080/api/v2/", as the visitor calls this server.
std::string DeskAddress(const Call& call);

}  // namespace server
