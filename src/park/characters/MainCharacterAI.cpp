#include "park/characters/MainCharacterAI.h"

#include <algorithm>
#include <utility>

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "park/characters/IdleObject.h"
#include "story/graph/ActionManager.h"
#include "story/graph/ActionManagerExtention.h"
#include "story/quests/QuestSystem.h"

namespace park {

using story::ActionManager;
using story::ActionStage;
using Cloned = ActionStage::Cloned;

FIELDS(MainCharacterAI, MainCharacter, IgnoreChapter, IgnoreDisable)

constexpr const char* DefaultIdle = "DefaultIdle";
constexpr const char* OnStartGame = "OnStartGame";
constexpr const char* ClickActions = "ClickActions";
constexpr const char* Anybody = "Anybody";  // answers for who has none of his own
constexpr const char* OnMatch3Win = "OnMatch3Win";
constexpr const char* OnMatch3Lose = "OnMatch3Lose";

constexpr float SecondsBetweenChecks = 1;

bool MainCharacterAI::Owner::TryRenameCharacterName(std::string& character) const {
    if (name.empty()) {
        return false;
    }
    character = name;
    return true;
}

void MainCharacterAI::WhenStarted() {
    if (auto* game = game::GameController::Instance()) {
        game->OnMatch3Completed.Add(this, &MainCharacterAI::LoadAfterMatch3Actions);
    }
}

// --- his sets

static IdleObject* FindGraph(const std::string& name) {
    return dynamic_cast<IdleObject*>(story::ActionManagerExtention::GetActionAsset(
        MainCharacterAI::ACTION_SCRIPTABLE_PATH, name));
}

bool MainCharacterAI::HasActionStages(const std::string& graphName) {
    return FindGraph(graphName) != nullptr;
}

// The most special set that there is: of this day, of this chapter, of any.
std::string MainCharacterAI::GetDefaultActionName(const std::string& base) const {
    if (!idleChapter.empty()) {
        return base + "_" + idleChapter;
    }
    auto* quests = story::QuestSystem::Instance();
    story::Chapter* chapter = quests && !IgnoreChapter ? quests->GetCurrentChapter() : nullptr;
    if (!chapter) {
        return base;
    }
    std::string ofChapter = base + "_" + chapter->Id;
    std::string ofDay = engine::Format("{0}_{1}", ofChapter, chapter->CurrentDayId);
    return HasActionStages(ofDay) ? ofDay : HasActionStages(ofChapter) ? ofChapter : base;
}

bool MainCharacterAI::LoadDefaultActions() {
    ClearActions();
    std::string drawn = DrawIdleActions ? DrawIdleActions() : "";
    bool found = drawn.empty()
                     ? AddActionStage(GetDefaultActionName(characterName + DefaultIdle), Cloned::No)
                     : AddActionStage(drawn, Cloned::Yes);
    _ClearAfterRun = false;
    AiIsRunning = true;
    return found;
}

void MainCharacterAI::LoadStartGameActions() {
    LoadActionsForOnce(characterName + OnStartGame, OnStartGame);
}

void MainCharacterAI::LoadAfterMatch3Actions(bool win) {
    const char* set = win ? OnMatch3Win : OnMatch3Lose;
    LoadActionsForOnce(GetDefaultActionName(characterName + set), set);
}

// Who has no such set does as anybody does, but for guests: they know nobody here.
void MainCharacterAI::LoadActionsForOnce(const std::string& own, const char* set) {
    ClearActions();
    const bool isGuest = DrawIdleActions != nullptr;
    if (AddActionStage(own, Cloned::No) ||
        (!isGuest && AddActionStage(engine::Format("{0}{1}", Anybody, set), Cloned::Yes))) {
        AiIsRunning = true;
        _ClearAfterRun = true;
    } else {
        LoadDefaultActions();
    }
}

bool MainCharacterAI::AddActionStage(const std::string& graphName, Cloned cloned) {
    IdleObject* graph = FindGraph(graphName);
    if (!graph) {
        return false;
    }
    story::Stages stages;
    graph->GetActionStages(stages);
    AddActionStage(stages, cloned);
    return true;
}

void MainCharacterAI::AddActionStage(const story::Stages& stages, Cloned cloned) {
    for (const std::shared_ptr<ActionStage>& stage : stages) {
        if (!AvailableActions.contains(stage->Name)) {
            Own(*stage);
            AvailableActions[stage->Name] =
                cloned == Cloned::Yes ? stage->DuplicateWithConditions(cloned) : stage;
        }
    }
}

void MainCharacterAI::Own(ActionStage& stage) {
    owner.name = characterName;
    stage.ActionOwner = &owner;
    stage.BaseWeight = stage.Weight;
}

void MainCharacterAI::AddStageToActionQueue(const std::shared_ptr<ActionStage>& stage,
                                            Before before) {
    Own(*stage);
    if (!stage->UpdateConditions()) {
        return;
    }
    if (before == Before::Ends) {
        StopQueue();
        currentClickStage = nullptr;
    }
    ActionQueue.push_back(stage);
}

// --- what he does now

ActionStage* MainCharacterAI::GetCurrentAction() const {
    return ActionQueue.empty() ? nullptr : ActionQueue.front().get();
}

void MainCharacterAI::StopQueue() {
    for (const std::shared_ptr<ActionStage>& stage : std::exchange(ActionQueue, {})) {
        if (stage->IsRunning) {
            stage->Stop();
        }
    }
}

void MainCharacterAI::BreakStage() {
    ActionStage* stage = GetCurrentAction();
    if (stage && AiIsRunning && stage->IsRunning) {
        std::shared_ptr<ActionStage> alive = ActionQueue.front();
        alive->Stop();
    }
}

void MainCharacterAI::Finish() {
    StopQueue();
    currentClickStage = nullptr;
    AiIsRunning = false;
}

void MainCharacterAI::ClearActions() {
    Finish();  // first: what ends must still be there, or a bubble would stay
    AvailableActions.clear();
}

void MainCharacterAI::Pause(bool paused) {
    IsPaused = paused;
    if (!paused) {
        AiIsRunning = true;
    } else if (!ActionQueue.empty()) {
        ClearActions();  // what he hasn't begun is left undone
    }
}

void MainCharacterAI::Enable(bool enabled) {
    SetEnabled(enabled);
    if (!enabled) {
        StopQueue();
    }
}

// He stops for the touch, answers, and goes on with what he did.
void MainCharacterAI::StartClickAction() {
    if (!AiIsRunning || currentClickStage) {
        return;
    }
    auto available = std::exchange(AvailableActions, {});
    if (!AddActionStage(characterName + ClickActions, Cloned::No)) {
        AddActionStage(engine::Format("{0}{1}", Anybody, ClickActions), Cloned::No);
    }
    std::vector<ActionStage*> answers;
    for (auto& [name, stage] : AvailableActions) {
        if (stage->UpdateConditions()) {
            answers.push_back(stage.get());
        }
    }
    if (!answers.empty()) {
        // Several may be giving the same answer at once.
        currentClickStage = answers[timesTouched++ % answers.size()]->Duplicate(Cloned::Yes);
        ActionQueue.insert(ActionQueue.begin(), currentClickStage);
    }
    AvailableActions = std::move(available);
}

// --- each step

void MainCharacterAI::EachStep() {
    auto* scenes = ActionManager::Instance();
    if (scenes && scenes->IsPaused()) {
        return;
    }
    _conditionTimer += engine::Time::Delta();
    if (_conditionTimer > SecondsBetweenChecks) {
        _conditionTimer = 0;
        CheckConditions();
    }
    if (!AiIsRunning || IsPaused) {
        return;
    }
    if (std::shared_ptr<ActionStage> stage = currentClickStage      ? currentClickStage
                                             : !ActionQueue.empty() ? ActionQueue.front()
                                                                    : nullptr) {
        Drive(*stage);
    } else {
        GetNextAction();
    }
}

void MainCharacterAI::CheckConditions() {
    bool mayAny = false;
    for (auto& [name, stage] : AvailableActions) {
        mayAny = stage->UpdateConditions() || mayAny;
    }
    if (_ClearAfterRun && !mayAny) {
        LoadDefaultActions();
    }
}

void MainCharacterAI::Drive(ActionStage& stage) {
    if (stage.IsRunning) {
        stage.Update();
    } else if (!stage.IsFinished) {
        stage.IsFinished = !stage.Start();
    } else {
        currentClickStage = nullptr;
        if (!ActionQueue.empty()) {
            ActionQueue.erase(ActionQueue.begin());
            if (_ClearAfterRun) {
                LoadDefaultActions();
            }
        }
    }
}

void MainCharacterAI::GetNextAction() {
    AddRandomActionToQueue();
    if (!ActionQueue.empty()) {
        std::shared_ptr<ActionStage> stage = ActionQueue.front();
        Drive(*stage);
    }
}

// Who has nothing to do at all isn't there, except for a scene.
void MainCharacterAI::AddRandomActionToQueue() {
    if (AvailableActions.empty() && !LoadDefaultActions() && !ActionManager::Plays()) {
        Object().SetActive(false);
        return;
    }
    std::vector<ActionStage*> drawn;  // each as often as its weight says
    for (auto& [name, stage] : AvailableActions) {
        if (stage->UpdateConditions()) {
            drawn.insert(drawn.end(), stage->Weight, stage.get());
        }
    }
    if (!drawn.empty()) {
        ActionQueue.push_back(engine::Random::Decoration().Pick(drawn)->Duplicate(Cloned::No));
    }
}

}  // namespace park
