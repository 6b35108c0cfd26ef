#include "tests/events/EventsInGame.h"

#include "events/parts/AudioPart.h"
#include "events/parts/Match3TaskLogic.h"
#include "game/Purse.h"
#include "levelscreen/windows/UILevelCompleteWindow.h"
#include "mainscreen/UIGameWindow.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "shop/UICurrencyController.h"
#include "story/graph/ActionManager.h"
#include "story/graph/QuestObject.h"

namespace events {

TEST_F(EventsInGame, HaveMusicThatGivesWayToThePark) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    const engine::SoundName& heard = audio::AudioManager::Instance()->gameMusic->clip;
    const std::string park = heard;
    SpecialEventItem& party =
        Run("Party", "  parts\n    - AudioPart containerName ParkSounds, eventMusic siren\n");
    auto* music = party.GetPart<AudioPart>();
    for (int i = 0; i < 2; ++i) {  // a window that opens again
        music->PlayEventMusic();
        music->PlayEventMusic();
        EXPECT_NE(heard, park);
        EXPECT_TRUE(audio::AudioManager::Instance()->gameMusic->IsPlaying());
        music->PlayDefaultMusic();
        EXPECT_EQ(heard, park);
    }
    music->PlayEventMusic();
    EventController::Instance()->EndNow(party);
    EXPECT_EQ(heard, park);
}

TEST_F(EventsInGame, HaveAWindowForEachScene) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    SpecialEventItem& party = Run("Party",
                                  "  parts\n"
                                  "    - MultyScenePopupPart popupName NightPicnicPopup\n"
                                  "      scenesPopups\n"
                                  "        - popupName OneDuckPopup, sceneName VelmScene\n");
    party.ShowPopup();
    game.Wait(1);
    EXPECT_EQ(OpenWindow(), "OneDuckPopup");
    game.world.SetActiveScene(game.world.AddScene("Beach"));
    EXPECT_EQ(party.GetSpecialEventPopup()->nameId, "NightPicnicPopup");
}

TEST_F(EventsInGame, BringWindowsThatAreFoundByTheirNames) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    EXPECT_FALSE(ui::UIMainController::FindWindow("PartyWindow"));
    Add("PartyWindow", "DirectReferenceWindow\n  asset events:windows/OneDuckPopup\n");
    Add("PartyWindows", "PopupDatabase\n  popups events:PartyWindow\n");
    Run("Party", "  parts\n    - PopupDataBasePart popupDatabase events:PartyWindows\n");
    EXPECT_TRUE(ui::UIMainController::FindWindow("PartyWindow"));
}

// Twenty tickets for each level, three times as many until there are enough, and two stars.
TEST_F(EventsInGame, ChangeWhatALevelPays) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    Run("Fair",
        "  parts\n"
        "    - OverridedCurrencyPart type DiceTickets, sprite ui/stamp\n"
        "    - AdditionalCurrencyTaskLogic currencyType DiceTickets, count 20\n"
        "    - MultipleCurrencyTaskLogic currencyType Stars\n"
        "    - CurrencyMultiplierMatch3Part currencyType DiceTickets, tokenMultiplier 3, "
        "maxProgress 30\n");
    Run("Count",
        "  parts\n"
        "    - Match3TaskLogicWithWindow maxProgress 4, progressStep 3\n"
        "      match3Data\n"
        "        - Default\n");
    game::Purse* purse = game::Purse::Instance();
    const int stars = purse->GetStars();
    for (int tickets : {60, 120, 140}) {
        flow::SceneLoader::Instance()->TryStartMatch3(false);
        ASSERT_TRUE(StepUntil([] { return Start::IsIn("Match3Scene"); }));
        match3::SessionAssistant::Logic()->ForceFinish();
        auto* won = ui::Window<levelscreen::UILevelCompleteWindow>();
        ASSERT_TRUE(StepUntil([&] { return won->IsWindowCompletelyOpen(); }));
        EXPECT_EQ(purse->GetCurrency(core::SoftCurrencyType::DiceTickets), tickets);
        won->ButtonContinueAction();
        ASSERT_TRUE(StepUntil([] { return Start::IsIn("VelmScene"); }));
        ui::UIMainController::Instance()->CloseAllOverBaseScreen();
    }
    EXPECT_EQ(purse->GetStars(), stars + 6);
    auto& count = dynamic_cast<SpecialEventItem&>(*EventController::Instance()->GetByKey("Count"));
    EXPECT_EQ(count.GetPart<Match3TaskLogic>()->Progress, 6);
}

TEST_F(EventsInGame, ShowTheirCurrenciesSideBySideWhileTheyRun) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    SpecialEventItem& fair =
        Run("Fair", "  parts\n    - OverridedCurrencyPart type DiceTickets, startValue 5\n");
    Run("Race", "  parts\n    - CurrencyPart currencyType SeamlessAnimal\n");
    game.Wait(1);
    auto& counters = *ui::Window<mainscreen::UIGameWindow>()->currencyController;
    auto counter = [&](core::SoftCurrencyType type) -> engine::SceneObject& {
        return counters.GetCurrencyItem(type)->Object();
    };
    engine::SceneObject& tickets = counter(core::SoftCurrencyType::DiceTickets);
    engine::SceneObject& lettuce = counter(core::SoftCurrencyType::SeamlessAnimal);
    EXPECT_TRUE(tickets.IsActive() && lettuce.IsActive());
    EXPECT_GT(std::abs(tickets.WorldPosition().x - lettuce.WorldPosition().x), 1);
    EventController::Instance()->EndNow(fair);
    EXPECT_FALSE(tickets.IsActive());
    EXPECT_TRUE(lettuce.IsActive());
}

// The second one that shares the key is told in short, also after a restart.
TEST_F(EventsInGame, AreToldAtLengthOnlyOnce) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    Add("Long", "QuestObject\n  stage\n    - action\n      - PauseNode Duration 100\n");
    Add("Short", "QuestObject\n  stage\n    - action\n      - PauseNode Duration 1\n");
    const std::string parts =
        "  parts\n"
        "    - InitialCutscenePart saveKey party, cutScene events:Long, alternativeCutscene "
        "events:Short\n";
    auto plays = [] { return story::ActionManager::Plays(); };
    Run("Party", parts);
    game.Wait(10);
    ASSERT_TRUE(plays());
    story::ActionManager::Instance()->DoForceComplete();
    game.Wait(2);
    EXPECT_EQ(OpenWindow(), "NightPicnicPopupParty");
    ui::UIMainController::Instance()->CloseAllOverBaseScreen();
    game.Wait(1);
    ASSERT_FALSE(plays());
    Run("Second", parts);
    EXPECT_TRUE(plays());
    game.Wait(4);
    EXPECT_FALSE(plays());
    EXPECT_EQ(OpenWindow(), "NightPicnicPopupSecond");
}

}  // namespace events
