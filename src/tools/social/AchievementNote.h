#pragma once

#include <deque>
#include <string>

#include "engine/scene/Routine.h"
#include "tools/social/AchievementsPage.h"

namespace tools {

// A card that comes down from the upper edge and goes by itself: the player has achieved something.
class AchievementNote : public engine::Component {
    REFLECTED(engine::Component)

    // Several are shown one after the other.
    static void Show(const std::string& achievement);

    engine::Ref<engine::SceneObject> card;
    engine::Ref<Medal> medal;

private:
    engine::Routine ShowAll();

    std::deque<std::string> waiting;
};

}  // namespace tools
