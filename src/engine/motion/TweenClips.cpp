/*
 * Turns each clip's list of elements into one sequence that is kept paused until it is played.
 * Clips are built when the component is created, or earlier if Play comes first, and Play then
 * only restarts what is there.
 */
#include "engine/motion/TweenClips.h"

#include <algorithm>

namespace engine {

FIELDS(TweenElement, pin, join, done)
FIELDS(TweenClip, name, delay, ownDelay, elements)
FIELDS(TweenClips, clips)
METHODS(TweenClips, Play)

void TweenClip::Rebuild(SceneObject& self) {
    // The old sequence would otherwise go on moving the same targets beside the new one.
    tween.Kill();
    Sequence sequence;
    for (const TweenElement& element : elements) {
        Tween next = element.Make(self);
        if (!element.done.wired.empty()) {
            // The calls are copied, so later changes to the element's event take effect only after
            // another Rebuild.
            next.OnComplete(&self, [calls = element.done.wired] {
                for (const WiredCall& call : calls) {
                    call({});
                }
            });
        }
        element.join ? sequence.Join(next) : sequence.Append(next);
    }
    sequence.SetDelay(delay);
    // Tweens start by themselves, but a clip has to wait for Play.
    sequence.Pause();
    // The handle shares the sequence's task, so nothing is lost when the local Sequence goes.
    tween = sequence;
}

void TweenClip::Play(SceneObject& self) {
    if (!tween.Exists()) {
        Rebuild(self);
    }
    // The delay is passed again, so a change to it counts without a Rebuild.
    tween.Restart(delay);
}

void TweenClips::WhenCreated() {
    for (TweenClip& clip : clips) {
        if (!clip.tween.Exists()) {  // else somebody plays it already
            clip.Rebuild(Object());
        }
    }
}

std::vector<TweenClip*> TweenClips::Find(std::string_view name) {
    std::vector<TweenClip*> found;
    for (TweenClip& clip : clips) {
        if (clip.name == name) {
            found.push_back(&clip);
        }
    }
    return found;
}

void TweenClips::Play(const std::string& name) {
    for (TweenClip* clip : Find(name)) {
        clip->Play(Object());
    }
}

bool TweenClips::IsPlaying() const {
    return std::ranges::any_of(clips, [](const TweenClip& clip) { return clip.tween.IsPlaying(); });
}

}  // namespace engine
