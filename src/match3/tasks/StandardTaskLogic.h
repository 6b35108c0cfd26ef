#pragma once

#include <string>

#include "match3/board/BusyCounter.h"
#include "match3/tasks/CoreTaskLogic.h"

namespace match3 {

// The ordinary end of a level: its windows, and what the HUD shows meanwhile. Every level has it.
// Where a window is missing, a won level leads to the next and a lost one begins again.
class StandardTaskLogic : public CoreTaskLogic,
                          public IBoosterHandler,
                          public IBottleHandler,
                          public ITryAgainHandler {
    REFLECTED(CoreTaskLogic)

    static constexpr int MAX_PRIOR = 50;

    // Place::Level(), before its windows open.
    static inline engine::Event<> OnLevelWon;

    int CoinsAfterConvert() const { return coinsAfterConvert; }

    engine::Routine LevelSetupRoutine() override;
    engine::Routine FinishLevelRoutine() override;
    engine::Routine NoTimeRoutine() override;
    engine::Routine NoMovesRoutine() override;
    engine::Routine LizzardRunAwayRoutine() override;
    engine::Routine UnshuffleFinishLevelRoutine() override;
    void StartLevel() override;
    void QuitLevel() override;
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override;
    void SendRewardsAfterConvert(std::vector<settings::LevelReward>& rewards) override;
    void AddCollectItem(int slotId, int count) override;

    void UseBooster(core::BoosterType type, int count, Slot* slot) override;

    void ExplosiveChainEnd(engine::Vec3 place, int length) override;
    void OnChange(EnergyBottle& bottle) override;
    void OnFill(EnergyBottle& bottle) override;
    void OnStartFilling(EnergyBottle& bottle) override;
    void OnFinishFilling(EnergyBottle& bottle) override;

    // After a lost level: in an ordinary one the player tries again.
    bool CanShow() const override { return true; }
    void Exit(std::function<void()> tryAgain, std::function<void()> leave) override;

    void WhenCreated() override { SetPrior(MAX_PRIOR); }

protected:
    // By a window of that name, a kind of the usual one.
    static void OfferMoves(const std::string& window);
    static void AskWhetherToLeave(const std::string& window);

private:
    int coinsBeforeConvert = 0;
    int coinsAfterConvert = 0;
    BusyHold filling;
};

}  // namespace match3
