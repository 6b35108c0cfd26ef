#include "engine/canvas/Button.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/ActionManager.h"
#include "story/graph/QuestObject.h"
#include "tests/flow/WholeGame.h"

namespace story {

class SkippingTest : public flow::WholeGame {
protected:
    static void Play(const std::string& lines) {
        auto& scene = engine::Assets::Add("story:skipped",
                                          engine::Assets::ReadText(lines, "story:skipped.story"));
        ActionManager::Instance()->PlayQuestObject(dynamic_cast<QuestObject&>(scene), nullptr,
                                                   ActionManager::Clear::No);
    }
};

TEST_F(SkippingTest, LeadsToTheNextQuestionWithItsWords) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    Play(R"(curtain up
Nora happy: One.
silence
wait 5
Nora calm: Which one?
Nora calm asks
  - "This one."
    Nora happy: Good.
  - "That one."
    Nora happy: Bad.
silence
curtain down
)");
    game.Wait(1);
    auto& talk = *UICharacterDialogueWindow::Find();
    talk.OnSkipButtonClick();
    game.Wait(2);
    EXPECT_EQ(talk.dialogueTextElement->text, "Which one?");
    ASSERT_TRUE(talk.choiceButtons[0]->Object().IsActive());

    talk.OnSkipButtonClick();
    game.Wait(1);
    EXPECT_TRUE(ActionManager::Plays()) << "Nobody answers for the player.";

    talk.choiceButtons[0]->Choose();
    game.Wait(1);
    talk.OnSkipButtonClick();
    game.Wait(2);
    EXPECT_FALSE(ActionManager::Plays());
}

}  // namespace story
