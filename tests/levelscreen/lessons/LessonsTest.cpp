#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/Overlap.h"
#include "engine/data/FieldText.h"
#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "game/Boosters.h"
#include "game/FUEController.h"
#include "game/Purse.h"
#include "game/save/FUEData.h"
#include "game/save/SavePart.h"
#include "levelscreen/input/ControlAssistant.h"
#include "levelscreen/lessons/UIMatch3FUEWindow.h"
#include "levelscreen/view/FieldCamera.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "levelscreen/windows/UIOutOfMovesWindow.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/powerups/Bomb.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace levelscreen {

using match3::AnimationAssistant;
using match3::Cell;
using match3::FieldAssistant;
using match3::SessionAssistant;
using match3::Side;
using match3::Slot;

// Somebody who does what he is shown.
class LessonsTest : public DrawnLevel {
protected:
    LessonsTest() {
        FUEController::OnStepLost.Add(&Hud(), [this](const std::string& key, int step) {
            lost.push_back(engine::Format("{0}, step {1}", key, step));
        });
    }

    void Open(int level) {
        Game().GetProgress().Match3Level = level;
        game::Place::SetLevel({.number = level});
        match3::LevelLoadController::LoadLevel(level);
        HUDController::HideTaskPanel();
        HUDController::ShowHUD();
        FieldCamera::Instance()->ShowField();
    }

    static void TakeAlong(core::BoosterType booster) {
        game::Boosters::Instance()->AddBooster(booster, 1);
        game::Boosters::Instance()->SelectBooster(booster);
    }

    static UIMatch3FUEWindow& Popup() { return *ui::Window<UIMatch3FUEWindow>(); }

    static void Tap(engine::Vec2 place) {
        engine::Input::Press(place);
        engine::World::Current().Steps(3);
        engine::Input::Release(place);
        engine::World::Current().Steps(3);
    }

    void LearnFor(int seconds) {
        for (int i = 0; i < seconds && FUEController::fueInProgress; ++i) {
            Wait(1);
            DoAsShown();
        }
    }

    static void DoAsShown() {
        if (FUEStep::LeavesTheBoard()) {
            return PlayOn();
        }
        if (!FUEController::fueInProgress || !SessionAssistant::CanIFinish()) {
            return;
        }
        if (Popup().IsWindowVisible() && Popup().mask->IsClickable()) {
            const std::optional<engine::Rect> light = Popup().mask->Light();
            return light ? Tap(light->Centre()) : Popup().CloseWindowByMask();
        }
        for (Slot* slot : FieldAssistant::Main().allSlots) {
            if (ControlAssistant::Main().mayTouch(*slot)) {
                return Touch(*slot);
            }
        }
        PressWhatIsLit();
    }

    static void PressWhatIsLit() {
        const std::optional<engine::Rect> light = Popup().mask->Light();
        engine::SceneObject* lit = light ? engine::InterfaceAt(light->Centre()) : nullptr;
        if (auto* button = lit ? lit->FindAbove<engine::Button>() : nullptr) {
            button->Click();
        }
    }

    // Swapped with the next one that may be touched, or tapped twice.
    static void Touch(Slot& slot) {
        match3::IHandlerVisitor& visitor = ControlAssistant::Main().Visitor();
        for (Side side : match3::Utils::straightSides) {
            Slot* near = slot.GetNearSlot(side);
            if (near && ControlAssistant::Main().mayTouch(*near)) {
                return slot.OnPointerSwap(visitor, side);
            }
        }
        slot.OnPointerClick(visitor);
        slot.OnPointerClick(visitor);
    }

    // Until the bottle is full, too.
    static void PlayOn() {
        const std::vector<match3::Move> moves = SessionAssistant::FindMoves();
        if (!moves.empty() && SessionAssistant::CanIFinish()) {
            match3::Chip* chip = FieldAssistant::Main().GetChip(moves[0].fromX, moves[0].fromY);
            SessionAssistant::Logic()->CollectEnergy(5, *chip);
            AnimationAssistant::Main().SwapChipTo(
                *chip, moves[0].toX > moves[0].fromX ? Side::Right : Side::Top);
        }
    }

