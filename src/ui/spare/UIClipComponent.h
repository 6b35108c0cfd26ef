#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Routine.h"
#include "ui/spare/IPinClipModificator.h"

namespace ui {

// Shows one state of an element after another, each with its clips of tweens. Of several asked for
// in one step only the last is played, and one that is there already isn't.
class UIClipComponent : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::TweenClips> clipCollection;

    engine::Event<> OnComplete;

    void PlayAnimation(const std::string& animation);
    // Inside this call, whatever is there.
    void PlayAnimationImmediately(const std::string& animation) { PlayCustomAnimation(animation); }

    // Fits all clips from now on, until it is given another.
    void SetPinData(std::shared_ptr<IPinClipModificator> pinData) { _pinData = std::move(pinData); }

private:
    engine::Routine PlayNext();
    void PlayCustomAnimation(const std::string& id);
    void Complete() { OnComplete(); }

    std::string _currentAnimation;
    std::string _nextAnimation;
    engine::RoutineHandle pending;
    std::vector<engine::Tween> played;  // the clips that were played last
    std::shared_ptr<IPinClipModificator> _pinData;
};

}  // namespace ui
