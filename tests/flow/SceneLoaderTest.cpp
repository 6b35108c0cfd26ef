#include "flow/SceneLoader.h"

#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/canvas/Button.h"
#include "engine/input/Input.h"
#include "engine/scene/Time.h"
#include "flow/MemorySizeService.h"
#include "game/Place.h"
#include "game/save/ProgressData.h"
#include "game/save/StorageController.h"
#include "game/settings/RemoteConfig.h"
#include "match3/levels/LevelFlow.h"
#include "park/characters/BaseCharacter.h"
#include "tests/MakeZip.h"
#include "tests/flow/WholeGame.h"
#include "ui/windows/UILostConnectionPopup.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIUpdatePopup.h"

namespace flow {

using game::GameController;
using testing::ElementsAre;

static constexpr const char* NewBundles[]{"audio",         "settings",        "settings_ab",
                                          "settings_text", "settings_levels", "ui_main"};

class SceneLoaderTest : public WholeGame {
protected:
    static SceneLoader& Scenes() { return *SceneLoader::Instance(); }

    static bool IsInLevel() {
        return flow::Scenes::Active() == "Match3Scene" && !Scenes().SceneLoadingScreenOpened();
    }
};

TEST_F(SceneLoaderTest, ReachesTheParkWhateverIsWrongWithTheServer) {
    struct Case {
        const char* name;
        const char* order;  // null: no server at all
    };
    double usual = 0;  // it depends on the machine
    for (Case one : {Case{"well", "{}"}, Case{"again", "{}"}, Case{"gone", nullptr},
                     Case{"refusing", R"({"status": 503, "times": 9})"},
                     Case{"broken", R"({"body": "{\"da", "times": 1})"}}) {
        server.reset();
        if (one.order) {
            StartServer();
            if (one.order != std::string("{}")) {
                server->Order(one.order);
            }
        }
        Start game(*this, one.name == std::string("again") ? "well" : one.name);
        const double start = engine::Time::Now();
        EXPECT_TRUE(game.ReachesThePark()) << one.name;
        const double taken = engine::Time::Now() - start;
        if (one.name == std::string("well")) {
            usual = taken;
        }
        EXPECT_LE(taken, usual + 5) << one.name;  // a silent server is given ten
    }
}

TEST_F(SceneLoaderTest, TakesTheValuesThatHoldWithoutANewBuild) {
    StartServer();
    server->Order(R"({"command": "backoffice/remote-config", "data": {"SpendPrediction": true}})");
    Start game(*this, "phone");
    EXPECT_TRUE(game.ReachesThePark());
    EXPECT_TRUE(game::RemoteConfig::Instance()->GetBool(game::RemoteConfig::SPEND_PREDICTION));
}

TEST_F(SceneLoaderTest, WaitsTenSecondsForASilentServer) {
    for (const char* order :
         {R"({"wait": 100, "times": 9})", R"({"command": "state.load", "wait": 100})"}) {
        StartServer();
        server->Order(order);
        Start game(*this, "phone");
        double start = engine::Time::Now();
        EXPECT_TRUE(game.ReachesThePark());
        EXPECT_NEAR(engine::Time::Now() - start, 10.5, 1) << order;
    }
}

// Late, nonsense, half an answer: whichever command it is.
TEST_F(SceneLoaderTest, ReachesTheParkWhateverASingleCommandDoes) {
    int devices = 0;
    for (const char* command : {"link.login_v2", "state.load", "bundles_v3"}) {
        for (const char* answer :
             {R"("wait": 0.3)", R"("cut": true)", R"("status": 500)", R"("body": "x")",
              R"("body": "{\"status\": \"ok\", \"data\": {\"main\": {}}}")"}) {
            StartServer();
            server->Order(
                engine::Format(R"({{"command": "{0}", "times": 9, {1}}})", command, answer));
            Start game(*this, std::to_string(++devices));
            EXPECT_TRUE(game.ReachesThePark(20)) << command << " " << answer;
        }
    }
}

TEST_F(SceneLoaderTest, ReachesTheParkWithADamagedListOfBundles) {
    {
        Start game(*this, "phone");
        EXPECT_TRUE(game.ReachesThePark());
    }
    std::filesystem::path list;
    for (const auto& file : std::filesystem::directory_iterator(folder / "phone")) {
        if (file.path().filename().native().starts_with("bundles_")) {
            list = file.path();
        }
    }
    ASSERT_TRUE(engine::Files::Write(list, "{\"data\": {"));
    Start again(*this, "phone");
    EXPECT_TRUE(again.ReachesThePark());
}

// Every bundle of the start in a newer version, with one file more.
static void ReleaseNewBundles(const std::filesystem::path& folder) {
    std::filesystem::path content = engine::Content::DefaultRoot();
    for (const char* bundle : NewBundles) {
        std::map<std::string, std::string> files{{"news.txt", bundle}};
        for (const std::filesystem::path& file : engine::Files::List(content / bundle, "")) {
            files[std::filesystem::relative(file, content / bundle)] =
                engine::Files::Read(file).value();
        }
        engine::Files::Write(folder / "v2" / (bundle + std::string(".bundle")), MakeZip(files));
    }
}

TEST_F(SceneLoaderTest, FetchesNewBundlesOnceAndGoesOnWithTheOldOneWhereItDoesntCome) {
    auto countNew = [] {
        return std::ranges::count_if(NewBundles, [](const char* bundle) {
            return assets::AssetBundlesLoader::Instance()->GetBundleText(bundle, "news.txt") ==
                   bundle;
        });
    };
    constexpr int All = std::size(NewBundles);
    ReleaseNewBundles(folder / "new");
    StartServer();
    server->Order(R"({"command": "v2-bundles", "wait": 300})");
    for (int there : {All - 1, All}) {
        Start game(*this, "phone");
        EXPECT_TRUE(game.ReachesThePark());
        EXPECT_EQ(countNew(), there);
        game.world.SetPaused(true);  // the player leaves
    }
    server.reset();
    Start offline(*this, "phone");
    EXPECT_TRUE(offline.ReachesThePark(5));
    EXPECT_EQ(countNew(), All);
}

TEST_F(SceneLoaderTest, AsksThePlayerToGoOnlineForWhatIsNowhere) {
    StartServer();
    server->Order(R"({"command": "bundles_v3",
                      "data": {"main": {"characters": {"v": 2, "fs": 9, "crc": "0af3"}}}})");
    Start game(*this, "phone");
    auto* popup = ui::Window<ui::UILostConnectionPopup>();
    ASSERT_TRUE(StepUntil([&] { return popup->IsSeen(); }));
}

TEST(MemorySizeService, NeedsNoRoomWhereNothingIsStored) {
    engine::Preferences::Open("");
    bool goesOn = false;
    MemorySizeService::CheckFreeMemory(1e9, [&] { goesOn = true; });
    EXPECT_TRUE(goesOn);
}

TEST_F(SceneLoaderTest, StopsAtACriticalUpdateAndOffersTheOthers) {
    using ui::UIUpdatePopup;
    StartServer();
    for (bool critical : {true, false}) {
        server->Order(engine::Format(R"({{"command": "link.login_v2",
            "data": {{"versions": {{"android": {0}, "androidLeast": 9}}}}}})",
                                     critical ? 9 : 1));
        Start game(*this, "phone");
        auto* popup = ui::Window<ui::UIUpdatePopup>();
        ASSERT_TRUE(StepUntil([&] { return popup->IsSeen(); }));
        EXPECT_EQ(popup->skipButton->Object().IsActive(), !critical);
        engine::Input::PressKey("Escape");
        EXPECT_EQ(game.ReachesThePark(5), !critical);
    }
}

