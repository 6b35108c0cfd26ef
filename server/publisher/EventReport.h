#pragma once

#include <string>

#include "engine/base/Database.h"

namespace server {

// Who looks at live events, from what the maker was told alone: a line for each event.
struct EventReport {
    static std::string Tell(engine::Database& book);
};

}  // namespace server
