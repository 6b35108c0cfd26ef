#pragma once

#include <cstdint>
#include <vector>

#include "analytics/DTOLevel.h"
#include "core/util/MonoSingleton.h"
#include "match3/events/Handlers.h"
#include "match3/goals/CollectingTask.h"

namespace match3 {

// Counts how a level goes, and reports it: when it is there, at its first move, and at its end.
class Match3AnalyiticsController : public core::MonoSingleton<Match3AnalyiticsController>,
                                   public IMovesHandler,
                                   public IBoosterHandler,
                                   public IUnlimitedBoosterHandler,
                                   public IBottleHandler,
                                   public ICollectHandler,
                                   public IBombDestroyHandler,
                                   public ILizzardRunAwayHandler,
                                   public INoobHelpHandler {
    REFLECTED(core::MonoSingleton<Match3AnalyiticsController>)

    // Who knows more about the level writes it here: streakStep, usedHelperId. Each level begins
    // with an empty one.
    analytics::DTOLevel trackData;

    // Nothing happens where nobody counts, as on a board that a test has made.
    static void Tell(void (Match3AnalyiticsController::*what)());

    void StartMatch3();
    void FirstMoveMaked();
    void OnTutorialStarted() { trackData.isTutorial = true; }
    void OnHelperBooster() { ++trackData.helperBoosterSpawnedCount; }
    static void WinMatch3(const std::vector<settings::LevelReward>& rewards);
    enum class End { Won, Lost, Left };
    static void EndMatch3(End how);

    void Init() override;

    void StartLevel(int startMoves) override;
    void MovesChanged(int previous, int now) override;
    void BuyMovesDeal(int price, int count, const std::string& actionId) override;
    void BuyLizzardDeal(int price, int count, const std::string& actionId) override;
    void UseBooster(core::BoosterType type, int count, Slot* slot) override;
    void BuyBooster(core::BoosterType type, int count) override;
    void UseUnlimitedBooster(core::BoosterType type, float seconds) override;
    void NoobHelpBoosterUsed(core::BoosterType type, int count) override;
    void OnFill(EnergyBottle&) override { ++trackData.x_booster_count; }
    void OnChange(EnergyBottle& bottle) override;
    void Collect(int id, int collected, int need, bool complete) override;
    void OnBomb(int radius, const IExplosion& explosion, Slot* slot) override;

private:
    void ResetValues();
    void TakeLevel();
    void TakePurchases();
    void RecalculateMoveStats();
    void BuyDeal(int price, int count);
    void Finish(End how);

    std::int64_t startTime = 0;
    bool depositorStateOnStart = false;
};

}  // namespace match3
