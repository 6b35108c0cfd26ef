#pragma once

#include <string>

#include "match3/board/BusyCounter.h"
#include "match3/tasks/CoreTaskLogic.h"

namespace levelscreen {

// The ordinary end of a level: its windows, and what the HUD shows meanwhile. Every level has it.
// Where a window is missing, a won level leads to the next and a lost one begins again.
class StandardTaskLogic : public match3::CoreTaskLogic,
                          public match3::IBoosterHandler,
                          public match3::IBottleHandler,
                          public match3::ITryAgainHandler {
    REFLECTED(match3::CoreTaskLogic)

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

    void UseBooster(core::BoosterType type, int count, match3::Slot* slot) override;

    void ExplosiveChainEnd(engine::Vec3 place, int length) override;
    void OnChange(match3::EnergyBottle& bottle) override;
    void OnFill(match3::EnergyBottle& bottle) override;
    void OnStartFilling(match3::EnergyBottle& bottle) override;
    void OnFinishFilling(match3::EnergyBottle& bottle) override;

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
    match3::BusyHold filling;
};

}  // namespace levelscreen
