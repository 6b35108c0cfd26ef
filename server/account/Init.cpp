#include <algorithm>

#include "engine/base/Clock.h"
#include "server/Command.h"
#include "server/account/Users.h"

namespace server {

using engine::Json;

// "DE" of "de_DE".
static std::string CountryOf(const std::string& locale) {
    const std::size_t line = locale.find('_');
    return line == locale.npos ? "" : locale.substr(line + 1);
}

// Each start of a game. Whoever comes without a token, or with one that nobody has any more, is a
// new guest.
static const Command initAccount("v1/init", Who::Account, [](Call& call) -> Reply {
    Users users(*call.book);
    std::string token = call.data["tk"].Text();
    std::optional<User> user = users.WithToken(token);
    const bool isKnown = user.has_value();
    const bool isSignedOut = users.IsDropped(token);  // and the device may not know
    if (!isKnown) {
        user = users.AddGuest();
        token = users.NewToken(*user);
    }
    user->seen = engine::Clock::Now();
    users.Save(*user);
    if (isKnown && user->isRegistered && !call.data["f"].Bool()) {
        return Json::Object({{"c", true}, {"tk", token}});
    }
    Json answer = users.Describe(*user, token);
    answer.Set("geo", CountryOf(call.data["locale"].Text()));
    answer.Set("out", isSignedOut);
    return answer;
});

// Also by the token that a device keeps for coming back.
static const Command tellUser("v1/me", Who::Account, [](Call& call) -> Reply {
    Users users(*call.book);
    const std::string token = call.data["tk"].Text();
    return users.Describe(users.Demand(token), token);
});

// By the token that another game gives out.
static const Command enterByToken("v1/shared", Who::Account, [](Call& call) -> Reply {
    Users users(*call.book);
    const User user = users.Demand(call.data["tk"].Text());
    return users.Describe(user, users.NewToken(user));
});

// Larger numbers would break the sum.
static std::int64_t Believable(const Json& number) {
    constexpr std::int64_t Most = 1'000'000'000;
    return std::clamp<std::int64_t>(number.Whole(), 0, Most);
}

static const Command saveSession("v1/session", Who::Account, [](Call& call) -> Reply {
    Users users(*call.book);
    User user = users.Demand(call.data["tk"].Text());
    user.seconds += Believable(call.data["time"]);
    user.sessions += Believable(call.data["count"]);
    users.Save(user);
    return users.Describe(user, "");
});

// The device goes on as a new guest. It keeps a token with which the one who leaves can come back.
static const Command logOut("v1/logout", Who::Account, [](Call& call) -> Reply {
    Users users(*call.book);
    const std::string token = call.data["tk"].Text();
    const User left = users.Demand(token);
    if (call.data["all"].Bool()) {
        users.DropTokens(left);
    } else {
        users.DropToken(token);
    }
    const User guest = users.AddGuest();
    Json answer = users.Describe(guest, users.NewToken(guest));
    if (left.isRegistered) {
        answer.Set("rtk", users.NewToken(left));
    }
    return answer;
});

}  // namespace server
