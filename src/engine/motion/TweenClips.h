#pragma once

#include "engine/motion/Sequence.h"
#include "engine/motion/TweenData.h"

namespace engine {

struct TweenElement : TweenData {
    REFLECTED(TweenData)
    int pin = 0;        // by which code finds it, to change its target or its values
    bool join = false;  // together with the one before, not after it
    Event<> done;
};

// Several tweens under one name. Whoever changes the elements calls Rebuild().
struct TweenClip {
    REFLECTED()
    std::string name;
    float delay = 0;
    bool ownDelay = false;  // nobody else decides on it
    std::vector<TweenElement> elements;

    Tween tween;

    void Rebuild(SceneObject& self);
    void Play(SceneObject& self);  // from its beginning
};

// Named clips of tweens on one object:
//
//     + TweenClips
//         clips
//           - name open
//             elements
//               - property scale, from 0, to 1, ease OutBack
//               - target title, property Label.colour.a, from 0, to 1, join
class TweenClips : public Component {
    REFLECTED(Component)

    std::vector<TweenClip> clips;  // several may share a name

    // All clips of the name.
    std::vector<TweenClip*> Find(std::string_view name);
    void Play(const std::string& name);
    bool IsPlaying() const;

    void WhenCreated() override;
};

}  // namespace engine
