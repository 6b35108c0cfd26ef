#pragma once

#include <string>

#include "game/PlayedLevel.h"
#include "tools/autoplayer/TriedLevel.h"

namespace tools {

// How hard a level should be: so many per cent win it at the first try.
// docs/adding/levels/level.md tells the same to those who draw levels.
struct LevelCurve {
    struct Band {
        int least = 0;
        int most = 100;

        // "harder than 60 to 80 %"; empty within it, and where chance alone may explain it.
        std::string Judge(int percent, int games) const;
    };

    Band casual;     // who sees 3 matches
    Band practised;  // who sees 5

    static LevelCurve Of(const game::PlayedLevel& level);
};

// How hard it is: for those two, and for who always takes the first match in sight.
class PlayedByPeople {
public:
    explicit PlayedByPeople(const AutoplayOrder& order);

    std::string Row() const;
    std::string faults;

private:
    PassRate PlayOnce(AutoplayOrder order, int sees);
    void PlayUntilWon(AutoplayOrder order);
    std::string Remarks() const;

    std::string level;
    int times;
    int moves = 0;
    PassRate casual, practised;
    double tries = 0;     // of the last one, on average; it eases meanwhile
    int percentLate = 0;  // that needed more than six
};

}  // namespace tools
