#pragma once

#include "engine/motion/Tween.h"

namespace engine {

class SequenceTask;

// Several tweens as one, which can be handled like any other:
//
//     Sequence()
//         .Append(Tween::Scale(coin, 1.3f, 0.1f))
//         .Append(Tween::MoveInWorld(coin, purse, 0.5f))
//         .Join(Tween::Turn(coin, {0, 0, 180}, 0.5f))
//         .Call(this, &Purse::Jingle);
//
// From then on the sequence moves them, not they themselves. Each keeps its own delay, ease and
// calls. An endless one takes part with one round.
class Sequence : public Tween {
public:
    Sequence& Append(Tween next);                 // after all others
    Sequence& Join(Tween next);                   // together with the one before
    Sequence& Insert(float seconds, Tween next);  // so long after the beginning
    Sequence& Wait(float seconds);

    template <class Owner, class What>
    Sequence& Call(Owner* owner, What what) {
        return Append(Nothing().OnComplete(owner, std::move(what)));
    }
    template <class Owner, class What>
    Sequence& CallAt(float seconds, Owner* owner, What what) {
        return Insert(seconds, Nothing().OnComplete(owner, std::move(what)));
    }

private:
    static Tween Nothing();  // takes no time

    SequenceTask& Whole();
    Sequence& Put(double start, const Tween& next);
};

}  // namespace engine
