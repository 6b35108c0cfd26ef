#pragma once

#include "engine/canvas/Image.h"
#include "events/windows/UIGiftPictures.h"

namespace events {

class StreakEventItem;

// One step of a StreakEventItem: what it looks like, and what it brings. A file leaves out what it
// doesn't show.
class UIStreakItem : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> picture;
    engine::Ref<UIGiftPictures> gifts;
    engine::Refs<engine::SceneObject> glow;     // while the player is on this step
    engine::Refs<engine::SceneObject> reached;  // from this step on
    engine::Refs<engine::SceneObject> ahead;    // before it

    void Show(StreakEventItem& streak, int step);
    void ShowCurrent(StreakEventItem& streak);
};

}  // namespace events
