#include "engine/base/Format.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/ActionManager.h"
#include "tools/testing/StoryProgress.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using engine::Script;
using engine::Time;
using story::ActionManager;

namespace {

// Reads the scenes of the story one after the other, from where the last one and their own business
// have left people, and notes where nobody says anything for long.
class PatientReader {
public:
    PatientReader(Script& script, float longest) : script(script), longest(longest) {}

    void Read(story::Quest& quest) {
        name = quest.Id;
        ReadScenesOf(quest, &story::Quest::Start);
        if (!quest.IsComplete()) {  // it takes its time
            ReadScenesOf(quest, &story::Quest::Complete);
        }
    }

    std::string faults;

private:
    void ReadScenesOf(story::Quest& quest, void (story::Quest::*begin)()) {
        constexpr int SecondsToRead = 2;
        constexpr int SecondsBetweenScenes = 20;
        ui::UIMainController::Instance()->AutoCloseAllWindow();
        (quest.*begin)();
        nextWords = "its end";
        for (std::int64_t step = 1; ActionManager::Plays(); ++step) {
            script.Step();
            Listen();
            if (step % Time::StepsFor(SecondsToRead) == 0) {
                StoryProgress::GoOn(1);
            }
        }
        EndSilence();
        for (int second = 0; second < SecondsBetweenScenes; ++second) {
            script.Step(Time::StepsFor(1));
            StoryProgress::GoOn(1);  // presents
        }
    }

    void Listen() {
        if (IsSomethingToRead()) {
            EndSilence();
        } else {
            ++silentSteps;
            Note();
        }
    }

    // What is waited for, a step of the scene after the other.
    void Note() {
        const story::Stages& stages = ActionManager::Instance()->StageQueue;
        if (stages.empty()) {
            return;
        }
        for (const auto& node : stages.front()->ActionQueue) {
            if (node && node->IsRunning()) {
                if (waited.empty() || waited.back().first != node.Get()) {
                    waited.emplace_back(node.Get(), 0);
                }
                ++waited.back().second;
            }
        }
    }

    void EndSilence() {
        const double seconds = static_cast<double>(silentSteps) * Time::StepSeconds;
        if (seconds > longest) {
            faults += engine::Format("\n{0}: {1:F1} s before {2}:", name, seconds, nextWords);
            for (const auto& [node, steps] : waited) {
                faults += engine::Format(" {0} {1:F1}", node->GetType().shortName,
                                         static_cast<double>(steps) * Time::StepSeconds);
            }
        }
        silentSteps = 0;
        waited.clear();
    }

    // Words, a question, a window.
    bool IsSomethingToRead() {
        ui::UIBaseWindow* window = ui::UIMainController::Instance()->GetTopWindow();
        if (auto* talk = dynamic_cast<story::UICharacterDialogueWindow*>(window)) {
            if (talk->IsDialoguePanelShown) {
                nextWords = '"' + talk->dialogueTextElement->text + '"';
            }
            return talk->IsDialoguePanelShown || IsNightWithWords();
        }
        return window && !dynamic_cast<ui::IGameScreen*>(window);
    }

    static bool IsNightWithWords() {
        ui::UIBlackoutScreen* night = ui::IGameScreen::Find()->BlackoutScreen();
        return night && night->textElement->Object().IsActive();
    }

    Script& script;
    float longest;
    std::string name;
    std::string nextWords;
    std::int64_t silentSteps = 0;
    std::vector<std::pair<engine::Ref<story::ActionNode>, std::int64_t>> waited;
};

}  // namespace

static void FindSilences(Script& script, Script::Words words) {
    PatientReader reader(script, engine::ScriptNumber<float>(words, 0));
    while (story::Quest* next = StoryProgress::FindNext()) {
        reader.Read(*next);
    }
    if (!reader.faults.empty()) {
        throw engine::ScriptError("nobody says a word:" + reader.faults);
    }
}

static const engine::ScriptCommand silences{
    "silences SECONDS",
    "the player reads the rest of the story, scene by scene: none may be silent for longer",
    FindSilences};

}  // namespace tools
