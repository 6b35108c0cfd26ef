/*
 * Plays the journal as a player would, from the buttons of its rows to the purse, the quests, the
 * badges and the save. The fixture starts the game with the shipped windows and a story of its
 * own; Row opens the journal if need be and finds a row, and Look lets time pass for windows and
 * scenes. Clicks take effect over the following steps, so most tests look on before they check.
 * Several restart the game or move the clock, to see that nothing is paid twice or lost.
 */
#include <gtest/gtest.h>

#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "engine/scene/Time.h"

#include "game/Purse.h"
#include "journal/UIQuestJournalWindow.h"
#include "journal/areas/UIAnimalAreaContainer.h"
#include "journal/quests/UIQuestTab.h"
#include "mainscreen/UIGameWindow.h"
#include "story/graph/ActionManager.h"
#include "story/graph/QuestObject.h"
#include "story/quests/QuestSystem.h"
#include "tests/game/PlayedGame.h"
#include "ui/badges/UINotificationController.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIServicePopup.h"

namespace journal {

using core::SoftCurrencyType;
using story::Quest;

// Gate and bell share the group "entry" and so one row, and the gate carries the group's present.
// The bell takes time instead of stars, and the pond ends the day. The lamp belongs to the pandas
// but is opened by the duck of the second day.
constexpr const char* ThreeQuests = R"(<story><mainstory><location id="Park">
<chapter id="training" locationindex="1">
  <day>
    <quest id="gate" groupId="entry" priceStars="2" questsOnStart="" questsOnFinish="bell"
           questRewardPackId="trainingDay1Reward"/>
    <quest id="bell" groupId="entry" duration="600" questsOnStart="" questsOnFinish="pond"/>
    <quest id="pond" priceStars="1" questsOnStart="" questsOnFinish="NEXTDAY"/>
  </day>
  <day><quest id="duck" autostart="true" questsOnStart="" questsOnFinish="lamp"/></day>
</chapter></location></mainstory>
<events><location id="Park"><eventpack id="fair"><quests>
  <quest id="tent" eventsquest="true" priceStars="1" questsOnStart="" questsOnFinish=""/>
  <quest id="rain" questsOnStart="" questsOnFinish=""/>
</quests></eventpack></location></events>
<animalareas><location id="Park"><animalarea id="pandas" name="pandas"><quests>
  <quest id="pears" questsOnStart="" questsOnFinish=""/>
  <quest id="lamp" questsOnStart="" questsOnFinish=""/>
</quests></animalarea></location></animalareas></story>)";

// A story of three quests, played through the journal.
class QuestJournalTest : public game::PlayedGame {
protected:
    QuestJournalTest() {
        // The windows under test are the shipped ones. Existing files are overwritten, as the
        // folder may already hold some of them.
        for (const char* bundle : {"shared", "ui_main", "match3"}) {
            std::filesystem::copy(engine::Content::DefaultRoot() / bundle,
                                  folder.path / "content" / bundle,
                                  std::filesystem::copy_options::recursive |
                                      std::filesystem::copy_options::overwrite_existing);
        }
        engine::Files::Write(folder.path / "content/settings/quests.xml", ThreeQuests);
        // With a single price from 0 seconds up, finishing early costs 20 coins however much time
        // is left.
        Write("GameSettings", "GameSettings\n  speedUpPrices\n    - timeLeft 0, priceValue 20\n");
        Write("EventPackSettings", "EventPackSettings\n  stage\n    - stageName fair\n");
        Write("JournalData", "AnimalAreasObject\n  JournalAnimalAreas\n    - pandas\n");
        Restart(Saved::Yes);
    }

    // Quests, windows and rows from before a restart must not be used after it, so the tests ask
    // for them again by name.
    void Restart(Saved saved) {
        game::SavedGame::Storage().FinishWriting();  // steps are quicker than a disk
        StartAgain(saved);
        engine::Assets::Get<engine::Template>("scenes/UIRoot")->Make();
        ui::Window<mainscreen::UIGameWindow>()->OpenWindow();
        Look(1);
    }

    void Look(double seconds) {
        for (auto steps = engine::Time::StepsFor(seconds); steps > 0; --steps) {
            session->world.Step();
        }
    }

