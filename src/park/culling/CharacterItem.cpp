/*
 * Ties a character to the culling group that is looked up by his name, so that his whole object
 * goes on and off with it, and later takes him out by the same lookup.
 */
#include "park/culling/CharacterItem.h"

#include "park/characters/Characters.h"

namespace park {

FIELDS(CharacterItem)

void CharacterItem::Add(BaseCharacter& character) {
    CullingManager* manager = CullingManager::Instance();
    std::string name = manager ? Characters::FindCullingGroup(character.characterName) : "";
    // An empty name stands for a missing manager as well as for a character without a group, so
    // the manager is used only when there is one.
    CullingBoundsGroup* group = name.empty() ? nullptr : manager->FindGroup(name);
    if (group && group->IsAround(character.Object().WorldPosition().Flat())) {
        group->AddItem(character.Object().GetOrAdd<CharacterItem>());
    }
}

void CharacterItem::Disable(const std::string& characterName) {
    const BaseCharacter* character = Characters::FindCharacter(characterName);
    CharacterItem* item = character ? character->Object().Get<CharacterItem>() : nullptr;
    if (CullingManager* manager = item ? CullingManager::Instance() : nullptr) {
        manager->Remove(*item, Characters::FindCullingGroup(characterName));
    }
}

void CharacterItem::SetActive(bool value) {
    Object().SetActive(value);
}

}  // namespace park
