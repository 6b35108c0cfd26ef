#pragma once

#include <functional>
#include <vector>

#include "engine/scene/Routine.h"
#include "match3/board/BusyCounter.h"
#include "match3/events/Handlers.h"
#include "match3/goals/CollectItemData.h"
#include "match3/levels/EnergyBottle.h"
#include "match3/levels/Goods.h"
#include "match3/levels/files/LevelData.h"
#include "match3/levels/mechanics/MiniLogics.h"
#include "settings/levels/LevelLists.h"

namespace match3 {

class Bomb;
class RainbowChip;

// The rules of the level that is played: what is left of moves and time, when it is lost, what its
// energy gives, and how a won one ends. CollectLevelLogic adds the goals; SessionAssistant::Logic()
// is the one that counts.
//
// Each of these has its own .cpp: LevelLimits, LevelEnergy, ExplosionChains, LevelFinish,
// LevelGoods.
class LevelLogic : public engine::Component, public ISkipRewardEventHandler {
    REFLECTED(engine::Component)

    // `again`: a level of several parts goes on with the next one. It keeps its moves, its bottle
    // and its rewards.
    virtual void Initialize(FieldData& data, bool again);
    // Goes on after moves or time had run out.
    virtual void SoftRestart();
    virtual void ResetAll();

    // --- moves and time. Others change them through SessionAssistant, which tells of it.

    virtual int MovesCount() const { return _movesCount; }
    virtual void SetMovesCount(int moves);
    virtual int EventCount() const { return _eventsCount; }
    virtual void SetEventCount(int events) { _eventsCount = events; }
    virtual float TimeLeft() const { return _timeLeft; }
    virtual void SetTimeLeft(float seconds);
    bool IsTimerSession() const { return _timerSession; }  // it is played against the clock
    int FailsCount() const { return _failsCount; }         // how often it was lost in this session
    void AddExtraMoves(int moves);
    // So many more than there are now, however many that would be.
    int MovesWith(int more) const;

    bool IsFirstMoveMaked = false;
    void ProcessFirstMove();           // from now on leaving the level costs something
    engine::Event<> OnFirstMoveMaked;  // once

    // --- where it stands

    virtual bool IsPlaying() const { return _playing; }
    virtual bool IsComplete() const { return _complete; }
    virtual bool IsFailed() const { return _failed; }
    virtual bool IsFinished() const { return _finished; }  // its end has begun

    // --- the mechanics that go over the whole level. All must be complete before it is won.

    MiniLogics miniLogics;
    virtual bool IsAllMiniLogicsComplete() const { return miniLogics.AreComplete(); }
    template <class T>
    T* GetMatch3MiniLogic() const {
        return miniLogics.Get<T>();
    }
    void CheckMiniLogickRepeatedly(const FieldData& data) {
        miniLogics.CheckRepeatedly(Object(), data);
    }

    // --- goals

    // True when a goal has taken it: then whoever offers it leaves the rest to the goal.
    virtual bool Collect(const CollectItemData&) { return false; }
    virtual bool CollectionItem(int /*id*/) const { return false; }  // a goal wants it
    virtual bool CanReplaceItem(int /*id*/) const { return true; }

    // --- energy

    // From a power-up that goes off. When the level is complete it brings coins instead.
    virtual void CollectEnergy(int energy, Chip& from);
    EnergyBottle* Bottle() const { return _energyBottle; }
    float EnergyFillAmount() const { return _energyBottle ? _energyBottle->Liquid() : 0; }
    float MaxEnergyFillAmount() const { return _energyBottle ? _energyBottle->MaxLiquid() : 0; }

    // --- its end

    static inline engine::Event<> OnFinishLevelStart;
    // Does nothing unless the level is won, and once is enough.
    void CheckComplete();
    virtual void ForceFinish();  // it is won now
    std::vector<settings::LevelReward>& Rewards() { return rewards; }
    bool IsSkipped() const { return _skipReward; }  // the player wants to see no more of the end
    void OnSkipReward() override { _skipReward = true; }
    static inline bool debugMode = false;  // a computer plays: a won level simply stops

    // False for goods that it can't use.
    virtual bool ApplyGoods(const Goods& goods);

    void BeforeDestroyed() override { miniLogics.RemoveAll(); }  // the next level may begin now
    void WhenDestroyed() override;

protected:
    virtual engine::Routine MainRoutine();
    virtual engine::Routine TimerRoutine();
    virtual engine::Routine NoMovesRoutine();
    virtual engine::Routine NoTimeRoutine();
    virtual engine::Routine SpentEnergyRoutine();
    virtual Slot* GetRandomSlotToReplaceChipByRainbow() const;
    static Slot* DrawSlotForRainbow(const std::function<bool(const Slot&)>& isWanted);
    virtual bool CheckNextLevel() { return false; }  // the next part has begun

    int _movesCount = 0;
    int _startMovesCount = 0;
    int _eventsCount = 0;
    int _failsCount = 0;
    float _timeLeft = 0;
    bool _playing = true;
    bool _complete = false;
    bool _failed = false;
    bool _finished = false;

private:
    void TakeLimits(const settings::LevelBalance* balance, bool again);
    void TakeRewards(const settings::LevelBalance* balance);
    void MakeBottle(const settings::LevelBalance* balance, const FieldData& data);
    void StartWatching();

    engine::Routine FirstMove();
    void TellFirstMove();
    engine::Routine LimitReached();
    void Lose();

    engine::Routine CollectEnergyFromBombs(engine::Vec3 from, int energy);
    void OnEnergyBottleFill(EnergyBottle& bottle);
    void SpendEnergy();

    void CheckForExplosionChain(const Bomb& bomb);
    engine::Routine ExplosionChainRoutine(int movesCount);

    engine::Routine FinishLevelRoutine();
    engine::Routine ConvertToRewardRoutine();
    engine::Routine ConvertRainbowsRoutine();
    engine::Routine ConvertBombsRoutine();
    engine::Routine ConvertMovesRoutine();
    engine::Routine PlaceBombForMove();
    static std::vector<engine::Ref<Bomb>> GetConvertableBombs();
    static std::vector<engine::Ref<RainbowChip>> GetConvertableRainbows();
    int CoinsForBombsAndMoves() const;
    void SaveRewards(int coinsToCome) const;
    settings::LevelReward& CoinsReward();
    void AddCollectSlotValue(int slotId, int count);
    void CollectCoinsFromBombs(engine::Vec3 from, int coinsCount);
    engine::Routine FlyCoin(engine::Vec3 from);

    bool Apply(const ExtraBundle& bundle);
    bool Apply(const ReturnLizards& goods);
    bool Apply(const ExtraTime& time);
    bool Apply(const ExtraMoves& moves);

    std::vector<settings::LevelReward> rewards;
    bool _timerSession = false;
    bool _skipReward = false;
    engine::Ref<EnergyBottle> _energyBottle;
    engine::RoutineHandle _mainRoutineRef;  // watches moves or time
    BusyHold waitsForEnd;                   // no more input once they have run out

    int _lastChainMovesCount = 0;  // bombs of one move make a chain
    int _chainLength = 0;
    engine::Vec3 _lastExplosionPos;  // the sum of their places
    bool _hasExplosionChain = false;
};

}  // namespace match3
