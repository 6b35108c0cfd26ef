#include "server/Command.h"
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

static std::optional<Player> GuestOf(Call& call) {
    const std::optional<Player> guest = Players(*call.book).OfDevice(call.data["device"].Text());
    const std::optional<User> owner = guest ? Users(*call.book).WithId(guest->user) : std::nullopt;
    return owner && owner->isRegistered ? std::nullopt : guest;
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
    const std::optional<User> owner =
        user && here ? Users(*call.book).WithId(here->user) : std::nullopt;
    return owner && owner->isRegistered ? std::nullopt : here;
}

static const Command linkLogin("link.login_v2", Who::Game, [](Call& call) -> Reply {
    const std::string device = call.data["device"].Text();
    if (device.empty()) {
        throw Refusal(1, "the device is missing");
    }
    Players players(*call.book);
    const std::optional<User> user = Users(*call.book).WithToken(call.data["korvane"].Text());
    const std::optional<Player> known = FindPlayer(call, user);
    const std::string guest = call.data["guest"].Text(call.data["token"].Text());
    const std::optional<Player> here = players.WithToken(guest);
    const std::optional<User> owner = here ? Users(*call.book).WithId(here->user) : std::nullopt;
    const bool wasGuest = owner && !owner->isRegistered;
    Player player = known ? *known : players.Add();
    if (user) {
        player.user = user->id;
        players.Save(player);
    }
    if (user && wasGuest && owner->id != user->id) {
        Desk(*call.book).Inherit(*owner, *user);
    }
    if (wasGuest && here->id != player.id) {
        players.Inherit(*here, player);
        Gifts(*call.book).Inherit(*here, player);
        People(*call.book).Inherit(*here, player);
        Teams(*call.book).Inherit(*here, player);
        TeamChat(*call.book).Inherit(*here, player);
        Tables(*call.book).Inherit(*here, player);  // also what was won for the team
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
