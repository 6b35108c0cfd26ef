#pragma once

#include "engine/scene/Component.h"
#include "match3/levels/CollectItemData.h"
#include "match3/levels/LevelData.h"
#include "match3/levels/MiniLogics.h"

namespace match3 {

// The rules of the level that is played: what is left of moves and time, and what the board's
// pieces count for. SessionAssistant::logic is the one.
class LevelLogic : public engine::Component {
    REFLECTED(engine::Component)

    // `again`: a level of several parts goes on with the next one.
    virtual void Initialize(FieldData& data, bool again);
    virtual void SoftRestart() {}
    virtual void ResetAll();

    virtual int MovesCount() const { return _movesCount; }
    virtual void SetMovesCount(int moves) { _movesCount = moves; }
    virtual int EventCount() const { return _eventsCount; }
    virtual void SetEventCount(int events) { _eventsCount = events; }
    virtual float TimeLeft() const { return _timeLeft; }
    virtual void SetTimeLeft(float seconds) { _timeLeft = seconds; }
    void AddExtraMoves(int moves);

    // The mechanics that go over the whole level. All must be complete before it is won.
    MiniLogics miniLogics;
    bool IsAllMiniLogicsComplete() const { return miniLogics.AreComplete(); }
    template <class T>
    T* GetMatch3MiniLogic() const {
        return miniLogics.Get<T>();
    }
    void CheckMiniLogickRepeatedly(const FieldData& data) {
        miniLogics.CheckRepeatedly(Object(), data);
    }

    virtual bool IsPlaying() const { return _playing; }
    virtual bool IsComplete() const { return _complete; }
    virtual bool IsFinished() const { return _finished; }  // its end has begun

    // True when a goal has taken it: then whoever offers it leaves the rest to the goal.
    virtual bool Collect(const CollectItemData&) { return false; }
    virtual void CollectEnergy(int /*energy*/, engine::Component& /*from*/) {}
    virtual bool CollectionItem(int /*id*/) const { return false; }  // a goal wants it
    virtual bool CanReplaceItem(int /*id*/) const { return true; }

    void WhenDestroyed() override { miniLogics.RemoveAll(); }

protected:
    int _movesCount = 0;
    int _startMovesCount = 0;
    int _eventsCount = 0;
    float _timeLeft = 0;
    bool _playing = true;
    bool _complete = false;
    bool _finished = false;
};

}  // namespace match3
