#include "engine/base/Log.h"
#include "park/characters/Characters.h"
#include "park/characters/MainCharacterAI.h"
#include "story/graph/ActionNode.h"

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

    std::string Character;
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

    std::string Character;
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

    std::string Character;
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

FIELDS(IdleEnableNode, Character, enable)
FIELDS(IdlePauseNode, Character, pause)
FIELDS(IdleAnimationsNode, Character, ToAdd, ToRemove)

}  // namespace story
