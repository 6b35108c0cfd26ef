#include "tests/FreshStart.h"

#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/base/Device.h"
#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/draw/Display.h"
#include "engine/sound/Mixer.h"
#include "game/GameController.h"
#include "match3/board/FieldAssistant.h"
#include "match3/levels/LevelLoadController.h"

void FreshStart() {
    game::GameController::OnGameReady.SetUnready();
    match3::LevelLoadController::ForgetLevel();
    engine::Assets::UnloadAll();
    engine::Content::Close();
    engine::Preferences::Open("");
    engine::Clock::UseMachine();
    engine::Random::Seed(0);
    engine::Display::Set(engine::Display::ReferenceSize);
    engine::Mixer::Reset();
    engine::Device::SetId("");
    engine::Device::SetLocale("");
    engine::Device::SetMemory(0);
    engine::Device::SetLaunchLink("");
    engine::Device::SetLinkOpener(nullptr);
}

class FreshStartAfterEachTest : public testing::EmptyTestEventListener {
    void OnTestEnd(const testing::TestInfo&) override {
        EXPECT_EQ(match3::FieldAssistant::TakeLostPieces(), 0) << "The log names them.";
        FreshStart();
    }
};

static const bool isListening = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new FreshStartAfterEachTest);
    return true;
}();
