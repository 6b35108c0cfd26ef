/*
 * Moves one clip at a time through its steps and writes its values into properties of objects.
 * Play, FadeTo and Queue look a clip up; Begin binds one target to each track and sets the first
 * pose. Go then advances the time, poses, makes the calls that are due and decides what follows at
 * the end. Poses and calls can run code that stops this player or begins another clip, so begun is
 * counted up and compared afterwards.
 */
#include "engine/motion/ClipPlayer.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace engine {

FIELDS(ClipPlayer, clips, startClip, speed)
METHODS(ClipPlayer, Play, Queue, Stop)

namespace {

SceneObject* ObjectBelow(const Component& player, const std::string& path) {
    return path.empty() ? &player.Object() : player.Object().Child(path);
}

float ClipSeconds(const std::shared_ptr<const Clip>& clip) {
    return clip ? static_cast<float>(clip->length / Time::StepsPerSecond) : 0;
}

// Whichever component has the method.
void CallMethod(SceneObject& object, const ClipCall& what) {
    for (auto& component : object.Components()) {
        WiredCall call{component.get(), nullptr, 0, what.argument};
        call.method = component->GetType().FindMethod(what.method, call.offset);
        if (call.method) {
            Guard(*component, what.method, [&call] { call({}); });
            return;
        }
    }
    Log::Warning("{0}: a clip calls {1}, which nobody there has", object.Path(), what.method);
}

}  // namespace

float ClipPlayer::Play(const std::string& name) {
    std::shared_ptr<const Clip> next = Find(name);
    Switch(next, 0);
    return ClipSeconds(next);
}

float ClipPlayer::Queue(const std::string& name) {
    std::shared_ptr<const Clip> next = Find(name);
    if (next && clip) {
        queue.push_back(next);
    } else if (next) {
        Begin(next, 0);
    }
    return ClipSeconds(next);
}

float ClipPlayer::FadeTo(const std::string& name, float seconds) {
    std::shared_ptr<const Clip> next = Find(name);
    Switch(next, TweenTask::StepsIn(seconds));
    return ClipSeconds(next);
}

void ClipPlayer::Switch(const std::shared_ptr<const Clip>& next, double fadeSteps) {
    if (next) {
        queue.clear();
        // Compares the clip itself, not its name. The queue is emptied even when a loop goes on.
        if (next != clip || !next->loop) {
            Begin(next, fadeSteps);
        }
    }
}

void ClipPlayer::Stop() {
    clip = nullptr;
    queue.clear();
}

float ClipPlayer::Length(const std::string& name) const {
    return ClipSeconds(Find(name));
}

// A null clip hides the name. What plays or waits already isn't exchanged.
void ClipPlayer::Replace(const std::string& name, std::shared_ptr<const Clip> newClip) {
    replaced[name] = std::move(newClip);
}

std::shared_ptr<const Clip> ClipPlayer::Find(const std::string& name) const {
    auto own = replaced.find(name);
    if (own != replaced.end()) {
        return own->second;
    }
    for (const Ref<Clips>& some : clips) {
        if (std::shared_ptr<const Clip> found = some ? some->Find(name) : nullptr) {
            return found;
        }
    }
    return nullptr;
}

void ClipPlayer::Show(const std::string& name, float seconds) {
    if (std::shared_ptr<const Clip> shown = Find(name)) {
        Begin(shown, 0, std::min(TweenTask::StepsIn(seconds), shown->length));
        // No calls are made, as only Go makes them; Stop leaves the pose as it is.
        Stop();
    }
}

void ClipPlayer::Begin(std::shared_ptr<const Clip> next, double fadeSteps, double at) {
    clip = std::move(next);
    targets.clear();
    for (const ClipTrack& track : clip->tracks) {
        Property property(ObjectBelow(*this, track.object), track.property);
        // Read before the first pose overwrites it.
        TweenValue before = fadeSteps > 0 ? property.Get() : TweenValue();
        targets.push_back({std::move(property), before});
    }
    fade = fadeSteps;
    time = at;
    // Below 0, so that a call at time 0 is still due.
    called = -1;
    ++begun;
    // EachStep leaves the clip alone in this step, so the first pose stays until the next.
    begunIn = Time::Step();
    Pose();
}

void ClipPlayer::WhenEnabled() {
    if (!startClip.empty()) {
        Play(startClip);
    }
}

void ClipPlayer::EachStep() {
    if (begunIn != Time::Step() && Time::Delta() > 0) {
        Go(speed);
    }
}

void ClipPlayer::Advance(float seconds) {
    Go(TweenTask::StepsIn(seconds) * speed);
}

// Carries what is left of the steps past the end: a loop of 30 steps that stands at 28 and gets 5
// uses 2 to reach 30 and comes to 3 in the next round.
void ClipPlayer::Go(double steps) {
    while (clip && steps > 0) {
        int number = begun;
        // Holds on to the clip, which a call may make the player let go of.
        std::shared_ptr<const Clip> playing = clip;
        double length = playing->length;
        double before = std::exchange(time, std::min(time + steps, length));
        steps -= time - before;
        double now = time;
        double calledBefore = std::exchange(called, now);
        Pose();
        Call(*playing, calledBefore, now);
        // Either may have ended it, by switching its object off, or begun another.
        if (!clip || begun != number || now < length) {
            return;
        }
        if (!queue.empty()) {
            std::shared_ptr<const Clip> next = queue.front();
            queue.pop_front();
            Begin(std::move(next), 0);
        } else if (clip->loop && length > 0) {
            // Calls at 0 are due again, but the fade must not be repeated. A loop of length 0
            // would never use up the steps, so it ends below instead.
            time = 0;
            called = -1;
            fade = 0;
        } else {
            clip = nullptr;
        }
    }
}

void ClipPlayer::Pose() {
    std::shared_ptr<const Clip> shown = clip;
    int number = begun;  // whom it switches on may begin another
    // A Begin from inside has refilled targets, so the index would no longer fit this clip.
    for (std::size_t i = 0; i < shown->tracks.size() && begun == number; ++i) {
        const ClipTrack& track = shown->tracks[i];
        if (track.isText) {
            targets[i].property.SetText(track.TextAt(time));
            continue;
        }
        TweenValue value = track.At(time);
        if (time < fade && !track.jumps) {
            // With a fade of 10 steps, step 4 takes 40% of the clip's value and 60% of what was
            // there before.
            value = Mix(targets[i].before, value, static_cast<float>(time / fade));
        }
        targets[i].property.Set(value);
    }
}

// The start is left out and the end counts: a call at step 10 is made on the way from 8 to 10 and
// not again from 10 to 12.
void ClipPlayer::Call(const Clip& playing, double after, double upTo) {
    for (const ClipCall& call : playing.calls) {
        SceneObject* object = ObjectBelow(*this, call.object);
        if (call.time > after && call.time <= upTo && object) {
            CallMethod(*object, call);
        }
    }
}

}  // namespace engine
