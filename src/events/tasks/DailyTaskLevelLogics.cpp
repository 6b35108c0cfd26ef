#include "events/tasks/DailyTaskMatch3Logic.h"
#include "game/LevelLines.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"

// What a task can count of won levels.

namespace events {

using match3::SessionAssistant;

class DailyTaskCompleteLevelLogic : public DailyTaskMatch3Logic {
    REFLECTED(DailyTaskMatch3Logic)

protected:
    void WhenWon() override { eventItem->AddProgress(1); }
};

class DailyTaskFirstTryCompleteLevelLogic : public DailyTaskMatch3Logic {
    REFLECTED(DailyTaskMatch3Logic)

    void StartLevel() override {
        DailyTaskMatch3Logic::StartLevel();
        const game::PlayedLevel& level = SessionAssistant::Level();
        _fails = game::LevelLines::Instance()->GetMatch3Fails(level.key, level.type);
    }

protected:
    void WhenWon() override { eventItem->AddProgress(_fails == 0 ? 1 : 0); }

private:
    int _fails = 0;
};

// The moves that are left. A level against the clock has none.
class DailyTaskCollectEndMovesLogic : public DailyTaskMatch3Logic {
    REFLECTED(DailyTaskMatch3Logic)

protected:
    void WhenWon() override {
        const match3::LevelLogic& level = *SessionAssistant::Logic();
        eventItem->AddProgress(level.IsTimerSession() ? 0 : level.MovesCount());
    }
};

FIELDS(DailyTaskCompleteLevelLogic)
FIELDS(DailyTaskFirstTryCompleteLevelLogic)
FIELDS(DailyTaskCollectEndMovesLogic)

}  // namespace events