TEST_F(SceneLoaderTest, GoesIntoALevelAndBackWithoutLoadingTheParkAgain) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    std::vector<std::string> told;
    SceneLoader::OnSceneChanged.Add(GameController::Instance(), [&](auto before, auto now) {
        told.push_back(before + ">" + now);
    });
    audio::AudioManager& audio = *audio::AudioManager::Instance();
    EXPECT_TRUE(audio.gameMusic->IsPlaying());
    engine::Ref<engine::SceneObject> park = game.world.FindScene("VelmScene");
    engine::Ref<engine::SceneObject> ground = park->FindByName("ground");

    Scenes().TryStartMatch3(false);
    ASSERT_TRUE(StepUntil(&IsInLevel));
    EXPECT_FALSE(ground->IsActive());
    EXPECT_FALSE(audio.gameMusic->IsPlaying());
    // The level's window is the base screen now, with its goals over it, and its canvases are seen
    // by its own camera.
    ui::UIMainController& windows = *ui::UIMainController::Instance();
    EXPECT_EQ(windows.ActiveWindowsCount(), 2);
    engine::SceneObject* level = game.world.FindScene("Match3Scene");
    for (engine::Canvas* canvas : level->FindAll<engine::Canvas>()) {
        EXPECT_TRUE(!canvas->camera || canvas->camera->Object().IsBelow(level));
    }

    // Whoever taps twice leaves once, and the back key doesn't reach what is hidden.
    match3::QuitMatch3Level();
    ASSERT_TRUE(StepUntil([] { return Scenes().SceneLoadingScreen()->IsWindowCompletelyOpen(); }));
    match3::QuitMatch3Level();
    engine::Input::PressKey("Escape");
    ASSERT_TRUE(game.ReachesThePark());
    EXPECT_TRUE(ground && ground->IsActive());
    EXPECT_TRUE(audio.gameMusic->IsPlaying());
    EXPECT_EQ(windows.ActiveWindowsCount(), 1);
    EXPECT_EQ(game.world.FindScene("Match3Scene"), nullptr);
    EXPECT_FALSE(game::StorageController::Instance()->WaitForReapply);
    EXPECT_THAT(told, ElementsAre("VelmScene>Match3Scene", "Match3Scene>VelmScene"));
}

