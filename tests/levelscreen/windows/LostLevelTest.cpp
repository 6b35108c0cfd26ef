/*
 * Brings a level to its end through each of the windows that offer to go on, then accepts, refuses
 * or cannot pay, and checks coins, lives, counted defeats and the window that follows. Most tests
 * put the loss in place directly instead of playing up to it: they set the moves or fill a window
 * with goals and a number of fails. After each press they wait, because windows open and close
 * over time. Prices, boosters and help for the next try are checked from the same fixture.
 */
#include <map>

#include "core/graph/ConditionNode.h"
#include "game/Boosters.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "game/settings/BoostersSettings.h"
#include "game/settings/LevelBoostersSettingsPack.h"
#include "levelscreen/tasks/SeamlessAnimalStandardTaskLogic.h"
#include "levelscreen/windows/UIBuyBoosterWindow.h"
#include "levelscreen/windows/UILizardRunAwayWindow.h"
#include "levelscreen/windows/UINoobHelpWindow.h"
#include "levelscreen/windows/UIOutOfMovesWindow.h"
#include "levelscreen/windows/UIQuitMatch3Window.h"
#include "levelscreen/windows/UITimeUpWindow.h"
#include "levelscreen/windows/UITryLevelAgainWindow.h"
#include "match3/board/FieldAssistant.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/files/LevelText.h"
#include "match3/levels/mechanics/LizardMiniLogic.h"
#include "match3/pieces/BallonChip.h"
#include "match3/powerups/SwapRocket.h"
#include "shop/bank/UIBankPopup.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using match3::FieldAssistant;
using match3::SessionAssistant;

// Gives the outline in IsKnownToConditions a component to fill: the list is read by its field
// name, so that name and the outline must agree.
class Asked : public engine::Component {
    REFLECTED(engine::Component)
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;
};
FIELDS(Asked, conditions)

// Hears of lost levels, as live events do.
struct Losses : engine::Referable, match3::ILooseLevelEventHandler {
    // The handler is registered on construction, so a Losses object has to exist before the loss
    // it should count. A test that loses several times sets the count back itself.
    int count = 0;
    Losses() { match3::EventManager::AddHandler(this); }
    void LooseLevel() override { ++count; }
};

class LostLevel : public DrawnLevel {
protected:
    template <class Window>
    static Window& Get(const std::string& name) {
        // The result is dereferenced unchecked, so the name must belong to a window of the type
        // asked for.
        return *ui::UIMainController::Instance()->GetWindow<Window>(name);
    }
    static bool IsOpen(const std::string& name) {
        return Get<ui::UIBaseWindow>(name).IsWindowVisible();
    }
    static bool IsSeen(const std::string& name) { return Get<ui::UIBaseWindow>(name).IsSeen(); }
    static MainGoals Goals() {
        // The cast is to a reference and throws if the running level has another kind of logic.
        return dynamic_cast<match3::CollectLevelLogic&>(*SessionAssistant::Logic())
            .GetMainTaskList();
    }
    // Puts the game where it would be after the last move, without playing it. No time passes
    // between setting the moves to 0 and pausing the session. The number of fails decides the
    // offer, and the half second lets the window open before a button is pressed.
    UIOutOfMovesWindow& RunOutOfMoves(int fails = 1) {
        SessionAssistant::SetMovesCount(0);
        SessionAssistant::Main().PauseSession();
        auto& window = Get<UIOutOfMovesWindow>("OutOfMoves");
        window.SetData(Goals(), fails);
        window.OpenWindow();
        Wait(0.5f);
        return window;
    }
    // Takes hearts one at a time and does nothing if there are already no more than count.
    static void LeaveLives(int count) {
        while (game::Lives::Instance()->GetHearts() > count) {
            game::Lives::Instance()->RemoveOneHeart();
        }
    }
};

TEST_F(LostLevel, OffersMoreEachTimeTheMovesRunOut) {
    // No fail and one fail cost the same, then the price rises twice and stays at 240, however
    // many more follow. The window is filled again for each entry and never opened.
    std::map<int, std::string> priceAfterFails{
        {0, "90"}, {1, "90"}, {2, "150"}, {3, "240"}, {7, "240"}};
    for (auto& [fails, price] : priceAfterFails) {
        auto& window = Get<UIOutOfMovesWindow>("OutOfMoves").SetData(Goals(), fails);
        EXPECT_EQ(window.CoinsCount->text, price) << fails;
    }
}