    static bool IsCompleted(const std::string& key) {
        return game::Saved<game::FUEData>().IsFueCompleted(key);
    }

    std::vector<std::string> lost;  // steps that couldn't be done
};

TEST_F(LessonsTest, EachCanBeDoneOnItsLevel) {
    const auto& tutorials = core::Settings::Get<FUESettings>();
    ASSERT_FALSE(tutorials.settings.empty());
    for (const FUEItem* item : tutorials.settings) {
        for (const FUELevel& step : item->steps) {
            game::Saved<game::FUEData>().ResetAllFue();
            for (const FUEItem* other : tutorials.settings) {
                if (other != item) {
                    game::Saved<game::FUEData>().SaveFue(other->key);
                }
            }
            TakeAlong(core::BoosterType::TwoBombs);
            Open(step.condition.match3Level);
            ASSERT_TRUE(FUEController::fueInProgress) << item->key;
            LearnFor(120);
            EXPECT_TRUE(IsCompleted(item->key)) << item->key;
            EXPECT_FALSE(FUEController::fueInProgress) << item->key;
            Wait(0.1f);
            EXPECT_TRUE(SessionAssistant::Main().showHint) << item->key;
            EXPECT_TRUE(Hud().PauseButton->interactable) << item->key;
            EXPECT_TRUE(Hud().QuitButton->interactable) << item->key;
        }
    }
    EXPECT_EQ(lost, std::vector<std::string>());
}

// Until its first step shows something.
class BegunLesson : public LessonsTest {
protected:
    void Begin(int level) {
        game::Saved<game::FUEData>().ResetAllFue();
        Open(level);
        for (int i = 0; i < 600 && !Popup().IsWindowCompletelyOpen(); ++i) {
            world.Step();
        }
        ASSERT_TRUE(Popup().IsWindowCompletelyOpen());
    }

    static void ExpectNothingIsHeld() {
        EXPECT_FALSE(ControlAssistant::Main().mayTouch);
        EXPECT_FALSE(AnimationAssistant::Main().SwapChecker);
        EXPECT_FALSE(match3::Bomb::LockDoubleTapForBomb);
        EXPECT_FALSE(Popup().IsWindowVisible());
        EXPECT_FALSE(FUEController::fueInProgress);
    }
};

TEST_F(BegunLesson, GivesBackWhatItHeldHoweverItEnds) {
    const std::pair<const char*, void (*)()> ends[]{
        {"two taps beside the light", [] { Tap({30, 540}), Tap({30, 540}); }},
        {"the back key, twice",
         [] {
             Popup().TryCloseWindowByEscapeButton();
             Popup().TryCloseWindowByEscapeButton();
         }},
        {"somebody closes its window", [] { Popup().CloseWindow(); }},
        {"the level is won", [] { SessionAssistant::Logic()->ForceFinish(); }},
        {"a computer plays", [] { FUEController::Skip(); }},
        {"its piece is gone", [] { FieldAssistant::Main().GetChip(6, 3)->HideChip(); }},
    };
    for (const auto& [how, end] : ends) {
        SCOPED_TRACE(how);
        Begin(1);
        EXPECT_FALSE(Hud().QuitButton->interactable);
        end();
        Wait(2);
        ExpectNothingIsHeld();
    }
    Begin(1);
    SessionAssistant::Main().EndSession();
    Wait(1);
    ExpectNothingIsHeld();
}

