#pragma once

#include "engine/scene/Routine.h"

namespace tools {

class CreatorPopup;

// The way from a level that is played into its editor, and back: then the edited level begins.
class CreatorMatch3Runner : public engine::Component {
    REFLECTED(engine::Component)

    static inline engine::Ref<CreatorMatch3Runner> main;

    // Whatever else is open is closed. From the park the way leads through the next level.
    void OpenCreator();
    void OpenMatch3();
    void OpenPopup(CreatorPopup& popup);  // on the level that was played last

    void WhenCreated() override { main = this; }

private:
    engine::Routine OpenCreatorRoutine();
    engine::Routine OpenMatch3Routine();

    engine::RoutineHandle onTheWay;
};

}  // namespace tools
