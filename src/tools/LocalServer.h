#pragma once

#include <sys/types.h>

#include <filesystem>
#include <string>
#include <vector>

#include "engine/base/Json.h"

namespace tools {

// The game server of this machine, as long as this lives. It is the program "server" beside this
// one, and the game talks to it as to any other.
class LocalServer {
public:
    // `accounts` is its file. More options as the program takes them. Throws when it doesn't start.
    explicit LocalServer(const std::filesystem::path& accounts,
                         const std::vector<std::string>& options = {});
    ~LocalServer() { Kill(); }  // without a warning: it must survive that
    LocalServer(const LocalServer&) = delete;

    const std::string& Address() const { return address; }

    // Has the game talk to it, whatever its settings say. Scripts give it orders: `server ...`.
    void BeTheGameServer();

    // Only with the option "--test": JSON as server/TestOrders.h tells it.
    void Order(const std::string& order) const;
    engine::Json TakeRequests() const;

private:
    void Kill() const;
    engine::Json Ask(const std::string& method, const std::string& body) const;

    pid_t process = 0;
    std::string address;
};

}  // namespace tools
