#pragma once

#include "match3/events/Handlers.h"

namespace match3 {

// A set of rules for how a level begins and ends. Each level has several, side by side: its own and
// those that running events lend to it. Override what the rules need.
class CoreTaskLogic : public engine::Component, public ICoreTaskLogic {
    REFLECTED(engine::Component)

    int Prior() const override { return m_Prior; }
    void SetPrior(int prior) override { m_Prior = prior; }
    // For sorting: -1 when this one comes first.
    int CompareTo(const ICoreTaskLogic& other) const;

    engine::Routine LevelSetupRoutine() override { return Nothing(); }
    engine::Routine FinishLevelRoutine() override { return Nothing(); }
    engine::Routine NoTimeRoutine() override { return Nothing(); }
    engine::Routine NoMovesRoutine() override { return Nothing(); }
    engine::Routine LizzardRunAwayRoutine() override { return Nothing(); }
    engine::Routine UnshuffleFinishLevelRoutine() override { return Nothing(); }
    engine::Routine SetExtraBoosters() override { return Nothing(); }

private:
    static engine::Routine Nothing();

    int m_Prior = 0;
};

}  // namespace match3
