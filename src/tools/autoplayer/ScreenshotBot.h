#pragma once

#include "engine/canvas/Photo.h"
#include "engine/scene/Routine.h"
#include "tools/autoplayer/ScreenshotBotSettings.h"

namespace tools {

// Walks from level to level of a line and takes a picture of each, for a catalogue. It needs the
// scene of levels, and somebody who draws it.
class ScreenshotBot : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<ScreenshotBotSettings> settings;
    float SecondsToRest = 10;  // so long each level has time to come to rest

    void SetBot(ScreenshotBotSettings& chosen);
    bool IsWalking() const { return walk.IsRunning(); }
    bool WaitsForFrame() const { return photo && photo->IsDue(); }

    engine::Routine GetScreens();
    engine::Routine MakeScreenShot(int level);

protected:
    // Of the level that is open. The answer is ready when the next frame has been drawn.
    virtual engine::Photo& TakePicture(int level);

private:
    engine::RoutineHandle walk;
    engine::Ref<engine::Photo> photo;  // the last one
};

}  // namespace tools
