#pragma once

#include <cstdint>
#include <map>
#include <string>

namespace server {

// The step on which each live event gives its last gift, as the events' own files have it. There
// are only those whose steps are told.
std::map<std::string, std::int64_t> LastGifts();

}  // namespace server
