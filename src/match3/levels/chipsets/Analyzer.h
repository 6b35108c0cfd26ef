#pragma once

#include <map>
#include <memory>

#include "match3/levels/chipsets/AnalyzingPatterns.h"
#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

// Makes a level easier for who has failed at it often: what a goal wants then comes more often, or
// else the rarest colour still less.
class Analyzer : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)

    // Once, after the board was built.
    void StartLevel();

    // After how many fails a level of that difficulty gets easier; 0: never.
    static int Expected(int difficulty);

    bool IsComplete() const override { return true; }

private:
    static constexpr int _defaultTarget = -1;  // no goal

    static bool UnnormalizeLevel();
    bool Try(int targetId);
    static std::unique_ptr<IPattern> MakePattern(int targetId);

    std::map<int, std::unique_ptr<IPattern>> _cachedPaternlist;
};

}  // namespace match3
