/*
 * Keeps a saved list of characters with their places, directions, skins and whether they idle.
 * LoadAllCharacters() builds the list anew from the register in Characters, and Update() refreshes
 * the entries of those who are still there. Apply() goes the other way: it creates characters from
 * the entries and hands the new ones to CharacterItem.
 */
#include "park/characters/CharacterData.h"

#include <ranges>

#include "game/save/SavePart.h"
#include "park/characters/Characters.h"
#include "park/characters/MainCharacterAI.h"
#include "park/culling/CharacterItem.h"

namespace park {

FIELDS(CharacterData::SCharacter, CharacterName, IdleEnabled, Position, r, skin)
FIELDS(CharacterData, FIELD_AS(characters, "сharacters"))

static const game::SavePart<CharacterData> characterData("characterData");

void CharacterData::UpdateSaveCharacterByGameCharacter(SCharacter& saved,
                                                       const BaseCharacter& character) {
    saved.CharacterName = character.characterName;
    // Without a CharacterAI he is saved as not idling.
    saved.IdleEnabled = character.CharacterAI && character.CharacterAI->IsEnabled();
    saved.Position = character.GetPosition();
    // The cast cuts the fraction off towards zero: 89.7 is saved as 89.
    saved.r = static_cast<int>(character.GetRotation());
    saved.skin = character.skinManager.currentSkin;
}

void CharacterData::LoadAllCharacters() {
    characters.clear();
    for (const BaseCharacter* character : Characters::GetAllCharacters()) {
        UpdateSaveCharacterByGameCharacter(characters.emplace_back(), *character);
    }
}

void CharacterData::Update() {
    for (SCharacter& saved : characters) {
        if (const BaseCharacter* character = Characters::FindCharacter(saved.CharacterName)) {
            UpdateSaveCharacterByGameCharacter(saved, *character);
        }
    }
}

void CharacterData::Apply() {
    // From the back, so of two entries with one name the later is made, and the earlier one then
    // finds him there.
    for (const SCharacter& saved : characters | std::views::reverse) {
        if (!Characters::FindCharacter(saved.CharacterName)) {
            BaseCharacter* made = Characters::CreateCharacterWithSkin(
                saved.CharacterName, saved.skin, saved.Position, static_cast<float>(saved.r),
                saved.IdleEnabled ? Characters::Idle::On : Characters::Idle::Off);
            if (made) {
                CharacterItem::Add(*made);
            }
        }
    }
}

}  // namespace park
