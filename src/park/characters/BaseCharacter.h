#pragma once

#include <string>

#include "park/characters/CharacterSkinManager.h"
#include "ui/widgets/UIBubble.h"

namespace park {

class CharacterAnimatorController;
class MainCharacterAI;
class MovementController;

// Somebody who lives in the park: a person, an animal, a car. His place is on the ground (see
// Ground), where he looks is told in degrees about the vertical axis: 0 is away from us, 90 to the
// right, 180 towards us.
class BaseCharacter : public engine::Component {
    REFLECTED(engine::Component)

    std::string characterName;    // by which scenes and the save know him
    engine::Vec3 dialogueOffset;  // from his feet to where his words begin
    CharacterSkinManager skinManager;

    // Those of his object. He may lack the last two.
    engine::Ref<CharacterAnimatorController> AnimController;
    engine::Ref<park::MovementController> MovementController;
    engine::Ref<MainCharacterAI> CharacterAI;

    engine::Event<BaseCharacter*> OnRemoveCharacter;  // he is being destroyed

    engine::Vec3 GetPosition() const;
    void SetPosition(engine::Vec3 place);
    float GetRotation() const { return yaw; }  // from 0 to below 360
    void SetRotation(float degrees);

    void SetSkin(const std::string& skinName);  // "" changes nothing
    void SetDefaultSkin();

    enum class Where { Inside, Outside };
    void Be(Where where);  // in a house nobody sees or touches him

    // Above his head, until whoever asked for it destroys it. Null when there is none of that name.
    engine::SceneObject* InstantiateEmotion(const std::string& effectName);

    ui::BubbleSpeaker Speaker() const;

    void WhenCreated() override;
    void WhenDestroyed() override;

private:
    void FindSkins();
    void OnCantFindPath();
    void UseSkin(const CharacterSkin* skin);

    float yaw = 180;
};

}  // namespace park
