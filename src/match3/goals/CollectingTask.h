#pragma once

#include <optional>

#include "engine/base/Event.h"
#include "engine/scene/Routine.h"
#include "match3/goals/CollectItemData.h"

namespace match3 {

// One goal of a level: so many things of a kind. What is collected first flies to it and counts
// when it arrives. It lives beside the level's rules, which own it:
//
//     CollectLevelLogic::Make<PanelCollectingTask>(id, need, priority);
class CollectingTask : public engine::Component {
    REFLECTED(engine::Component)

    int TargetId = 0;  // what counts for it, a ChipType

    int Collected() const { return _collected; }                      // has arrived
    int CollectedWithoutFly() const { return _collectedWithoutFly; }  // arrived or on its way
    int Need() const { return _need; }
    int Priority() const { return _priority; }  // the lower one comes first
    void SetCollected(int count);
    void SetNeed(int count);
    void SetPriority(int priority);

    bool Complete() const { return _collectedWithoutFly >= _need; }  // it takes no more
    bool CompleteProcces() const { return _collected >= _need; }     // it is reached
    virtual bool IsThere() const { return true; }                    // things can fly to it now
    virtual bool IsNeedToComplete() const { return true; }  // the level isn't won without it
    virtual bool Main() const { return true; }              // the player sees it among the goals

    engine::Event<CollectingTask&> OnUpdate;    // one of the numbers was set
    engine::Event<CollectingTask&> OnComplete;  // once, when the last one arrives

    // Whether power-ups may take the place of such a piece.
    bool CanReplace(int id) const;

    // The item is on its way, or is dropped when it has nowhere to go.
    engine::Routine CollectAction(CollectItemData item);

protected:
    // Has it fly. Answers how many seconds that takes; nothing when there is no way.
    virtual std::optional<float> DoCollectAction(const CollectItemData& item) = 0;
    // The effect of that name flies from where the item was.
    static float FlyEffect(const CollectItemData& item, engine::Vec3 goal, engine::Vec3 shownGoal);

private:
    void Arrive();

    int _collected = 0;
    int _collectedWithoutFly = 0;
    int _need = 0;
    int _priority = 0;
    bool _completeEventInvoke = false;
};

}  // namespace match3
