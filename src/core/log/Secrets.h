#pragma once

#include <string>
#include <string_view>

namespace core {

// Neither the log nor a report tells anything by which somebody could be found or log in: no e-mail
// addresses, tokens, codes, passwords, or what stands behind the ? of a link.
struct Secrets {
    static std::string Hide(std::string_view text);  // also of JSON that was cut short
};

}  // namespace core
