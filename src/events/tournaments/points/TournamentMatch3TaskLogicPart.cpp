/*
 * Turns what happens on the board into points, with the amounts taken from tournamentConstants,
 * and passes them to the inherited Count. Calls that hand over a cell also set the position the
 * points come from; the others leave the last position as it was.
 */
#include "events/tournaments/points/TournamentMatch3TaskLogicPart.h"

#include "engine/base/FindIn.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/MixExplosion.h"

namespace events {

using match3::Slot;

FIELDS(TournamentMatch3TaskLogicPart, tournamentConstants, winLevelScore)

void TournamentMatch3TaskLogicPart::OnBomb(int radius, const match3::IExplosion& explosion,
                                           Slot* cell) {
    const std::vector<int>& points = tournamentConstants.scoresByBomb;
    // A mix ignores `radius` and doubles the sum of both its bombs: worth 10 and 20, they bring
    // 60. Radii are used directly as indexes, so scoresByBomb needs an entry for each.
    if (const auto* mix = dynamic_cast<const match3::MixExplosion*>(&explosion)) {
        const match3::ExplosionRadius both = mix->GetExplosionRadius();
        Count((points[both.radiusA] + points[both.radiusB]) * 2, cell);
    } else {
        Count(points[radius], cell);
    }
}

void TournamentMatch3TaskLogicPart::OnBomb(int radius) {
    Count(tournamentConstants.scoresByBomb[radius]);
}

void TournamentMatch3TaskLogicPart::OnRainbow(bool isMix, Slot* cell) {
    Count(tournamentConstants.scoresByRainbow[isMix ? 1 : 0], cell);
}

void TournamentMatch3TaskLogicPart::OnRainbow(Slot*) {
    Count(tournamentConstants.scoresByRainbow[0]);
}

void TournamentMatch3TaskLogicPart::OnRocket(Slot* cell) {
    Count(tournamentConstants.scoresByRocket, cell);
}

void TournamentMatch3TaskLogicPart::UseBooster(core::BoosterType type, int count, Slot* cell) {
    using Score = TournamentConstants::BoosterScore;
    // A booster without an entry brings nothing.
    if (const Score* known =
            engine::FindIn(tournamentConstants.scoreByBooster, type, &Score::type)) {
        Count(count * known->score, cell);
    }
}

void TournamentMatch3TaskLogicPart::OnSkipReward() {
    // Counted move by move, so the score rises in steps: three moves left make three changes.
    for (int left = match3::SessionAssistant::MovesCount(); left > 0; --left) {
        Count(tournamentConstants.scoresByLeftMove);
    }
}

}  // namespace events
