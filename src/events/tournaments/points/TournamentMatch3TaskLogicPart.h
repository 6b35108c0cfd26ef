/*
 * Joins the match's handler interfaces to the inherited counter, so that each event becomes a call
 * to Count. The base class keeps the sum and hands it to the event; this class only decides what
 * each thing is worth.
 */
#pragma once

#include "events/tournaments/TournamentConstants.h"
#include "events/tournaments/points/TournamentPointsPart.h"

namespace events {

// Points for power-ups, boosters, moves that are left, and for the win.
class TournamentMatch3TaskLogicPart : public TournamentPointsPart,
                                      public match3::IBombDestroyHandler,
                                      public match3::IRainbowHandler,
                                      public match3::IRocketDestroyHandler,
                                      public match3::IBoosterHandler,
                                      public match3::ISkipRewardEventHandler {
    REFLECTED(TournamentPointsPart)

    TournamentConstants tournamentConstants;
    // Added once, on top of what was counted in the level.
    int winLevelScore = 0;

    // Mixed bombs come this way too, told apart by the type of `explosion`.
    void OnBomb(int radius, const match3::IExplosion& explosion, match3::Slot* cell) override;
    void OnBomb(int radius) override;
    void OnRainbow(bool isMix, match3::Slot* cell) override;
    void OnRainbow(match3::Slot* cell) override;
    void OnRocket(match3::Slot* cell) override;
    void UseBooster(core::BoosterType type, int count, match3::Slot* cell) override;
    void OnSkipReward() override;

protected:
    // Asked for by SendRewardsBeforeConvert once the level is marked as won, so these points are
    // announced with the rest.
    int PointsForWin() const override { return winLevelScore; }
};

}  // namespace events
