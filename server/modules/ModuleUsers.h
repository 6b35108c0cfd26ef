#pragma once

#include <string>

#include "server/Command.h"

namespace server {

// What the maker's modules know of the players, and who has invited whom.
class ModuleUsers {
public:
    explicit ModuleUsers(engine::Database& book);

    // The player who asks; with a signature that nobody else could have written.
    static std::string IdIn(const Call& call) { return call.request.Header("x-user-id"); }

    engine::Json Describe(const std::string& id);  // empty: there is none yet
    engine::Json DescribeInvited(const std::string& referrer);

    void Save(const std::string& id, const engine::Json& profile);

    // Only who came today and was invited by nobody else. Whether it is so now.
    bool Invite(const std::string& id, const std::string& referrer);
    void Forget(const std::string& id, const std::string& referrer);
    void Reward(const std::string& id, const std::string& referrer, std::int64_t score);

private:
    engine::Database& book;
};

}  // namespace server
