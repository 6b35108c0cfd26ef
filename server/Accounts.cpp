/*
 * Keeps the server's accounts in memory and in one file, which is read at construction and written
 * whole by Save(). A lock beside the file is held for the life of the object, so a second one for
 * the same file waits. The searches go through the accounts one by one and hand out pointers into
 * the list; a change made through them reaches the file with the next Save().
 */
#include "server/Accounts.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <stdexcept>

#include "engine/base/Crypto.h"
#include "engine/base/Files.h"
#include "engine/base/ValueFile.h"
#include "engine/data/RecordJson.h"

namespace server {

FIELDS(Account, id, token, devices, sessions, state, date, orders)
FIELDS(AccountBook, accounts, lastId)

Accounts::Accounts(const std::filesystem::path& file) : file(file) {
    std::error_code ignored;  // whatever is wrong, the writing will tell
    std::filesystem::create_directories(file.parent_path(), ignored);
    // O_CLOEXEC keeps the descriptor from programs started meanwhile, which would otherwise go on
    // holding the lock.
    turn = open((file.native() + ".lock").c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0600);
    // Waits for the current holder. The reading has to come after this, or it would miss what that
    // one still saves.
    flock(turn, LOCK_EX);
    engine::Files::RemoveUnfinished(file);
    // Without those of a damaged file: the games bring their saves again.
    engine::ValueFile stored;
    stored.Open(file);
    engine::ReadRecord(book, stored.values);
}

Accounts::~Accounts() {
    // Also gives up the lock.
    close(turn);
}

void Accounts::Save() {
    // The tokens in it are as good as passwords.
    if (!engine::Files::Write(file, engine::WriteRecord(book), engine::FileAccess::OwnerOnly)) {
        throw std::runtime_error(file.native() + " can't be written");
    }
}

// Gives the first match, or null. The pointer holds until Add or Remove changes the list.
template <class Test>
Account* Accounts::Find(Test test) {
    auto account = std::ranges::find_if(book.accounts, test);
    return account == book.accounts.end() ? nullptr : &*account;
}

Account* Accounts::WithToken(const std::string& token) {
    return Find([&](const Account& account) { return account.token == token; });
}

Account* Accounts::WithSession(const std::string& session) {
    return Find(
        [&](const Account& account) { return std::ranges::count(account.sessions, session) > 0; });
}

Account* Accounts::OfDevice(const std::string& device) {
    return Find(
        [&](const Account& account) { return std::ranges::count(account.devices, device) > 0; });
}

Account* Accounts::WithOrder(const std::string& order) {
    return Find(
        [&](const Account& account) { return std::ranges::count(account.orders, order) > 0; });
}

Account& Accounts::Add() {
    Account& account = book.accounts.emplace_back();
    // Counted up and stored with the accounts, so the id of a removed account isn't given out
    // again.
    account.id = std::to_string(++book.lastId);
    account.token = engine::Crypto::NewSecret();
    return account;
}

// The account must be the one in the list and not a copy, as its address gives the index. Those
// behind it move up, so pointers to them go stale.
void Accounts::Remove(const Account& account) {
    book.accounts.erase(book.accounts.begin() + (&account - book.accounts.data()));
}

void Accounts::MoveDevice(const std::string& device, Account& account) {
    // Taking the device away first keeps it with one account, and listed once if it was already
    // with this one.
    if (Account* before = OfDevice(device)) {
        std::erase(before->devices, device);
    }
    account.devices.push_back(device);
}

}  // namespace server
