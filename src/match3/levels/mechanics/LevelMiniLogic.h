#pragma once

#include "engine/scene/Routine.h"

namespace match3 {

struct FieldData;

// A mechanic that goes over the whole level: honey that spreads, lizards that run away. It lives
// beside the level's rules, which make one where the level wants it: its file says when
// (KnownMechanic).
//
// A level is won only when all of them are complete. One that never stands in the way says so in
// IsComplete().
class LevelMiniLogic : public engine::Component {
    REFLECTED(engine::Component)

    virtual bool IsPlaying() const { return _playing; }
    virtual bool IsComplete() const { return _complete; }
    virtual bool IsFailed() const { return _failed; }  // it has lost the level
    virtual bool IsFinished() const { return _finished; }

    virtual void Initialize(const FieldData&) { _playing = true; }
    virtual void ResetAll();
    // Who needs it starts it, from Initialize() or when something happens.
    virtual engine::Routine MainRoutine();

protected:
    // Sets _complete while the level is played, and wins it when nothing else is left to do.
    void BecomeComplete();

    bool _playing = true;
    bool _complete = false;
    bool _failed = false;
    bool _finished = false;
};

}  // namespace match3
