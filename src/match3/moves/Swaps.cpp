#include <stdexcept>

#include "engine/scene/Time.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/SlotForChip.h"
#include "match3/board/Utils.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/MatchMap.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/moves/SwapExtension.h"
#include "match3/pieces/Chip.h"
#include "match3/powerups/Blast.h"
#include "match3/powerups/BoostManager.h"
#include "match3/powerups/SwapRocket.h"

// The player's moves.

namespace match3 {

using engine::Ref;
using Powerup = Chip::PowerupType;

// --- clips

namespace {

struct SwapClips {
    std::string_view there;
    std::string_view back;
    std::string_view refused;
};

const SwapClips& ClipsOf(Side side) {
    static constexpr SwapClips up{Constants::CHIP_MATCH_VERTICAL_ANIM_UP,
                                  Constants::CHIP_MATCH_VERTICAL_ANIM_DOWN,
                                  Constants::CHIP_FAKE_MATCH_UP_ANIM};
    static constexpr SwapClips down{Constants::CHIP_MATCH_VERTICAL_ANIM_DOWN,
                                    Constants::CHIP_MATCH_VERTICAL_ANIM_UP,
                                    Constants::CHIP_FAKE_MATCH_DOWN_ANIM};
    static constexpr SwapClips right{Constants::CHIP_MATCH_HORIZONTAL_ANIM_R,
                                     Constants::CHIP_MATCH_HORIZONTAL_ANIM_L,
                                     Constants::CHIP_FAKE_MATCH_RIGHT_ANIM};
    static constexpr SwapClips left{Constants::CHIP_MATCH_HORIZONTAL_ANIM_L,
                                    Constants::CHIP_MATCH_HORIZONTAL_ANIM_R,
                                    Constants::CHIP_FAKE_MATCH_LEFT_ANIM};
    switch (side) {
        case Side::Top:
            return up;
        case Side::Bottom:
            return down;
        case Side::Right:
            return right;
        case Side::Left:
            return left;
        default:
            throw std::out_of_range("a piece only swaps straight to a side");
    }
}

}  // namespace

std::string_view AnimationAssistant::GetSwapAnimation(Side side) {
    return ClipsOf(side).there;
}

std::string_view AnimationAssistant::GetSwapAnimationOposite(Side side) {
    return ClipsOf(side).back;
}

std::string_view AnimationAssistant::GetFakeSwapAnimation(Side side) {
    return ClipsOf(side).refused;
}

// --- how a move begins

bool AnimationAssistant::HasMoveLeft() const {
    return SessionAssistant::MovesCount() - movesInFlight >= 1;
}

void AnimationAssistant::SwapChipTo(Chip& chip, Side side) {
    if (!SessionAssistant::IsPlaying() || SessionAssistant::matching > 0 ||
        SessionAssistant::inputLock > 0 || !HasMoveLeft() || !SwapUnlocked(chip) ||
        !chip.GetSlot() || !SwapUnlocked(*chip.GetSlot())) {
        return;
    }
    Slot* neighbour = chip.GetSlot()->GetNearSlot(side);
    if (neighbour && SwapUnlocked(*neighbour)) {
        Chip* target = neighbour->GetChip();
        if (!target) {
            SwapChipsHandler(chip, *neighbour, side);
            return;
        }
        if (SwapUnlocked(*target)) {
            SwapChipsHandler(chip, *target, side);
            return;
        }
    }
    FakeSwapHandler(chip, side);
}

void AnimationAssistant::FakeSwapHandler(Chip& chip, Side side) {
    Show::Clip(chip, GetFakeSwapAnimation(side));
    Show::Clip(chip, "Idle", Show::When::Next);
    Show::Sound(Constants::FAKE_MOVE_SOUND);
}

void AnimationAssistant::SwapChipsHandler(Chip& swapped, Chip& target, Side side) {
    if (!SwapChecker || (SwapChecker(swapped, target) && SwapChecker(target, swapped))) {
        SwapRoutine(&swapped, target.GetSlot(), side).Start();
    }
}

// A rocket that is sent somewhere flies, which costs its own move.
void AnimationAssistant::SwapChipsHandler(Chip& swapped, Slot& target, Side side) {
    if (auto* rocket = dynamic_cast<SwapRocket*>(&swapped)) {
        rocket->Activate(side);
    } else {
        SwapRoutine(&swapped, &target, side).Start();
    }
}

void AnimationAssistant::SwapTwoItemNow(Chip* a, Chip* b) {
    if (!a || !b || a == b) {
        return;
    }
    a->movementID = SessionAssistant::GetMovementID();
    b->movementID = SessionAssistant::GetMovementID();
    SlotForChip* from = a->parentSlot;
    b->parentSlot->SetChip(a);
    from->SetChip(b);
}

// --- how it goes

// One piece goes there, the other, if any, comes back the same way. It ends early when one of them
// dies.
engine::Routine AnimationAssistant::Slide(Ref<Chip> there, Ref<Chip> back, engine::Vec3 from,
                                          engine::Vec3 to) {
    const bool alone = !back;
    const std::int64_t start = engine::Time::GameStep();
    const std::int64_t steps = engine::Time::StepsFor(swapDuration);
    for (std::int64_t step = 0; step < steps; step = engine::Time::GameStep() - start) {
        float part = static_cast<float>(step) / static_cast<float>(steps);
        there->Object().SetPosition(engine::Mix(from, to, part));
        if (back) {
            back->Object().SetPosition(engine::Mix(to, from, part));
        }
        co_await engine::NextStep();
        if (!there || (!alone && !back)) {
            co_return;
        }
    }
    there->Object().SetPosition(to);
    there->movementID = SessionAssistant::GetMovementID();
    if (back) {
        back->Object().SetPosition(from);
        back->movementID = SessionAssistant::GetMovementID();
    }
}

// What speaks for a swap: the pieces of the match that it makes in a cell, or 1 for a power-up.
// `other` is the piece that left the cell.
static int Judge(const SlotForChip& holder, const Chip* other, const MatchMap& map,
                 Solution& match) {
    const Chip* chip = holder.GetChip();
    if (!chip) {
        return 0;
    }
    switch (chip->powerup) {
        case Powerup::None:
            match = map.Analyse(holder.GetSlot().x, holder.GetSlot().y);
            return match.count;
        case Powerup::Bomb:
            return 1;
        case Powerup::Rainbow:
            return other && other->powerup != Powerup::SwapRocket &&
                   other->bonus != Chip::BonusType::Bonus;
        default:
            return 0;
    }
}

static void Resolve(const Solution& match) {
    if (match.count > 0) {
        SessionAssistant::MatchSolution(match);
    }
}

// What a swap sets off. A rainbow takes the colour of the other, a bomb goes off after the match
// that the other has made. Each call may end a piece.
struct SwapEffect {
    Ref<Chip> swapped;
    Ref<Chip> target;  // null: it went into an empty cell
    Slot& from;        // of the swapped piece
    Slot& to;
    const Solution& matchFrom;
    const Solution& matchTo;

