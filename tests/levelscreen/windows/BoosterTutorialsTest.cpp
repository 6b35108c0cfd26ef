/*
 * Opens the goals window at levels where a booster has a tutorial and follows the tutorial as a
 * player would, by pressing the lit spot. Afterwards the booster must be chosen, and opening the
 * window again must show no tutorial. Selections and settings are shared through static access, so
 * the tests clear or restore them between openings.
 */
#include "core/util/Settings.h"
#include "engine/base/Overlap.h"
#include "engine/input/HitTest.h"
#include "game/Boosters.h"
#include "game/FUEController.h"
#include "game/save/FUEData.h"
#include "game/save/SavePart.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "settings/GameSettings.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/highlight/PlaceOnScreen.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using core::BoosterType;
using tutorials::UIGameFUEWindow;

// Where the player chooses what to take along.
class BoosterTutorialsTest : public DrawnLevel {
protected:
    // Progress is set to the same level that is opened, and the wait gives the tutorial time to
    // appear over the window.
    UIMatch3TaskWindow& OpenGoals(int level) {
        Game().GetProgress().Match3Level = level;
        UIMatch3TaskWindow::Open({.number = level});
        Wait(2);
        return *UIMatch3TaskWindow::Find();
    }

    static bool IsShown() { return ui::Window<UIGameFUEWindow>()->IsWindowVisible(); }

    // Clicks whatever interface lies at the centre of the light instead of a known button, so a
    // light in the wrong place makes the test fail. Neither text nor figure may cover the light. A
    // missing light ends just this helper, and the calling test goes on.
    void PressWhatIsLit() {
        const UIGameFUEWindow& window = *ui::Window<UIGameFUEWindow>();
        const std::optional<engine::Rect> light = window.mask->Light();
        ASSERT_TRUE(light);
        for (const engine::SceneObject* part : {&*window.textPanel, &*window.characterFigure}) {
            EXPECT_FALSE(engine::Overlap(*light, *ui::PlaceOf(part)())) << part->Name();
        }
        engine::InterfaceAt(light->Centre())->Need<engine::Button>().Click();
        Wait(1);
    }
};

TEST_F(BoosterTutorialsTest, TellOfANewOneBeforeItsLevelOnce) {
    for (auto [type, level] : {std::pair(BoosterType::TwoBombs, 9),
                               {BoosterType::Lightning, 11},
                               {BoosterType::DynamiteAndLightning, 20}}) {
        const std::string key = game::FUEController::GetUnlockBoosterFUEKey(type);
        SCOPED_TRACE(key);
        game::Boosters::Instance()->AddBooster(type, 3);
        game::FUEController::ScheduleFUE(key);
        OpenGoals(level);
        PressWhatIsLit();
        EXPECT_TRUE(game::Boosters::Instance()->IsBoosterSelected(type));
        EXPECT_TRUE(game::Saved<game::FUEData>().IsFueCompleted(key));
        UIMatch3TaskWindow::Find()->HideWindowImmediately();
        // The next booster must start with nothing chosen, or its check could pass without the
        // press.
        game::Boosters::Instance()->ClearSelectedBoosters();

        OpenGoals(level).HideWindowImmediately();
        EXPECT_FALSE(IsShown());
    }
}

// Unless they come along by themselves.
TEST_F(BoosterTutorialsTest, TellOfFreeOnesOnce) {
    auto& settings = core::Settings::Get<settings::GameSettings>();
    game::Boosters::Instance()->ActivateUnlimBooster(BoosterType::Lightning, 600);
    OpenGoals(12).HideWindowImmediately();
    EXPECT_FALSE(IsShown());
    // The first opening may have chosen the booster by itself. Clearing it lets the later check
    // prove that the press did it. That opening also must not use up the tutorial, which is still
    // expected below.
    game::Boosters::Instance()->ClearSelectedBoosters();

    settings.autoSelectUnlimBoosters = false;
    OpenGoals(12);
    PressWhatIsLit();
    EXPECT_TRUE(game::Boosters::Instance()->IsBoosterSelected(BoosterType::Lightning));
    UIMatch3TaskWindow::Find()->HideWindowImmediately();
    OpenGoals(12);
    EXPECT_FALSE(IsShown());
    settings.autoSelectUnlimBoosters = true;
}

}  // namespace levelscreen
