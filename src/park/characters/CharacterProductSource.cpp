/*
 * Grants a product by bringing a character into the park through Characters::BringIn(), which also
 * saves him, and then turns him if asked to. The number given to DoAction() plays no part.
 */
#include "game/products/BaseProductSource.h"
#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"

namespace park {

// Somebody who moves into the park as a present.
class CharacterProductSource : public game::BaseProductSource {
    REFLECTED(game::BaseProductSource)

    std::string characterName;
    engine::Vec3 characterPosition;
    bool applyStartDirection = false;
    int startDirection = 0;
    bool immediate = false;

    void DoAction(int) override {
        BaseCharacter* character = Characters::BringIn(characterName, characterPosition);
        // BringIn() sets him down with rotation 0, and that stays unless applyStartDirection is
        // set.
        if (character && applyStartDirection) {
            character->MovementController->Look(startDirection, immediate);
        }
    }
};

FIELDS(CharacterProductSource, characterName, characterPosition, applyStartDirection,
       startDirection, immediate)

}  // namespace park