TEST_F(BegunLesson, LetsNothingHappenButWhatItShows) {
    Begin(1);
    const int moves = SessionAssistant::MovesCount();
    AnimationAssistant& board = AnimationAssistant::Main();
    for (const match3::Move& move : SessionAssistant::FindMoves()) {
        const Cell from{move.fromX, move.fromY}, to{move.toX, move.toY};
        if (from != Cell{6, 3} || to != Cell{6, 4}) {
            board.SwapChipTo(*FieldAssistant::Main().GetChip(from.x, from.y),
                             to.x > from.x ? Side::Right : Side::Top);
        }
    }
    Wait(1);
    EXPECT_EQ(SessionAssistant::MovesCount(), moves);
    board.SwapChipTo(*FieldAssistant::Main().GetChip(6, 3), Side::Top);
    Wait(2);
    EXPECT_EQ(SessionAssistant::MovesCount(), moves - 1);
    ExpectNothingIsHeld();

    Open(1);
    Wait(2);
    EXPECT_FALSE(FUEController::fueInProgress) << "he knows it now";
}

TEST_F(BegunLesson, HidesNeitherBurrowBehindItsWords) {
    Begin(22);
    ASSERT_EQ(FUEController::fueInProgress->CurrentFUE(), "Portals");
    const engine::Rect words = *ui::PlaceOf(&*Popup().textPanel)();
    ASSERT_EQ(Popup().root->Children().size(), 1u);
    const auto& other = Popup().root->Children()[0]->Need<ui::AdditionalItem>();
    EXPECT_FALSE(engine::Overlap(words, *other.Marked()));
    EXPECT_FALSE(engine::Overlap(words, *Popup().mask->Light()));
}

// Who has missed it where it was new has it where he meets the thing again.
TEST_F(BegunLesson, ComesLaterToWhoeverHasMissedIt) {
    game::Saved<game::FUEData>().ResetAllFue();
    Open(23);  // an old tree in honey, without a tutorial of its own
    Wait(2);
    ASSERT_TRUE(FUEController::fueInProgress);
    EXPECT_EQ(FUEController::fueInProgress->CurrentFUE(), "Yogurt");
    LearnFor(30);
    EXPECT_TRUE(IsCompleted("Yogurt"));
    EXPECT_FALSE(IsCompleted("Stone"));
}

// Level 18 explains honey. Whoever comes across some before that needn't hear of it twice.
TEST_F(BegunLesson, IsNeverAheadOfItsOwnLevel) {
    for (const auto& [level, isTold] : {std::pair(10, false), {20, true}}) {
        game::Saved<game::FUEData>().ResetAllFue();
        game::Place::SetLevel({.number = level});
        match3::LevelLoadController::LoadLevel(23);  // the old tree again
        Wait(2);
        EXPECT_EQ(FUEController::fueInProgress.Get() != nullptr, isTold) << level;
    }
}

// A tutorial of one step, which begins at once.
class Written {
public:
    explicit Written(const char* step)
        : lesson(engine::Assets::ReadText(engine::Format("later\n  {0}\n", step),
                                          "settings_fue:tutorials/written.lesson")) {
        auto& item = dynamic_cast<FUEItem&>(*lesson);
        item.key = step;
        FUEAction& action = *item.dynamicMechanic.actions.at(0);
        action.data.maskProperties.isOn = true;
        action.data.maskProperties.isClickable =
            dynamic_cast<FUEWaitUntilClickCondition*>(action.condition.get()) != nullptr;
        FUELevel& level = item.steps.emplace_back();
        level.condition.match3Level = SessionAssistant::Level().number;
        level.mechanic.actions.swap(item.dynamicMechanic.actions);
        FUEController::Skip();
        others = std::exchange(tutorials.settings, {});
        tutorials.settings.emplace_back(&item);
        FUEController::Start();
    }
    ~Written() {
        FUEController::Stop();
        tutorials.settings = others;
    }

private:
    FUESettings& tutorials = core::Settings::Get<FUESettings>();
    std::unique_ptr<engine::DataAsset> lesson;
    engine::Refs<FUEItem> others;
};

