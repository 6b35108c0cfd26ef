#include "engine/base/Device.h"

#include <unistd.h>

#include <cstdlib>

namespace engine {

std::string Device::Locale() {
    if (!setLocale.empty()) {
        return setLocale;
    }
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        std::string value = std::getenv(name) ? std::getenv(name) : "";
        value = value.substr(0, value.find_first_of(".@"));
        if (!value.empty() && value != "C" && value != "POSIX") {
            return value;
        }
    }
    return "iv";
}

int Device::Memory() {
    std::int64_t bytes = std::int64_t(sysconf(_SC_PHYS_PAGES)) * sysconf(_SC_PAGESIZE);
    return setMemory ? setMemory : static_cast<int>(bytes >> 20);
}

}  // namespace engine
