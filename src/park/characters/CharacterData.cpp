#include "park/characters/CharacterData.h"

#include "game/save/SavePart.h"

namespace park {

FIELDS(CharacterData::SCharacter, CharacterName, IdleEnabled, Position, r, skin)
FIELDS(CharacterData, FIELD_AS(characters, "сharacters"))

static const game::SavePart<CharacterData> characterData("characterData");

}  // namespace park
