#pragma once

#include <string>
#include <vector>

#include "engine/motion/TweenClips.h"

namespace ui {

// Plays the clips of one name on several objects, each a little later than the one before: a row
// whose elements appear one by one.
class UITweenClipDelayHelper : public engine::Component {
    REFLECTED(engine::Component)

    float delay = 0;  // seconds from one object to the next
    float firstDelay = 0;
    bool nestedSearch = true;  // all that is on below it; else what lies directly below it
    bool playOnEnable = false;
    std::string id;  // of what is played then

    void PlayAnimation(const std::string& wanted);

    void WhenEnabled() override;

private:
    std::vector<engine::TweenClips*> FindCollections() const;
};

}  // namespace ui
