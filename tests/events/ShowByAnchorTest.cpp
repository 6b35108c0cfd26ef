#include "engine/canvas/Button.h"
#include "engine/input/HitTest.h"
#include "events/EventController.h"
#include "events/SpecialEventItem.h"
#include "tests/flow/WholeGame.h"
#include "tutorials/UIGameFUEWindow.h"

namespace events {

using tutorials::UIGameFUEWindow;

// A tutorial that is a file alone: two things of the park's screen, then a live event's window.
class ShowByAnchorTest : public flow::WholeGame {
protected:
    static void AddTutorial() {
        const std::string file = "settings_fue:FUEPrefabs/night";
        engine::Assets::Add(
            file, engine::Assets::ReadText(
                      "night: UIFUEShowByAnchor anchorIds journal play, eventKey NightPicnic, "
                      "stages book level, fill\n"
                      "  book: Stage, localizationTextKey Journal, clicked SwitchStage 1\n"
                      "  level: Stage, localizationTextKey Play, clicked Close\n",
                      file + ".scene"));
    }

    static void PressAt(const char* anchor) {
        auto* window = ui::Window<UIGameFUEWindow>();
        const engine::SceneObject* thing =
            ui::UIMainController::Instance()->anchorController.GetAnchor(anchor)->Position();
        const std::optional<engine::Rect> light = window->mask->Light();
        ASSERT_TRUE(light) << anchor;
        EXPECT_LT((light->Centre() - ui::PlaceOf(thing)()->Centre()).Length(), 1) << anchor;
        engine::InterfaceAt(light->Centre())->Need<engine::Button>().Click();
    }
};

TEST_F(ShowByAnchorTest, LeadsFromOneToTheNextAndToItsEvent) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    game.Wait(2);
    EventController::Instance()->StartLocally("NightPicnic", 1000, 0);
    AddTutorial();
    ASSERT_TRUE(UIGameFUEWindow::Show("night"));
    game.Wait(2);
    PressAt("journal");
    game.Wait(2);
    PressAt("play");
    game.Wait(1);
    EXPECT_FALSE(ui::Window<UIGameFUEWindow>()->IsWindowVisible());
    EXPECT_EQ(ui::UIMainController::Instance()->GetTopWindow()->nameId,
              "NightPicnicPopupNightPicnic");
    EXPECT_FALSE(UIGameFUEWindow::Show("night"));
}

}  // namespace events
