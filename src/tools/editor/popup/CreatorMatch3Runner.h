#pragma once

#include "engine/scene/Routine.h"
#include "game/PlayedLevel.h"

namespace tools {

class CreatorPopup;

// The way from a level that is played into its editor, and back: then the edited level begins.
class CreatorMatch3Runner : public engine::Component {
    REFLECTED(engine::Component)

    static inline engine::Ref<CreatorMatch3Runner> main;

    // Whatever else is open is closed. From the park it leads to the level that was edited last, or
    // to the next one.
    void OpenCreator();
    void OpenMatch3();
    void OpenPopup(CreatorPopup& popup);  // on the level that was played last

    void WhenCreated() override { main = this; }

private:
    engine::Routine OpenCreatorRoutine();
    engine::Routine OpenMatch3Routine();

    engine::RoutineHandle onTheWay;
    game::PlayedLevel edited;  // without a number before the first one
};

}  // namespace tools
