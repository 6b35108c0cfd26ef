#include "park/characters/CharacterData.h"

namespace park {

FIELDS(CharacterData::SCharacter, CharacterName, IdleEnabled, Position, r, skin)
FIELDS(CharacterData, сharacters)

}  // namespace park
