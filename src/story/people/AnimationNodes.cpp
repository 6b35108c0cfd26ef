#include <algorithm>

#include "engine/base/Random.h"
#include "park/ParkNames.h"
#include "park/characters/AnimationObject.h"
#include "park/characters/CharacterAnimatorController.h"
#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"
#include "story/graph/ActionNode.h"
#include "story/graph/ConditionActionNode.h"
#include "story/graph/TimedNode.h"

namespace story {

using park::AnimationObject;
using park::BaseCharacter;
using park::CharacterAnimatorController;
using park::Characters;
using Play = CharacterAnimatorController::Play;

// Somebody does something, or all animated things of a name do, and it is waited for.
class AnimationNode : public WaitNode {
    REFLECTED(WaitNode)

    park::PersonName CharacterName;
    int DirectionToLook = 0;
    std::string Animation;
    int PlayCount = 1;  // 0: for as long as `Time` says
    bool PlayInReverse = false;
    float Time = 0;

    void Start() override {
        ActionNode::Start();
        players.clear();
        for (CharacterAnimatorController* player : FindPlayers()) {
            players.emplace_back(player);
            Turn(*player);
            player->PlayAnimation(Animation, Time, Once());
        }
    }
    bool IsOver() override {
        return std::ranges::all_of(
            players, [](auto& player) { return !player || player->isSetAnimationEnd; });
    }

protected:
    virtual Play Once() const { return PlayCount == 0 ? Play::ForTime : Play::Once; }

    std::vector<CharacterAnimatorController*> FindPlayers() const {
        std::string name = Whose(CharacterName);
        std::vector<CharacterAnimatorController*> found;
        if (BaseCharacter* character = Characters::GetCharacterByName(name)) {
            found = {character->AnimController};
        } else {
            for (AnimationObject* object : AnimationObject::GetAnimationObjectByName(name)) {
                found.push_back(object->AnimController);
            }
        }
        std::erase(found, nullptr);
        return found;
    }
    void Turn(CharacterAnimatorController& player) const {
        if (player.MovementAgent) {
            player.MovementAgent->SetDirection(DirectionToLook);
        }
    }

private:
    engine::Refs<CharacterAnimatorController> players;
};

class AnimWithDirectionNode : public AnimationNode {
    REFLECTED(AnimationNode)

protected:
    Play Once() const override { return Play::ForTime; }
};

// Begins something that goes on until another node ends it.
class BoolAnimationNode : public AnimationNode {
    REFLECTED(AnimationNode)

    bool IsPlayAnimation = false;

    void Start() override {
        ActionNode::Start();
        PlayBoolAnimation();
        Finish();
    }
    void ForceFinish() override {
        AnimationNode::ForceFinish();
        PlayBoolAnimation();
    }

private:
    void PlayBoolAnimation() const {
        for (CharacterAnimatorController* player : FindPlayers()) {
            Turn(*player);
            player->PlayBoolAnimation(Animation, IsPlayAnimation);
        }
    }
};

// Whether somebody does something.
class AnimatorBoolNode : public ConditionActionNode {
    REFLECTED(ConditionActionNode)

    park::PersonName CharacterName;
    std::string Animation;
    bool Value = false;

    void Update() override {
        std::string name = CharacterName;
        if (name.empty() && ParentStage && ParentStage->ActionOwner) {
            ParentStage->ActionOwner->TryRenameCharacterName(name);
        }
        CharacterAnimatorController* player = nullptr;
        if (BaseCharacter* character = Characters::GetCharacterByName(name)) {
            player = character->AnimController;
        } else if (auto* object = AnimationObject::GetFirstAnimationObjectByName(name)) {
            player = object->AnimController;
        }
        if (player && player->Animator) {
            _state = player->Animator->GetBool(Animation) == Value;
        }
    }
};

// Something above somebody's head: a heart, a question mark. It goes by itself.
class ShowEmotionNode : public TimedNode {
    REFLECTED(TimedNode)

    park::PersonName CharacterName;
    std::string EffectName;

    void Start() override {
        TimedNode::Start();
        if (BaseCharacter* character = Characters::GetCharacterByName(Whose(CharacterName))) {
            character->InstantiateEmotion(Effect());
        }
        if (Duration <= 0) {
            Finish();
        }
    }
    std::string Fault() const { return park::FaultOfEmotion(EffectName); }

protected:
    virtual std::string Effect() const { return EffectName; }
};

class ShowEmotionRandomNode : public ShowEmotionNode {
    REFLECTED(ShowEmotionNode)

    std::vector<std::string> emotionsList;

protected:
    std::string Effect() const override {
        return emotionsList.empty() ? "" : engine::Random::Decoration().Pick(emotionsList);
    }
};

FIELDS(AnimationNode, CharacterName, DirectionToLook, Animation, PlayCount, PlayInReverse, Time)
FIELDS(AnimWithDirectionNode)
FIELDS(BoolAnimationNode, IsPlayAnimation)
FIELDS(AnimatorBoolNode, CharacterName, Animation, Value)
FIELDS(ShowEmotionNode, CharacterName, EffectName)
FIELDS(ShowEmotionRandomNode, emotionsList)

}  // namespace story
