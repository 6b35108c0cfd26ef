#include "match3/board/AbilityRoot.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "match3/board/BoardChanges.h"
#include "match3/board/FieldAssistant.h"

namespace match3 {

FIELDS(AbilityRoot, lockSwap, lockDestroy, lockGravity, lockMatch, lockReplace, lockMatchNear,
       lockShuffle)

// Between one ability and the next.
constexpr int LayersPerAbility = 5;

void AbilityRoot::WhenCreated() {
    board = &FieldAssistant::Main();
    Set(LockSwap, lockSwap);
    Set(LockDestroy, lockDestroy);
    Set(LockGravity, lockGravity);
    Set(LockMatch, lockMatch);
    Set(LockReplace, lockReplace);
    Set(LockMatchNear, lockMatchNear);
    Set(LockShuffle, lockShuffle);
}

void AbilityRoot::Set(Lock locks, bool on) {
    Lock next = on ? own | locks : own & ~locks;
    if (next != own) {
        own = next;
        Stir();
        BoardChanges::Note();
    }
}

Ability* AbilityRoot::Top() const {
    auto top = std::ranges::find_if(_abilities, [](const auto& one) { return one.Get(); });
    return top == _abilities.end() ? nullptr : top->Get();
}

int AbilityRoot::GetAbilityCount() const {
    return static_cast<int>(
        std::ranges::count_if(_abilities, [](const auto& one) { return one.Get() != nullptr; }));
}

bool AbilityRoot::AbilitiesHave(Lock locks) const {
    return AnyAbility([locks](const Ability& ability) { return ability.Has(locks); });
}

bool AbilityRoot::Carries(const Ability& ability) const {
    return AnyAbility([&ability](const Ability& one) { return &one == &ability; });
}

void AbilityRoot::AddAbility(Ability& ability, SetParent setParent) {
    int below = GetLayer();
    OnUnfocused();
    _abilities.insert(_abilities.begin(), &ability);
    BoardChanges::Note();
    ability.SetRoot(this);
    ability.OnFocused();
    ability.SetLayer(below + LayersPerAbility);
    if (setParent == SetParent::Yes) {
        ability.Object().SetParent(&Object(), engine::Keep::LocalPlace);
        ability.Object().SetAngles({});
    }
}

void AbilityRoot::RemoveAbility(Ability& ability) {
    ability.OnUnfocused();
    std::erase_if(_abilities, [&](const auto& one) { return !one || one.Get() == &ability; });
    BoardChanges::Note();
    ability.Leave(*this);
    if (!ability.Gone()) {
        ability.Object().SetParent(Object().Parent());
    }
    OnFocused();
}

void AbilityRoot::OnFocused() {
    Ability* top = Top();
    top ? top->OnFocused() : DoFocused();
}

void AbilityRoot::OnUnfocused() {
    Ability* top = Top();
    top ? top->OnUnfocused() : DoUnfocused();
}

int AbilityRoot::GetLayer() const {
    Ability* top = Top();
    return top ? top->GetLayer() : GetInstanceLayer();
}

// From the bottom up, as they were laid on each other.
void AbilityRoot::SetLayer(int layer) {
    SetInstanceLayer(layer);
    for (auto ability = _abilities.rbegin(); ability != _abilities.rend(); ++ability) {
        if (*ability) {
            layer += LayersPerAbility;
            (*ability)->SetLayer(layer);
            layer = (*ability)->GetLayer();
        }
    }
}

void AbilityRoot::HoldLocks(Lock locks, int times) {
    for (int i = 0; i < 16; ++i) {
        Lock one = static_cast<Lock>(1 << i);
        if ((locks & one) != NoLock) {
            heldTimes[i] = static_cast<std::uint8_t>(heldTimes[i] + times);
            held = heldTimes[i] > 0 ? held | one : held & ~one;
        }
    }
    Stir();
    BoardChanges::Note();
}

HeldLocks::HeldLocks(AbilityRoot& root, Lock locks) : root(&root), locks(locks) {
    root.HoldLocks(locks, 1);
}

HeldLocks& HeldLocks::operator=(HeldLocks&& other) noexcept {
    if (this != &other) {
        Release();
        root = std::exchange(other.root, nullptr);
        locks = other.locks;
    }
    return *this;
}

void HeldLocks::Release() {
    if (root) {
        root->HoldLocks(locks, -1);
    }
    root = nullptr;
}

}  // namespace match3
