#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"

namespace sdk {

// Where the server of the maker's modules is.
class ServerConfig : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "ServerConfig";

    std::vector<std::string> hosts;   // one for each environment; each ends with a slash
    std::string signatureKey;         // signs what is sent; the server has the same one
    bool isDebugModeEnabled = false;  // logs each exchange

    std::string Host() const;  // of this build; empty: there is none
};

}  // namespace sdk
