#include "park/culling/CharacterItem.h"

#include "park/characters/Characters.h"

namespace park {

FIELDS(CharacterItem)

void CharacterItem::Add(BaseCharacter& character) {
    CullingManager* manager = CullingManager::Instance();
    std::string group = manager ? Characters::FindCullingGroup(character.characterName) : "";
    if (!group.empty()) {
        manager->Add(character.Object().GetOrAdd<CharacterItem>(), group);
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
