#include "engine/base/Log.h"
#include "park/ParkNames.h"
#include "park/characters/Characters.h"
#include "park/characters/MainCharacterAI.h"
#include "story/graph/ActionManagerExtention.h"

namespace story {

using engine::Log;
using park::BaseCharacter;
using park::Characters;
using park::MainCharacterAI;

// Null, and said in the log, when there is nobody of that name who does anything by himself.
static MainCharacterAI* FindAI(const std::string& node, const std::string& name) {
    BaseCharacter* character = Characters::GetCharacterByName(name);
    if (!character) {
        Log::Error("{0}: do not found character by name. Name {1}", node, name);
    } else if (!character->CharacterAI) {
        Log::Error("{0}: do not found MainCharacterAI Script on object. Name {1}", node, name);
    }
    return character ? character->CharacterAI.Get() : nullptr;
}

// Somebody begins to do what he likes, or waits to be told.
class IdleEnableNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName Character;
    bool enable = false;

    void Apply() override {
        if (MainCharacterAI* ai = FindAI("ActionIdleEnable", Character)) {
            ai->Enable(enable);
            if (enable) {
                ai->Pause(false);
            }
        }
    }
};

class IdlePauseNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName Character;
    bool pause = false;

    void Apply() override {
        if (MainCharacterAI* ai = FindAI("IdlePauseNode", Character)) {
            ai->Pause(pause);
        }
    }
};

// What somebody may do by himself from now on, and what no more.
class IdleAnimationsNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName Character;
    std::vector<std::string> ToAdd;     // his idle graphs
    std::vector<std::string> ToRemove;  // single deeds

    void Apply() override {
        if (MainCharacterAI* ai = FindAI("IdleAnimationsNode", Character)) {
            for (const std::string& graph : ToAdd) {
                ai->AddActionStage(graph, ActionStage::Cloned::No);
            }
            for (const std::string& deed : ToRemove) {
                ai->RemoveActionsStage(deed);
            }
        }
    }
};

// Somebody does something when he is done with what he does, or at once: a stage out of a scene, or
// a deed out of his own files.
class AddActionStageNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName characterName;
    std::string idleObject;  // the name of that file
    std::string stage;       // empty in a scene that has no names for them
    bool reset = false;      // at once

    void Apply() override {
        MainCharacterAI* ai = FindAI("AddActionStageNode", Whose(characterName));
        std::shared_ptr<ActionStage> deed = ai ? ReadActionStageFromAsset() : nullptr;
        if (deed) {
            deed->Weight = 1;
            ai->AddStageToActionQueue(
                deed, reset ? MainCharacterAI::Before::Ends : MainCharacterAI::Before::GoesOn);
        }
    }

private:
    std::shared_ptr<ActionStage> ReadActionStageFromAsset() const {
        for (const char* folder :
             {ActionManagerExtention::Scenes, MainCharacterAI::ACTION_SCRIPTABLE_PATH}) {
            IStagesContainer* file = ActionManagerExtention::GetActionAsset(folder, idleObject);
            if (auto found = file ? file->GetStageByName(stage) : nullptr) {
                return found;
            }
        }
        Log::Error("AddActionStageNode: {0} has no stage {1}", idleObject, stage);
        return nullptr;
    }
};

FIELDS(IdleEnableNode, Character, enable)
FIELDS(IdlePauseNode, Character, pause)
FIELDS(IdleAnimationsNode, Character, ToAdd, ToRemove)
FIELDS(AddActionStageNode, characterName, idleObject, stage, reset)

}  // namespace story
