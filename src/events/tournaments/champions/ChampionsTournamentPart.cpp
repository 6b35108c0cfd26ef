#include "events/tournaments/champions/ChampionsTournamentPart.h"

#include "engine/base/FindIn.h"

namespace events {

FIELDS(ChampionsTournamentPart, loseRewards)

void ChampionsTournamentPart::InitializeByData(const UserTournamentData& data,
                                               TournamentStatus status) {
    TeamsTournamentRewardPart::InitializeByData(data, status);
    Round = data.round;
    LoseRound = data.lostRound;
    WinRound = data.wonRound;
}

game::ProductsPack* ChampionsTournamentPart::GetReward() {
    auto& packs = LoseRound > 0 ? loseRewards : rewards;
    auto* gift = engine::FindIn(packs, Round - 1, &RewardEventData::level);
    return gift ? &gift->pack : nullptr;
}

}  // namespace events