    static bool IsTaken(const Chip& rainbow, const Chip& other) {
        return rainbow.powerup == Powerup::Rainbow && other.bonus == Chip::BonusType::None;
    }
    static bool GoesOff(const Chip& bomb, const Chip& other) {
        return bomb.powerup == Powerup::Bomb && other.powerup != Powerup::Rainbow;
    }

    static void Collect(Ref<Chip> rainbow, Ref<Chip> other, int id, Slot& from, Slot& to) {
        Blast::TellActivation(&from, &to);
        if (rainbow) {
            rainbow->Collect(id, other);
        }
    }
    static void Blow(Ref<Chip> bomb, const Solution& match, Slot& from, Slot& to) {
        Resolve(match);
        Blast::TellActivation(&from, &to);
        if (bomb) {
            bomb->DestroyChip(Chip::Notify::Yes);
        }
    }

    void Run() const { target ? RunForTwo() : RunForOne(); }

    void RunForOne() const {
        Resolve(matchTo);
        if (swapped && swapped->powerup == Powerup::Bomb) {
            swapped->DestroyChip(Chip::Notify::Yes);
        }
    }

    void RunForTwo() const {
        const bool plain = swapped->powerup == Powerup::None && target->powerup == Powerup::None;
        const bool swappedTakes = IsTaken(*swapped, *target);
        const bool targetTakes = IsTaken(*target, *swapped);
        const bool swappedGoesOff = GoesOff(*swapped, *target);
        const bool targetGoesOff = GoesOff(*target, *swapped);
        const int swappedId = swapped->id, targetId = target->id;
        if (swappedTakes) {
            Collect(swapped, target, targetId, from, to);
        } else if (swappedGoesOff) {
            Blow(swapped, matchFrom, from, to);
        }
        if (targetTakes) {
            Collect(target, swapped, swappedId, from, to);
        } else if (targetGoesOff) {
            Blow(target, matchTo, to, from);
        }
        if (plain) {
            Resolve(matchFrom);
            Resolve(matchTo);
        }
    }
};

// Who takes part in a swap. Neither they nor their cells take part in anything else meanwhile.
struct SwappedPieces {
    SwappedPieces(Chip& swapped, Slot& goal)
        : swapped(&swapped),
          target(goal.GetChip()),
          alone(!target),
          from(swapped.parentSlot),
          to(&goal.Holder()),
          waiting(LockPieces(SwappingAnim)),
          undecided(LockPieces(SwappingState)) {
        waiting.emplace_back(from->GetSlot(), WaitChip);
        waiting.emplace_back(goal, WaitChip);
    }

