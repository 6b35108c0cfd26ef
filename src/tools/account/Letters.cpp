#include "tools/account/Letters.h"

#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "tools/LocalServer.h"

namespace tools {

std::uint32_t NewestCode() {
    static const engine::Regex code("[1-9][0-9]{5}");
    const auto letters = engine::Files::List(LocalServer::Mail, ".txt");
    const auto text = letters.empty() ? std::nullopt : engine::Files::Read(letters.back());
    const auto match = text ? code.Search(*text) : std::nullopt;
    if (!match) {
        throw std::runtime_error("no letter has come");
    }
    return engine::ParseNumber<std::uint32_t>(match->groups[0]).value();
}

}  // namespace tools