TEST_F(LostLevel, GoesOnForWhatTheOfferCosts) {
    int coins = game::Purse::Instance()->GetCoins();
    // One fail means the price of 90, which buys five moves. The defeat is averted, so all five
    // hearts remain.
    RunOutOfMoves().ButtonPlayAction();
    Wait(0.5f);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins - 90);
    EXPECT_EQ(SessionAssistant::MovesCount(), 5);
    EXPECT_TRUE(SessionAssistant::IsPlaying());
    EXPECT_FALSE(IsOpen("OutOfMoves"));
    EXPECT_EQ(game::Lives::Instance()->GetHearts(), 5);
}

TEST_F(LostLevel, GoesOnOnceForAVideo) {
    const int coins = game::Purse::Instance()->GetCoins();
    UIOutOfMovesWindow& window = RunOutOfMoves();
    window.ButtonAdvertisementAction();
    // The second press comes before any time has passed. If it counted too, there would be ten
    // moves instead of five.
    window.ButtonAdvertisementAction();
    Wait(0.5f);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins);
    EXPECT_EQ(SessionAssistant::MovesCount(), 5);
}

TEST_F(LostLevel, CallsLizardsBackForCoins) {
    // Five lines make rows 4 down to 0, so the lizard Lo in the first line starts in row 4. Paying
    // must put it back lower down, in row 1, instead of just resuming the level.
    match3::LevelLoadController::LoadLevel(
        match3::ReadLevelText(
            engine::ParseOutline("colours o a b l\n"
                                 "lizardSettings\n  lizardLevelTarget 2\n  maxOnField 1\n"
                                 "field\n  a Lo b a\n  b l a l\n  a b l b\n  l a b o\n"
                                 "  b l a b\n",
                                 "lizards")),
        {.steps = 20});
    Wait(2);
    const int coins = game::Purse::Instance()->GetCoins();
    // Ends the level as a lizard's escape would, without having to play up to it.
    SessionAssistant::Logic()->GetMatch3MiniLogic<match3::LizardMiniLogic>()->ForceFailLevel();
    Wait(2);
    ASSERT_TRUE(IsSeen("LizardRunAway"));
    Get<UILizardRunAwayWindow>("LizardRunAway").ButtonPlayAction();
    Wait(1);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins - 90);
    EXPECT_FALSE(IsOpen("LizardRunAway"));
    EXPECT_TRUE(SessionAssistant::IsPlaying());
    const std::vector<match3::BallonChip*> lizards =
        FieldAssistant::Main().GetCachedItems<match3::BallonChip>();
    ASSERT_EQ(lizards.size(), 1u);
    EXPECT_EQ(lizards[0]->Y(), 1) << "it had been in row 4";
}

TEST_F(LostLevel, LeadsWhoCantPayToTheBankAndWaitsForThem) {
    // One coin less than the 90 that the first offer costs.
    game::Purse::Instance()->SetCurrency(89, core::SoftCurrencyType::Coins);
    UIOutOfMovesWindow& window = RunOutOfMoves();
    // The button stays pressable without enough coins, because it is the way to the bank.
    EXPECT_TRUE(window.PlayButtonTransform->Object().Get<engine::Button>()->interactable);
    window.ButtonPlayAction();
    Wait(0.5f);
    ASSERT_TRUE(IsSeen("BankPopup"));
    Get<shop::UIBankPopup>("BankPopup").ClosePopupDenied();
    Wait(0.5f);
    // Refusing the bank must lead back to the same offer with nothing spent and no moves given.
    // Otherwise the player would be left in a paused level without a window.
    EXPECT_TRUE(IsSeen("OutOfMoves"));
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), 89);
    EXPECT_EQ(SessionAssistant::MovesCount(), 0);
}

TEST_F(LostLevel, KeepsTheOfferOfTimeBehindTheBank) {
    game::Purse::Instance()->SetCurrency(89, core::SoftCurrencyType::Coins);
    // The same path as for moves, but with another window and no fails: 89 coins are too few here
    // as well.
    auto& window = Get<UITimeUpWindow>("TimeUp").SetData(Goals(), 0);
    window.OpenWindow();
    Wait(0.5f);
    window.ButtonPlayAction();
    Wait(0.5f);
    ASSERT_TRUE(IsSeen("BankPopup"));
    Get<shop::UIBankPopup>("BankPopup").ClosePopupDenied();
    Wait(0.5f);
    EXPECT_TRUE(IsSeen("TimeUp"));
}

