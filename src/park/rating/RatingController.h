#pragma once

#include <string>
#include <vector>

#include "core/types/SoftCurrencyType.h"
#include "core/util/ValueChangedArgs.h"
#include "game/products/BaseProductsPack.h"
#include "ui/windows/WindowName.h"

namespace park {

// What makes the park worth more, by the name that statistics have for it, and by how much.
struct RatingBalance {
    static constexpr const char* QUEST_ACTION_ID = "Quest";
    static constexpr int QUEST_REWARD = 50;  // for each star that a quest costs
    static constexpr const char* BUSINESS_ACTION_ID = "Business";
    static constexpr int BUSINESS_REWARD = 25;
    static constexpr const char* CUSTOMIZATION_ACTION_ID =
        "Customization";  // each look has its own
    static constexpr const char* REPAIR_ACTION_ID = "RepairProgress";
};

// How far the player has built the park. The points are a currency; enough of them become a level,
// which has a present. Both lie in the save.
class RatingController : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:RatingController";

    struct LevelGoal {
        REFLECTED()
        int level = 0;         // that is reached
        int pointsNeeded = 1;  // from the level before it on
        engine::Ref<game::BaseProductsPack> pack;
    };
    LevelGoal defaultLevelGoal;
    std::vector<LevelGoal> overridedGoals;  // of particular levels
    ui::WindowName rewardPopupName;         // an IRewardPopup
    // The present comes by itself. Otherwise when the points have arrived at their counter.
    bool autoReceiving = false;

    void Init();

    int CurrentLevel() const;  // the first is 1
    int CurrentValue() const;  // points towards the next
    const LevelGoal& GetLevelGoal(int level) const;
    const LevelGoal& NextGoal() const { return GetLevelGoal(CurrentLevel() + 1); }

    static void AddRating(int points, const std::string& actionId);
    static void DebugAddCurrency(int points);
    void CheckForLevelUp();                       // at once, for who asks
    bool Rewarding() const { return rewarding; }  // a present is being shown, or soon will be

    static void Report(int points, const std::string& actionId);  // to statistics

private:
    void RepairProgress();
    bool IsLevelDue() const;
    void LevelUpInTurn();
    void LevelUp(const LevelGoal& goal);
    void OnRewardClosed();
    void OnCurrencyChanged(core::SoftCurrencyType type, core::ValueChangedArgs<int> change);

    bool rewarding = false;
};

}  // namespace park
