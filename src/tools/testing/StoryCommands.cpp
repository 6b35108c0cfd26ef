#include "engine/scene/Time.h"
#include "engine/script/Script.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/ActionManager.h"
#include "tools/testing/StoryProgress.h"

namespace tools {

using engine::Script;
using engine::ScriptError;
using story::ActionManager;

// As a player does who has seen it all: with the two arrows.
static void SkipScene(Script& script, Script::Words words) {
    const int answer = words.empty() ? 0 : engine::ScriptNumber<int>(words, 0);
    script.StepUntil(
        [answer] {
            if (!ActionManager::Plays()) {
                return true;
            }
            if (StoryProgress::IsPlayerAsked()) {
                if (answer == 0) {
                    return true;
                }
                StoryProgress::GoOn(answer);
                return false;
            }
            auto* talk = story::UICharacterDialogueWindow::Find();
            if (talk->IsWindowCompletelyOpen()) {
                talk->OnSkipButtonClick();
            }
            return false;
        },
        "the end of the scene");
    constexpr double UntilButtonsAreBack = 0.7;
    script.Step(engine::Time::StepsFor(UntilButtonsAreBack));
}

static void PlayQuest(Script&, Script::Words words) {
    auto* quests = story::QuestSystem::Instance();
    story::Quest* quest =
        quests && !words.empty() ? quests->GetQuestByName(words[0].text) : nullptr;
    if (!quest || quest->IsComplete()) {
        throw ScriptError("a quest that isn't complete, like t02_gate");
    }
    StoryProgress::GoOnTo(*quest);
}

static const engine::ScriptCommand storyCommands[] = {
    {"skip [ANSWER]",
     "the player skips what is seen of a scene, up to the next choice, or gives this answer and "
     "goes on",
     SkipScene},
    {"quest ID", "the story comes so far, and this quest's scene plays: quest t02_gate", PlayQuest},
};

}  // namespace tools