TEST_F(LostLevel, CostsOneLifeWhicheverWindowEndsIt) {
    // One way to give up: the window's name, how far the count of defeats must rise, and the steps
    // that open the window and leave it. The name serves both to look the window up and to label a
    // failure.
    struct Road {
        const char* name;
        // TimeUp is the one road where the count of defeats is expected to stay as it was,
        // although a life is lost there too.
        int fails;
        std::function<void()> giveUp;
    };
    std::vector<Road> roads{
        {"OutOfMoves", 1, [this] { RunOutOfMoves().ButtonCloseAction(); }},
        {"TimeUp", 0,  // by the back key, which would leave the level without any window
         [this] {
             auto& window = Get<UITimeUpWindow>("TimeUp").SetData(Goals(), 0);
             window.OpenWindow();
             Wait(0.5f);
             window.TryCloseWindowByEscapeButton();
         }},
        {"LizardRunAway", 1,
         [this] {
             auto& window = Get<UILizardRunAwayWindow>("LizardRunAway").SetData(Goals(), 1);
             window.OpenWindow();
             Wait(0.5f);
             window.ButtonCloseAction();
         }},
        {"QuitMatch3PopUp", 1, [this] {
             auto& window = Get<UIQuitMatch3Window>("QuitMatch3PopUp");
             window.SetData(Goals());
             window.OpenWindow();
             Wait(0.5f);
             window.ButtonCloseAction();
             // Pressed twice in a row, and still one life and one defeat are all it may cost.
             window.ButtonCloseAction();
         }}};
    Losses losses;
    // Each road ends with a retry, which gives the next one a running level. Four roads take the
    // five hearts down to one. A fifth road would spend the last heart, after which no new try is
    // offered and the check for TryLevelAgain would fail.
    for (const Road& road : roads) {
        int lives = game::Lives::Instance()->GetHearts();
        int fails = game::LevelLines::Instance()->GetMatch3Fails();
        road.giveUp();
        Wait(0.5f);
        EXPECT_EQ(game::Lives::Instance()->GetHearts(), lives - 1) << road.name;
        EXPECT_EQ(game::LevelLines::Instance()->GetMatch3Fails(), fails + road.fails) << road.name;
        EXPECT_FALSE(IsOpen(road.name));
        ASSERT_TRUE(IsSeen("TryLevelAgain")) << road.name;

        Get<UITryLevelAgainWindow>("TryLevelAgain").ButtonRetryAction();
        Wait(0.5f);
        // Reads the count and sets it back to 0 in one go, so each road has to report exactly one
        // loss, with the retry included.
        EXPECT_EQ(std::exchange(losses.count, 0), 1) << road.name;
        EXPECT_FALSE(IsOpen("TryLevelAgain"));
        EXPECT_TRUE(SessionAssistant::IsPlaying()) << road.name;
        EXPECT_GT(SessionAssistant::MovesCount(), 0) << road.name;
    }
}

// In the animal's tournament an attempt costs three leaves and no life.
TEST_F(LostLevel, CostsLeavesWhereTheLevelIsPlayedForThem) {
    constexpr auto Leaves = core::SoftCurrencyType::SeamlessAnimal;
    game::Place::SetLevel({.type = core::Match3Type::EventWithOwnCurrency});
    Game().GetProgress().SetHiddenCurrency(0, Leaves);
    // Another try is offered as long as three leaves remain: 6 leaves 3, which is enough, while 5
    // leaves 2, which is not. With 2 at the start nothing is taken, and the balance does not go
    // below zero.
    struct {
        int before, after;
        bool offersAnother;
    } cases[]{{6, 3, true}, {5, 2, false}, {2, 2, false}};
    for (auto& [before, after, offersAnother] : cases) {
        game::Purse::Instance()->SetCurrency(before, Leaves);
        // Quitting ends the level, so each case loads the same field again and then exchanges the
        // task logic for the animal's.
        match3::LevelLoadController::LoadLevel(FieldAssistant::Main().fieldData, {.steps = 20});
        SessionAssistant::Main().ReplaceStandardTaskLogic(
            SeamlessAnimalStandardTaskLogic::StaticType());
        // Asks to quit through the event, and the exchanged logic is what has to answer with the
        // animal's own window.
        match3::EventManager::Notify(&match3::ICoreTaskLogic::QuitLevel);
        Wait(0.5f);
        ASSERT_TRUE(IsSeen("SeamlessAnimalQuitMatch3Window"));
        Get<UIQuitMatch3Window>("SeamlessAnimalQuitMatch3Window").ButtonCloseAction();
        Wait(0.5f);
        EXPECT_EQ(game::Purse::Instance()->GetCurrency(Leaves), after);
        EXPECT_EQ(IsOpen("TryLevelAgain"), offersAnother) << before;
        // Closed in every case, also where it was not expected to open, so that the next case
        // starts without it.
        Get<ui::UIBaseWindow>("TryLevelAgain").CloseWindow();
        Wait(0.5f);
    }
    EXPECT_EQ(game::Lives::Instance()->GetHearts(), 5);
}

