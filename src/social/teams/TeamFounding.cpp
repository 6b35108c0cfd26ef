#include "social/teams/TeamFounding.h"

#include <utility>

#include "game/Purse.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"

namespace social {

FIELDS(TeamFounding, paid)

static const game::SavePart<TeamFounding> teamFounding("teamFoundingData");

bool TeamFounding::IsOpen() {
    return game::Saved<TeamFounding>().paid.value > 0;
}

// What was paid for an earlier team, of which nobody has heard since, comes back.
void TeamFounding::Begin(const settings::Price& paid) {
    End(false);
    game::Saved<TeamFounding>().paid = paid;
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

void TeamFounding::End(bool isFounded) {
    const settings::Price paid = std::exchange(game::Saved<TeamFounding>().paid, {});
    if (!isFounded) {
        GiveBack(paid);
    }
}

void TeamFounding::GiveBack(const settings::Price& paid) {
    if (paid.value > 0) {
        game::Purse::Instance()->AddCurrency(paid.value, paid.currencyType);
        game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    }
}

}  // namespace social
