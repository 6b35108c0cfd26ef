#include "server/Command.h"
#include "server/Few.h"
#include "server/account/Users.h"
#include "server/game/Gifts.h"
#include "server/social/People.h"
#include "server/support/Desk.h"
#include "server/teams/TeamChat.h"
#include "server/teams/Teams.h"
#include "server/tournaments/Tables.h"
#include "server/town/TownBlankets.h"

namespace server {

using engine::Json;

static bool HasSignedIn(Call& call, const Player& player) {
    const std::optional<User> owner = Users(*call.book).WithId(player.user);
    return owner && owner->isRegistered;
}

static std::optional<Player> GuestOf(Call& call) {
    const auto player = Players(*call.book).OfDevice(call.data["device"].Text());
    return player && HasSignedIn(call, *player) ? std::nullopt : player;
}

// A guest who has no token yet is known by the device, and finds everything again after losing the
// game's data. Not so whoever comes after somebody who has signed out there.
static std::optional<Player> WhoPlayedHere(Call& call) {
    const auto player = Players(*call.book).WithToken(call.data["token"].Text());
    return player || call.data["anew"].Bool() ? player : GuestOf(call);
}

// The account of the maker decides. Until it has a player, whoever played here as a guest goes on
// with it; what belongs to somebody who has signed out stays theirs. Null: the player is new.
static std::optional<Player> FindPlayer(Call& call, const std::optional<User>& user) {
    Players players(*call.book);
    const std::optional<Player> known = user ? players.OfUser(user->id) : std::nullopt;
    if (known) {
        return known;
    }
    const std::optional<Player> here = WhoPlayedHere(call);
    return user && here && HasSignedIn(call, *here) ? std::nullopt : here;
}

// What somebody had as a guest is theirs once they have signed in.
static void TakeIn(Call& call, const Player& guest, const Player& player,
                   const std::optional<User>& user) {
    const std::optional<User> owner = Users(*call.book).WithId(guest.user);
    if (!owner || owner->isRegistered) {
        return;
    }
    if (user && owner->id != user->id) {
        Desk(*call.book).Inherit(*owner, *user);
    }
    if (guest.id != player.id) {
        Players(*call.book).Inherit(guest, player);
        Gifts(*call.book).Inherit(guest, player);
        People(*call.book).Inherit(guest, player);
        Teams(*call.book).Inherit(guest, player);
        TeamChat(*call.book).Inherit(guest, player);
        Tables(*call.book).Inherit(guest, player);  // also what was won for the team
    }
}

// The game also names those whose place the player has taken while this server was away.
static void TakeInGuests(Call& call, const Player& player, const std::optional<User>& user) {
    Json::Items tokens = Few(call.data["guests"]);
    tokens.push_back(call.data["token"]);
    for (const Json& token : tokens) {
        if (const auto guest = Players(*call.book).WithToken(token.Text())) {
            TakeIn(call, *guest, player, user);
        }
    }
}

static const Command linkLogin("link.login_v2", Who::Game, [](Call& call) -> Reply {
    const std::string device = call.data["device"].Text();
    if (device.empty()) {
        throw Refusal(1, "the device is missing");
    }
    Players players(*call.book);
    const std::optional<User> user = Users(*call.book).WithToken(call.data["korvane"].Text());
    const std::optional<Player> known = FindPlayer(call, user);
    Player player = known ? *known : players.Add();
    TakeInGuests(call, player, user);
    if (user) {
        player.user = user->id;
        players.Save(player);
    }
    players.MoveDevice(device, player);
    players.SetLanguage(player, call.data["locale"].Text());
    TownBlankets(*call.book).SeeBuild(call.data["build_version"].Whole());
    return Json::Object({{"id", std::to_string(player.id)},
                         {"token", player.token},
                         {"session", players.OpenSession(player)},
                         {"user", player.user},
                         {"isNewUser", !known},
                         {"ab", Json::List()},
                         {"abEvents", Json::List()},
                         {"maxLevels", Json::List()},
                         {"bh", 0},
                         {"versions", Json::Object({{"android", 0}, {"androidLeast", 0}})}});
});

}  // namespace server
