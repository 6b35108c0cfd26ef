#include "story/graph/ActionManager.h"
#include "story/graph/QuestObject.h"
#include "tests/flow/WholeGame.h"
#include "tutorials/UIGameFUEWindow.h"

namespace tutorials {

class ParkTutorials : public flow::WholeGame {
protected:
    static std::string Shown() {
        auto* window = ui::Window<UIGameFUEWindow>();
        return !window->IsWindowVisible() ? "closed"
               : window->CurrentFUE()     ? window->CurrentFUE()->Key
                                          : "nothing";
    }
};

TEST_F(ParkTutorials, WaitForTheEndOfASceneThatShowsAnotherOne) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    game.Wait(1);
    auto& scene = dynamic_cast<story::QuestObject&>(engine::Assets::Add(
        "story:pause", engine::Assets::ReadText(
                           "QuestObject\n  stage\n    - action\n      - PauseNode Duration 3\n",
                           "story:pause.asset")));
    scene.ShowCutscene();
    UIGameFUEWindow::Show("open_journal", UIGameFUEWindow::Turn::InQueue);
    UIGameFUEWindow::Show("match3_button", UIGameFUEWindow::Turn::InScene);
    EXPECT_EQ(Shown(), "match3_button");
    ui::Window<UIGameFUEWindow>()->CloseWindow();
    game.Wait(1);
    EXPECT_EQ(Shown(), "closed");
    ASSERT_TRUE(StepUntil([] { return !story::ActionManager::Plays(); }, 10));
    game.Wait(2);
    EXPECT_EQ(Shown(), "open_journal");
}

}  // namespace tutorials
