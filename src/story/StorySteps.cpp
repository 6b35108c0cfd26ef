#include "game/GameSteps.h"
#include "game/save/SaveGate.h"
#include "park/characters/Characters.h"
#include "story/dialogue/DialogueSystem.h"
#include "story/graph/ActionManager.h"
#include "story/quests/QuestSystem.h"

namespace story {

using game::GameStart;
using game::Start;

// What a scene has begun is only whole at its end.
static const game::SaveGate scenes(&ActionManager::Plays);

static const game::StartStep stopActions(GameStart::StopActions, [](Start why) {
    ActionManager& manager = ActionManager::CreateInstance(true);
    if (why != Start::NewScene && manager.IsRunning) {
        // Who waits for the end of the scene would begin the next quest of a story that is gone.
        if (QuestSystem* quests = QuestSystem::Instance()) {
            quests->CurrentChaperId.clear();
        }
        manager.Stop();
    }
});

static const game::StartStep initQuests(GameStart::InitQuests, [](Start why) {
    QuestSystem& quests = QuestSystem::CreateInstance(true);
    if (why != Start::NewScene) {
        quests.Initialize();
    }
});

static const game::StartStep createDialogues(GameStart::CreateDialogues, [](Start why) {
    DialogueSystem& dialogues = DialogueSystem::CreateInstance(true);
    if (why != Start::NewScene) {
        dialogues.Init();  // the last player's decisions don't count for this one
    }
});

// A level that somebody tries out alone has no park, where the story could go on.
static const game::StartStep runZeroQuests(GameStart::RunZeroQuests, [](Start) {
    if (park::Characters::Home()) {
        QuestSystem::Instance()->RunZeroQuests();
    }
});

static const game::StartStep repairQuests(GameStart::RepairQuests, [](Start why) {
    if (why == Start::NewScene || !ActionManager::Plays()) {
        QuestSystem::Instance()->RepairQuests();
    }
});

// What a scene has changed was paid for: it is kept as soon as the scene is over.
static const game::StartStep saveAfterScenes(GameStart::FollowActions, [](Start) {
    QuestSystem* quests = QuestSystem::Instance();
    ActionManager::OnQueueFinished.Remove(quests, &QuestSystem::SaveProgress);
    ActionManager::OnQueueFinished.Add(quests, &QuestSystem::SaveProgress);
});

static const game::LevelStep pauseActions(game::LevelEntry::PauseActions,
                                          [] { ActionManager::Instance()->Pause(true); });
static const game::ParkStep continueActions(game::ParkEntry::ContinueActions,
                                            [] { ActionManager::Instance()->Pause(false); });

}  // namespace story
