#pragma once

#include <vector>

#include "analytics/Handlers.h"
#include "core/localization/Language.h"
#include "core/types/PopupCallbackParameters.h"
#include "engine/draw/PictureName.h"
#include "events/battlepass/BuySeasonIapEventPart.h"
#include "events/parts/AdditionalCurrencyTaskLogic.h"
#include "game/products/ProductsPack.h"

namespace events {

class RewardPart;

// A season. What its AdditionalCurrencyTaskLogic pays in levels counts towards goals, and each goal
// has a gift that the player takes in the event's window, and a second one for whoever has bought
// what its BuySeasonIapEventPart sells. Whatever nobody has taken comes at the end.
//
//     - BattlePassPart maxProgress 1000, finalPaidPackInfo 1000 19 yes
//       rewards
//         - 100 0
//         - 100 10 yes
class BattlePassPart : public EventPart,
                       public IAdditionalCurrencyTaskLogic,
                       public analytics::ILevelCompleteHandler {
    REFLECTED(EventPart)

    struct BattlePassRewardData {
        REFLECTED()
        int goal = 0;
        int rewardIndex = 0;  // its place in the event's RewardPart, where the gift itself stands
        bool paid = false;
        // Where they say more than those of the products do. Whoever has the thing already sees
        // what comes in its place.
        engine::PictureName art;
        core::KeySheetPair nameText;
    };
    int maxProgress = 0;
    std::vector<BattlePassRewardData> rewards;
    BattlePassRewardData finalPaidPackInfo;  // the last one for whoever has bought it

    int Progress() const { return progress; }
    int Collected() const;  // with what levels have paid since
    bool IsCompleted() const override { return progress >= maxProgress; }
    bool IsPurchased() const;
    const std::vector<int>& Goals() const { return goals; }

    int GetLastGoal(int score) const;  // that so much reaches; 0: none
    int GetStage(int score) const;     // so many goals are reached
    int GetNextGoal() const;           // the last one when all are reached

    // What levels have paid is still in the player's purse. Beyond the last goal it is worth
    // nothing.
    void ConvertCurrencyToScore();
    void AddScore(int amount);

    bool IsRewardReceived(const BattlePassRewardData& reward) const;
    bool IsDue(const BattlePassRewardData& reward) const;
    int CountDue() const;
    void ReciveReward(const BattlePassRewardData& reward, core::PopupCallback closed);
    void ReceiveAllRewards();

    // The same things together, as a player would count them.
    static std::vector<game::Product> UnionRewards(const std::vector<game::Product>& products);

    void Report(const char* trigger, int stage = 0) const;

    void OnInit() override;
    void UpdateEvent() override;
    void EndEvent() override;
    void OnDisable() override;
    std::string Badge() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;
    void LevelComplete() override { ++levelsCompleteAfterStart; }

private:
    std::vector<const BattlePassRewardData*> All() const;
    RewardPart& Gifts() const;
    int Uncounted() const;
    void HandOutLeftOver(const std::vector<game::Product>& products);
    void WhenPaid(shop::IAPProduct* product, shop::TXN_RESULT result);
    bool HasNewGoal();

    std::vector<int> goals;  // each once, the lowest first
    int progress = 0;
    int lastShownGoal = 0;  // that the player was told of
    int levelsCompleteAfterStart = 0;
};

}  // namespace events
