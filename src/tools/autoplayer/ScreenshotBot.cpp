/*
 * Goes through a range of levels as a coroutine that spreads over many frames. SetBot starts
 * GetScreens, which waits for one MakeScreenShot after another; each opens its level, lets it
 * rest, orders a photo through TakePicture and holds on until the photo has been taken. Whoever
 * started the walk must keep stepping the world and draw a frame when WaitsForFrame says so, or
 * the walk stays at that level.
 */
#include "tools/autoplayer/ScreenshotBot.h"

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/draw/Display.h"
#include "game/GameController.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/view/FieldCamera.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/moves/SessionAssistant.h"
#include "tools/autoplayer/LevelWalk.h"

namespace tools {

using levelscreen::HUDController;
using match3::LevelLoadController;
using match3::SessionAssistant;

FIELDS(ScreenshotBotSettings, isOn, path, match3Type, match3TypeKey, minLevel, maxLevel, randomSeed)
FIELDS(ScreenshotBot, settings, SecondsToRest)

void ScreenshotBot::SetBot(ScreenshotBotSettings& chosen) {
    // The caller's settings are referred to, not copied: the loop reads them anew for each level,
    // so a change during the walk shows in the levels still to come.
    settings = &chosen;
    game::Place::SetLevel({.type = settings->match3Type, .key = settings->match3TypeKey});
    walk = GetScreens().Start();
}

engine::Routine ScreenshotBot::GetScreens() {
    for (int level = settings->minLevel; level < settings->maxLevel; ++level) {
        co_await MakeScreenShot(level);
    }
}

// Levels that the line hasn't got are passed over.
engine::Routine ScreenshotBot::MakeScreenShot(int level) {
    const game::PlayedLevel wanted{
        .type = settings->match3Type, .key = settings->match3TypeKey, .number = level};
    const auto* line = LevelLoadController::GetBalanceGroupByTypeAndKey(wanted.type, wanted.key);
    // Numbers start at 1, so the default minLevel of 0 costs an idle turn and no picture. In a
    // line of 40 levels, 1 to 40 pass.
    if (!line || level < 1 || level > std::ssize(line->levels)) {
        co_return;
    }
    // Seeded again before each level is opened, so that a level's picture doesn't depend on those
    // walked through before it.
    if (settings->randomSeed >= 0) {
        engine::Random::Seed(settings->randomSeed);
    }
    co_await engine::Until([] { return SessionAssistant::IsFieldShown(); });
    if (game::GameController::IsProgressLoaded()) {
        LevelWalk::Reach(wanted.type, wanted.key, level);
    }
    if (!LevelWalk::Open(wanted)) {
        co_return;
    }
    co_await engine::Seconds(SecondsToRest);
    // An open shuffle popup would otherwise be in the picture.
    if (HUDController::HasInstance() && HUDController::Instance()->ShufflePopup) {
        HUDController::Instance()->ShufflePopup->SetActive(false);
    }
    photo = &TakePicture(level);
    // Without this wait the loop would open the next level before the frame with this one is
    // drawn.
    co_await engine::While([this] { return WaitsForFrame(); });
}

engine::Photo& ScreenshotBot::TakePicture(int level) {
    auto& screen = Object().GetOrAdd<engine::Photo>();
    const engine::Camera& camera = levelscreen::FieldCamera::Instance()->Camera();
    // The number goes into the path: "shots/{0}.png" becomes "shots/12.png" for level 12.
    screen.Take(camera, camera.cullingMask, engine::Display::Size(),
                engine::Format(settings->path, level));
    return screen;
}

}  // namespace tools
