/*
 * Joins the parts of a character: on creation it looks up the components of his object, gives the
 * AI his name and collects his looks before it puts on the default one. Places pass through Ground
 * both ways, so callers deal in ground places and the object in scene ones. Each change of skin
 * ends in UseSkin, which makes the chosen figure the animator controller's Renderer.
 */
#include "park/characters/BaseCharacter.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/SceneObject.h"
#include "park/Ground.h"
#include "park/characters/CharacterAnimatorController.h"
#include "park/characters/Characters.h"
#include "park/characters/MainCharacterAI.h"
#include "park/characters/MovementController.h"

namespace park {

using engine::Vec3;

FIELDS(BaseCharacter, characterName, dialogueOffset, skinManager)

void BaseCharacter::WhenCreated() {
    AnimController = Object().Get<CharacterAnimatorController>();
    MovementController = Object().Get<park::MovementController>();
    CharacterAI = Object().Get<MainCharacterAI>();
    if (CharacterAI) {
        CharacterAI->characterName = characterName;
    }
    if (MovementController) {
        // A path that can't be found breaks the AI's current stage, if he has an AI.
        MovementController->OnCantFindPath.Add(this, &BaseCharacter::OnCantFindPath);
    }
    FindSkins();
    SetDefaultSkin();
}

// Any other figure below him is a look of its name, unless he wears it.
void BaseCharacter::FindSkins() {
    // Inactive figures count too, since a look that isn't worn may be switched off. Those listed
    // by hand stay in front, as the found ones are added behind them.
    for (Figure* figure : Object().FindAll<Figure>(engine::Inactive::Include)) {
        bool isListed = std::ranges::any_of(
            skinManager.skins, [figure](const CharacterSkin& skin) { return skin.skin == figure; });
        if (!isListed && !dynamic_cast<Garment*>(figure)) {
            skinManager.skins.push_back({figure->Object().Name(), figure});
        }
    }
}

void BaseCharacter::WhenDestroyed() {
    // Listeners still get a usable pointer here, but they mustn't keep it.
    OnRemoveCharacter(this);
    OnRemoveCharacter.Clear();
}

void BaseCharacter::OnCantFindPath() {
    if (CharacterAI) {
        CharacterAI->BreakStage();
    }
}

Vec3 BaseCharacter::GetPosition() const {
    return Ground::FromScene(Object().Position());
}

void BaseCharacter::SetPosition(Vec3 place) {
    Object().SetPosition(Ground::ToScene(place));
}

void BaseCharacter::SetRotation(float degrees) {
    // The first fmod keeps the sign, so 360 is added and the second one takes off what is too
    // much: -90 becomes 270, and 450 becomes 90.
    yaw = std::fmod(std::fmod(degrees, 360.f) + 360, 360.f);
}

void BaseCharacter::SetSkin(const std::string& skinName) {
    if (!skinName.empty()) {
        UseSkin(skinManager.SetSkin(skinName));
    }
}

void BaseCharacter::Be(Where where) {
    for (const auto& part : Object().Children()) {
        // Only the children are switched, so the object itself and its own components stay as they
        // are.
        part->SetActive(where == Where::Outside);
    }
    if (where == Where::Outside) {
        SetSkin(skinManager.currentSkin);  // the others go again
    }
}

void BaseCharacter::SetDefaultSkin() {
    if (!skinManager.skins.empty()) {
        UseSkin(skinManager.SetDefaultSkin());
    }
}

void BaseCharacter::UseSkin(const CharacterSkin* skin) {
    // Without a skin the Renderer stays the one he had.
    if (skin && AnimController) {
        AnimController->Renderer = skin->skin;
    }
}

engine::SceneObject* BaseCharacter::InstantiateEmotion(const std::string& effectName) {
    engine::Template* effect = Characters::FindEmotion(effectName);
    if (!effect) {
        return nullptr;
    }
    engine::SceneObject& made = effect->Make(&Object());
    made.SetPosition(Ground::ToScene(dialogueOffset));
    return &made;
}

ui::BubbleSpeaker BaseCharacter::Speaker() const {
    // Without an AI he doesn't count as the main character.
    return {&Object(), Ground::ToScene(dialogueOffset), CharacterAI && CharacterAI->MainCharacter};
}

}  // namespace park
