#include "engine/base/Device.h"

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

}  // namespace engine
