#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/types/BoosterType.h"
#include "engine/base/Vector.h"
#include "engine/scene/Routine.h"
#include "match3/board/Interact.h"
#include "match3/board/Side.h"
#include "match3/events/EventManager.h"

// All that the match-3 EventManager carries. An operation that every handler of its kind needs is
// abstract; the others do nothing unless they are overridden.

namespace settings {
struct LevelReward;
}  // namespace settings

namespace match3 {

class Chip;
class EnergyBottle;
class HiddenAnimalBlockChip;
class HoneyAbility;
class IExplosion;
class Slot;

// The rules by which a level begins, ends and is lost: those of every level, and those that events
// lend to it.
class ICoreTaskLogic : public virtual IEventHandler {
public:
    // The lower one comes first.
    virtual int Prior() const = 0;
    virtual void SetPrior(int prior) = 0;

    virtual engine::Routine LevelSetupRoutine() = 0;
    virtual engine::Routine FinishLevelRoutine() = 0;
    virtual engine::Routine NoTimeRoutine() = 0;
    virtual engine::Routine NoMovesRoutine() = 0;
    virtual engine::Routine LizzardRunAwayRoutine() = 0;
    virtual engine::Routine UnshuffleFinishLevelRoutine() = 0;  // no shuffle gives a move
    virtual engine::Routine SetExtraBoosters() = 0;

    virtual void StartLevel() {}
    virtual void QuitLevel() {}
    virtual void FirstMove() {}
    // What a won level pays, to be changed as one likes: before and after the moves that are left
    // become coins.
    virtual void SendRewardsBeforeConvert(std::vector<settings::LevelReward>&) {}
    virtual void SendRewardsAfterConvert(std::vector<settings::LevelReward>&) {}
    virtual void ExplosiveChainEnd(engine::Vec3 /*place*/, int /*length*/) {}
    virtual void AddCollectItem(int /*slotId*/, int /*count*/) {}
    virtual void EndSession() {}
    virtual void ConvertMovesToReward(int /*count*/) {}
};

class ISessionStartHandler : public virtual IEventHandler {
public:
    virtual void StartSession() = 0;
};

class IChipEventHandler : public virtual IEventHandler {
public:
    virtual void OnCreated(Chip& chip) = 0;
    virtual void OnDestroyed(Chip& chip) = 0;
};

class IMovesHandler : public virtual IEventHandler {
public:
    virtual void StartLevel(int /*startMoves*/) {}
    virtual void MovesChanged(int previous, int now) = 0;
    virtual void BuyMovesDeal(int /*price*/, int /*count*/, const std::string& /*actionId*/) {}
};

class IBoosterHandler : public virtual IEventHandler {
public:
    virtual void UseBooster(core::BoosterType type, int count, Slot* slot) = 0;
    virtual void BuyBooster(core::BoosterType /*type*/, int /*count*/) {}
};

class IUnlimitedBoosterHandler : public virtual IEventHandler {
public:
    virtual void UseUnlimitedBooster(core::BoosterType type, float seconds) = 0;
};

class IBottleHandler : public virtual IEventHandler {
public:
    virtual void OnFill(EnergyBottle&) {}
    virtual void OnChange(EnergyBottle&) {}
    virtual void OnStartFilling(EnergyBottle&) {}
    virtual void OnFinishFilling(EnergyBottle&) {}
};

class ICollectHandler : public virtual IEventHandler {
public:
    virtual void Collect(int id, int collected, int need, bool complete) = 0;
};

class ICollapseEventHandler : public virtual IEventHandler {
public:
    virtual void OnCollapseNear(Slot* slot) = 0;
};

class ICollapseGroupEventHandler : public virtual IEventHandler {
public:
    virtual void OnCollapseGroup(const std::vector<Chip*>& chips) = 0;
};

// The piece above the jelly is gone.
class IJellyEventHandler : public virtual IEventHandler {
public:
    virtual void OnChipDestroy(Slot* slot) = 0;
};

class IBlockDestroyEventHandler : public virtual IEventHandler {
public:
    virtual void OnBlockDestroy(Slot* slot) = 0;
};

class IColorBottleDestroyHandler : public virtual IEventHandler {
public:
    virtual void OnBottleDestroy(Slot* slot) = 0;
};

class IDestroyWallEventHandler : public virtual IEventHandler {
public:
    virtual void OnDestroyWall(Slot* slot) = 0;
};

class IDragonEventHandler : public virtual IEventHandler {
public:
    virtual void OnDragonTarget(Slot* slot) = 0;
};

// A power-up goes off: from where, and where it ends.
class IExplosionActivationEventHandler : public virtual IEventHandler {
public:
    virtual void OnExplosionActive(Slot* activationSlot, Slot* finalSlot) = 0;
};

class IExplosionMapActivationEventHandler : public virtual IEventHandler {
public:
    virtual void OnExplosionMapActive(Slot* activationSlot, Slot* finalSlot,
                                      const std::vector<Cell>& explosionMap) = 0;
};

class IRocketFlightPathEventHandler : public virtual IEventHandler {
public:
    virtual void OnRocketFly(int x, int y, Slot* target, MoveDirection direction) = 0;
};

class IRocketDestroyHandler : public virtual IEventHandler {
public:
    virtual void OnRocket(Slot* slot) = 0;
};

class IBombDestroyHandler : public virtual IEventHandler {
public:
    virtual void OnBomb(int radius, const IExplosion& explosion, Slot* slot) = 0;
    virtual void OnBomb(int /*radius*/) {}  // turned into coins when the level is won
};

class IRainbowHandler : public virtual IEventHandler {
public:
    virtual void OnRainbow(bool /*isMix*/, Slot*) {}
    virtual void OnRainbow(Slot*) {}
    virtual void OnRainbowActivation(Slot* /*slot*/, const std::vector<Slot*>& /*activated*/) {}
};

class IHoneyEventHandler : public virtual IEventHandler {
public:
    virtual void OnHoneyDestroy(HoneyAbility& honey, Interact::Explosion explosion) = 0;
    virtual void OnDestroyNearHoney(int /*id*/) {}
};

class IAnimalProgressHandler : public virtual IEventHandler {
public:
    virtual void OnAnimalDoMove(Slot* target) = 0;
};

class IHiddenAnimalBlockChipHandler : public virtual IEventHandler {
public:
    virtual void OnInit(HiddenAnimalBlockChip&) {}
    virtual void OnAttack(HiddenAnimalBlockChip&) {}
    virtual void OnRemove(HiddenAnimalBlockChip&) {}
};

class ILizzardRunAwayHandler : public virtual IEventHandler {
public:
    virtual void BuyLizzardDeal(int price, int count, const std::string& actionId) = 0;
};

class ILooseLevelEventHandler : public virtual IEventHandler {
public:
    virtual void LooseLevel() = 0;
};

class INoobHelpHandler : public virtual IEventHandler {
public:
    virtual void NoobHelpBoosterUsed(core::BoosterType type, int count) = 0;
};

class ISkipRewardEventHandler : public virtual IEventHandler {
public:
    virtual void OnSkipReward() = 0;
};

// Decides what comes after a lost level: another try, or leaving.
class ITryAgainHandler : public virtual IEventHandler {
public:
    virtual bool CanShow() const = 0;
    virtual void Exit(std::function<void()> tryAgain, std::function<void()> leave) = 0;
};

class IHudEventHandler : public virtual IEventHandler {
public:
    virtual void ShowHUD() = 0;
};

}  // namespace match3
