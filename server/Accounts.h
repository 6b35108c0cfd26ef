#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "engine/data/Fields.h"

namespace server {

// One player.
struct Account {
    REFLECTED()
    std::string id;
    std::string token;                  // lets the game log in again
    std::vector<std::string> devices;   // those on which the player was last seen with this account
    std::vector<std::string> sessions;  // of the games that are logged in, the newest last
    std::string state;                  // the save, in JSON; empty before the first
    std::int64_t date = 0;              // of the save; each has a later one
    std::vector<std::string> orders;    // what was bought for money
};

struct AccountBook {
    REFLECTED()
    std::vector<Account> accounts;
    std::int64_t lastId = 1000;
};

// All players, in a file. It is read for each request and written before the answer, so the server
// can be killed at any moment, and two of them can share a file: the second waits for its turn.
class Accounts {
public:
    explicit Accounts(const std::filesystem::path& file);
    ~Accounts();
    Accounts(const Accounts&) = delete;

    void Save();

    // Null when there is none.
    Account* WithToken(const std::string& token);
    Account* WithSession(const std::string& session);
    Account* OfDevice(const std::string& device);
    Account* WithOrder(const std::string& order);

    Account& Add();
    void Remove(const Account& account);
    void MoveDevice(const std::string& device, Account& account);

private:
    template <class Test>
    Account* Find(Test test);

    std::filesystem::path file;
    int turn;  // a lock that the system takes back when this process dies
    AccountBook book;
};

}  // namespace server
