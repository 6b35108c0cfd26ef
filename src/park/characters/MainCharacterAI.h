#pragma once

#include <functional>
#include <map>
#include <string>

#include "engine/scene/Component.h"
#include "story/graph/IStagesContainer.h"

namespace park {

// What a character does when nobody asks anything of him. His idle graphs list stages, each with a
// weight and with conditions; he draws one after the other and plays it by himself, outside of the
// queue of scenes, and rests while a scene plays.
class MainCharacterAI : public engine::Component {
    REFLECTED(engine::Component)

    static constexpr const char* ACTION_SCRIPTABLE_PATH = "CharacterActionsScriptableObjects";

    bool MainCharacter = false;  // the camera begins with him
    bool IgnoreChapter = false;  // he does the same in each chapter
    bool IgnoreDisable = false;  // he goes on while scenes play
    std::string idleChapter;     // in place of the chapter, while an event lasts
    // Passers-by draw the name of their default set, and several play the same one.
    std::function<std::string()> DrawIdleActions;

    std::string characterName;
    std::map<std::string, std::shared_ptr<story::ActionStage>> AvailableActions;
    story::Stages ActionQueue;  // the first one plays
    bool AiIsRunning = false;
    bool IsPaused = false;

    // His sets of stages, by the ends of their files' names: KasimirDefaultIdle,
    // KasimirClickActions. False when he has none for days like this.
    bool LoadDefaultActions();
    void LoadStartGameActions();
    void LoadAfterMatch3Actions(bool win);
    void StartClickAction();  // somebody has touched him: he gives each of his answers in turn

    void StartIdle() { AiIsRunning = true; }
    void Pause(bool paused);
    void Enable(bool enabled);  // IsEnabled() tells it
    void BreakStage();          // he can't go on with what he does
    void Finish();
    void ClearActions();

    bool AddActionStage(const std::string& graphName, story::ActionStage::Cloned cloned);
    void AddActionStage(const story::Stages& stages, story::ActionStage::Cloned cloned);
    void RemoveActionsStage(const std::string& name) { AvailableActions.erase(name); }
    enum class Before { GoesOn, Ends };
    // To be done next, if its conditions hold.
    void AddStageToActionQueue(const std::shared_ptr<story::ActionStage>& stage, Before before);
    static bool HasActionStages(const std::string& graphName);
    story::ActionStage* GetCurrentAction() const;

    void WhenStarted() override;
    void WhenDestroyed() override { Finish(); }
    void EachStep() override;

private:
    // Nodes that name nobody mean him.
    struct Owner : story::IActionOwner {
        std::string Name() const override { return name; }
        bool TryRenameCharacterName(std::string& character) const override;
        std::string name;
    };

    std::string GetDefaultActionName(const std::string& base) const;
    void LoadActionsForOnce(const std::string& own, const char* set);
    void CheckConditions();
    void StopQueue();
    void Own(story::ActionStage& stage);
    void GetNextAction();
    void AddRandomActionToQueue();
    void Drive(story::ActionStage& stage);

    Owner owner;
    std::shared_ptr<story::ActionStage> currentClickStage;
    std::size_t timesTouched = 0;
    float _conditionTimer = 0;
    bool _ClearAfterRun = false;  // the set is for once: then the default one follows
};

}  // namespace park
