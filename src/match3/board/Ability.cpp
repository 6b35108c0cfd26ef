#include "match3/board/Ability.h"

#include "match3/board/AbilityRoot.h"
#include "match3/board/BoardArt.h"
#include "match3/board/BoardChanges.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/input/IInputHandler.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(IAbility)
FIELDS(Ability)

bool IAbility::TellClick(IHandlerVisitor& visitor) {
    visitor.OnClick(*this);
    return true;
}

bool IAbility::TellSwap(IHandlerVisitor& visitor, Side side) {
    visitor.OnSwap(*this, side);
    return true;
}

int Ability::X() const {
    return _root->X();
}

int Ability::Y() const {
    return _root->Y();
}

void Ability::SetLocks(Lock all) {
    locks = all | LockCollapse;
    BoardChanges::Note();
}

void Ability::SetLayer(int newLayer) {
    BoardArt::Raise(*this, newLayer - layer);
    layer = newLayer;
}

Chip* Ability::GetChip() const {
    return dynamic_cast<Chip*>(_root.Get());
}

Slot* Ability::GetSlot() const {
    return dynamic_cast<Slot*>(_root.Get());
}

void Ability::Vanish() {
    if (_root) {
        _root->RemoveAbility(*this);
    }
    Object().Destroy();
}

void Ability::WhenCreated() {
    FieldAssistant::Main().CacheItem(*this);
}

// Whoever lies below must not wait for its focus for ever.
void Ability::WhenDestroyed() {
    FieldAssistant::Main().RemoveCachedItem(*this);
    if (_root) {
        _root->RemoveAbility(*this);
    }
}

}  // namespace match3
