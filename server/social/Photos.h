#pragma once

#include "server/Command.h"
#include "server/account/Users.h"

namespace server {

// Keeps the picture ("image", in Base64) that somebody shows their friends. The game's page has the
// newest ones.
engine::Json PostPhoto(const Call& call, const ServiceIdentity& person);

}  // namespace server
