#pragma once

#include <algorithm>
#include <array>
#include <cstdint>
#include <vector>

#include "match3/board/Ability.h"
#include "match3/board/IAbility.h"

namespace match3 {

class Board;

// A piece or a cell, with the abilities that lie on it. Each event is offered to the abilities, the
// topmost first, and when none takes it to the root itself: OnMatch ends in DoMatch. Kinds override
// the Do... operations.
class AbilityRoot : public IAbility {
    REFLECTED(IAbility)

    // Its own locks as its template has them.
    bool lockSwap = false;
    bool lockDestroy = false;
    bool lockGravity = false;
    bool lockMatch = false;
    bool lockReplace = false;
    bool lockMatchNear = false;
    bool lockShuffle = false;

    // Whether any of these is on: its own, held by somebody, or imposed by an ability.
    bool Has(Lock locks) const final {
        return ((own | held) & locks) != NoLock || (!_abilities.empty() && AbilitiesHave(locks));
    }
    // Sets its own. Who needs a lock for a while takes HeldLocks instead.
    void Set(Lock locks, bool on = true);

    // --- abilities; the topmost comes first

    bool EmptyAbilityList() const { return !Top(); }
    int GetAbilityCount() const;

    // Puts one on top; its object moves below this one unless it stays where it is. One ability may
    // lie on several roots.
    enum class SetParent { Yes, No };
    void AddAbility(Ability& ability, SetParent setParent = SetParent::Yes);
    // Doesn't destroy it.
    void RemoveAbility(Ability& ability);

    // The topmost of exactly this type, or of it and all that derive from it; else null.
    template <class T>
    T* GetAbility() const;
    template <class T>
    T* GetAbilityWithDerived() const;

    template <class Which>
    bool AnyAbility(Which which) const {
        return std::ranges::any_of(_abilities, [&](const auto& one) { return one && which(*one); });
    }

    // --- events

    bool OnMatch(Interact::MatchInfo match) override {
        return Offer(&Ability::OnMatch, &AbilityRoot::DoMatch, match);
    }
    bool OnExplode(Interact::ExplosionInfo explosion) override {
        return Offer(&Ability::OnExplode, &AbilityRoot::DoExplode, explosion);
    }
    bool OnMatchNear(int nearId) override {
        return Offer(&Ability::OnMatchNear, &AbilityRoot::DoMatchNear, nearId);
    }
    bool OnPressDown(IHandlerVisitor& visitor) override {
        return Offer(&Ability::OnPressDown, &AbilityRoot::DoPressDown, visitor);
    }
    bool OnPressUp(IHandlerVisitor& visitor) override {
        return Offer(&Ability::OnPressUp, &AbilityRoot::DoPressUp, visitor);
    }
    bool OnClick(IHandlerVisitor& visitor) override {
        return Offer(&Ability::OnClick, &AbilityRoot::DoClick, visitor);
    }
    bool OnSwap(IHandlerVisitor& visitor, Side side) override {
        return Offer(&Ability::OnSwap, &AbilityRoot::DoSwap, visitor, side);
    }
    bool OnMove(IHandlerVisitor& visitor, engine::Vec2 place) override {
        return Offer(&Ability::OnMove, &AbilityRoot::DoMove, visitor, place);
    }
    void OnFocused() override;
    void OnUnfocused() override;

    // Of the topmost ability; without one its own.
    int GetLayer() const override;
    void SetLayer(int layer) override;

    // What the root itself does.
    virtual bool DoMatch(Interact::MatchInfo match) = 0;
    virtual bool DoExplode(Interact::ExplosionInfo explosion) = 0;
    virtual bool DoMatchNear(int nearId) = 0;
    virtual void DoFocused() = 0;
    virtual void DoUnfocused() = 0;
    virtual bool DoPressDown(IHandlerVisitor&) { return true; }
    virtual bool DoPressUp(IHandlerVisitor&) { return true; }
    virtual bool DoClick(IHandlerVisitor& visitor) = 0;
    virtual bool DoSwap(IHandlerVisitor& visitor, Side side) = 0;
    virtual bool DoMove(IHandlerVisitor&, engine::Vec2) { return true; }

    // Its own, without its abilities.
    virtual int GetInstanceLayer() const = 0;
    virtual void SetInstanceLayer(int layer) = 0;

    // Something has happened to it: a piece wakes up. Locks tell by themselves, so who moves a
    // piece by hand holds one on it meanwhile.
    virtual void Stir() {}

    // The one on which it came into the world.
    Board& GetBoard() const { return *board; }
    bool HasBoard() const { return board; }  // until that one is gone

    void WhenCreated() override;

private:
    friend class HeldLocks;

    using Stack = std::vector<engine::Ref<Ability>>;

    Ability* Top() const;
    bool AbilitiesHave(Lock locks) const;
    bool Carries(const Ability& ability) const;
    void HoldLocks(Lock locks, int times);

    template <class OnAbility, class OnRoot, class... Args>
    bool Offer(OnAbility onAbility, OnRoot onRoot, Args&&... args);

    engine::Ref<Board> board;
    Stack _abilities;  // some may be gone
    Lock own = NoLock;
    Lock held = NoLock;
    std::array<std::uint8_t, 16> heldTimes{};
};

// Locks a piece or a cell for as long as this lives. Several can hold the same lock; the last one
// opens it.
class HeldLocks {
public:
    HeldLocks() = default;
    HeldLocks(AbilityRoot& root, Lock locks);
    HeldLocks(HeldLocks&& other) noexcept { *this = std::move(other); }
    HeldLocks& operator=(HeldLocks&& other) noexcept;
    ~HeldLocks() { Release(); }

    void Release();

private:
    engine::Ref<AbilityRoot> root;
    Lock locks = NoLock;
};

template <class T>
T* AbilityRoot::GetAbility() const {
    for (const engine::Ref<Ability>& ability : _abilities) {
        if (ability && &ability->GetType() == &T::StaticType()) {
            return static_cast<T*>(ability.Get());
        }
    }
    return nullptr;
}

template <class T>
T* AbilityRoot::GetAbilityWithDerived() const {
    for (const engine::Ref<Ability>& ability : _abilities) {
        if (T* found = dynamic_cast<T*>(ability.Get())) {
            return found;
        }
    }
    return nullptr;
}

template <class OnAbility, class OnRoot, class... Args>
bool AbilityRoot::Offer(OnAbility onAbility, OnRoot onRoot, Args&&... args) {
    if (!_abilities.empty()) {
        for (engine::Ref<Ability>& ability : Stack(_abilities)) {
            if (ability && Carries(*ability) && ((*ability).*onAbility)(args...)) {
                return true;
            }
        }
    }
    return (this->*onRoot)(args...);
}

}  // namespace match3
