#include "engine/motion/ClipPlayer.h"

namespace ui {

// Lets data start, stop and rewind clips.
class AnimationRunner : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::ClipPlayer> animation;

    void Play() { PlayByName(animation->startClip); }
    void PlayByName(const std::string& name) {
        animation->SetEnabled(true);  // ResetAnimation may have switched it off
        animation->Play(name);
    }
    void Stop() { animation->Stop(); }
    void RewindAndStop() { animation->Show(animation->PlayingClip(), 0); }

    // Keeps the first pose of the clip it starts with.
    void ResetAnimation() {
        animation->Show(animation->startClip, 0);
        animation->SetEnabled(false);
    }
};

FIELDS(AnimationRunner, animation)
METHODS(AnimationRunner, Play, PlayByName, Stop, RewindAndStop, ResetAnimation)

}  // namespace ui
