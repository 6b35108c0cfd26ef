/*
 * Lets the self-playing test objects run through the whole game, from level to level and through
 * live events. Each test starts a game and sets the progress it needs. It then makes a player,
 * either from the SelfPlay template or by adding Match3Test or BaseTest to an object. After that
 * the test only steps the game and watches the progress, the active scene or an event's rewards.
 */
#include "tools/selfplay/Match3Test.h"

#include "core/util/Settings.h"
#include "engine/draw/Camera.h"
#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/parts/RewardPart.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/moves/SessionAssistant.h"
#include "settings/GameSettings.h"
#include "tests/flow/WholeGame.h"

namespace tools {

class SelfPlay : public flow::WholeGame {};

TEST_F(SelfPlay, WinsLevelAfterLevel) {
    Start game(*this, "phone");
    engine::Assets::Get<engine::Template>("tools:scenes/SelfPlay")->Make();
    ASSERT_TRUE(StepUntil([] {
        // There is no logic until a level is running, so the pointer is checked before the flag is
        // read.
        match3::LevelLogic* level = match3::SessionAssistant::Logic();
        return level && level->IsFirstMoveMaked;
    }));
    game.Wait(1);
    EXPECT_TRUE(engine::Camera::Main()) << "the board can't be seen";
    EXPECT_TRUE(StepUntil([&] { return game.Progress().Match3Level == 4; }, 200));
    EXPECT_EQ(game.Progress().Hearts, 5);
}

// A line ends, the last life is lost, a level takes for ever: it plays on.
TEST_F(SelfPlay, PlaysOnWhateverHappens) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    int end = core::Settings::Get<settings::GameSettings>().GetMaxMatch3Level(
        core::Match3Type::Default, "");
    // Starts at the highest level and without a life, so that both cases are met at once.
    game.Progress().Match3Level = end;
    game.Progress().Hearts = 0;
    auto& test = engine::World::Current().Create("test").Add<Match3Test>();
    // Set before DoStart, so that it holds from the first move on.
    test.timeToMoveNext = 6;
    test.DoStart();
    // The inner function copies the pointer, because the parameter is gone by the time StepUntil
    // calls it.
    auto isIn = [](const char* scene) { return [=] { return flow::Scenes::Active() == scene; }; };
    for (int i = 0; i < 2; ++i) {
        EXPECT_TRUE(StepUntil(isIn("Match3Scene")));
        // Progress stood at the last level, yet level 1 is played. The second round shows that it
        // goes on after leaving the board.
        EXPECT_EQ(match3::LevelLoadController::CurrentLevel, 1);
        EXPECT_TRUE(StepUntil(isIn("VelmScene")));
    }
    EXPECT_EQ(game.Progress().Hearts, 5);
}

// Those of Night Picnic wait behind its own levels, those of What Apples? on all others.
TEST_F(SelfPlay, ReachesTheGiftsOfLiveEventsAndOutlivesThem) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    game.Progress().Match3Level = 22;
    auto& events = *events::EventController::Instance();
    events.StartLocally("NightPicnic", 100000, 0);
    events.StartLocally("WhatApples", 100000, 0);
    engine::Assets::Get<engine::Template>("tools:scenes/SelfPlay")->Make();
    for (const char* id : {"NightPicnic", "WhatApples"}) {
        // The cast to a reference throws if the event is of another kind, so no check for null is
        // needed.
        auto& event = dynamic_cast<events::CompositeEventItem&>(*events.GetByKey(id));
        EXPECT_TRUE(
            StepUntil([&] { return event.GetPart<events::RewardPart>()->IsReceived(0); }, 3000))
            << id;
    }
    // The events are ended while a board is open, so that a level begun with them has to be
    // finished without them.
    ASSERT_TRUE(StepUntil([] { return flow::Scenes::Active() == "Match3Scene"; }, 300));
    events.EndNow(*events.GetByKey("NightPicnic"));
    events.EndNow(*events.GetByKey("WhatApples"));
    const int level = game.Progress().Match3Level;
    // Passing level + 1 takes two more levels: from 22 it has to reach 24. So the level after the
    // interrupted one must work too.
    EXPECT_TRUE(StepUntil([&] { return game.Progress().Match3Level > level + 1; }, 600));
}

// One that doesn't play the board has a level won at once.
TEST_F(SelfPlay, PressesThroughTheWindowsOfALevel) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    // The player has to be running before the level is started, since it is what presses through
    // the windows.
    engine::World::Current().Create("test").Add<BaseTest>().DoStart();
    flow::SceneLoader::Instance()->TryStartMatch3(false);
    EXPECT_TRUE(StepUntil([&] { return game.Progress().Match3Level == 2; }));
    EXPECT_TRUE(game.ReachesThePark());
}

}  // namespace tools
