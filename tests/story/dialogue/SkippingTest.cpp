#include "engine/canvas/Button.h"
#include "park/characters/Characters.h"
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

TEST_F(SkippingTest, LetsEachLineBeReadFirst) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    Play("curtain up\nNora happy: Somebody has written a list.\nNora calm: It is long.\nsilence\n");
    auto& talk = *UICharacterDialogueWindow::Find();
    const auto says = [&](const char* line) {
        return StepUntil([&] { return talk.dialogueTextElement->text == line; }, 10);
    };
    ASSERT_TRUE(says("Somebody has written a list."));
    talk.OnAcceptedButtonClick();
    game.Wait(2);
    EXPECT_EQ(talk.dialogueTextElement->text, "Somebody has written a list.");
    talk.OnAcceptedButtonClick();
    EXPECT_TRUE(says("It is long."));
}

// Each tap shortens a walk or a pause. What comes of the scene is the same.
TEST_F(SkippingTest, IsntNeededByWhoTaps) {
    struct Seen {
        std::int64_t steps = 0;
        std::vector<std::string> words;
        std::vector<engine::Vec3> places;
        std::vector<float> turned;
    };
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    auto& talk = *UICharacterDialogueWindow::Find();
    const auto watch = [&](int stepsBetweenTaps) {
        Seen seen;
        Play(R"(curtain up
Emil enters at road
Odile enters at pond
Kasimir enters at gate
meanwhile Emil walks to fountain
wait 2
Odile walks to cafe
Odile looks left
slowly Kasimir walks to letterbox
Emil looks away
Nora calm: One.
silence
meanwhile Emil hurries to lookout
wait 2
Nora happy: Two.
silence
Emil looks left
Kasimir looks right
wait 0.5
curtain down
)");
        for (; ActionManager::Plays() && seen.steps < 6000; ++seen.steps) {
            game.world.Step();
            if (talk.IsDialoguePanelShown &&
                (seen.words.empty() || seen.words.back() != talk.dialogueTextElement->text)) {
                seen.words.push_back(talk.dialogueTextElement->text);
            }
            if (seen.steps % stepsBetweenTaps == 0 || talk.WaitsForTap()) {
                talk.AcceptButtonClick();
            }
        }
        for (const char* name : {"Emil", "Odile", "Kasimir"}) {
            const park::BaseCharacter* character = park::Characters::FindCharacter(name);
            seen.places.push_back(character->GetPosition());
            seen.turned.push_back(character->GetRotation());
        }
        return seen;
    };
    constexpr int Never = 1'000'000, Often = 15;
    const Seen patient = watch(Never), hurried = watch(Often);
    EXPECT_LT(hurried.steps, patient.steps / 2);
    EXPECT_EQ(hurried.words, patient.words);
    for (std::size_t i = 0; i < patient.places.size(); ++i) {
        EXPECT_LT(Distance(hurried.places[i], patient.places[i]), 0.1f) << i;
        EXPECT_NEAR(hurried.turned[i], patient.turned[i], 10) << i;  // they still turn
    }
}

}  // namespace story
