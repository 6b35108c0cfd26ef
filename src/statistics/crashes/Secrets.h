#pragma once

#include <string>
#include <string_view>

namespace statistics {

// Of what the log says, reports tell nothing by which somebody could be found or log in: no e-mail
// addresses, tokens, passwords, or what stands behind the ? of a link.
struct Secrets {
    static std::string Hide(std::string_view text);
};

}  // namespace statistics
