#include "engine/base/Crypto.h"
#include "sdk/requests/ErrorCodes.h"
#include "server/Command.h"
#include "server/account/Users.h"

namespace server {

using engine::Json;

// "Token 0123": whose event it is.
static std::string TokenIn(const std::string& authorization) {
    return authorization.starts_with("Token ") ? authorization.substr(6) : "";
}

// What players do. The latest are kept, for whoever wants to look: table "events".
static const Command takeEvent("v1/analytics", Who::Account, [](Call& call) -> Reply {
    using engine::Crypto::Hex, engine::Crypto::Md5;
    if (call.request.Header("content-md5") != Hex(Md5(call.request.body))) {
        throw Refusal(sdk::ErrorCodes::ERROR_INVALID_INPUT, "the event is damaged");
    }
    const User user = Users(*call.book).Demand(TokenIn(call.request.Header("authorization")));
    call.book->Make(
        "CREATE TABLE IF NOT EXISTS events (id INTEGER PRIMARY KEY AUTOINCREMENT, user INTEGER,"
        "    name TEXT, time INTEGER, data TEXT)");
    call.book->Run("INSERT INTO events (user, name, time, data) VALUES (?, ?, ?, ?)",
                   {user.id, call.data["eventName"], call.data["eventTimeStamp"],
                    call.data["eventData"].Write()});
    constexpr int Most = 10'000;
    call.book->Run("DELETE FROM events WHERE id <= ?", {call.book->LastId() - Most});
    return Json::Object();
});

}  // namespace server
