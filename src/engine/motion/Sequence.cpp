/*
 * Plays a list of tweens as if it were one. The methods of Sequence put tweens into a
 * SequenceTask, sorted by start, and stretch its length to hold them. When the whole is moved to a
 * time, Place goes through any rounds in between and GoThrough sends each item to that time less
 * its own start. The round and time last shown are kept, as they tell how much was skipped and
 * which way to go.
 */
#include "engine/motion/Sequence.h"

#include <algorithm>

namespace engine {

// The tweens of a sequence in the order of their starts.
class SequenceTask : public TweenTask {
public:
    struct Item {
        double start = 0;
        std::shared_ptr<TweenTask> task;
    };

    std::vector<Item> items;
    double lastStart = 0;

    void Rewind() override {
        TweenTask::Rewind();
        RewindItems();
        shownRound = 0;
    }

protected:
    void Place(int round, double time, Callbacks callbacks) override {
        // By way of the ends of all rounds between, so that nobody is left out.
        while (shownRound < round) {
            // Odd rounds of BackAndForth end at 0: from round 0 to round 2 the way leads to the
            // full length, then back to 0.
            bool backwards = loop == Loop::BackAndForth && shownRound % 2 == 1;
            if (!GoThrough(backwards ? 0 : length, callbacks)) {
                return;
            }
            if (loop == Loop::Restart) {
                RewindItems();
            }
            ++shownRound;
        }
        shownRound = round;
        GoThrough(time, callbacks);
    }

private:
    // False when a call on the way has ended or restarted the whole.
    bool GoThrough(double time, Callbacks callbacks) {
        // The new time is stored before the items run, so a call that rewinds the whole changes it
        // and is noticed below.
        bool backwards = time < std::exchange(shownTime, time);
        for (std::size_t i = 0, count = items.size(); i < count; ++i) {
            // Backwards, the last item goes first. The copy keeps the task alive and stays valid
            // if a call adds items and the list moves in memory.
            Item item = items[backwards ? count - 1 - i : i];
            item.task->GoTo(time - item.start, callbacks);
            if (shownTime != time || IsDead()) {
                return false;
            }
        }
        return true;
    }

    void RewindItems() {
        shownTime = 0;
        // From last to first, so that where several move the same thing the earliest has the final
        // word.
        for (std::size_t i = items.size(); i > 0; --i) {
            items[i - 1].task->Rewind();
        }
    }

    int shownRound = 0;
    double shownTime = 0;
};

SequenceTask& Sequence::Whole() {
    if (!task) {
        task = std::make_shared<SequenceTask>();
        Play();
    }
    return static_cast<SequenceTask&>(*task);
}

Sequence& Sequence::Append(Tween next) {
    return Put(Whole().length, next);
}

Sequence& Sequence::Join(Tween next) {
    return Put(Whole().lastStart, next);
}

Sequence& Sequence::Insert(float seconds, Tween next) {
    return Put(TweenTask::StepsIn(seconds), next);
}

Sequence& Sequence::Wait(float seconds) {
    // A Join after this starts together with the wait, not after it.
    Whole().lastStart = Whole().length;
    Whole().length += TweenTask::StepsIn(seconds);
    return *this;
}

Sequence& Sequence::Put(double start, const Tween& next) {
    SequenceTask& whole = Whole();
    if (!next.task) {
        return *this;
    }
    TweenTask& added = *next.task;
    added.run = 0;
    // A negative count is replaced before End is asked, since that goes into the length of the
    // whole.
    if (added.rounds < 0) {
        added.rounds = added.RoundsToEnd();
    }
    // Goes behind those with the same start, so these keep the order in which they were added.
    auto place = std::ranges::upper_bound(whole.items, start, {}, &SequenceTask::Item::start);
    whole.items.insert(place, {start, next.task});
    whole.lastStart = start;
    // One that ends earlier changes nothing: a length of 100 stays when 20 to 50 is put in.
    whole.length = std::max(whole.length, start + added.End());
    return *this;
}

Tween Sequence::Nothing() {
    Tween nothing;
    nothing.task = std::make_shared<SequenceTask>();
    return nothing;
}

}  // namespace engine