// Also those that no tutorial of ours needs yet.
TEST_F(LessonsTest, CanBeWrittenWithEachKindOfStep) {
    constexpr std::pair<int, const char*> Steps[]{
        {5, "FUETapBombAction centerSlot 2 6, nearSlot 2 6"},
        {1, "FUEMatchAddMoveAction centerSlot 6 3, nearSlot 6 4, deltaMovesCount 5"},
        {1, "FUEShowItemsChipsAction idChip 1"},
        {22, "FUEShowItemsPortalsAction isInput"},
        {7, "FUEShowItemsShellAction power 1"},
        {4, "FUEShowItemsWallsAction rightWall"},
        {14, "FUEShowItemsAction finds Stone"},
        {1, "FUEShowItemsWithoutAdditionalItemsAction"},
        {1, "FUEShowItemAtPositionAction slotPosition 3 3"},
        {7, "FUEFindBoosterOnPanel AnchorId Hammer"},
        {13, "FUEEnergyBarAction"},
        {1, "FUEMovesCountAction"},
        {1, "FUETaskPanelAction id 1"},
        {1, "FUETournamentAnalyticsStepAction tutorialStepId 3"},
        {1, "FUELockExitAction\n    condition\n      - FUEWaitForSecondsCondition time 3"},
    };
    for (auto [level, step] : Steps) {
        SCOPED_TRACE(step);
        Open(level);
        Wait(2);
        const Written lesson(step);
        LearnFor(60);
        EXPECT_TRUE(IsCompleted(step));
        EXPECT_FALSE(ControlAssistant::Main().mayTouch);
        EXPECT_EQ(HUDController::GetMovesCount(), SessionAssistant::MovesCount());
    }
    EXPECT_EQ(engine::CountDataProblems(), 0);
    EXPECT_EQ(lost, std::vector<std::string>());
}

TEST_F(LessonsTest, ShowWhereMoreMovesComeFrom) {
    game::Purse::Instance()->AddCoins(5000, game::IgnoreSave::Yes, game::InvokeUpdate::Yes);
    Open(3);
    Wait(2);
    const Written lesson("FUERefillMovesAction");
    Wait(1);
    SessionAssistant::SetMovesCount(1);
    PlayOn();
    Wait(5);
    ASSERT_TRUE(Popup().IsWindowCompletelyOpen());
    PressWhatIsLit();
    Wait(3);
    EXPECT_GT(SessionAssistant::MovesCount(), 0);
    EXPECT_TRUE(IsCompleted("FUERefillMovesAction"));
    EXPECT_EQ(lost, std::vector<std::string>());
}

// As when the last move brings the first rainbow.
TEST_F(LessonsTest, WaitUntilThereAreMovesAgain) {
    game::Purse::Instance()->AddCoins(5000, game::IgnoreSave::Yes, game::InvokeUpdate::Yes);
    Open(1);
    Wait(2);
    SessionAssistant::SetMovesCount(0);
    const Written lesson("FUETaskPanelAction id 1");
    Wait(5);
    auto& offer = *ui::Window<UIOutOfMovesWindow>();
    ASSERT_TRUE(offer.IsWindowCompletelyOpen());
    EXPECT_FALSE(Popup().IsWindowVisible());
    offer.ButtonPlayAction();
    Wait(5);
    EXPECT_TRUE(Popup().IsWindowVisible());
}

TEST_F(LessonsTest, SpeakEveryLanguage) {
    for (core::LanguageCode language : core::Language::languageFilter()) {
        core::Language::SwitchLanguage(language);
        for (const FUEItem* item : core::Settings::Get<FUESettings>().settings) {
            std::vector<const FUEMechanic*> all{&item->dynamicMechanic};
            for (const FUELevel& level : item->steps) {
                all.push_back(&level.mechanic);
            }
            for (const FUEMechanic* mechanic : all) {
                for (const auto& action : mechanic->actions) {
                    const std::string& line = action->data.popupTextKey;
                    EXPECT_TRUE(language == core::LanguageCode::EN ||
                                core::Language::Has(line, "FUE"))
                        << item->key << ": " << line << " in " << engine::NameOf(language);
                }
            }
        }
    }
}

}  // namespace levelscreen
