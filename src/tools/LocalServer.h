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
    // `accounts` is its file. More options as the program takes them. It starts while the game goes
    // on: whoever first needs its address waits for it, and an exception tells when it doesn't
    // start.
    explicit LocalServer(const std::filesystem::path& accounts,
                         const std::vector<std::string>& options = {});
    ~LocalServer() { Kill(); }  // without a warning: it must survive that
    LocalServer(const LocalServer&) = delete;

    const std::string& Address() const;

    // A file beside the accounts: the server of a script reads its offers there.
    static constexpr const char* OffersOfScripts = "offers.txt";

    // Where the letters lie that it would send, the newest last by name.
    static inline std::filesystem::path Mail;

    // What the program says and ends with, when it is to be no server: {"--seats", "20"}.
    static std::string Tell(const std::vector<std::string>& options);

    // Has the game talk to it, whatever its settings say. Scripts give it orders: `server ...`.
    void BeTheGameServer();

    // Only with the option "--test": JSON as server/TestOrders.h tells it.
    void Order(const std::string& order) const;
    engine::Json TakeRequests() const;

    // What the team does at the support desk; server/support/TeamDesk.h tells what it can wish.
    void GoToTheDesk(const std::vector<std::string>& wishes) const;

private:
    void Kill();
    engine::Json Ask(const std::string& method, const std::string& body) const;

    std::filesystem::path mail;
    std::filesystem::path book;  // which it shares with the store of this machine
    pid_t process = 0;
    mutable int said = -1;  // a pipe: its first line is the address
    mutable std::string address;
};

}  // namespace tools
