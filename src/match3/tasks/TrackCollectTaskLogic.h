#pragma once

#include "analytics/DTOCollect.h"
#include "match3/tasks/CoreTaskLogic.h"

namespace match3 {

// Counts the pieces that were broken and the power-ups that were mixed, until the level is won.
class TrackCollectTaskLogic : public CoreTaskLogic,
                              public IRainbowHandler,
                              public IBombDestroyHandler,
                              public IChipEventHandler {
    REFLECTED(CoreTaskLogic)

    static constexpr int DEFAULT_PRIOR = 50;

    analytics::DTOCollect data;

    void StartLevel() override;
    void EndSession() override;

    void OnBomb(int radius, const IExplosion& explosion, Slot* slot) override;
    void OnRainbow(bool isMix, Slot* slot) override;
    void OnCreated(Chip&) override {}
    void OnDestroyed(Chip& chip) override;

    void WhenCreated() override { SetPrior(DEFAULT_PRIOR); }
};

}  // namespace match3
