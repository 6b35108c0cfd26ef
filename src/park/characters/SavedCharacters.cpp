#include "park/characters/SavedCharacters.h"

#include "engine/base/FindIn.h"
#include "game/GameSteps.h"
#include "game/save/SavePart.h"
#include "park/ScenesData.h"

namespace park {

static CharacterData& OfCurrentScene() {
    return game::Saved<ScenesData>().GetCurrentSceneData().cd;
}

bool SavedCharacters::HasCharacterInCache(std::string_view name) {
    return engine::FindIn(OfCurrentScene().characters, name,
                          &CharacterData::SCharacter::CharacterName) != nullptr;
}

void SavedCharacters::SpawnSavedCharacters() {
    OfCurrentScene().Apply();
}

static const game::StartStep spawn(game::GameStart::SpawnSavedCharacters,
                                   [](game::Start) { SavedCharacters::SpawnSavedCharacters(); });

}  // namespace park
