#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "story/graph/IStagesContainer.h"

namespace story {

// Plays the scenes: one stage after the other, until the queue is empty. While it plays, nothing is
// saved and the people of the park leave their own business.
//
//     ActionManager& manager = *ActionManager::Instance();
//     manager.PlayQuestObject(scene, quest, ActionManager::Clear::No);
class ActionManager : public core::MonoSingleton<ActionManager> {
    REFLECTED(core::MonoSingleton<ActionManager>)

    Stages StageQueue;
    bool IsRunning = false;

    static bool Plays() { return HasInstance() && Instance()->IsRunning; }

    // Each stage's start is told, and the end once, when nothing is left.
    static inline engine::Event<> OnQueueStarted;
    static inline engine::Event<> OnQueueFinished;
    static inline std::string ParentAction;  // the scene that was read last

    // Yes: what plays ends, and this takes its place. No: it follows.
    enum class Clear { No, Yes };

    // Puts a scene into the queue. `parent` is on whose behalf it plays, or null.
    void ReadFromScriptableObject(IStagesContainer& scene, IActionOwner* parent, Clear clear);
    void PlayQuestObject(IStagesContainer& scene, IActionOwner* parent, Clear clear);
    bool DoStart();   // false when there is nothing to play
    void Stop();      // as if all were over
    void SoftStop();  // nobody hears of it

    void NextStage();
    void DoForceComplete() { FinishActionYetNotFoundType(nullptr); }
    // Skips what stands before the first node of that very kind; null: all of this stage.
    void FinishActionYetNotFoundType(const engine::Type* kind);

    void AddNodeAtFinish(std::unique_ptr<ActionNode> node);
    void AddOnFinishCallback(std::function<void()> action);  // called once

    void Pause(bool paused) { _isPaused = paused; }
    bool IsPaused() const { return _isPaused; }
    void SceneChanging(bool changing) { _isSceneChanging = changing; }
    void SceneChanged(std::string, std::string) { _isSceneChanging = false; }
    bool IsSceneChanging() const { return _isSceneChanging; }

    void EachStep() override;

private:
    bool StartFirst();

    bool _isPaused = false;
    bool _isSceneChanging = false;  // the player goes to another scene of the park
    std::vector<std::function<void()>> onFinish;
};

}  // namespace story
