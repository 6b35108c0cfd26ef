#include "server/teams/Moving.h"
#include "server/town/TownBlankets.h"
#include "social/teams/ChatMessageTypes.h"
#include "social/teams/TeamsGameServerConstants.h"

namespace server {

using engine::Json;
using Constants = social::TeamsGameServerConstants;
using Types = social::ChatMessageTypes;

static Refusal IsFull() {
    return {Constants::ERROR_TEAM_IS_FULL, "no seat is free"};
}

// Gives 1 when a closed team has been asked. Until it says yes, whoever asks stays where they sit.
static const Command join("team.join", Who::Player, [](Call& call) -> Reply {
    Teams teams(*call.book);
    const std::optional<Team> team = teams.WithId(call.data["teamId"].Whole());
    if (!team) {
        throw Refusal(1, "there is no such team");
    }
    if (teams.IsMember(*team, call.player->id)) {
        return Json(0);
    }
    if (Teams::LevelOf(*call.player) < team->level) {
        throw Refusal(Constants::ERROR_FAILED_MIN_LEVEL, "the player's level is too low");
    }
    if (teams.MembersOf(*team).size() >= Teams::Seats) {
        throw IsFull();
    }
    TownBlankets town(*call.book);
    if (team->isClosed) {
        teams.Ask(*call.player, *team, town.Decides(*team));
        return Json(1);
    }
    Moving::SitDown(call, *call.player, *team);
    town.Welcome(*team);
    return Json(0);
});

static const Command leave("team.exit", Who::Player, [](Call& call) -> Reply {
    Moving::GetUp(call);
    return Json();
});

// --- what the founder does

struct Guest {
    Team team;
    Player player;
};

static Guest DemandGuest(Call& call) {
    const Team team = Teams(*call.book).Demand(*call.player);
    const auto guest = Players(*call.book).WithId(call.data["userId"].Whole());
    if (team.founder != call.player->id || !guest || guest->id == call.player->id) {
        throw Refusal(3, "the founder may do that, with others");
    }
    return {team, *guest};
}

// False: that was decided before, or they sit elsewhere by now.
static const Command decide("team.add-member", Who::Player, [](Call& call) -> Reply {
    Teams teams(*call.book);
    const Guest guest = DemandGuest(call);
    const bool isWanted = call.data["isConfirm"].Bool();
    if (isWanted && teams.MembersOf(guest.team).size() >= Teams::Seats) {
        throw IsFull();
    }
    TeamChat(*call.book).DeleteOf(guest.team, guest.player.id, Types::JOINED_WANTS_TYPE);
    const bool asks = teams.TakeBack(guest.player, guest.team);
    if (asks && isWanted) {
        Moving::SitDown(call, guest.player, guest.team);
    }
    return Json(asks);
});

static const Command sendAway("team.kick", Who::Player, [](Call& call) -> Reply {
    Teams teams(*call.book);
    const Guest guest = DemandGuest(call);
    if (!teams.IsMember(guest.team, guest.player.id)) {
        throw Refusal(Constants::ERROR_USER_NOT_FOUND, "they don't sit there");
    }
    Moving::SendAway(call, guest.player, guest.team);
    return Json();
});

}  // namespace server