    // A quest without a groupId is found under its own ID, as "tent" and "pond" are. The result is
    // null if the journal has no such row. Opening the journal also counts as seeing what is new,
    // which clears the badge.
    UIQuestElement* Row(const std::string& group) {
        auto* window = ui::Window<UIQuestJournalWindow>();
        if (!window->IsWindowVisible()) {
            window->OpenWindow();
            Look(2);
        }
        auto* tab = dynamic_cast<UIQuestTab*>(window->TabGroup().GetTab("Quests"));
        return tab->questJournals.Every().front()->questsContainer->GetQuestElement(group);
    }

    Quest& QuestNamed(const std::string& id) {
        return *story::QuestSystem::Instance()->GetQuestByName(id);
    }
    int Stars() { return game::Purse::Instance()->GetStars(); }
    void SetStars(int stars) {
        game::Purse::Instance()->SetCurrency(stars, SoftCurrencyType::Stars);
    }
    int Badge() {
        return ui::UINotificationController::Instance()->Count(
            ui::UINotificationNames::MainJournal);
    }
};

TEST_F(QuestJournalTest, TakesThePriceOnceHoweverOftenTheButtonIsPressed) {
    SetStars(5);
    EXPECT_EQ(Badge(), 1);
    UIQuestElement& row = *Row("entry");
    EXPECT_EQ(Badge(), 0);
    row.OnButtonCompleteClick();
    // The second press comes before any step, while the first is still being dealt with. The price
    // is 2, so 5 stars must become 3 and not 1.
    row.OnButtonCompleteClick();
    Look(2);
    EXPECT_EQ(Stars(), 3);
    EXPECT_TRUE(QuestNamed("gate").IsComplete());
    EXPECT_FALSE(ui::Window<UIQuestJournalWindow>()->IsWindowVisible());
    // The bell has become available and has not been seen yet.
    EXPECT_EQ(Badge(), 1);
    // The stars and the quest must both have reached the save by now, or one would come back
    // without the other.
    Restart(Saved::No);
    EXPECT_EQ(Stars(), 3);
    EXPECT_TRUE(QuestNamed("gate").IsComplete());
}

TEST_F(QuestJournalTest, ListsOfALiveEventWhatThePlayerStarts) {
    EXPECT_TRUE(Row("tent"));
    // The rain belongs to the same event but lacks eventsquest, so it gets no row.
    EXPECT_FALSE(Row("rain"));
}

TEST_F(QuestJournalTest, TakesNothingFromWhoCannotPay) {
    SetStars(1);
    Row("entry")->OnButtonCompleteClick();
    Look(2);
    EXPECT_EQ(Stars(), 1);
    EXPECT_EQ(QuestNamed("gate").Status, Quest::State::Available);
    // The journal closes although nothing was bought, so a closed window is no sign of a purchase.
    EXPECT_FALSE(ui::Window<UIQuestJournalWindow>()->IsWindowVisible());
}

TEST_F(QuestJournalTest, LetsTimeRunOrBePaidAndRemembersWhich) {
    SetStars(2);
    Row("entry")->OnButtonCompleteClick();
    Look(2);
    // The bell costs no stars, so the row's free button starts it.
    Row("entry")->OnZeroButtonClick();
    Look(2);
    Quest& bell = QuestNamed("bell");
    EXPECT_EQ(bell.Status, Quest::State::Building);
    bell.StartTimer();  // as its scene does
    EXPECT_TRUE(Row("entry")->finishCoinsButton->Object().IsOn());

    game::Purse::Instance()->SetCurrency(20, SoftCurrencyType::Coins);
    Row("entry")->OnSpeedUpButtonClick();
    session->world.Step();
    // The clock goes back by 300 seconds after the time has been paid for. If the save held only
    // the start time, the bell would have time to run again.
    engine::Clock::Advance(-300);
    Restart(Saved::No);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), 0);
    EXPECT_TRUE(QuestNamed("bell").IsReady()) << "what was paid for runs again on an earlier clock";

    // The same button now finishes the quest that is ready, and with it the group.
    Row("entry")->OnZeroButtonClick();
    Look(2);
    EXPECT_TRUE(QuestNamed("bell").IsComplete());
    EXPECT_EQ(QuestNamed("pond").Status, Quest::State::Available);
    Look(2);
    // The coins were at 0 after the speed-up, so all 40 come from the present.
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), 40) << "the group's present flies by itself";
}

