#include "server/account/SignIn.h"

#include "engine/base/Crypto.h"
#include "sdk/requests/ErrorCodes.h"
#include "server/Command.h"

namespace server {

using engine::Json;

static void MakeSignInTables(engine::Database& book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS link_tokens (token TEXT PRIMARY KEY, type TEXT, identity TEXT,"
        "    name TEXT);"
        "CREATE TABLE IF NOT EXISTS continue_tokens (token TEXT PRIMARY KEY, email TEXT,"
        "    link TEXT, left TEXT);");
}

std::string SignIn::KeepIdentity(engine::Database& book, const ServiceIdentity& identity) {
    MakeSignInTables(book);
    const std::string token = engine::Crypto::NewSecret();
    book.Run("INSERT INTO link_tokens VALUES (?, ?, ?, ?)",
             {token, identity.type, identity.id, identity.name});
    return token;
}

static void LinkKept(engine::Database& book, const User& user, const std::string& linkToken) {
    const Json row = book.First("SELECT * FROM link_tokens WHERE token = ?", {linkToken});
    const ServiceIdentity identity{row["type"].Text(), row["identity"].Text(), row["name"].Text()};
    Users users(book);
    if (!row.IsNull() && !users.With(identity)) {
        users.Link(user, identity);
        book.Run("DELETE FROM link_tokens WHERE token = ?", {linkToken});
    }
}

Json SignIn::Finish(engine::Database& book) const {
    MakeSignInTables(book);
    Users users(book);
    std::optional<User> user = users.WithEmail(email);
    if (!user && mustAgree) {
        const std::string token = engine::Crypto::NewSecret();
        book.Run("INSERT INTO continue_tokens VALUES (?, ?, ?, ?)",
                 {token, email, linkToken, leftToken});
        return Json::Object({{"ctk", token}, {"email", email}});
    }
    if (!user) {
        user = users.WithToken(leftToken);
        if (!user || user->isRegistered) {
            user = users.AddGuest();
        }
        user->email = email;
        user->isRegistered = true;
        users.Save(*user);
    }
    LinkKept(book, *user, linkToken);
    return users.Describe(*user, users.NewToken(*user));
}

static const Command continueSignIn("v1/continue", Who::Account, [](Call& call) -> Reply {
    MakeSignInTables(*call.book);
    const std::string token = call.data["ctk"].Text();
    const Json row = call.book->First("SELECT * FROM continue_tokens WHERE token = ?", {token});
    if (row.IsNull()) {
        throw Refusal(sdk::ErrorCodes::ERROR_INVALID_OR_EXPIRED_TOKEN, "it is too late to agree");
    }
    call.book->Run("DELETE FROM continue_tokens WHERE token = ?", {token});
    return SignIn{row["email"].Text(), row["link"].Text(), row["left"].Text()}.Finish(*call.book);
});

}  // namespace server
