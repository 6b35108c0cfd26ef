/*
 * Keeps the list of characters in the current scene's saved data in step with the characters of
 * the park, where a record is found by the character's name. The scene is looked up anew in each
 * call, so after a change of scene the same calls work on another list.
 */
#include "park/characters/SavedCharacters.h"

#include "engine/base/FindIn.h"
#include "game/GameController.h"
#include "game/save/SavePart.h"
#include "park/ScenesData.h"
#include "park/characters/BaseCharacter.h"

namespace park {

static CharacterData& OfCurrentScene() {
    return game::Saved<ScenesData>().GetCurrentSceneData().cd;
}

static CharacterData::SCharacter* Find(std::string_view name) {
    return engine::FindIn(OfCurrentScene().characters, name,
                          &CharacterData::SCharacter::CharacterName);
}

bool SavedCharacters::HasCharacterInCache(std::string_view name) {
    return Find(name) != nullptr;
}

void SavedCharacters::AddCharactersInCache(const BaseCharacter& character) {
    if (!game::GameController::IsProgressLoaded()) {
        return;
    }
    // A record of that name is updated where it stands; only an unknown name gets a new one at the
    // end.
    CharacterData::SCharacter* known = Find(character.characterName);
    CharacterData::UpdateSaveCharacterByGameCharacter(
        known ? *known : OfCurrentScene().characters.emplace_back(), character);
}

void SavedCharacters::RemoveCharacterFromCache(const BaseCharacter& character) {
    bool isSaved = game::GameController::IsProgressLoaded();
    if (CharacterData::SCharacter* known = isSaved ? Find(character.characterName) : nullptr) {
        auto& all = OfCurrentScene().characters;
        // The record found lies inside the vector, so its distance from the first one is its
        // index: the third record gives 2.
        all.erase(all.begin() + (known - all.data()));
    }
}

void SavedCharacters::SpawnSavedCharacters() {
    OfCurrentScene().Apply();
}

}  // namespace park