// The row looks at the clock once a second.
TEST_F(QuestJournalTest, SellsNoTimeThatIsOver) {
    QuestNamed("gate").Complete();
    Quest& bell = QuestNamed("bell");
    // Started by hand, so that the row is drawn while the 600 seconds still run.
    bell.Start();
    bell.StartTimer();
    game::Purse::Instance()->SetCurrency(20, SoftCurrencyType::Coins);
    UIQuestElement& row = *Row("entry");
    // No step follows, so the row has not noticed that the time is up and still offers the
    // speed-up. The click itself has to check the clock.
    engine::Clock::Advance(600);
    row.OnSpeedUpButtonClick();
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), 20);
    EXPECT_TRUE(bell.IsReady());
}

// The pandas' lamp comes with the story.
TEST_F(QuestJournalTest, TicksAnAreaOnlyWhenNoWishIsLeft) {
    JournalController::Instance()->UnlockAnimalArea("pandas");
    Row("entry");
    auto& journal = *ui::Window<UIQuestJournalWindow>();
    journal.TabGroup().OpenTab("Animal");
    // The tick is drawn by the tab, so the tab has to be updated after each change.
    auto isTicked = [&] {
        journal.TabGroup().UpdateTabs();
        Look(1);
        return journal.Object().Find<UIAnimalAreaObject>()->checkmark->IsOn();
    };
    QuestNamed("pears").Complete();
    // The lamp cannot be started yet, as the duck has not been done, but it still counts as a wish
    // that is left.
    EXPECT_FALSE(isTicked());
    QuestNamed("lamp").Complete();
    EXPECT_TRUE(isTicked());
}

// Notes the ID of each quest whose start is reported to the analytics.
class StartedQuests : public engine::Referable, public analytics::IQuestHandler {
public:
    std::vector<std::string> ids;
    void QuestStart(const analytics::DTOQuest& quest) override { ids.push_back(quest.taskId); }
};

// The next day waits for the end of a scene, and then the save of another device comes.
TEST_F(QuestJournalTest, BeginsNothingMoreOfAStoryThatIsGone) {
    StartedQuests started;
    Listen(started);
    story::QuestObject scene;
    // The scene keeps playing while the day is completed, so the next day has to wait.
    scene.stage.emplace_back().action.push_back(std::make_unique<story::ActionNode>());
    story::ActionManager::Instance()->PlayQuestObject(scene, nullptr,
                                                      story::ActionManager::Clear::No);
    for (const char* id : {"gate", "bell", "pond"}) {
        // The pond leads to NEXTDAY, where the duck starts by itself. It would show up in the list
        // if the old story went on after the reset.
        QuestNamed(id).Complete();
    }
    Game().SoftReset(game::Start::NewSave);
    GoTo("VelmScene");
    EXPECT_TRUE(started.ids.empty());
    EXPECT_FALSE(story::ActionManager::Plays());
}

// The rows below move up meanwhile, and the finger was quicker than the eye.
TEST_F(QuestJournalTest, PressesWhatWasMeantWhileARowLeft) {
    SetStars(9);
    UIQuestElement& tent = *Row("tent");
    // With both its quests complete the row "entry" leaves, and the tent's row moves up into its
    // place.
    QuestNamed("gate").Complete();
    QuestNamed("bell").Complete();
    ui::Window<UIQuestJournalWindow>()->TabGroup().GetTab("Quests")->UpdateTab();
    Look(0.9);
    // The place is read while the rows are still moving and pressed 0.3 seconds later, when the
    // button is no longer there. The press must still go to the tent, which the player saw at that
    // point.
    const engine::Vec2 seen = engine::PlaceOnScreen(*tent.startButton->Rect());
    Look(0.3);
    engine::Input::Press(seen);
    Look(0.1);
    engine::Input::Release(seen);
    Look(0.1);
    // The press is not carried out at once; the quest follows within the next two seconds.
    EXPECT_EQ(QuestNamed("tent").Status, Quest::State::Available);
    Look(2);
    EXPECT_TRUE(QuestNamed("tent").IsComplete());
}

TEST_F(QuestJournalTest, EndsNoDayWithoutTheServer) {
    SetStars(9);
    // Completed directly, so that the pond is available without the journal having been used.
    QuestNamed("gate").Complete();
    QuestNamed("bell").Complete();
    Row("pond")->OnButtonCompleteClick();
    Look(2);
    // The pond ends the day, and that needs the server. The stars would be enough, but without a
    // connection neither price nor quest may change, and the service window says so.
    EXPECT_EQ(Stars(), 9);
    EXPECT_EQ(QuestNamed("pond").Status, Quest::State::Available);
    EXPECT_TRUE(ui::Window<ui::UIServicePopup>()->IsWindowVisible());
}

}  // namespace journal