TEST_F(SceneLoaderTest, LeavesNothingBehindHoweverOftenScenesChange) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    auto goThereAndBack = [&] {
        Scenes().LoadMatch3();
        ASSERT_TRUE(StepUntil(&IsInLevel));
        match3::QuitMatch3Level();
        ASSERT_TRUE(game.ReachesThePark());
    };
    // Guests come and go as they like.
    auto countObjects = [&] {
        int count = 0;
        game.world.Top().EachBelow([&](engine::SceneObject& object) {
            // People may have said something meanwhile.
            const bool isSpeech = object.Path().find("/bubbles") != std::string::npos;
            count += object.FindAbove<park::BaseCharacter>() || isSpeech ? 0 : 1;
        });
        return count;
    };
    goThereAndBack();
    int before = countObjects();
    for (int i = 0; i < 10; ++i) {
        goThereAndBack();
    }
    EXPECT_EQ(countObjects(), before);
}

// Of the old park that lies below a level nothing is left either.
TEST_F(SceneLoaderTest, StartsTheParkAnewWithAnotherSave) {
    for (const bool isInLevel : {false, true}) {
        Start game(*this, isInLevel ? "in a level" : "in the park");
        ASSERT_TRUE(game.ReachesThePark());
        if (isInLevel) {
            Scenes().TryStartMatch3(false);
            ASSERT_TRUE(StepUntil(IsInLevel));
        }
        auto other = game::SaveUserData::MakeNew();
        other->progressData.Match3Level = 12;
        game::GlobalStorageController::Instance().LocalStorage().SaveUserProgress(other);
        engine::Ref<engine::SceneObject> oldPark = game.world.FindScene("VelmScene");
        Scenes().ReloadMainScene();
        GameController::Instance()->SoftReset(game::Start::NewSave);
        EXPECT_FALSE(GameController::GameStarted());
        ASSERT_TRUE(game.ReachesThePark());
        EXPECT_EQ(game.Progress().Match3Level, 12);
        EXPECT_FALSE(oldPark);
        EXPECT_THAT(flow::Scenes::Names(), ElementsAre("VelmScene"));
    }
}

// Somebody signs in where another player was: they get a new park, and their own follows at any
// moment of its way.
TEST_F(SceneLoaderTest, StartsTheParkOnceMoreWhileItIsStillStarting) {
    const auto reloadAfter = [](Start& game, int steps) {
        for (int step = 0; step < steps; ++step) {
            game.world.Step();
        }
        game::Place::ReloadPark();
    };
    const auto expectAPark = [](Start& game, int steps) {
        ASSERT_TRUE(game.ReachesThePark()) << steps;
        game.Wait(3);
        EXPECT_EQ(ui::UIMainController::FindWindow("GameUI")->WhatHinders(), "") << steps;
        Scenes().TryStartMatch3(false);
        ASSERT_TRUE(StepUntil(&IsInLevel, 20)) << steps;
        match3::QuitMatch3Level();
        ASSERT_TRUE(game.ReachesThePark()) << steps;
    };
    for (const int steps : {1, 20, 60}) {  // ... also when the game has just begun
        Start game(*this, "phone");
        ASSERT_TRUE(StepUntil([] { return game::Place::IsPark(); }));
        reloadAfter(game, steps);
        expectAPark(game, steps);
    }
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    for (const int steps : {0, 1, 2, 8, 14, 15, 16, 17, 18, 19, 20, 21, 22, 25, 30, 40, 50}) {
        for (int times = 0; times < 3; ++times) {
            reloadAfter(game, steps);
        }
        expectAPark(game, steps);
    }
}

}  // namespace flow