// What data asks before something happens.
TEST_F(LostLevel, IsKnownToConditions) {
    auto asked = engine::Template::Read(engine::ParseOutline(
        "asked:\n  + Asked\n    conditions\n"
        "      - BoosterAmountConditionNode boosterType Hammer, boosterAmount 2, comparer Greater\n"
        "      - BoosterAmountConditionNode boosterType Glove, boosterAmount 1, comparer Less\n"
        "      - OutOfMovesFailNumberCondition failNumber 0, compareType Greater\n",
        "the test's object"));
    // The object is made once, when the lambda is created, so both calls question the same
    // conditions. Each is updated before it is read, and the answers come in the order of the
    // outline.
    auto hold = [&conditions = asked->Make().Get<Asked>()->conditions] {
        std::string answers;
        for (const auto& condition : conditions) {
            condition->Update();
            answers += condition->GetState() ? "yes " : "no ";
        }
        return answers;
    };
    game::Boosters::Instance()->AddBooster(core::BoosterType::Hammer, 2);
    // Two hammers are not more than two, there is no glove, which is less than one, and the moves
    // have not run out yet.
    EXPECT_EQ(hold(), "no yes no ");
    game::Boosters::Instance()->AddBooster(core::BoosterType::Hammer, 1);
    SessionAssistant::SetMovesCount(0);
    // Here the session itself has to notice that no moves are left and count the fail; no window
    // is opened by hand.
    Wait(3);
    EXPECT_EQ(hold(), "yes yes yes ");
}

TEST_F(LostLevel, LeadsToTheParkWithTheLastLife) {
    // Giving up then takes the heart that is left. Without one there is nothing to retry with, so
    // the level is left instead of offered again.
    LeaveLives(1);
    Losses losses;
    RunOutOfMoves().ButtonCloseAction();
    Wait(0.5f);
    EXPECT_EQ(losses.count, 1);
    EXPECT_EQ(game::Lives::Instance()->GetHearts(), 0);
    EXPECT_FALSE(IsOpen("TryLevelAgain"));
    EXPECT_FALSE(game::LevelLines::Instance()->IsMatch3Entered());
}

TEST_F(LostLevel, CanBeLeftOrPlayedOn) {
    SessionAssistant::Main().PauseSession();
    auto& window = Get<UIQuitMatch3Window>("QuitMatch3PopUp");
    window.SetData(Goals());
    window.OpenWindow();
    Wait(0.5f);
    // Playing on from the quit window resumes the paused session and costs neither a life nor a
    // counted defeat.
    window.ButtonPlayAction();
    Wait(0.5f);
    EXPECT_TRUE(SessionAssistant::IsPlaying());
    EXPECT_EQ(game::Lives::Instance()->GetHearts(), 5);
    EXPECT_EQ(game::LevelLines::Instance()->GetMatch3Fails(), 0);
}

TEST_F(LostLevel, TakesTheChosenBoosterIntoTheNextTry) {
    game::Boosters::Instance()->AddBooster(core::BoosterType::TwoBombs, 1);
    RunOutOfMoves().ButtonCloseAction();
    Wait(0.5f);
    auto& window = Get<UITryLevelAgainWindow>("TryLevelAgain");
    // One is in stock, so this chooses it without a purchase.
    window.BuyBoostA();
    EXPECT_TRUE(game::Boosters::Instance()->IsBoosterSelected(core::BoosterType::TwoBombs));
    window.ButtonRetryAction();
    // Checked before any wait: the retry takes over the choice at once, so that it cannot be used
    // for a second try.
    EXPECT_FALSE(game::Boosters::Instance()->IsAnyBoosterSelected());
    Wait(0.5f);
    FUEController::Skip();  // boosters wait for the level's tutorial
    Wait(3);
    // One TwoBombs booster puts two of these pieces on the field.
    EXPECT_EQ(FieldAssistant::Main().GetCachedItems<match3::SwapRocket>().size(), 2u);
}