    std::vector<HeldLocks> LockPieces(Lock lock) const {
        std::vector<HeldLocks> locks;
        for (Chip* chip : {swapped.Get(), target.Get()}) {
            if (chip) {
                locks.emplace_back(*chip, lock);
            }
        }
        return locks;
    }
    bool AreThere() const { return swapped && (alone || target); }

    Ref<Chip> swapped;
    Ref<Chip> target;  // null: it goes into an empty cell
    bool alone;
    Ref<SlotForChip> from;
    Ref<SlotForChip> to;
    std::vector<HeldLocks> waiting;
    std::vector<HeldLocks> undecided;
};

static void ShowExchange(const SwappedPieces& pieces, Side side) {
    Show::Clip(*pieces.swapped, ClipsOf(side).there);
    if (pieces.target) {
        Show::Clip(*pieces.target, ClipsOf(side).back);
    }
}

engine::Routine AnimationAssistant::SwapRoutine(Ref<Chip> swapped, Ref<Slot> goal, Side side) {
    BusyHold busy = SessionAssistant::animate.Take("swap");
    BusyHold move = movesInFlight.Take("swap");
    SwappedPieces pieces(*swapped, *goal);
    const Ref<Chip> target = pieces.target;
    const engine::Vec3 start = pieces.from->Object().Position();
    const engine::Vec3 end = pieces.to->Object().Position();
    const bool sameKind =
        target && swapped->powerup == target->powerup && swapped->powerup != Powerup::None;

    ShowExchange(pieces, side);
    Show::Effect(Constants::SWAP_CHIP_EFFECT, swapped->Object().WorldPosition(),
                 Utils::AngleOf(side));
    co_await Slide(swapped, sameKind ? nullptr : target, start, end);
    if (!pieces.AreThere()) {
        co_return;
    }
    if (sameKind && BoostManager::MixPowerups(*swapped, *target)) {
        SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() - 1);
        co_return;
    }
    co_await engine::EndOfStep();
    if (!pieces.AreThere()) {
        co_return;
    }
    pieces.to->SetChip(swapped);
    pieces.from->SetChip(target);
    pieces.undecided.clear();

    Solution matchFrom, matchTo;
    const MatchMap map(pieces.to->GetSlot().GetBoard());
    const int worth =
        Judge(*pieces.from, swapped, map, matchFrom) + Judge(*pieces.to, target, map, matchTo);
    const bool success = worth > 0 || forceSwap;
    if (!success) {
        pieces.undecided = pieces.LockPieces(SwappingState);
        if (target) {
            ShowExchange(pieces, side);
        }
        Show::Sound(Constants::SWAP_FAILED_SOUND);
        co_await Slide(swapped, target, end, start);
        if (!pieces.AreThere()) {
            co_return;
        }
        pieces.to->SetChip(target);
        pieces.from->SetChip(swapped);
    } else if (swapped->powerup != Powerup::Bomb && !(target && target->powerup == Powerup::Bomb)) {
        Show::Sound(Constants::SWAP_SUCCESS_SOUND);
    }
    pieces.undecided.clear();
    pieces.waiting.clear();
    move.Release();
    if (success) {
        SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() - 1);
    }
    SessionAssistant::RaiseEventCount();
    if (success) {
        SwapEffect{swapped,   target, pieces.from->GetSlot(), pieces.to->GetSlot(),
                   matchFrom, matchTo}
            .Run();
    }
}

}  // namespace match3
