#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

#include "sdk/support/ISupportServer.h"

namespace sdk {

// The questions and answers as the device keeps them, for each language apart.
class FaqCache {
public:
    using Topics = std::vector<Topic>;

    FaqCache();  // of the player's language

    const std::string& FaqName() const { return name; }  // "FAQ_de"
    std::filesystem::path FaqFileName() const;
    int FaqVersion() const;  // 0: none are kept

    // Those of the last time, for who has no connection. Null when there are none.
    std::optional<Topics> Read() const;

    // What the server has, as it said in `faq`. Only what is newer comes from there; if that fails,
    // those of the last time will do.
    Promise<ServerResponse<Topics>> Load(const ISupportServer& server, const Faq& faq) const;

private:
    void Keep(const std::string& bytes, int version) const;

    std::string name;
};

}  // namespace sdk