// What is missing is offered for coins, and chosen when it was bought.
TEST_F(LostLevel, SellsBoostersForTheNextTry) {
    RunOutOfMoves().ButtonCloseAction();
    Wait(0.5f);
    int coins = game::Purse::Instance()->GetCoins();
    int price =
        game::Boosters::Instance()->BoostersSettings->GetBoosterPrice(core::BoosterType::Lightning);
    // No Lightning is in stock, so the same kind of button opens the shop window instead of
    // choosing. One price buys three, and choosing one does not yet lower the count.
    Get<UITryLevelAgainWindow>("TryLevelAgain").BuyBoostB();
    Wait(0.5f);
    Get<ui::UIPopupWindow>("BuyBooster").ClosePopupAccepted();
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins - price);
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::Lightning), 3);
    EXPECT_TRUE(game::Boosters::Instance()->IsBoosterSelected(core::BoosterType::Lightning));
}

// The fourth defeat in a row brings help, the eighth cheaper help: what is shown is what it costs.
TEST_F(LostLevel, HelpsAfterSeveralDefeatsForThePriceThatIsShown) {
    // The loss that follows makes it eight, the defeat at which the cheaper help is due.
    Game().GetProgress().LosingStreak = 7;
    game::Purse::Instance()->SetCurrency(1000, core::SoftCurrencyType::Coins);
    RunOutOfMoves().ButtonCloseAction();
    Wait(0.5f);
    ASSERT_TRUE(IsSeen("NoobHelp"));
    auto& window = Get<UIBuyBoosterWindow>("NoobHelp");
    // The price is read from the label the player sees, so the check holds for any price in the
    // settings as long as the label is a plain number and 1000 coins cover it.
    int shown = std::stoi(window.CoinsCount->text);
    EXPECT_EQ(window.Object().Need<UINoobHelpWindow>().amount->text, "3");
    engine::SceneObject& buy = *window.buyButton;
    // Clicks the button itself, so its connection to the purchase is tested too.
    buy.Get<engine::Button>()->Click();
    Wait(0.5f);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), 1000 - shown);
    EXPECT_FALSE(IsOpen("NoobHelp"));
    EXPECT_TRUE(game::Boosters::Instance()->IsAnyBoosterSelected());
}

// Help is offered at every so many defeats, so a price that begins between two of them never comes.
TEST_F(LostLevel, HelpsForEachPriceInItsTurn) {
    const auto& settings = *game::Boosters::Instance()->LevelBoosterSettings;
    for (int level = 1; level <= settings.GetLevelsCount(""); ++level) {
        const std::vector<int>& defeats = settings.GetElement("", level)->failsCount;
        for (int begins : defeats) {
            // The first number is the interval at which help appears, so it must exist and not be
            // 0. With 4 and 8 the remainder is 0; a price beginning at 6 would leave 2 and be
            // skipped.
            EXPECT_EQ(begins % defeats[0], 0) << "level " << level;
        }
    }
}

TEST_F(LostLevel, SellsTimeWithMoreToItEachTime) {
    struct Deal {
        int fails;
        const char* price;
        const char* time;
        // The texts of the labels in the container, one for each booster. An empty text still
        // stands for a label that is there.
        std::vector<std::string> boosters;
    };
    auto& window = Get<UITimeUpWindow>("TimeUp");
    for (const Deal& deal : std::vector<Deal>{
             {1, "90", "+15 s", {}}, {2, "150", "+20 s", {""}}, {9, "240", "+30 s", {"2", ""}}}) {
        // The same window is filled three times, so labels left over from a smaller deal would
        // show up in the comparison below.
        window.SetData(Goals(), deal.fails);
        world.Step();
        EXPECT_EQ(window.CoinsCount->text, deal.price);
        EXPECT_EQ(window.MovesInBonusCount->text, deal.time);
        // The plus sign belongs between time and boosters and must be off when the deal has none.
        EXPECT_EQ(window.Plus->IsOn(), !deal.boosters.empty());
        std::vector<std::string> shown;
        for (auto* label : window.BoostersContainer->FindAll<engine::Label>()) {
            shown.push_back(label->text);
        }
        EXPECT_EQ(shown, deal.boosters);
    }
}

}  // namespace levelscreen
