#pragma once

#include "events/BaseEventPart.h"
#include "match3/events/Handlers.h"

namespace events {

// A part that takes part in every level while its event runs, beside the level's own rules.
// Override what it needs; others may listen to the rest. It also gets all other news of the level
// whose interfaces it has, see match3/events/Handlers.h.
class CoreTaskLogicEventPart : public BaseEventPart, public match3::ICoreTaskLogic {
    REFLECTED(BaseEventPart)

    engine::Event<> OnStartLevel;
    engine::Event<> OnFirstMove;
    engine::Event<> OnQuitLevel;
    engine::Event<> OnCompleteLevel;
    engine::Event<> OnTimeRoutine;  // the time is up
    engine::Event<> OnNoMovesRoutine;
    engine::Event<> OnLizzardsRunAway;
    engine::Event<> OnUnshuffleFinishLevel;
    engine::Event<std::vector<settings::LevelReward>&> OnSendRewardsBeforeConvert;
    engine::Event<std::vector<settings::LevelReward>&> OnSendRewardsAfterConvert;
    engine::Event<engine::Vec3, int> OnExplosiveChainEnd;
    engine::Event<int, int> OnAddCollectItem;

    // Whether the level that begins gets it at all.
    virtual bool IsLogicAvailable() const { return true; }
    // Whether it still has something to do.
    virtual bool IsActive() const { return true; }

    // The level's own rules have 50: a part below that may change what the player is about to get,
    // one above it comes after the window that says so, and is asked first when the player leaves.
    int Prior() const override { return m_Prior; }
    void SetPrior(int prior) override { m_Prior = prior; }

    // --- what the level calls

    // Each has its turn when the one before it has ended. A part is no component, so a routine that
    // takes its time is a static function that gets a Ref to it.
    engine::Routine LevelSetupRoutine() override { return Nothing(); }
    engine::Routine SetExtraBoosters() override { return Nothing(); }
    engine::Routine FinishLevelRoutine() override { return After(&Self::CompleteLevel); }
    engine::Routine NoTimeRoutine() override { return After(&Self::TimeOver); }
    engine::Routine NoMovesRoutine() override { return After(&Self::NoMoves); }
    engine::Routine LizzardRunAwayRoutine() override { return After(&Self::LizzardRunAway); }
    engine::Routine UnshuffleFinishLevelRoutine() override {
        return After(&Self::UnshuffleFinishLevel);
    }

    void StartLevel() override { OnStartLevel(); }
    void FirstMove() override { OnFirstMove(); }
    void QuitLevel() override { OnQuitLevel(); }
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override;
    void SendRewardsAfterConvert(std::vector<settings::LevelReward>& rewards) override;
    void ExplosiveChainEnd(engine::Vec3 place, int length) override;
    void AddCollectItem(int slotId, int count) override { OnAddCollectItem(slotId, count); }

    // --- the same without a routine

    virtual void CompleteLevel() { OnCompleteLevel(); }
    virtual void TimeOver() { OnTimeRoutine(); }
    virtual void NoMoves() { OnNoMovesRoutine(); }
    virtual void LizzardRunAway() { OnLizzardsRunAway(); }
    virtual void UnshuffleFinishLevel() { OnUnshuffleFinishLevel(); }

protected:
    static engine::Routine Nothing();

private:
    using Self = CoreTaskLogicEventPart;
    engine::Routine After(void (Self::*call)()) {
        (this->*call)();
        return Nothing();
    }

    int m_Prior = 0;
};

}  // namespace events
