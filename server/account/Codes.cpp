#include "engine/base/Clock.h"
#include "engine/base/Crypto.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "sdk/requests/ErrorCodes.h"
#include "server/Command.h"
#include "server/account/Letters.h"
#include "server/account/SignIn.h"

namespace server {

using engine::Json;
using sdk::ErrorCodes;

constexpr int ResendSeconds = 60;
constexpr int ValidSeconds = 15 * 60;
constexpr int MostTries = 5;
constexpr int MostLetters = 12;  // to one address in an hour: nobody's mail is flooded from here

// Six digits, the first of them no 0: the client sends a number.
static int DrawCode() {
    const std::string secret = engine::Crypto::NewSecret().substr(0, 15);
    return static_cast<int>(std::stoll(secret, nullptr, 16) % 900'000) + 100'000;
}

static void MakeCodeTable(engine::Database& book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS codes (request TEXT PRIMARY KEY, email TEXT, code INTEGER,"
        "    made INTEGER, sent INTEGER, tries INTEGER, link TEXT, left TEXT, locale TEXT);"
        "CREATE TABLE IF NOT EXISTS code_letters (email TEXT, sent INTEGER);");
    book.Run("DELETE FROM codes WHERE made < ?", {engine::Clock::Now() - engine::Clock::Day});
}

static void SendCode(engine::Database& book, const std::string& email, int code,
                     const std::string& locale) {
    const std::int64_t now = engine::Clock::Now();
    book.Run("DELETE FROM code_letters WHERE sent < ? OR sent > ?", {now - 3600, now});
    const Json sent = book.First("SELECT count(*) AS n FROM code_letters WHERE email = ?", {email});
    if (sent["n"].Whole() >= MostLetters) {
        throw Refusal(ErrorCodes::ERROR_TOO_MANY_LETTERS, "so many letters have come already");
    }
    book.Run("INSERT INTO code_letters VALUES (?, ?)", {email, now});
    Letters::SendCode(email, code, locale);
}

static Json DemandRequest(Call& call) {
    MakeCodeTable(*call.book);
    const Json row =
        call.book->First("SELECT * FROM codes WHERE request = ?", {call.data["req"].Text()});
    if (row.IsNull()) {
        throw Refusal(ErrorCodes::ERROR_REQUEST_EXPIRED, "nobody waits for a code");
    }
    return row;
}

// The address gets a code, which opens the account.
static const Command askForCode("v1/auth", Who::Account, [](Call& call) -> Reply {
    static const engine::Regex address(R"(^[^\s@]{1,64}@[^\s@.]+(\.[^\s@.]+)+$)");
    const std::string email = engine::Lower(engine::Trim(call.data["email"].Text()));
    if (!address.IsIn(email) || email.size() > 254) {
        throw Refusal(ErrorCodes::ERROR_INVALID_INPUT, "that is no address");
    }
    MakeCodeTable(*call.book);
    const std::string request = engine::Crypto::NewSecret();
    const int code = DrawCode();
    const std::int64_t now = engine::Clock::Now();
    call.book->Run("INSERT INTO codes VALUES (?, ?, ?, ?, ?, 0, ?, ?, ?)",
                   {request, email, code, now, now, call.data["ltk"].Text(), call.data["tk"].Text(),
                    call.data["locale"].Text()});
    SendCode(*call.book, email, code, call.data["locale"].Text());
    return Json::Object({{"req", request}, {"resend", ResendSeconds}});
});

// The same code once more, so that it doesn't matter which letter comes first.
static const Command sendCodeAgain("v1/resend", Who::Account, [](Call& call) -> Reply {
    const Json row = DemandRequest(call);
    const std::int64_t now = engine::Clock::Now();
    const std::int64_t since = now - row["sent"].Whole();  // below 0: the clock was put back
    if (since >= 0 && since < ResendSeconds) {
        throw Refusal(ErrorCodes::ERROR_TOO_EARLY, "the last letter is still on its way");
    }
    call.book->Run("UPDATE codes SET sent = ?, made = ?, tries = 0 WHERE request = ?",
                   {now, now, row["request"]});
    SendCode(*call.book, row["email"].Text(), static_cast<int>(row["code"].Whole()),
             row["locale"].Text());
    return Json::Object();
});

static const Command takeCode("v1/code", Who::Account, [](Call& call) -> Reply {
    const Json row = DemandRequest(call);
    const bool isLate = engine::Clock::Now() > row["made"].Whole() + ValidSeconds;
    if (isLate || row["tries"].Whole() >= MostTries) {
        throw Refusal(ErrorCodes::ERROR_CODE_EXPIRED, "the code has expired");
    }
    if (call.data["code"].Whole() != row["code"].Whole()) {
        call.book->Run("UPDATE codes SET tries = tries + 1 WHERE request = ?", {row["request"]});
        call.book->Commit();  // the refusal would take it back
        throw Refusal(ErrorCodes::ERROR_CODE_NOT_VALID, "the code is wrong");
    }
    call.book->Run("DELETE FROM codes WHERE request = ?", {row["request"]});
    return SignIn{row["email"].Text(), row["link"].Text(), row["left"].Text(),
                  call.data["step"].Bool()}
        .Finish(*call.book);
});

}  // namespace server
