#include "match3/board/Ability.h"

#include <algorithm>

#include "match3/board/AbilityRoot.h"
#include "match3/board/BoardArt.h"
#include "match3/board/BoardChanges.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/IInputHandler.h"
#include "match3/board/Slot.h"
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
    const AbilityRoot* root = GetRoot();
    return root ? root->X() : Nowhere;
}

int Ability::Y() const {
    const AbilityRoot* root = GetRoot();
    return root ? root->Y() : Nowhere;
}

AbilityRoot* Ability::GetRoot() const {
    auto latest = std::find_if(_roots.rbegin(), _roots.rend(),
                               [](const auto& root) { return root.Get() != nullptr; });
    return latest == _roots.rend() ? nullptr : latest->Get();
}

void Ability::SetRoot(AbilityRoot* root) {
    if (root) {
        _roots.emplace_back(root);
    } else {
        _roots.clear();
    }
}

void Ability::Leave(const AbilityRoot& root) {
    std::erase_if(_roots, [&root](const auto& one) { return !one || one.Get() == &root; });
}

void Ability::LeaveAll() {
    while (AbilityRoot* root = GetRoot()) {
        root->RemoveAbility(*this);
    }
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
    return dynamic_cast<Chip*>(GetRoot());
}

Slot* Ability::GetSlot() const {
    return dynamic_cast<Slot*>(GetRoot());
}

void Ability::Vanish() {
    LeaveAll();
    Object().Destroy();
}

void Ability::WhenCreated() {
    board = &FieldAssistant::Main();
    board->CacheItem(*this);
}

// Whoever lies below must not wait for its focus for ever.
void Ability::WhenDestroyed() {
    if (board) {
        board->RemoveCachedItem(*this);
    }
    LeaveAll();
}

}  // namespace match3
