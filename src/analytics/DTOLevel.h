#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "core/types/BoosterType.h"
#include "core/types/Match3Type.h"
#include "core/util/DateTimeUtils.h"
#include "engine/base/Ref.h"

namespace match3 {
class CollectingTask;
}  // namespace match3

namespace analytics {

// How one move changed the goals of a level.
struct MoveStats {
    int step = 0;
    int percent = 0;
    int currentGoal1 = 0;
    int currentGoal2 = 0;
};

// How a level went, or just which one it is: whoever reports it fills what it knows.
struct DTOLevel {
    int bundleVersion = 0;
    int levelVersion = 0;
    core::DateTime levelDate{};
    int levelId = 0;
    std::string key;  // key and kind of its line
    core::Match3Type type = core::Match3Type::Default;
    int typeId = 0;
    int levelAttemptsCount = 0;
    bool isABLevel = false;
    std::string ABGroupName;
    int ABVariant = 0;
    bool nearWin = false;
    float finishRate = 0;
    bool failed = false;
    bool exit = false;
    bool completed = false;
    int movesTotal = 0;
    int movesSpent = 0;
    int movesAdded = 0;
    int stepPurchases = 0;
    int lizzardPurchases = 0;
    int duration = 0;  // seconds
    int countinuePlayCount = 0;
    int coinsSpent = 0;
    int goldValue = 0;
    int levelDifficulty = 0;
    std::optional<int> dynamicDifficulty;
    std::map<int, int> currencyReceived;
    std::vector<engine::Ref<match3::CollectingTask>> goals;
    std::map<core::BoosterType, int> boosterBought;
    std::map<core::BoosterType, int> boosterUnlimitedUsed;
    std::map<core::BoosterType, int> boosterUsed;
    std::map<int, int> bombs;
    bool noobBoosterBought = false;
    bool noobBoosterUsed = false;
    int noobHelpCount = 0;
    std::map<int, int> tilesRatio;
    std::vector<MoveStats> movesStats;
    bool isDepositor = false;
    bool newDepositor = false;
    int depositsCount = 0;
    std::string mechanics_id;
    bool isTutorial = false;
    int x_booster_count = 0;
    float x_booster_speed = 0;
    float x_booster_fill_count = 0;
    float gross = 0;
    int tournament_scores = 0;
    std::optional<int> streakStep;
    std::optional<int> additionalEventProgress2;
    int unlimitedLives = 0;
    int usedHelperId = 0;
    int helperBoosterSpawnedCount = 0;

    int BoostUsage(core::BoosterType type) const;

    // 1 won with help, 2 won without, 3 lost, 4 left.
    int GetLevelCompletedType() const;
};

}  // namespace analytics
