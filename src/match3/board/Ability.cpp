#include "match3/board/Ability.h"

#include "match3/board/AbilityRoot.h"
#include "match3/board/BoardChanges.h"

namespace match3 {

FIELDS(IAbility)
FIELDS(Ability)

int Ability::X() const {
    return _root->X();
}

int Ability::Y() const {
    return _root->Y();
}

void Ability::SetLocks(Lock all) {
    locks = all;
    BoardChanges::Note();
}

// Whoever lies below must not wait for its focus for ever.
void Ability::WhenDestroyed() {
    if (_root) {
        _root->RemoveAbility(*this);
    }
}

}  // namespace match3
