#pragma once

#include <string>

#include "engine/scene/Routine.h"
#include "match3/levels/LevelData.h"

namespace match3 {

// Plays a level over and over, as long as nobody else decides which one comes.
class LevelRunner : public engine::Component {
    REFLECTED(engine::Component)

    std::string level;
    int moves = 20;

    void WhenStarted() override;

private:
    // Awaits ABTestVariant: LevelLoadController then chooses the level and starts it.
    engine::Routine Play();

    FieldData data;
};

}  // namespace match3
