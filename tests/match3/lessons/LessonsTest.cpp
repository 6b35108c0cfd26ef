#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "game/save/FUEData.h"
#include "game/save/SavePart.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/input/ControlAssistant.h"
#include "match3/lessons/UIMatch3FUEWindow.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/view/FieldCamera.h"
#include "tests/match3/hud/DrawnLevel.h"

namespace match3 {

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
        LevelLoadController::CurrentLevel = level;
        LevelLoadController::LoadLevel(level);
        HUDController::HideTaskPanel();
        HUDController::ShowHUD();
        FieldCamera::Instance()->ShowField();
    }

    static UIMatch3FUEWindow& Popup() { return *ui::Window<UIMatch3FUEWindow>(); }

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
            return Popup().CloseWindowByMask();
        }
        for (Slot* slot : FieldAssistant::Main().allSlots) {
            if (ControlAssistant::Main().mayTouch(*slot)) {
                return Touch(*slot);
            }
        }
        for (const BoosterButton* booster :
             {Hud().hammerButton.Get(), Hud().gloveButton.Get(), Hud().crossRocketButton.Get()}) {
            if (booster->button->interactable) {
                return booster->button->Click();
            }
        }
    }

    // Swapped with the next one that may be touched, or tapped twice.
    static void Touch(Slot& slot) {
        IHandlerVisitor& visitor = ControlAssistant::Main().Visitor();
        for (Side side : Utils::straightSides) {
            Slot* near = slot.GetNearSlot(side);
            if (near && ControlAssistant::Main().mayTouch(*near)) {
                return slot.OnPointerSwap(visitor, side);
            }
        }
        slot.OnPointerClick(visitor);
        slot.OnPointerClick(visitor);
    }

    static void PlayOn() {
        const std::vector<Move> moves = SessionAssistant::FindMoves();
        if (!moves.empty() && SessionAssistant::CanIFinish()) {
            Chip* chip = FieldAssistant::Main().GetChip(moves[0].fromX, moves[0].fromY);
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
            Open(step.condition.match3Level);
            ASSERT_TRUE(FUEController::fueInProgress) << item->key;
            LearnFor(120);
            EXPECT_TRUE(IsCompleted(item->key)) << item->key;
            EXPECT_FALSE(FUEController::fueInProgress) << item->key;
        }
    }
    EXPECT_EQ(lost, std::vector<std::string>());
}

}  // namespace match3
